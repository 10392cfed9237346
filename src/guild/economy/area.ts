import type { GuildArea } from '../area';

/** What the members do together: donations, orders, pots, sharing and the shop. */
export const economy: GuildArea = { screens: [] };
