import { start } from './server.ts';

// Started by dev.ts, which prints the one address to open
await start({ port: Number(process.env['SERVER_PORT'] ?? 3000), log: (line) => console.log(line) });
