import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { Files } from './files';

export interface Call {
  query: URLSearchParams;
  body: string;
  headers: IncomingMessage['headers'];
  method: string;
  /** Where the call comes from. */
  address: string;
}

/** What a route answers: a text, or a record that goes out as JSON. */
export type Route = (call: Call, response: ServerResponse) => unknown;

/** Reads JSON from a client, which may send anything. */
export function parse(text: string): any {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

const LARGEST_BODY = 64 * 1024;

async function readBody(request: IncomingMessage): Promise<string | null> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > LARGEST_BODY) return null;
    parts.push(part);
  }
  return Buffer.concat(parts).toString('utf8');
}

/** This machine's own names. Any other has been made to lead here by a page that wants to read what only ours may. */
const OWN_NAME = /^(localhost|127\.0\.0\.1)(:\d+)?$/i;

/** The address that a request asks for; nothing when it can't be read. */
function addressOf(request: IncomingMessage) {
  try {
    // Some addresses begin with two slashes, which would name a host.
    const { pathname, searchParams } = new URL(`http://localhost${request.url ?? '/'}`);
    return { path: decodeURIComponent(pathname).replace(/^\/+/, ''), query: searchParams };
  } catch {
    return null;
  }
}

/**
 * One HTTP server for the page, its files and the login service. Routes are found by their path. What they have changed is
 * `kept` before they answer.
 */
export function createHttpServer(files: Files, routes: Record<string, Route>, kept: () => Promise<void>): Server {
  return createServer(async (request, response) => {
    try {
      if (!OWN_NAME.test(request.headers.host ?? '')) {
        response.writeHead(421).end('This server is for this machine alone: open it as localhost.');
        return;
      }
      const address = addressOf(request);
      if (!address) {
        response.writeHead(400).end();
        return;
      }
      const { path, query } = address;
      const route = Object.hasOwn(routes, path) ? routes[path] : undefined;
      if (!route) {
        if (!(await files.serve(request, response, path || 'index.html'))) {
          response.writeHead(404).end(path ? '' : 'There is no page yet: "npm start" builds it.');
        }
        return;
      }
      const body = await readBody(request);
      if (body === null) {
        response.writeHead(413).end();
        return;
      }
      const { headers, method = 'GET', socket } = request;
      const answer = await route({ query, body, headers, method, address: socket.remoteAddress ?? '' }, response);
      await kept();
      if (response.writableEnded) return;
      if (!response.hasHeader('Content-Type')) {
        response.setHeader(
          'Content-Type',
          `${typeof answer === 'string' ? 'text/plain' : 'application/json'}; charset=utf-8`,
        );
      }
      response.end(typeof answer === 'string' ? answer : JSON.stringify(answer ?? {}));
    } catch (error) {
      // Whoever has hung up waits for no answer.
      if (request.readableAborted) return;
      console.error('request failed', error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  });
}
