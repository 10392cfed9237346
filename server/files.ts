import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, sep } from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.atlas': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ogg': 'audio/ogg',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
};

/** Serves files below some folders: the first that has the path answers. */
export class Files {
  constructor(
    private readonly folders: string[],
    private readonly ready?: (path: string) => Promise<void>,
  ) {}

  /** Answers false when no folder has such a file. */
  async serve(request: IncomingMessage, response: ServerResponse, path: string): Promise<boolean> {
    await this.ready?.(path);
    for (const folder of this.folders) {
      const file = join(folder, path);
      // On Windows a folder may be named with slashes of both kinds; `join` turns them all into its own.
      if (!file.startsWith(join(folder, sep))) continue;
      const info = await stat(file).catch(() => null);
      if (!info?.isFile()) continue;
      const tag = `"${info.size.toString(36)}-${info.mtimeMs.toString(36)}"`;
      response.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
      response.setHeader('Cache-Control', 'no-cache');
      response.setHeader('ETag', tag);
      if (request.headers['if-none-match'] === tag) {
        response.writeHead(304).end();
        return true;
      }
      const content = await readFile(file);
      response.writeHead(200, { 'Content-Length': content.length });
      response.end(request.method === 'HEAD' ? undefined : content);
      return true;
    }
    return false;
  }
}
