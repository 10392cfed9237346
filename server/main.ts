import { readdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { Paths } from '../src/core/framework/assets/paths';
import { assemble } from './assembly';
import { steadyClock } from './clock';
import { Files } from './files';
import { debugRoutes } from './game/debugRoutes';
import type { GameServer } from './game/gameServer';
import { serveGame } from './game/gate';
import { createHttpServer, type Route } from './http';
import { secret } from './login/accounts';
import { newcomers } from './scenario';
import { startupConfig } from './startup';
import { openSaves } from './store/levelStore';
import { MemoryStore, noted } from './store/store';

export interface ServerOptions {
  port?: number;
  /** Folders with the page and the resources, first match first. */
  folders?: string[];
  /** Comes when a file can be loaded that may still be in the making. */
  ready?: (path: string) => Promise<void>;
  /**
   * Where accounts and gardens are kept. In a scenario, or at another speed, a copy of them is played with: they can't come
   * back from days that haven't been yet.
   */
  saves?: string;
  /** Opens the debug console and its requests. */
  testMode?: boolean;
  /** Which events take place, and how fast time goes by. */
  scenario?: string;
  speed?: number;
}

export interface RunningServer {
  address: string;
  port: number;
  game: GameServer;
  close(): Promise<void>;
}

const build = fileURLToPath(new URL('../build/', import.meta.url));

/** Serves the page, its resources and the game on this machine alone. */
export async function startServer(options: ServerOptions = {}): Promise<RunningServer> {
  const { saves, testMode, scenario, speed = 1 } = options;
  const now = steadyClock(Date.now);
  const store = saves ? await openSaves(saves, !!scenario || speed > 1, now) : new MemoryStore();
  // A page that is open goes on with it after the server has been started again.
  const signKey = noted(store, 'key', secret);
  const areas = scenario ? [newcomers] : [];
  const { login, game, gameData } = assemble({ signKey, store, now, testMode, scenario, speed, areas });
  const routes: Record<string, Route> = {
    ...login.routes,
    ...(testMode && debugRoutes(game)),
    'configSetting.js': ({ headers }, response) => {
      response.setHeader('Content-Type', 'text/javascript; charset=utf-8');
      response.setHeader('Cache-Control', 'no-store');
      // Other pages can't load it as a script either.
      response.setHeader('Cross-Origin-Resource-Policy', 'same-origin');
      return `app_platform_json = ${JSON.stringify(startupConfig(headers.host ?? '', { signKey, openGM: testMode, speed }))};`;
    },
    [Paths.getConfigPath()]: (_call, response) => {
      response.setHeader('Content-Type', 'application/octet-stream');
      response.setHeader('Cache-Control', 'no-store');
      response.end(gameData());
    },
    // For the page that shows single components.
    'packages.json': () => readdirSync(`${build}resource/UI`).flatMap((file) => file.match(/^(.*)\.bin$/)?.[1] ?? []),
  };
  const kept = () => new Promise<void>((resolve) => store.afterwards(resolve));
  const server = createHttpServer(new Files(options.folders ?? [`${build}page`, build], options.ready), routes, kept);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(options.port ?? 0, '127.0.0.1', resolve);
  }).catch(async (error) => {
    await store.close();
    throw error;
  });
  const endGame = serveGame(server, game, login);
  const { port } = server.address() as AddressInfo;
  return {
    address: `http://127.0.0.1:${port}/`,
    port,
    game,
    async close() {
      const closed = new Promise((resolve) => server.close(resolve));
      endGame();
      server.closeAllConnections();
      await closed;
      await store.close();
    },
  };
}
