import { createServer, request, type Server } from 'node:http';

/**
 * The map proxy has a port of its own. What comes there is handed on to the server's port, and the
 * answer may be read by pages of any address, as the page itself has another port.
 */
export const mapPort = (serverPort: number): Server =>
  createServer((asked, answer) => {
    const allowed = { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' };
    if (asked.method === 'OPTIONS') {
      answer.writeHead(204, allowed).end();
      return;
    }
    const { method, url: path, headers } = asked;
    const passed = request({ port: serverPort, method, path, headers }, (given) => {
      answer.writeHead(given.statusCode ?? 502, { ...given.headers, ...allowed });
      given.pipe(answer);
    });
    passed.on('error', () => answer.writeHead(502, allowed).end());
    asked.pipe(passed);
  });
