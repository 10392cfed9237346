import type { OfferModels } from '../../game/commerce/offers/commonActivityData';
import type { EventModels } from '../../game/events/activityData';
import type { Cfg } from '../config/tables';
import type { S_GAME_INFO } from '../net/messages';
import type { Controllers } from '../ui/mvc/controllerMgr';
import type { GameController } from '../ui/mvc/gameController';
import type { Screen } from '../ui/screen/screen';
import type { MainController } from './controller/mainController';
import type { VideoOffer } from './controller/rewardedVideo';
import type { EventPlan } from './events/plan';
import type { Hubs } from './locator/dataCenter';
import type { Services } from './locator/mgr';
import type { Models } from './models/mainData';
import type { Profile } from './records/profile';
import type { Replies } from './replies/replies';
import type { Request } from './requests/request';

/** When something has news for the player, and the notifications that make the rule worth another look. */
export interface DotRule {
  readonly on: readonly string[];
  isDue(): boolean;
}

/**
 * One of the screens that open by themselves at the start, one after the other: the notice (10), the login's reward (20),
 * privileges (30), news of events (40 to 60), an offer (70), and what the host has (80).
 */
export interface Greeting {
  readonly place: number;
  /** Closing it leads to the next one by `StartModule.checkNext`. */
  readonly module: number;
  /** It tells of an event: no offer follows it. */
  readonly isActivity?: boolean;
  isDue(hasShownActivity: boolean): boolean;
  /** For one that has to ask first. */
  show?(next: () => void): void;
}

/** What a function needs besides its level and its activities, and how its icon shows. */
export interface FunctionRule {
  /** It is there only where something can be bought. */
  readonly isPaid?: boolean;
  /** Without this it needs an activity, if it is one that has them. */
  isOpen?(activities: (functionId: number) => readonly Cfg<'Activity'>[]): boolean;
  /** Whether an activity takes place for this player. */
  takesPlace?(activity: Cfg<'Activity'>): boolean;
  /** Its icon may come later than the function. `wakes` tells when (s). */
  hasIcon?(): boolean;
  wakes?(activity: Cfg<'Activity'>): number;
  /** Until when its icon counts down (server ms), if not to the end of its activity. */
  ends?(): number | undefined;
  /**
   * Asks what the garden has to know of it: soon after the login, or when it opens later. Answers `false` when there is
   * nothing to ask.
   */
  ask?(): unknown;
  /** Its icon looks like the good that its activity sells. */
  readonly isGood?: boolean;
}

/**
 * What is looked after once a second, in this order. The features say under the same names what they do then; what needs no
 * place of its own is with the `others`.
 */
// biome-ignore format: the order reads as a line
export const SECOND = [
  'hints', 'waterGift', 'research', 'market', 'rabbits', 'water', 'helpers', 'activities', 'midnight', 'challenge',
  'five', 'vip', 'others',
] as const;

/** What begins anew with the day, in this order. */
// biome-ignore format: the order reads as a line
export const MIDNIGHT = [
  'treeBuff', 'dailyWater', 'videos', 'others', 'screens', 'activities', 'orders', 'rabbits', 'research', 'market',
] as const;

/** What a feature does at some steps of an order. */
type Steps<Order extends readonly string[], Work> = { readonly [Step in Order[number]]?: Work };

/** A red dot, by its `RedPointType`, and the notification that it may have changed. */
export type RedDot = readonly [point: number, told: string];

/** An event that a feature brings: its plan, and what the plan can't say. `eventFeature` makes the feature of it. */
export interface EventPart {
  readonly plan: EventPlan;
  /** Asks how the player stands in it. */
  ask?(activityId: number): void;
  /** Below `Mgr.data.Activity`. Each activity begins with new ones. */
  readonly models?: { readonly [N in keyof EventModels]?: () => EventModels[N] };
}

/**
 * All that the game learns of a feature. A feature is a folder with a `feature.ts` that exports one of these, and has its
 * line in `boot/lateFeatures.ts`, or in `boot/features.ts` if the garden needs it. Every member may be missing.
 *
 *     export const stalls: Feature = {
 *       models: { Trade: () => new TradeData() },
 *       requests: { MainController: tradeRequests },
 *       replies: { MainController: tradeReplies },
 *       later: () => import('./screens'),
 *     };
 *
 *     declare module './models/mainData' {
 *       interface Models { Trade: TradeData }
 *     }
 *     declare module './controller/controllers' {
 *       interface MainRequests extends RequestMethods<typeof tradeRequests> {}
 *     }
 *
 * From then on `Mgr.data.Main.Trade` and `controllers.main.getTradeInfo()` are there, with their types.
 */
export interface Feature {
  /** Made at the start of the session, under the names by which all rooms reach them: `Mgr.…`. */
  readonly services?: { readonly [N in keyof Services]?: () => Services[N] };
  /** The data hubs, below `Mgr.data`. */
  readonly hubs?: { readonly [N in keyof Hubs]?: () => Hubs[N] };
  /** The models, below `Mgr.data.Main`. */
  readonly models?: { readonly [N in keyof Models]?: () => Models[N] };
  /** Those of recurring offers, below `Mgr.data.CommonActivity`. */
  readonly offers?: { readonly [N in keyof OfferModels]?: () => OfferModels[N] };
  readonly events?: readonly EventPart[];
  /** Rules of its functions, by their ids. */
  readonly functions?: Readonly<Record<number, FunctionRule>>;
  readonly controllers?: { readonly [N in keyof Controllers]?: new () => Controllers[N] };
  /** What can be asked of the server: the methods of a controller. */
  readonly requests?: { readonly [N in keyof Controllers]?: Readonly<Record<string, Request>> };
  /**
   * What becomes of the server's messages: `settle` takes what something cost, and shows what it brings. What only the
   * feature itself listens to can be told under any name.
   */
  readonly replies?: { readonly [N in keyof Controllers]?: Replies<Controllers[N] & GameController> };
  readonly screens?: readonly Screen[];
  /** What a rewarded video gives at once, by its id. It comes with the code of the screen that offers the video. */
  readonly videos?: Readonly<Record<number, (this: MainController, offer: VideoOffer) => void>>;
  /** Red dots of icons and buttons on the main screen, by the ids of their functions. */
  readonly iconDots?: Readonly<Record<number, DotRule>>;
  /** The dots that the server tells of, by its own numbers. */
  readonly redDots?: Readonly<Record<number, RedDot>>;
  readonly greetings?: readonly Greeting[];
  /** Asked soon after the garden stands, a little apart. One that asks nothing answers `false`. */
  readonly firstRequests?: readonly (() => unknown)[];

  /** Registers what other rooms keep tables of: map units, ways, pop-ups. Before the session starts. */
  join?(): void;
  /** Reads the player's own records: at the login, and again when he comes home. */
  profile?(records: Profile): void;
  /** Takes its share of the login's snapshot. The player's own records are there already. */
  login?(snapshot: S_GAME_INFO): void;
  /** The player's state is complete. */
  start?(): void;
  /** The player has reached a level, maybe past others that aren't told. */
  onLevel?(level: number): void;
  /** The player has done something that tasks count: its kind, how much, and of what. */
  onWork?(counter: number, amount: number, itemId: number): void;
  /** There is more of something, or less with a negative count. `AMOUNT_UPDATE` tells screens and dots. */
  onItem?(itemId: number, count: number): void;
  /** Functions or activities may have begun or ended. */
  onActivities?(): void;
  /** The line to the server is there again. What was on its way when it broke may be lost. */
  onConnected?(): void;
  /** Once a second (server ms). */
  readonly onSecond?: Steps<typeof SECOND, (now: number) => void>;
  /** `since` is the first midnight that has gone by: a sleeping device may have missed some. */
  readonly onMidnight?: Steps<typeof MIDNIGHT, (now: number, since: number) => void>;
  /** Some counts begin anew at five in the morning. */
  onFive?(): void;

  /** The rest of it, as `later`: its code comes quietly once the garden stands. Most screens need nothing else. */
  readonly later?: () => Promise<{ readonly later: Feature }>;
}
