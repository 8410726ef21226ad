import { createReadStream, existsSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { text } from 'node:stream/consumers';
import { operations, pages } from './addresses.ts';
import { WrongBody } from './body.ts';
import { sendJson, type Call } from './operation.ts';
import { State } from './state.ts';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

interface Options {
  /** 0 takes any free port. */
  port?: number;
  /** The built application, served beside the answers. */
  folder?: string;
  /** Where the application opens, if another server has its pages. */
  address?: string;
  /** Receives a line for each SMS and for each wrong request. */
  log?: (line: string) => void;
}

export interface RunningServer {
  url: string;
  state: State;
  /** Requests that the application should not have sent. */
  wrong: string[];
  close: () => void;
}

/** Stands in for the administration's server, on this machine only. */
export async function start({
  port = 0,
  folder,
  address,
  log,
}: Options = {}): Promise<RunningServer> {
  const state = new State(log);
  const wrong: string[] = [];

  const complain = (response: ServerResponse, status: number, line: string) => {
    wrong.push(line);
    log?.(`${status} ${line}`);
    sendJson(response, status, { message: line });
  };

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const url = new URL(request.url ?? '/', state.address);
    const { pathname } = url;
    const session = state.sessions.of(String(request.headers['x-access-token'] ?? ''));
    if (session === 'expired') {
      sendJson(response, 401, { message: 'The session has to be renewed' });
      return;
    }
    const call: Call = { state, session, headers: request.headers };

    const page = Object.entries(pages).find(([start]) => pathname.startsWith(start))?.[1];
    const operation = Object.hasOwn(operations, pathname) ? operations[pathname] : undefined;
    if (page) {
      await page(request, response, { ...call, url });
    } else if (operation) {
      if (request.method !== operation.method) {
        complain(response, 405, `${pathname}: ${request.method ?? ''}`);
        return;
      }
      const given = request.method === 'GET' ? '{}' : await text(request);
      try {
        sendJson(response, 200, await operation.answer(JSON.parse(given || 'null'), call));
      } catch (error) {
        if (!(error instanceof WrongBody || error instanceof SyntaxError)) throw error;
        const reason = error instanceof WrongBody ? error.message : 'no JSON';
        complain(response, 400, `${pathname}: ${reason}`);
      }
    } else if (folder && request.method === 'GET') {
      const wanted = join(folder, normalize(pathname));
      const file = extname(wanted) ? wanted : join(folder, 'index.html');
      if (!existsSync(file)) {
        complain(response, 404, pathname);
        return;
      }
      response.setHeader('content-type', types[extname(file)] ?? 'application/octet-stream');
      createReadStream(file).pipe(response);
    } else complain(response, 404, `${request.method ?? ''} ${pathname}`);
  };

  // By default Node closes a connection after five idle seconds. On a busy machine that can cut off a
  // request which is just being sent on it.
  const server = createServer({ keepAliveTimeout: 0 }, (request, response) => {
    // The phone package serves its pages from another origin, so CORS must allow it.
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', '*');
    if (request.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    answer(request, response).catch((error: unknown) => {
      // The browser aborted the request, usually by leaving the page. That is not a failure.
      if (request.destroyed && !request.complete) return;
      log?.(String(error instanceof Error ? error.stack : error));
      wrong.push(`${request.url ?? ''}: ${String(error)}`);
      if (!response.headersSent) sendJson(response, 500, { message: 'The server failed' });
    });
  });
  await new Promise<void>((ready, fail) => {
    server.once('error', fail).listen(port, '127.0.0.1', ready);
  });
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  state.address = address ?? url;
  return {
    url,
    state,
    wrong,
    close: () => {
      server.close();
      server.closeAllConnections();
    },
  };
}
