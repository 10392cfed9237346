import type { Frame } from '../../src/core/net/frame';
import { type Draft, type MessageClass, type Messages, MsgCode, messages } from '../../src/core/net/messages';
import type { SocketLine } from '../../src/engine/display/socket';
import type { Game, RequestName } from './area';
import { Connection, packed } from './connection';
import { activitiesOf, tasksOf } from './events';
import type { Player } from './player';
import { RareLog } from './rareLog';
import { Code, Refusal } from './refusal';
import { Sent } from './sent';
import { World, type WorldOptions } from './world';

type Handler = (player: Player, request: object, game: Game) => object;

const QUIET = 500;
/** How often (ms) a client that asks for nothing is looked after: red dots may become due by themselves. */
const LOOK = 1000;
/** A client that has not logged in this long (ms) after it connected goes on with its game. */
const LOGIN_TIME = 1500;
/** What a client that has missed answers is told unasked: where its work stands. */
const NEWS = ['C_TRAINING', 'C_CULTIVATE_INFO', 'C_FLOWER_ORDER_REFRESH', 'C_LIMIT_TASK', 'C_FRIEND_V2'] as const;

/** The world and its clients: what they ask for, and what they are told. `tick` must run several times a second. */
export class GameServer extends World {
  readonly handlers = new Map<string, Handler>();
  /** What the game does by itself, nobody waits for. */
  private isTicking = false;
  private readonly damageLog = new RareLog((text, error) => this.log(text, error));
  /** Requests that nothing answers, as far as they were told. */
  private readonly unanswered = new Set<string>();

  constructor(options: WorldOptions) {
    super(options);
    for (const [name, handler] of options.areas.flatMap(({ handlers }) => Object.entries(handlers ?? {}))) {
      if (this.handlers.has(name)) throw new Error(`two areas handle ${name}`);
      this.handlers.set(name, handler as Handler);
    }
    for (const area of options.areas) area.start?.(this);
  }

  override act<T>(id: number, work: (player: Player) => T): T {
    // Whoever asked for this by another way should have the answer before the client hears the totals.
    if (!this.isTicking) this.known(id).quietUntil = this.lineTime + QUIET;
    return super.act(id, work);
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

  private take(player: Player, connection: Connection, frame: Frame | null): void {
    this.now = this.clock();
    const asked = this.read(player, frame);
    if (!asked) return;
    const { name, request } = asked;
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
      this.handle(player, name, request);
    }
  }

  /** What a client asks for; nothing when nobody can tell. */
  private read(player: Player, frame: Frame | null): { name: RequestName; request: object } | undefined {
    const name = frame && (MsgCode[frame.id] as RequestName | undefined);
    const told = (what: string, error?: unknown) =>
      this.damageLog.note(`player ${player.id} sent ${what}`, this.now, error);
    if (!frame || !name?.startsWith('C_')) {
      told(frame ? `the unknown message ${frame.id}` : 'no frame');
      return undefined;
    }
    try {
      return { name, request: (messages[name] as MessageClass).decode(frame.body) };
    } catch (error) {
      told(`a damaged ${name}`, error);
      return undefined;
    }
  }

  private handle(player: Player, name: RequestName, request: object): void {
    const handler = this.handlers.get(name);
    if (handler) this.answer(player, name, () => handler(player, request, this));
    else if (!this.unanswered.has(name)) {
      this.unanswered.add(name);
      this.log(`nothing answers ${name}`);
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
    for (const area of this.options.areas) area.catchUp?.(player);
    for (const name of NEWS) this.handle(player, name, messages[name].decode(new Uint8Array()));
    for (const activity of activitiesOf(player)) {
      if (tasksOf(player, activity).length > 0) this.handle(player, 'C_TASK_INFO', { activityId: activity.activityId });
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

  /** What connections go by: they don't get faster with the game. */
  private get lineTime(): number {
    return this.now / this.speed;
  }
}
