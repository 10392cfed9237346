import type { Draft, Known, Messages, ProfileInfo } from '../../src/core/net/messages';
import type { EventPlan } from '../../src/core/session/events/plan';
import type { Accounts } from '../login/accounts';
import type { Guild } from './guild/guild';
import type { Player } from './player';
import type { Tables } from './tables';
import type { Habit } from './town/habit';

/**
 * One area of the game on the server. To add a feature, write a file in `areas/` and list it in `areas/all.ts`:
 *
 *     const stall = statePart('stall', () => ({ offers: [] as number[] }));   // kept with the player, as JSON
 *     const visits = dailyPart('stallVisits', () => ({ count: 0 }));          // begins anew at midnight, or at an hour
 *
 *     export const stallArea = area({
 *       handlers: { C_OFFER: (player, { itemId }) => { player.bag.take(itemId, 1); return { itemId }; } },
 *       snapshot: (player) => ({ otherParams: { … } }),   // its share of the login snapshot
 *       profile: (player) => [profileRecord(kind, stall(player).offers)],
 *       events: [fair],   // tasks, ladder, ranks and the like; see `EventPlan`
 *       redDots: (player) => (stall(player).offers.length ? [4] : []),   // what is due now; the rest is the server's
 *     });
 *
 * A handler checks what the client asks (`need`, `whole`, `bag.pay`), changes the state and returns the reply. When it
 * refuses or fails, nothing of it stays changed. The reply leaves first, then the new totals of the items, then red dots.
 * Whoever sells the rows of a table does it with `sell`. What an event gives once is marked by `take` of `events.ts`.
 */
export interface Area {
  readonly handlers?: Handlers;
  snapshot?(player: Player, game: Game): Draft<Messages['S_GAME_INFO']>;
  profile?(player: Player, game: Game): ProfileRecord[];
  redDots?(player: Player, game: Game): number[];
  /** Its events: the area of all events answers for what they share. */
  readonly events?: readonly EventPlan[];
  /** Items that are no things in the bag: what happens when the player gets them. */
  readonly items?: Readonly<Record<number, SpecialItem>>;
  /** What a rewarded video gives, by its id. */
  readonly videos?: Readonly<Record<number, VideoReward>>;
  /** The player has reached a level. */
  onLevel?(player: Player, level: number): void;
  /** The player has done something: its kind, how much, and of what. Whoever counts it does so as the client does. */
  onWork?(player: Player, counter: number, amount: number, itemId: number): void;
  /** A client logs in: it gets the snapshot after this. */
  login?(player: Player, game: Game): void;
  /** The player goes for good: what he has with others ends as if he had ended it himself. */
  leave?(player: Player, game: Game): void;
  /** The client may have missed something that it can't ask for: it is told again, and knows what it has heard. */
  catchUp?(player: Player): void;
  /** The server has read what was kept, and nobody is there yet. */
  start?(game: Game): void;
  /** Runs several times a second, for what goes on by itself. */
  tick?(game: Game): void;
  /** What the people of the town do with it. */
  readonly habits?: readonly Habit[];
}

export type RequestName = keyof Messages & `C_${string}`;
export type ReplyTo<N> = N extends `C_${infer Name}` ? Extract<keyof Messages, `S_${Name}`> : never;

export type Handlers = {
  readonly [N in RequestName]?: (player: Player, request: Messages[N], game: Game) => Draft<Messages[ReplyTo<N>]>;
};

/** The handlers, if all that they answer is in the messages. */
type Checked<H extends Handlers> = {
  [N in keyof H]: N extends RequestName
    ? H[N] extends (...args: any) => infer Reply
      ? Known<Reply, Messages[ReplyTo<N>]>
      : unknown
    : { 'there is no request': N };
};
type Snapshot = Messages['S_GAME_INFO'];

/** Declares an area. A field that the message to the client doesn't have is an error here. */
export const area = <H extends Handlers, S extends Draft<Snapshot>>(
  one: Omit<Area, 'handlers' | 'snapshot'> & {
    handlers?: H & Checked<H>;
    snapshot?: (player: Player, game: Game) => S & Known<S, Snapshot>;
  },
): Area => one;

export interface SpecialItem {
  /** Left out for what has no count that the client could be told. */
  count?(player: Player): number;
  /** The amount is negative when it is taken. */
  add(player: Player, amount: number): void;
}

export type VideoReward = (player: Player, request: Messages['C_VIDEO_REWARD'], game: Game) => void;

export type ProfileRecord = Draft<ProfileInfo>;

/** A record of the player's profile, as the client reads it at login. Anything but a text goes out as JSON. */
export const profileRecord = (infoType: number, info: string | number | object, time = 0): ProfileRecord => ({
  infoType,
  info: typeof info === 'string' ? info : JSON.stringify(info),
  time,
});

/** What a handler sees of the server. */
export interface Game {
  /** The time (ms), the same throughout a request. */
  readonly now: number;
  /** When the day that runs began, at midnight or at another hour. What the town makes up for brings no old day back. */
  today(hour?: number): number;
  /** Counts what is done as one: a request, with all that comes of it at once. */
  readonly turn: number;
  /** The latest and the earliest time at which a client may believe to be, as its clock is not quite ours. */
  readonly soon: number;
  readonly earlier: number;
  readonly tables: Tables;
  /** By function. */
  readonly events: ReadonlyMap<number, EventPlan>;
  readonly specials: Readonly<Record<number, SpecialItem>>;
  readonly videos: Readonly<Record<number, VideoReward>>;
  /** A whole number from 0 up to the limit, without it. */
  random(limit: number): number;
  /** The town has dice of its own: whatever it does, the luck of the players stays the same. */
  readonly townsDice: (limit: number) => number;
  /** Another player, whose state may be changed within the request. */
  player(id: number): Player | undefined;
  /** The newest player comes last. */
  readonly playerIds: number[];
  /** Everybody, to look at. */
  readonly everybody: Iterable<Player>;
  /** Those who are connected. */
  readonly present: ReadonlySet<Player>;
  /** A guild, whose state may be changed within the request. */
  guild(id: number): Guild | undefined;
  /** All guilds, to look at. */
  readonly allGuilds: Iterable<Guild>;
  foundGuild(): Guild;
  /** Tells others something once the answer to the request has left; never when it is refused. */
  afterwards(tell: () => void): void;
  /** Acts for a player outside of a request, who may be new. Refusals are thrown. */
  act<T>(id: number, work: (player: Player) => T): T;
  /** The same for somebody of the town, at a time that may have passed. When he is refused, nothing happens. */
  live(id: number, time: number, work: (player: Player) => void): void;
  /** Who may log in to which garden. */
  readonly accounts: Accounts;
  /** Deletes the player with the request that runs. */
  forget(player: Player): void;
  snapshot(player: Player): Draft<Messages['S_GAME_INFO']>;
  /** Tells the areas that the player has reached a level. */
  reached(player: Player, level: number): void;
  /** Tells the areas what the player has done; see `countWork`. */
  worked(player: Player, counter: number, amount: number, itemId: number): void;
}
