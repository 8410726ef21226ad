// Runs every check. The stages before the browser tests don't need each other, so they run side by
// side where the machine has room, and each one's output is printed in one piece when it ends.
import { spawn, spawnSync } from 'node:child_process';
import { availableParallelism, totalmem } from 'node:os';
import { chromium } from './chromium.ts';

/** The commands of a stage run in turn. The longest stage comes first. */
const stages = [
  [
    'npm run build',
    'npm run build -- --configuration production,web --output-path dist/web',
    'npm run build -- --configuration tryout',
  ],
  ['npm run unit'],
  ['npm run lint'],
];

/** A stage keeps about two cores and 3 GB busy. */
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity);
const lanes = Math.max(1, Math.floor(Math.min(availableParallelism() / 2, memory / 3e9)));

const failed: string[] = [];

async function run(command: string, { live = false } = {}): Promise<void> {
  console.log(`> ${command}`);
  const started = performance.now();
  const child = spawn(command, { shell: true, stdio: live ? 'inherit' : 'pipe' });
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) {
    stream?.on('data', (chunk: Buffer) => output.push(chunk));
  }
  const code = await new Promise((ended) => child.on('close', ended));
  const seconds = Math.round((performance.now() - started) / 1000);
  process.stdout.write(Buffer.concat(output));
  console.log(`${code === 0 ? 'Passed' : 'FAILED'} in ${seconds} s: ${command}\n`);
  if (code !== 0) failed.push(command);
}

/** Takes one stage after the other. Nothing more starts once a command has failed. */
async function lane(): Promise<void> {
  for (let stage = stages.shift(); stage; stage = stages.shift()) {
    for (const command of stage) {
      if (!failed.length) await run(command, { live: lanes === 1 });
    }
  }
}

if (!chromium() && process.getuid?.() === 0) {
  // This fails on a system without apt or without the package, and the message below then applies.
  const install = 'apt-get update -qq && apt-get install -y -qq chromium-headless-shell';
  spawnSync(install, { shell: true, stdio: 'inherit' });
}
if (!chromium()) {
  console.error('Install Chromium for the browser tests, or name its file in CHROME_BIN.');
  process.exit(1);
}

await Promise.all(Array.from({ length: lanes }, lane));
if (!failed.length) await run('npm run e2e', { live: true });

for (const command of failed) console.error(`FAILED: ${command}`);
process.exitCode = failed.length ? 1 : 0;
