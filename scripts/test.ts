import { execSync } from 'node:child_process';
import { chromium } from './chromium.ts';

const run = (command: string): void => {
  console.log(`\n> ${command}`);
  execSync(command, { stdio: 'inherit' });
};

if (!chromium() && process.getuid?.() === 0) {
  try {
    run('apt-get update -qq && apt-get install -y -qq chromium-headless-shell');
  } catch {
    // another system, or no such package there
  }
}

try {
  if (!chromium()) {
    console.error('Install Chromium for the browser tests, or name its file in CHROME_BIN.');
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
