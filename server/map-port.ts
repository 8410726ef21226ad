import { createServer, request, type Server } from 'node:http';

/** The application expects the map proxy on its own port. This forwards that port to the server. */
export const mapPort = (serverPort: number): Server =>
  createServer((asked, answer) => {
    const { method, url: path, headers } = asked;
    const passed = request({ port: serverPort, method, path, headers }, (given) => {
      answer.writeHead(given.statusCode ?? 502, given.headers);
      given.pipe(answer);
    });
    passed.on('error', () => answer.writeHead(502).end());
    asked.pipe(passed);
  });
