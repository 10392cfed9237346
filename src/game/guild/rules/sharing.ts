/** What is told of a sharing box. */
export const BoxStatus = { empty: 0, onShelf: 1, finished: 2 } as const;

/** How many portions a member may take a day, before others are added. */
export const FREE_TAKES = 1;

/** The pages of a player's own box. */
export const BoxPage = {
  locked: 0,
  /** The guild is large enough for it. */
  openable: 1,
  empty: 2,
  onShelf: 3,
  /** Taken down: it can be filled again tomorrow. */
  emptiedToday: 4,
  /** Everything is taken; the reward comes tomorrow. */
  finishedToday: 5,
  reward: 6,
} as const;
export type BoxPage = (typeof BoxPage)[keyof typeof BoxPage];

interface BoxState {
  readonly isUnlocked: boolean;
  /** The guild has the level at which it can be unlocked. */
  readonly isReached: boolean;
  readonly status: number;
  /** It was filled on this day. */
  readonly isToday: boolean;
}

export function boxPage({ isUnlocked, isReached, status, isToday }: BoxState): BoxPage {
  if (!isUnlocked) return isReached ? BoxPage.openable : BoxPage.locked;
  if (status === BoxStatus.onShelf) return BoxPage.onShelf;
  if (status === BoxStatus.finished) return isToday ? BoxPage.finishedToday : BoxPage.reward;
  return isToday ? BoxPage.emptiedToday : BoxPage.empty;
}

/** The most flowers that can be put up, in whole portions: what the box holds and the player has. */
export const mostShared = (portion: number, capacity: number, owned: number): number =>
  portion * Math.min(capacity, Math.floor(owned / portion));
