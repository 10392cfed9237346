import type { CELL, Draft } from '../../../src/core/net/messages';
import { dailyPart } from '../state';
import { type Guild, guildPart } from './guild';
import { tellMembers } from './membership';

/** What a cell of the board asks for; without a flower it is empty. */
export interface Wish {
  itemId: number;
  /** Flowers that were given, and how many are asked for. */
  num: number;
  shelfCount: number;
}
export const NOTHING: Readonly<Wish> = { itemId: 0, num: 0, shelfCount: 0 };

/** The cells that are unlocked. */
export const wishes = guildPart('wishes', () => ({ byCell: {} as Record<number, Wish> }));
/** How often a player has given flowers today. */
export const givenToday = dailyPart('guildWishes', () => ({ count: 0 }));

/** The flowers that the guild has. */
const storage = guildPart('storage', () => ({ flowers: {} as Record<number, number> }));
export const stored = (guild: Guild): Readonly<Record<number, number>> => storage(guild).flowers;
export function store(guild: Guild, itemId: number, change: number): void {
  const { flowers } = storage(guild);
  flowers[itemId] = (flowers[itemId] ?? 0) + change;
  if (!flowers[itemId]) delete flowers[itemId];
}

/** The cell as it is told; the others see at once what a member has done with it. */
export function tellWish(guild: Guild, cellId: number, exceptId: number): Draft<CELL> {
  const data = { cellId, ...wishes(guild).byCell[cellId] };
  tellMembers(guild, 'S_WS_DATA_GUILD_CELL', { data }, exceptId);
  return data;
}
