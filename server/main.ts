import { readdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { Files } from './files';
import { createHttpServer, type Route } from './http';
import { startupConfig } from './startup';

export interface ServerOptions {
  port?: number;
  /** Folders with the page and the resources, first match first. */
  folders?: string[];
  /** Opens the debug console and its requests. */
  testMode?: boolean;
}

export interface RunningServer {
  address: string;
  port: number;
  close(): Promise<void>;
}

const build = fileURLToPath(new URL('../build/', import.meta.url));

/** Serves the page, its resources and the game on this machine alone. */
export async function startServer(options: ServerOptions = {}): Promise<RunningServer> {
  let port = options.port ?? 0;
  const routes: Record<string, Route> = {
    'configSetting.js': (_call, response) => {
      response.setHeader('Content-Type', 'text/javascript; charset=utf-8');
      response.setHeader('Cache-Control', 'no-store');
      return `app_platform_json = ${JSON.stringify(startupConfig(port, { openGM: options.testMode }))};`;
    },
    // For the page that shows single components.
    'packages.json': () => readdirSync(`${build}resource/UI`).flatMap((file) => file.match(/^(.*)\.bin$/)?.[1] ?? []),
  };
  const server = createHttpServer(new Files(options.folders ?? [`${build}page`, build]), routes);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  port = (server.address() as AddressInfo).port;
  return {
    address: `http://127.0.0.1:${port}/`,
    port,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
