import { createServer, request, type Server } from 'node:http';

/** The map proxy has a port of its own. What comes there is handed on to the server's port. */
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
