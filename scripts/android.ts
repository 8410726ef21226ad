import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { completeManifest } from './android/manifest.ts';

/** Builds the application with the given options and makes the Android project of it, or brings that up to date. */
const run = (file: string, ...options: string[]) =>
  execFileSync(process.execPath, [`node_modules/${file}`, ...options], { stdio: 'inherit' });

run('@angular/cli/bin/ng.js', 'build', ...process.argv.slice(2));
// The build writes the libraries' licences beside the folder that goes into the package.
const licences = 'dist/morvela/3rdpartylicenses.txt';
// A development build extracts none, because it leaves them in the code.
if (existsSync(licences)) cpSync(licences, 'dist/morvela/browser/3rdpartylicenses.txt');
run('@capacitor/cli/bin/capacitor', existsSync('android') ? 'sync' : 'add', 'android');

// the template's own pictures would win over ours
const main = 'android/app/src/main';
for (const picture of globSync(`${main}/res/drawable*/splash.png`)) rmSync(picture);
cpSync('scripts/android/res', `${main}/res`, { recursive: true });

const manifest = `${main}/AndroidManifest.xml`;
writeFileSync(manifest, completeManifest(readFileSync(manifest, 'utf8')));
