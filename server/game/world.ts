import type { GameData } from '../../src/core/config/gameData';
import type { Draft, Messages } from '../../src/core/net/messages';
import type { EventPlan } from '../../src/core/session/events/plan';
import { Accounts } from '../login/accounts';
import { seededRandom } from '../random';
import { MemoryStore, type Store } from '../store/store';
import type { Area, Game, SpecialItem, VideoReward } from './area';
import { dayStart } from './days';
import { eventItems } from './events';
import { Guild } from './guild/guild';
import type { Kept } from './kept';
import { Player } from './player';
import { Refusal } from './refusal';
import { buildSnapshot } from './snapshot';
import { Tables } from './tables';
import { Turns } from './turns';

export interface WorldOptions {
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

/** How far a client's clock may be from ours (ms). */
const CLOCK_SLACK = 1000;
/** Guilds are found by their numbers, which begin above this one. */
const FIRST_GUILD = 1000;

/** The players and guilds, and whatever is done to them as one. Of clients it knows only whose are there. */
export class World implements Game {
  now: number;
  readonly tables: Tables;
  readonly events: ReadonlyMap<number, EventPlan>;
  readonly specials: Record<number, SpecialItem>;
  readonly videos: Record<number, VideoReward>;
  readonly accounts: Accounts;
  readonly present = new Set<Player>();
  readonly townsDice: (limit: number) => number;

  protected readonly turns: Turns;
  private readonly store: Store;
  private readonly players = new Map<number, Player>();
  private readonly guilds = new Map<number, Guild>();
  private isTownsTurn = false;

  constructor(protected readonly options: WorldOptions) {
    this.now = this.clock();
    this.townsDice = seededRandom(this.now);
    this.tables = new Tables(options.tables);
    this.events = new Map(options.areas.flatMap(({ events = [] }) => events.map((plan) => [plan.functionId, plan])));
    this.specials = Object.assign(eventItems(this.events.values()), ...options.areas.map(({ items }) => items));
    this.videos = Object.assign({}, ...options.areas.map(({ videos }) => videos));
    this.store = options.store ?? new MemoryStore();
    this.turns = new Turns(this.store, (one) => this.drop(one));
    this.accounts = options.accounts ?? new Accounts(this.store);
    this.load('player/', (id) => this.known(id));
    this.load('guild/', (id) => this.openGuild(id));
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

  random(limit: number): number {
    if (this.isTownsTurn) return this.townsDice(limit);
    return this.options.random?.(limit) ?? Math.floor(Math.random() * limit);
  }

  player(id: number): Player | undefined {
    return this.turns.touch(this.players.get(id));
  }

  get playerIds(): number[] {
    return [...this.players.keys()].sort((a, b) => a - b);
  }

  get everybody(): Iterable<Player> {
    return this.players.values();
  }

  guild(id: number): Guild | undefined {
    return this.turns.touch(this.guilds.get(id));
  }

  get allGuilds(): Iterable<Guild> {
    return this.guilds.values();
  }

  foundGuild(): Guild {
    const guild = this.openGuild(Math.max(FIRST_GUILD, ...this.guilds.keys()) + 1);
    this.turns.touch(guild);
    return guild;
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

  afterwards(tell: () => void): void {
    this.turns.afterwards(tell);
  }

  act<T>(id: number, work: (player: Player) => T): T {
    const player = this.known(id);
    const result = this.turns.take(player, () => work(player));
    this.sendOut();
    return result;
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

  /** Done once all that has happened outlasts a power cut. */
  saved(): Promise<void> {
    return this.store.settled();
  }

  protected known(id: number): Player {
    const player = this.players.get(id) ?? new Player(this, id);
    this.players.set(id, player);
    return player;
  }

  protected sendOut(): void {
    for (const tell of this.turns.takeOutbox()) this.guarded('others can not be told', tell);
  }

  protected get speed(): number {
    return this.options.speed ?? 1;
  }

  protected clock(): number {
    return this.options.clock?.() ?? Date.now();
  }

  protected log(text: string, error?: unknown): void {
    if (this.options.log) this.options.log(text, error);
    else console.warn(text, error ?? '');
  }

  protected guarded(text: string, work: () => void): void {
    try {
      work();
    } catch (error) {
      this.log(text, error);
    }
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

  private drop(one: Kept): void {
    if (one instanceof Guild) this.guilds.delete(one.id);
    if (!(one instanceof Player && one.isGone)) return;
    this.accounts.forget(one.id);
    this.players.delete(one.id);
    this.present.delete(one);
    this.afterwards(() => one.connection?.close());
  }
}
