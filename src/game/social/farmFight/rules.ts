import type { Cfg } from '../../../core/config/tables';

// How carts move, for the client that shows it and for the server that decides. Times are in ms.

/** The ends of the track: the carts are pushed to the owner's end, or robbed over the other one. */
export const Track = { owner: -10_000, robber: 10_000 } as const;

/** What the log tells: somebody came to rob, or the player did. */
export const Line = { robbed: 1, own: 2 } as const;

/** Who pushes a cart, and with how many workers. */
export interface Crew {
  readonly masterCount: number;
  readonly masterPower: boolean;
  readonly otherCount: number;
  readonly otherPower: boolean;
}
/** The spelling of its fields is that of saved gardens. */
export interface MovingCart extends Crew {
  /** Where it was when its crew changed last. */
  readonly Pos: number;
  /** When it arrives. */
  readonly EndTime: number;
}
type Kind = Pick<Cfg<'FlowerWarBox'>, 'weight' | 'growerMax'>;
type Speeds = Pick<Cfg<'FlowerWarOther'>, 'goodSpeed' | 'badSpeed' | 'assistParam'>;

export const isMoving = ({ masterCount, otherCount }: Crew): boolean => masterCount > 0 || otherCount > 0;

/** Equal sides move towards the owner. */
export const isOwnersWay = ({ masterCount, otherCount }: Crew): boolean => masterCount >= otherCount;

/** How far a cart goes in a second. */
export function rateOf(crew: Crew, { weight, growerMax }: Kind, speeds: Speeds): number {
  const { masterCount, otherCount } = crew;
  const { goodSpeed, badSpeed, assistParam } = speeds;
  // One side alone counts in full, and so does the difference.
  const count = Math.min(growerMax, Math.abs(masterCount - otherCount));
  const hasPower = isOwnersWay(crew) ? crew.masterPower : crew.otherPower;
  return ((hasPower ? goodSpeed : badSpeed) * assistParam ** ((count - 1) * assistParam)) / weight;
}

const endOf = (crew: Crew): number => (isOwnersWay(crew) ? Track.owner : Track.robber);

/** How long a cart takes from a place to the end that its crew pushes it to. */
export const travelTime = (from: number, crew: Crew, kind: Kind, speeds: Speeds): number =>
  (Math.abs(endOf(crew) - from) / rateOf(crew, kind, speeds)) * 1000;

/** Where a cart is. One that has arrived goes on beyond its end, until the server takes it away. */
export function positionOf(cart: MovingCart, kind: Kind, speeds: Speeds, now: number): number {
  if (!isMoving(cart)) return cart.Pos;
  const left = ((cart.EndTime - now) / 1000) * rateOf(cart, kind, speeds);
  return isOwnersWay(cart) ? Track.owner + left : Track.robber - left;
}

/** What the next refresh costs; from the last price on it stays the same. */
export function refreshPrice(
  { refreshDiamond }: Pick<Cfg<'FlowerWarOther'>, 'refreshDiamond'>,
  refreshes: number,
): Readonly<Record<string, number>> {
  const prices: Readonly<Record<string, number>>[] = JSON.parse(refreshDiamond || '[]');
  return prices[Math.min(refreshes, prices.length - 1)] ?? {};
}
