import { FixedItemId } from '../../src/core/config/ids';
import type { Cfg, TableName } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';

/** Rows of the game's tables. A column that a row leaves out is 0, '' or an empty list in the game. */
export type Rows = { readonly [N in TableName]?: readonly Partial<Cfg<N>>[] };

export const item = (entityID: number, value: number): CfgItem => ({ entityID, value });
export const diamond = (count: number) => item(FixedItemId.Diamond, count);
export const gold = (count: number) => item(FixedItemId.Gold, count);
/** What so many orders pay, about, to a player of that level. Whatever one finds is told in them. */
export const orders = (count: number, level: number) => gold(30 * level * count);
export const exp = (count: number) => item(FixedItemId.Exp, count);
export const water = (count: number) => item(FixedItemId.Water, count);
export const speedUp = (count: number) => item(FixedItemId.SpeedUp, count);
export const coupon = (count: number) => item(FixedItemId.Coupon, count);
export const vip = (days: number) => item(FixedItemId.VipDays, days);

/** The kind of time that an activity has which runs from one date to another. */
export const BY_CALENDAR = 1;
/** An event stands in the year by itself: it begins on this day of each round, see `server/scenario.ts`. */
export const onDay = (day: number): number => day * 86_400;
/** What always runs ends then (s). */
export const NEVER = 4102416000;

/** Item amounts as the text that some cells hold. */
export const itemMap = (...items: CfgItem[]): string =>
  JSON.stringify(Object.fromEntries(items.map(({ entityID, value }) => [entityID, value])));

/** By what names the code knows texts, with the keys of each. */
export const textNames = new Map<string, Set<string>>();

/** Texts under their keys. A name behind the key is for the code: `'CN_334 claim'` is `Words.claim` there. */
export const texts = (values: Record<string, string>): Rows => ({
  ClientCn: Object.entries(values).map(([key, value]) => {
    const [id, name] = key.split(' ');
    if (name) textNames.set(name, (textNames.get(name) ?? new Set()).add(id));
    return { id, value };
  }),
});

export interface ItemSource extends Partial<Omit<Cfg<'Item'>, 'itemName' | 'desc'>> {
  itemId: number;
  name: string;
  about?: string;
}

/** Items with their texts. The picture of an item bears its id unless told otherwise. */
export const items = (sources: readonly ItemSource[]): Rows => ({
  Item: sources.map(({ name: _name, about, ...row }) => ({
    quality: 1,
    icon: String(row.itemId),
    ...row,
    itemName: `N${row.itemId}`,
    desc: about ? `D${row.itemId}` : '',
  })),
  ...texts(
    Object.fromEntries(
      sources.flatMap(({ itemId, name, about }) => [[`N${itemId}`, name], ...(about ? [[`D${itemId}`, about]] : [])]),
    ),
  ),
});
