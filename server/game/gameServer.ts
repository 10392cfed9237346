import type { GameData } from '../../src/core/config/gameData';
import type { Frame } from '../../src/core/net/frame';
import { type Draft, type MessageClass, type Messages, MsgCode, messages } from '../../src/core/net/messages';
import type { EventPlan } from '../../src/core/session/events/plan';
import type { SocketLine } from '../../src/engine/display/socket';
import { Accounts } from '../login/accounts';
import { seededRandom } from '../random';
import { MemoryStore, type Store } from '../store/store';
import type { Area, Game, RequestName, SpecialItem, VideoReward } from './area';
import { Connection, packed } from './connection';
import { dayStart } from './days';
import { activitiesOf, eventItems, tasksOf } from './events';
import { Guild } from './guild/guild';
import type { Kept } from './kept';
import { Player } from './player';
import { RareLog } from './rareLog';
import { Code, Refusal } from './refusal';
import { Sent } from './sent';
import { buildSnapshot } from './snapshot';
import { Tables } from './tables';
import { Turns } from './turns';

export interface GameOptions {
  tables: GameData;
  areas: readonly Area[];
  clock?(): number;
  /** How many times faster than the world's that clock runs. */
  speed?: number;
  /** Where players and guilds are kept; without it they are forgotten with the server. */
  store?: Store;
  accounts?: Accounts;
  random?(limit: number): number;
  log?(text: string, error?: unknown): void;
}

type Handler = (player: Player, request: object, game: Game) => object;

/** How far a client's clock may be from ours (ms). */
const CLOCK_SLACK = 1000;
const QUIET = 500;
/** How often (ms) a client that asks for nothing is looked after: red dots may become due by themselves. */
const LOOK = 1000;
/** A client that has not logged in this long (ms) after it connected goes on with its game. */
const LOGIN_TIME = 1500;
/** Guilds are found by their numbers, which begin above this one. */
const FIRST_GUILD = 1000;
/** What a client that has missed answers is told unasked: where its work stands. */
const NEWS = ['C_TRAINING', 'C_CULTIVATE_INFO', 'C_FLOWER_ORDER_REFRESH', 'C_LIMIT_TASK', 'C_FRIEND_V2'] as const;

/** The game itself: its players, who is connected, and what they ask for. `tick` must run several times a second. */
export class GameServer implements Game {
  now: number;
  readonly tables: Tables;
  readonly events: ReadonlyMap<number, EventPlan>;
  readonly specials: Record<number, SpecialItem>;
  readonly videos: Record<number, VideoReward>;
  readonly present = new Set<Player>();
  readonly townsDice: (limit: number) => number;

  private isTownsTurn = false;
  /** What the game does by itself, nobody waits for. */
  private isTicking = false;
  private readonly players = new Map<number, Player>();
  private readonly guilds = new Map<number, Guild>();
  readonly handlers = new Map<string, Handler>();
  private readonly store: Store;
  readonly accounts: Accounts;
  private readonly turns: Turns;
  private readonly damageLog = new RareLog((text, error) => this.log(text, error));
  /** Requests that nothing answers, as far as they were told. */
  private readonly unanswered = new Set<string>();

  constructor(private readonly options: GameOptions) {
    this.now = this.clock();
    this.townsDice = seededRandom(this.now);
    this.tables = new Tables(options.tables);
    this.events = new Map(options.areas.flatMap(({ events = [] }) => events.map((plan) => [plan.functionId, plan])));
    this.specials = Object.assign(eventItems(this.events.values()), ...options.areas.map(({ items }) => items));
    this.videos = Object.assign({}, ...options.areas.map(({ videos }) => videos));
    for (const [name, handler] of options.areas.flatMap(({ handlers }) => Object.entries(handlers ?? {}))) {
      if (this.handlers.has(name)) throw new Error(`two areas handle ${name}`);
      this.handlers.set(name, handler as Handler);
    }
    this.store = options.store ?? new MemoryStore();
    this.turns = new Turns(this.store, (one) => this.drop(one));
    this.accounts = options.accounts ?? new Accounts(this.store);
    this.load('player/', (id) => this.known(id));
    this.load('guild/', (id) => this.openGuild(id));
    for (const area of options.areas) area.start?.(this);
  }

  get turn(): number {
    return this.turns.number;
  }

  today(hour?: number): number {
    return dayStart(this.isTownsTurn ? this.clock() : this.now, hour);
  }

  get soon(): number {
    return this.now + CLOCK_SLACK * this.speed;
  }

  get earlier(): number {
    return this.now - CLOCK_SLACK * this.speed;
  }

  get playerIds(): number[] {
    return [...this.players.keys()].sort((a, b) => a - b);
  }

  get everybody(): Iterable<Player> {
    return this.players.values();
  }

  random(limit: number): number {
    if (this.isTownsTurn) return this.townsDice(limit);
    return this.options.random?.(limit) ?? Math.floor(Math.random() * limit);
  }

  player(id: number): Player | undefined {
    return this.turns.touch(this.players.get(id));
  }

  get allGuilds(): Iterable<Guild> {
    return this.guilds.values();
  }

  guild(id: number): Guild | undefined {
    return this.turns.touch(this.guilds.get(id));
  }

  foundGuild(): Guild {
    const guild = this.openGuild(Math.max(FIRST_GUILD, ...this.guilds.keys()) + 1);
    this.turns.touch(guild);
    return guild;
  }

  afterwards(tell: () => void): void {
    this.turns.afterwards(tell);
  }

  snapshot(player: Player): Draft<Messages['S_GAME_INFO']> {
    return buildSnapshot(this.options.areas, player, this);
  }

  reached(player: Player, level: number): void {
    for (const area of this.options.areas) area.onLevel?.(player, level);
  }

  worked(player: Player, counter: number, amount: number, itemId: number): void {
    for (const area of this.options.areas) area.onWork?.(player, counter, amount, itemId);
  }

  forget(player: Player): void {
    for (const area of this.options.areas) area.leave?.(player, this);
    player.isGone = true;
  }

  act<T>(id: number, work: (player: Player) => T): T {
    const player = this.known(id);
    // Whoever asked for this by another way should have the answer before the client hears the totals.
    if (!this.isTicking) player.quietUntil = this.lineTime + QUIET;
    const result = this.turns.take(player, () => work(player));
    this.sendOut();
    return result;
  }

  private load(kind: string, find: (id: number) => Kept): void {
    const found: Record<string, Record<string, string>> = {};
    for (const [name, text] of this.store.read(kind)) {
      const [id, part] = name.split('/');
      (found[id] ??= {})[part] = text;
    }
    for (const [id, saved] of Object.entries(found)) find(Number(id)).load(saved);
  }

  private openGuild(id: number): Guild {
    const guild = new Guild(this, id);
    this.guilds.set(id, guild);
    return guild;
  }

  private known(id: number): Player {
    const player = this.players.get(id) ?? new Player(this, id);
    this.players.set(id, player);
    return player;
  }

  live(id: number, time: number, work: (player: Player) => void): void {
    const { now, isTownsTurn } = this;
    this.now = time;
    this.isTownsTurn = true;
    try {
      const player = this.known(id);
      this.turns.take(player, () => work(player));
      this.sendOut();
    } catch (error) {
      if (!(error instanceof Refusal)) this.log(`what the town does with player ${id} fails`, error);
    } finally {
      this.now = now;
      this.isTownsTurn = isTownsTurn;
    }
  }

  /**
   * A client has connected for a player. An older connection of the same player ends. In the same session it's the same
   * client, whose line broke: it gets what it may have missed.
   */
  join(id: number, line: SocketLine, session = ''): Connection {
    this.now = this.clock();
    const player = this.act(id, (player) => player);
    const { connection: last } = player;
    const isBack = session !== '' && player.sent.session === session;
    if (!isBack) {
      last?.send('S_MSG_EXCEPTION', { code: Code.replaced });
      player.sent = new Sent(session);
    }
    last?.close();
    const { sent } = player;
    const safeLine: SocketLine = {
      send: (bytes) =>
        this.turns.tell(() => {
          sent.add(bytes, this.lineTime);
          line.send(bytes);
        }),
      close: () => this.turns.tell(() => line.close()),
    };
    const connection: Connection = new Connection(safeLine, (frame) => this.take(player, connection, frame));
    player.connection = connection;
    this.present.add(player);
    player.connectedAt = this.lineTime;
    const goOn = () => {
      if (player.connection !== connection) return;
      for (const frame of sent.again()) line.send(frame);
      this.pulse(player);
      if (last?.hasBegun) this.resume(player);
    };
    if (isBack) this.turns.tell(goOn);
    return connection;
  }

  /** The line to a client is gone. What it is told now waits for its return. */
  leave(connection: Connection): void {
    connection.isOpen = false;
    for (const player of this.present) if (player.connection === connection) this.present.delete(player);
  }

  tick(): void {
    this.now = this.clock();
    this.isTicking = true;
    for (const area of this.options.areas) this.guarded('the game can not go on by itself', () => area.tick?.(this));
    this.isTicking = false;
    for (const player of this.present) {
      if (player.connection?.isSilent && player.connectedAt + LOGIN_TIME <= this.lineTime) this.resume(player);
      const hasNews = player.isBehind || player.changed.size > 0 || player.lookedAt + LOOK <= this.lineTime;
      if (hasNews && player.quietUntil <= this.lineTime) this.tell(player);
    }
  }

  close(): void {
    for (const player of this.present) player.connection?.close();
  }

  /** Done once all that has happened outlasts a power cut. */
  saved(): Promise<void> {
    return this.store.settled();
  }

  private take(player: Player, connection: Connection, frame: Frame | null): void {
    this.now = this.clock();
    const name = frame && (MsgCode[frame.id] as keyof Messages | undefined);
    const type = name?.startsWith('C_') ? (messages[name] as MessageClass | undefined) : undefined;
    if (!frame || !name || !type) {
      this.damageLog.note(
        `player ${player.id} sent ${frame ? `the unknown message ${frame.id}` : 'no frame'}`,
        this.now,
      );
      return;
    }
    let request: object;
    try {
      request = type.decode(frame.body);
    } catch (error) {
      this.damageLog.note(`player ${player.id} sent a damaged ${name}`, this.now, error);
      return;
    }
    const time = this.lineTime;
    this.turns.tell(() => player.sent.confirm(time));
    if (name === 'C_WS_BASE') {
      this.pulse(player);
    } else if (name === 'C_GAME_INFO') {
      connection.isLoggedIn = true;
      this.answer(player, name, () => this.login(player));
      this.turns.tell(() => player.sent.clear());
      this.pulse(player);
    } else {
      if (connection.isSilent) this.resume(player);
      else if (!connection.isPlaying) {
        connection.play();
        this.tell(player);
      }
      // It was earned while the line was down, and the client has been told meanwhile how things stood without it.
      if (name === 'C_VIDEO_REWARD' && !connection.isLoggedIn) player.isBehind = true;
      const handler = this.handlers.get(name);
      if (handler) this.answer(player, name, () => handler(player, request, this));
      else if (!this.unanswered.has(name)) {
        this.unanswered.add(name);
        this.log(`nothing answers ${name}`);
      }
    }
  }

  /** The reply leaves first: the client counts up and down by it, and the totals that follow are right again. */
  private answer(player: Player, name: keyof Messages, work: () => object): void {
    const { connection } = player;
    // What has come before may be in the reply already, and mustn't be counted on top of it.
    if (player.changed.size > 0 && !player.isBehind) this.tell(player);
    try {
      const reply = `S_${name.slice(2)}` as keyof Messages;
      connection?.write(this.turns.take(player, () => packed(reply, work())));
      this.sendOut();
    } catch (error) {
      if (!(error instanceof Refusal)) this.log(`${name} failed`, error);
      const { code, items } = error instanceof Refusal ? error : new Refusal(Code.trouble);
      for (const id of items) player.changed.add(id);
      connection?.send('S_MSG_EXCEPTION', { code });
    }
    this.tell(player);
  }

  private pulse(player: Player): void {
    player.pulse = Math.max(this.now, player.pulse + 1);
    player.connection?.send('S_WS_BASE', { gmt: player.pulse });
  }

  /** The game goes on by another connection. */
  private resume(player: Player): void {
    player.connection?.play();
    player.isBehind = true;
    this.tell(player);
  }

  private catchUp(player: Player): void {
    player.isBehind = false;
    for (const id of player.told ?? player.bag.all) player.changed.add(id);
    player.told ??= new Set();
    const tell = (name: RequestName, request: object) => {
      const handler = this.handlers.get(name);
      if (handler) this.answer(player, name, () => handler(player, request, this));
    };
    for (const area of this.options.areas) area.catchUp?.(player);
    for (const name of NEWS) tell(name, messages[name].decode(new Uint8Array()));
    for (const activity of activitiesOf(player)) {
      if (tasksOf(player, activity).length > 0) tell('C_TASK_INFO', { activityId: activity.activityId });
    }
  }

  private login(player: Player): Draft<Messages['S_GAME_INFO']> {
    player.bag.takeNew();
    for (const area of this.options.areas) area.login?.(player, this);
    player.dots = this.dueDots(player);
    const snapshot = this.snapshot(player);
    // It holds all totals.
    player.changed.clear();
    player.told = new Set();
    player.isBehind = false;
    return { ...snapshot, redDotList: [...player.dots] };
  }

  private sendOut(): void {
    for (const tell of this.turns.takeOutbox()) this.guarded('others can not be told', tell);
  }

  /** Tells a playing client the new totals of its items, and the red dots that became due. */
  private tell(player: Player): void {
    const { connection, changed } = player;
    if (!connection?.isPlaying) return;
    player.lookedAt = this.lineTime;
    if (player.isBehind) this.catchUp(player);
    if (changed.size > 0) {
      connection.push('S_WS_DATA_SYNC', { items: player.bag.totals([...changed].sort((a, b) => a - b)) });
      for (const id of changed) player.told?.add(id);
      changed.clear();
    }
    const due = this.dueDots(player);
    const redDotList = [...due].filter((dot) => !player.dots.has(dot));
    if (redDotList.length > 0) connection.push('S_WS_DATA_RED_BOT', { redDotList });
    player.dots = due;
  }

  /** Whoever looks first may draw what a new day brings, and that has to stay. */
  private dueDots(player: Player): Set<number> {
    const due = new Set<number>();
    this.turns.take(player, () => {
      for (const area of this.options.areas) {
        this.guarded('red dots fail', () => {
          for (const dot of area.redDots?.(player, this) ?? []) due.add(dot);
        });
      }
    });
    return due;
  }

  private drop(one: Kept): void {
    if (one instanceof Guild) this.guilds.delete(one.id);
    if (!(one instanceof Player && one.isGone)) return;
    this.accounts.forget(one.id);
    this.players.delete(one.id);
    this.present.delete(one);
    this.afterwards(() => one.connection?.close());
  }

  private get speed(): number {
    return this.options.speed ?? 1;
  }

  /** What connections go by: they don't get faster with the game. */
  private get lineTime(): number {
    return this.now / this.speed;
  }

  private clock(): number {
    return this.options.clock?.() ?? Date.now();
  }

  private log(text: string, error?: unknown): void {
    if (this.options.log) this.options.log(text, error);
    else console.warn(text, error ?? '');
  }

  private guarded(text: string, work: () => void): void {
    try {
      work();
    } catch (error) {
      this.log(text, error);
    }
  }
}
