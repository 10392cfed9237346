import { existsSync, readFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { assemble, type GameOptions } from '../server/assembly';
import type { GameServer } from '../server/game/gameServer';
import { localLine } from '../server/game/gate';
import { seededRandom } from '../server/random';
import { startupConfig } from '../server/startup';
import { EntryLogin } from '../src/boot/entryLogin';
import { allFeatures } from '../src/boot/features';
import { joinRooms } from '../src/boot/joinRooms';
import { Paths } from '../src/core/framework/assets/paths';
import { SingletonUtil } from '../src/core/framework/pools/singleton';
import { TimeMgr } from '../src/core/framework/time/timeMgr';
import { MsgCode } from '../src/core/net/messages';
import { Rpc } from '../src/core/net/rpc';
import { ServerTimeMgr } from '../src/core/net/serverTimeMgr';
import { App } from '../src/core/platform/login/app';
import type { Feature } from '../src/core/session/feature';
import { features } from '../src/core/session/features';
import type { Request } from '../src/core/session/requests/request';
import { LayerManager } from '../src/core/ui/layers/layerManager';
import { useClock } from '../src/engine/display/clock';
import { setHttpBackend } from '../src/engine/display/http';
import { setTransport } from '../src/engine/display/loader';
import { enginePass } from '../src/engine/display/loop';
import { Pool } from '../src/engine/display/pool';
import { setSocketBackend } from '../src/engine/display/socket';
import { resizeStage, stage } from '../src/engine/display/stage';
import { storage } from '../src/engine/display/storage';
import { timers } from '../src/engine/display/timers';
import { Tween } from '../src/engine/display/tween';
import type { GComponent } from '../src/engine/toolkit/component';
import type { GObject } from '../src/engine/toolkit/object';
import { ROOT } from '../tools/files';

const SIGN_KEY = 'test';
const noon = new Date(2026, 4, 20, 12).getTime();

/** Lets everything run that waits only for this process: loads, messages, promises. */
const settle = () => new Promise(setImmediate);
const ownFeatures = allFeatures.length;

export interface Trial extends Pick<GameOptions, 'scenario' | 'speed' | 'hasTown' | 'rows' | 'areas'> {
  /** Of the client, besides the game's own. */
  features?: readonly Feature[];
  /** New players are led by the hand. Otherwise they do as they like from the start. */
  hasGuide?: boolean;
}

type Part = Awaited<ReturnType<NonNullable<Feature['later']>>>;
/** The code that features expect later: this process has read it once. */
const laterParts = new Map<Feature, Part>();

export const isQuestion = (name: string): boolean =>
  features
    .flatMap(({ requests = {} }) => Object.values(requests).flatMap((table) => Object.values(table) as Request[]))
    .some((one) => one.isQuestion && name === (typeof one.message === 'function' ? one.message() : one.message));

/** A question may be asked once more without a thought: whatever is paid for is none. */
function watchQuestions({ handlers }: GameServer): void {
  for (const [name, handler] of handlers) {
    handlers.set(name, (player, request, game) => {
      const { bag } = player;
      const refuse = () => {
        throw new Error(`${name} is paid for, but declared as a question`);
      };
      if (isQuestion(name)) bag.take = refuse;
      try {
        return handler(player, request, game);
      } finally {
        Reflect.deleteProperty(bag, 'take');
      }
    });
  }
}

/**
 * The whole client and the local server in one process, on one clock that the test moves. What the game loads is what
 * has been built. Chance falls the same way in every run.
 */
export class Play {
  now = noon;
  /** How long (ms) the device takes for one. */
  frame = 33;
  readonly game;
  readonly login;
  /** While false, every message and request is lost. The ends of a line learn of it only when it is cut. */
  isOnline = true;
  /** Hears of each message as it leaves the client. */
  onSend: ((name: string) => void) | null = null;
  /** Hears of each file and each request to the login service before it is answered. */
  onAsk: ((path: string) => void) | null = null;
  /** What becomes of the bytes on their way, to either end. */
  spoil: ((bytes: Uint8Array) => Uint8Array) | null = null;
  /** How long (ms) a question and its answer are on their way, together. */
  lag = 0;
  /** How long (ms) each piece takes of the code that features expect later, and which of them are lost: one in so many. */
  code = { lag: 0, lostEach: Number.POSITIVE_INFINITY };
  private pieces = 0;
  private underway: { due: number; work: () => void; isMessage?: boolean }[] = [];
  private readonly lines = new Set<{ close(): void }>();
  private readonly gameData;
  private readonly trial;

  /** Events take place and time goes by as in `npm start` with these options. The town lives where a test asks for it. */
  constructor({ features = [], hasGuide = false, hasTown = false, ...trial }: Trial = {}) {
    this.trial = trial;
    Object.assign(globalThis, { location: { protocol: '', href: `?isSkip=${!hasGuide}`, reload() {} } });
    // Other tests in this process may have had a device and features of their own.
    resizeStage(750, 1334);
    (allFeatures as Feature[]).splice(ownFeatures, Number.POSITIVE_INFINITY, ...features);
    const random = seededRandom(1);
    Math.random = () => random(2 ** 32) / 2 ** 32;
    const server = assemble({ signKey: SIGN_KEY, now: () => this.now, hasTown, ...trial });
    this.game = server.game;
    watchQuestions(this.game);
    this.login = server.login;
    this.gameData = server.gameData;
    useClock(() => this.now);
    setTransport({ bytes: async (url) => this.file(url) });
    setHttpBackend(async (url, options) => this.request(url, options));
    const connect = localLine(this.game, this.login, (work) => {
      // A line that gets quicker brings nothing before what was sent earlier.
      const last = this.underway.findLast(({ isMessage }) => isMessage)?.due ?? 0;
      const due = Math.max(last, this.now + this.lag / 2);
      if (due > this.now) this.underway.push({ due, work, isMessage: true });
      else queueMicrotask(work);
    });
    setSocketBackend((url, events) => {
      if (!this.isOnline) throw new Error('offline');
      const passOn = (bytes: Uint8Array, take: (bytes: Uint8Array) => void) => {
        if (this.isOnline) take(this.spoil?.(bytes) ?? bytes);
      };
      const line = connect(url, { ...events, message: (bytes) => passOn(bytes, events.message) });
      this.lines.add(line);
      const send = (bytes: Uint8Array) => {
        passOn(bytes, line.send);
        this.onSend?.(MsgCode[(bytes[4] << 8) | bytes[5]] ?? '');
      };
      return { send, close: () => line.close() };
    });
  }

  /** Starts the client from its first step, as a page would, on a device that keeps these texts. */
  async start(config: Record<string, unknown> = {}, kept: Record<string, string> = {}): Promise<this> {
    storage.clear();
    for (const [key, text] of Object.entries(kept)) storage.set(key, text);
    return this.restart(config);
  }

  /** Starts the client again on the same device. */
  async restart(config: Record<string, unknown> = {}): Promise<this> {
    await Promise.all(allFeatures.map((feature) => this.readLater(feature)));
    // The game before this one has ended with its page, and so have its last animations.
    await this.pass(1000);
    LayerManager.instance.root2d.destroy();
    TimeMgr.me.stop();
    ServerTimeMgr.me.clear();
    Rpc.me.dispose();
    // A start that is still under way goes no further.
    App.me.gameEntry = null;
    SingletonUtil.clear();
    // Whoever is used again would stop another's timer, by the number of his own.
    Pool.clear();
    // Whoever walked on would meddle with the timers of the new game.
    Tween.forgetAll();
    timers.forgetAll();
    stage.removeChildren();
    stage.offAll();
    // Nor does its last tap count, whatever the clock says.
    stage.tap(-1, -1);
    const host = globalThis as Record<string, any>;
    const { speed } = this.trial;
    host.GAME_CONFIG = { ...startupConfig('garden', { signKey: SIGN_KEY, speed }), isLog: false, ...config };
    new EntryLogin();
    await this.pass(100);
    // The game's own code is there at once.
    App.me.loadGame = async () => joinRooms();
    return this;
  }

  /** Lets game time go by, frame by frame, on client and server. Long waits may take longer frames. */
  async pass(ms: number, frame = this.frame): Promise<void> {
    for (const end = this.now + ms; this.now < end; ) {
      this.now = Math.min(this.now + frame, end);
      const due = this.underway.filter((one) => one.due <= this.now);
      this.underway = this.underway.filter((one) => one.due > this.now);
      for (const { work } of due) work();
      this.game.tick();
      enginePass();
      await settle();
    }
  }

  /** Nobody plays until midnight, when the day begins anew for everything, and for a moment after it. */
  async midnight(): Promise<void> {
    await this.pass(new Date(this.now).setHours(24, 0, 0, 0) - this.now, 600_000);
    await this.pass(5000);
  }

  /** Lets time go by until something has come about. */
  async until(what: string, holds: () => unknown, most = 60_000): Promise<void> {
    for (const end = this.now + most; !holds(); ) {
      if (this.now >= end) throw new Error(`${what} did not come about within ${most} ms`);
      await this.pass(100);
    }
  }

  /** Cuts the connection; the client may connect again while `isOnline`. */
  cut(): void {
    for (const line of this.lines) line.close();
    this.lines.clear();
  }

  /** A tap in the middle of something shown. */
  tap(target: GObject): void {
    const middle = target.localToGlobal(target.width / 2, target.height / 2);
    stage.tap(middle.x, middle.y);
  }

  /** From now on the game's clock alone says when the code is there that a feature expects later, and what that expects. */
  private async readLater(feature: Feature): Promise<void> {
    const part = laterParts.get(feature) ?? (await feature.later?.());
    if (!part) return;
    laterParts.set(feature, part);
    Object.assign(feature, { later: () => this.bringCode(part) });
    await this.readLater(part.later);
  }

  private async bringCode(part: Part): Promise<Part> {
    const { lag, lostEach } = this.code;
    if (lag === 0) return part;
    await new Promise<void>((work) => this.underway.push({ due: this.now + lag, work }));
    if (!this.isOnline || ++this.pieces % lostEach === 0) throw new Error('load fail: code');
    return part;
  }

  private file(url: string): Uint8Array | null {
    this.onAsk?.(url);
    if (this.isOnline && url === Paths.getConfigPath()) return this.gameData();
    const path = `${ROOT}build/${url}`;
    return this.isOnline && existsSync(path) ? new Uint8Array(readFileSync(path)) : null;
  }

  private async request(address: string, options: { method: string; headers: Record<string, string>; body?: unknown }) {
    const url = new URL(address);
    const { lag } = this;
    if (lag) await new Promise<void>((work) => this.underway.push({ due: this.now + lag, work }));
    this.onAsk?.(url.pathname);
    const route = this.login.routes[url.pathname.replace(/^\/+/, '')];
    if (!this.isOnline || !route) throw new Error('no answer');
    const headers: Record<string, string> = {};
    const response = {
      setHeader: (name: string, value: string) => (headers[name] = value),
    } as unknown as ServerResponse;
    const call = {
      query: url.searchParams,
      body: String(options.body ?? ''),
      headers: { host: url.host, ...lowerCase(options.headers) },
      method: options.method.toUpperCase(),
      address: 'here',
    };
    const answer = await route(call, response);
    const text = typeof answer === 'string' ? answer : JSON.stringify(answer ?? {});
    return { status: 200, headers, body: new TextEncoder().encode(text) };
  }
}

const lowerCase = (headers: Record<string, string>) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]));

/** The first child, at any depth, for which a condition holds. */
export function findChild(parent: GComponent, holds: (child: GObject) => boolean): GObject | undefined {
  for (let i = 0; i < parent.numChildren; i++) {
    const child = parent.getChildAt(i)!;
    const found = holds(child) ? child : 'numChildren' in child && findChild(child as GComponent, holds);
    if (found) return found;
  }
  return undefined;
}
