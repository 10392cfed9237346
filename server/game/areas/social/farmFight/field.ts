import { ActAndFunType, TaskType } from '../../../../../src/core/config/ids';
import type { Cfg } from '../../../../../src/core/config/tables';
import type { Box, Draft, Log, Messages } from '../../../../../src/core/net/messages';
import {
  isMoving,
  isOwnersWay,
  type MovingCart,
  positionOf,
  Track,
  travelTime,
} from '../../../../../src/game/social/farmFight/rules';
import { readAmounts } from '../../../amounts';
import type { Game } from '../../../area';
import { drawn } from '../../../chance';
import { isReached } from '../../../levels';
import { withLine } from '../../../logs';
import type { Player } from '../../../player';
import { dailyPart, statePart } from '../../../state';
import { userOf, usersOf } from '../../player/account';
import { countWork } from '../../progression/tasks';

// The carts of all players: how they move, who is told of it, and what becomes of them.

const START_WORKERS = 3;
/** An empty place gets a cart after this time (ms). */
const EMPTY = 60_000;
/** A notice of a lost cart is repeated for this long (ms), as an answer may be lost. */
const REPEATED = 60_000;
/** Nobody wants to hear of more carts that he lost while he was away. */
export const MOST_NOTICES = 1;
const MOST_LINES = 30;

export interface Cart extends MovingCart {
  kind: number;
  /** The robber; 0 when there is none. */
  otherId: number;
}

interface Settlement {
  key: string;
  /** Who was faster, when the cart is lost. */
  name: string;
  items: Record<number, number>;
  /** When the player first heard of it; 0 before. */
  toldAt: number;
}

export const farmFight = statePart('farmFight', ({ game }) => ({
  level: 1,
  workers: START_WORKERS,
  power: otherSettings(game).initPhysical,
  /** By place on the field. */
  carts: {} as Record<number, Cart>,
  /** When an empty place gets a new one. */
  emptyUntil: {} as Record<number, number>,
  /** The places of the carts that the player robs, by their owners. */
  robbed: {} as Record<number, number>,
  settlements: [] as Settlement[],
  /** The newest line comes first. */
  log: [] as Log[],
  hasNews: false,
  videoUntil: 0,
  neighbours: [] as number[],
  neighboursUntil: 0,
  /** Until then the player can't ask for other neighbours. */
  choiceUntil: 0,
}));
export const farmFightToday = dailyPart('farmFightToday', () => ({ bought: 0, refreshed: 0 }));

export const otherSettings = (game: Game): Cfg<'FlowerWarOther'> => game.tables.row('FlowerWarOther', 1)!;
export const takesPart = (player: Player): boolean => isReached(player, ActAndFunType.Farm_Fight);

/** Whose field somebody looks at who isn't at home. */
const sights = new WeakMap<Player, Player>();
export const lookAt = (guest: Player, owner: Player): unknown => sights.set(guest, owner);
export const goHome = (guest: Player): unknown => sights.delete(guest);

export const isLost = ({ items }: Settlement): boolean => Object.keys(items).length === 0;

// ---- carts
export function boxOf(owner: Player, index: number): Draft<Box> {
  const cart = farmFight(owner).carts[index];
  if (!cart) return { userId: owner.id, indexId: index, boxId: 0 };
  const { kind, Pos, EndTime, masterCount, masterPower, otherId, otherCount, otherPower } = cart;
  return {
    userId: owner.id,
    indexId: index,
    boxId: kind,
    distance: Pos,
    time: EndTime,
    redNum: masterCount,
    redPhysical: Number(masterPower),
    blueUserId: otherId,
    blueNum: otherCount,
    bluePhysical: Number(otherPower),
  };
}
export const boxesOf = (owner: Player): Draft<Box>[] =>
  Object.keys(farmFight(owner).carts).map((index) => boxOf(owner, Number(index)));

/** All whom carts name, each once. */
export function peopleOn(game: Game, boxes: readonly Draft<Box>[]) {
  const ids = boxes.flatMap(({ userId, blueUserId }) => [userId ?? 0, blueUserId ?? 0]);
  return usersOf(game, ids);
}

export function newCart({ game }: Player, level: number): Cart {
  const kinds = game.tables.rows('FlowerWarBox').filter((row) => row.level <= level);
  // Great ones are rarer.
  const kind = drawn(game, kinds, (row) => 12 - 2 * row.level)!.boxId;
  const crew = { masterCount: 0, masterPower: false, otherId: 0, otherCount: 0, otherPower: false };
  return { kind, Pos: 0, EndTime: 0, ...crew };
}

export const placesOn = (game: Game): number[] => Array.from({ length: otherSettings(game).boxMax }, (_, i) => i + 1);

/** Puts carts where there were none for a while. */
export function fillField(owner: Player): void {
  const { carts, emptyUntil, level } = farmFight(owner);
  for (const index of placesOn(owner.game)) {
    if (!carts[index] && (emptyUntil[index] ?? 0) <= owner.game.now) carts[index] = newCart(owner, level);
  }
}

export const hasArrived = (cart: Cart, now: number): boolean => isMoving(cart) && cart.EndTime <= now;

/** Others push a cart from now on, from where it is. */
export function setCrew(game: Game, cart: Cart, crew: Partial<Cart>): void {
  const kind = game.tables.row('FlowerWarBox', cart.kind)!;
  const speeds = otherSettings(game);
  const place = Math.round(positionOf(cart, kind, speeds, game.now));
  Object.assign(cart, crew, { Pos: Math.max(Track.owner, Math.min(Track.robber, place)) });
  const time = isMoving(cart) ? game.now + travelTime(cart.Pos, cart, kind, speeds) : 0;
  Object.assign(cart, { EndTime: Math.ceil(time) });
}

/** How many workers a player has at home. */
export function freeWorkers(player: Player): number {
  const { workers, carts, robbed } = farmFight(player);
  const own = Object.values(carts).map(({ masterCount }) => masterCount);
  const others = Object.entries(robbed).map(([owner, index]) => {
    const robber = player.game.player(Number(owner));
    return (robber && farmFight(robber).carts[index]?.otherCount) ?? 0;
  });
  return workers - [...own, ...others].reduce((sum, count) => sum + count, 0);
}

// ---- news
/** Whoever doesn't play yet asks how things stand. */
function tell<N extends keyof Messages>(player: Player, name: N, message: Draft<Messages[N]>): void {
  if (player.connection?.isPlaying) player.connection.send(name, message);
}

/** Tells of a cart to all who can see it, but for the one who has changed it: he gets an answer. */
export function showCart(owner: Player, index: number, robberId: number, except?: Player): void {
  const { game } = owner;
  const info = boxOf(owner, index);
  const message = { info, userList: peopleOn(game, [info]) };
  for (const player of game.present) {
    const sees = player === owner || player.id === robberId || sights.get(player) === owner;
    if (sees && player !== except) tell(player, 'S_WS_DATA_FLOWER_WAR_BOX', message);
  }
}

export function writeLog(player: Player, line: Omit<Log, 'time'>): void {
  const state = farmFight(player);
  state.log = withLine(state.log, { ...line, time: player.game.now }, MOST_LINES);
}

function settleFor(player: Player, key: string, name: string, items: Record<number, number>): void {
  const state = farmFight(player);
  const settlement = { key, name, items, toldAt: 0 };
  state.settlements.push(settlement);
  const spare = state.settlements.filter(isLost).slice(0, -MOST_NOTICES);
  state.settlements = state.settlements.filter((one) => !spare.includes(one));
  countWork(player, TaskType.fought, 1);
  const success = Number(!isLost(settlement));
  tell(player, 'S_WS_DATA_FLOWER_WAR_SETTLEMENT', { success, userId: player.id, items, name, index: key });
}

/** What the player has to hear of: rewards until they are claimed, lost carts once. */
export function newsFor(player: Player): Settlement[] {
  const state = farmFight(player);
  const { now } = player.game;
  state.settlements = state.settlements.filter((one) => !isLost(one) || !one.toldAt || one.toldAt + REPEATED > now);
  for (const one of state.settlements) one.toldAt ||= now;
  return state.settlements;
}

// ---- the end of a fight
/** Whose cart it was, and who was faster. */
const lossOf = (winner: string, isHome: boolean) => (isHome ? `${winner}把自己的花车` : `你的花车被${winner}`);

function finish(owner: Player, index: number, cart: Cart): void {
  const { game } = owner;
  const state = farmFight(owner);
  const robber = cart.otherCount > 0 ? game.player(cart.otherId) : undefined;
  const isHome = isOwnersWay(cart);
  const [winner, loser] = isHome ? [owner, robber] : [robber, owner];
  delete state.carts[index];
  state.emptyUntil[index] = cart.EndTime + EMPTY;
  if (robber) delete farmFight(robber).robbed[owner.id];
  // The power of the slower side did nothing.
  if (loser && (isHome ? cart.otherPower : cart.masterPower)) farmFight(loser).power++;
  showCart(owner, index, cart.otherId);
  const key = `${owner.id}_${index}_${cart.EndTime}`;
  const rewards = game.tables.row('FlowerWarBox', cart.kind)!.rewardItems;
  if (winner) settleFor(winner, key, '', Object.fromEntries(readAmounts(rewards)));
  if (loser) settleFor(loser, key, winner ? lossOf(userOf(winner).name ?? '', isHome) : '', {});
}

/** Ends the fights over carts that have arrived. */
export function settleField(owner: Player): void {
  for (const [index, cart] of Object.entries(farmFight(owner).carts)) {
    if (hasArrived(cart, owner.game.now)) finish(owner, Number(index), cart);
  }
}

/** The owners of all carts that matter to a player. */
export function fieldsAround(player: Player): Player[] {
  const ids = [player.id, ...Object.keys(farmFight(player).robbed).map(Number), sights.get(player)?.id ?? player.id];
  return [...new Set(ids)].flatMap((id) => player.game.player(id) ?? []);
}
export const isDue = (owner: Player): boolean =>
  Object.values(farmFight(owner).carts).some((cart) => hasArrived(cart, owner.game.now));
