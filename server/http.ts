import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { Files } from './files';

export interface Call {
  query: URLSearchParams;
  body: string;
  headers: IncomingMessage['headers'];
  method: string;
}

/** What a route answers: a text, or a record that goes out as JSON. */
export type Route = (call: Call, response: ServerResponse) => unknown;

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

/** One HTTP server for the page, its files and the login service. Routes are found by their path. */
export function createHttpServer(files: Files, routes: Record<string, Route>): Server {
  return createServer(async (request, response) => {
    try {
      // Some addresses begin with two slashes, which would name a host.
      const url = new URL(`http://localhost${request.url ?? '/'}`);
      const path = decodeURIComponent(url.pathname).replace(/^\/+/, '');
      const route = Object.hasOwn(routes, path) ? routes[path] : undefined;
      if (!route) {
        if (!(await files.serve(request, response, path || 'index.html'))) response.writeHead(404).end();
        return;
      }
      const body = await readBody(request);
      if (body === null) {
        response.writeHead(413).end();
        return;
      }
      const call = { query: url.searchParams, body, headers: request.headers, method: request.method ?? 'GET' };
      const answer = await route(call, response);
      if (response.writableEnded) return;
      if (!response.hasHeader('Content-Type')) {
        response.setHeader(
          'Content-Type',
          `${typeof answer === 'string' ? 'text/plain' : 'application/json'}; charset=utf-8`,
        );
      }
      response.end(typeof answer === 'string' ? answer : JSON.stringify(answer ?? {}));
    } catch (error) {
      console.error('request failed', error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  });
}
