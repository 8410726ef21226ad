import { execSync } from 'node:child_process';
import { chromium } from './chromium.ts';

const run = (command: string): void => {
  console.log(`\n> ${command}`);
  execSync(command, { stdio: 'inherit' });
};

const canInstall = () => {
  try {
    execSync('command -v apt-get', { stdio: 'ignore' });
    return process.getuid?.() === 0;
  } catch {
    return false;
  }
};

try {
  if (!chromium() && canInstall()) {
    run('apt-get update -qq && apt-get install -y -qq chromium-headless-shell');
  }
  if (!chromium()) {
    console.error('The browser tests need Chromium on the PATH, or its file in CHROME_BIN.');
    process.exit(1);
  }
  run('npm run lint');
  run('npm run unit');
  run('npm run build');
  run('npm run build -- --configuration tryout');
  run('npm run e2e');
} catch {
  process.exit(1); // the command has said why
}
