/*
 * Starts the server on the port from the environment, or 3000, and forwards local port 8080 to it.
 */
import { mapPort } from './map-port.ts';
import { start } from './server.ts';

const port = Number(process.env['SERVER_PORT'] ?? 3000);
const address = process.env['APPLICATION_ADDRESS'];
await start({ port, address, log: (line) => console.log(line) });

// The listener keeps the process running when port 8080 cannot be opened.
mapPort(port)
  .on('error', () =>
    console.log('Port 8080 is taken: drawings of architectural projects will not be shown.'),
  )
  .listen(8080, '127.0.0.1');
