// Runs the development server and the application on one address. When either ends, both do.
import { spawn, type ChildProcess } from 'node:child_process';
import { createServer } from 'node:net';
import { gatewayAddress } from './areas/sign-in/gateway.ts';

/** Finds the first free port, starting at `wanted`. */
const free = (host: string, wanted: number): Promise<number> =>
  new Promise((found) => {
    // A port in use raises an error, and the search goes on with the next one: 3000, then 3001.
    // The port is reported only after the probe has closed, so that the real server can take it.
    const probe = createServer()
      .once('error', () => found(free(host, wanted + 1)))
      .listen(wanted, host, () => probe.close(() => found(wanted)));
  });
const [serverPort, port] = [await free('127.0.0.1', 3000), await free('localhost', 4200)];
const address = `http://localhost:${port}`;

const parts: ChildProcess[] = [];
const end = () => parts.forEach((part) => part.kill());
// These handlers replace Node's default exit, so this process lasts until its children have ended.
process.on('SIGINT', end).on('SIGTERM', end).on('SIGHUP', end);

/**
 * Output is piped so that it can be read here, while input and errors go straight to the terminal.
 * Both children learn both addresses from the environment.
 */
const run = (...words: string[]) => {
  const part = spawn(process.execPath, words, {
    stdio: ['inherit', 'pipe', 'inherit'],
    env: { ...process.env, SERVER_PORT: String(serverPort), APPLICATION_ADDRESS: address },
  }).on('exit', end);
  parts.push(part);
  return part.stdout;
};

run('--watch', '--watch-preserve-output', 'server/main.ts').pipe(process.stdout);
const pages = run(
  'node_modules/@angular/cli/bin/ng.js',
  'serve',
  `--port=${port}`,
  ...process.argv.slice(2),
);
pages.pipe(process.stdout);
// Waits until the application's output mentions its address, then removes itself so that the help
// is printed once.
pages.on('data', function told(text: Buffer) {
  if (!text.includes('http://localhost')) return;
  pages.off('data', told);
  console.log(`
Morvela: ${address}
Sign in as Elif Sarıdal, 90000010178, password Morvela1. README.md lists the other kinds of user.

Sign in without a password: ${address}${gatewayAddress}
Call centre:                ${address}/#/hatvoxgiris
Pay a fee:                  ${address}/disari/harc-odeme
Sign a request:             ${address}/download/morvela-eimza
Check a document:           ${address}/?belge=48172036
SMS messages appear below.
`);
});
