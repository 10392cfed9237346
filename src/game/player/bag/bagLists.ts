import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';

/** The tabs, as the screen of a single thing numbers them as well. */
export const BagTab = { flowers: 0, arrangements: 1, items: 2 } as const;

/** A thing with its amount. */
export interface Entry {
  id: number;
  count: number;
}

interface Order {
  key: 'sort' | 'count';
  isUp: boolean;
}
/** The orders of the flowers, one after the other. */
export const flowerOrders: readonly Order[] = [
  { key: 'sort', isUp: true },
  { key: 'sort', isUp: false },
  { key: 'count', isUp: true },
  { key: 'count', isUp: false },
];

/** A flower that the table doesn't know stays where it is among the others. */
export function sortFlowers(
  flowers: Entry[],
  { key, isUp }: Order,
  rowOf: (id: number) => Pick<Cfg<'Flower'>, 'sort'> | undefined = (id) => Mgr.cfg.row('Flower', id),
): Entry[] {
  const way = isUp ? 1 : -1;
  return flowers.sort((a, b) => {
    if (key === 'count') return way * (a.count - b.count);
    const [one, other] = [rowOf(a.id), rowOf(b.id)];
    return one && other ? way * (one.sort - other.sort) : 0;
  });
}

const ELSEWHERE: readonly number[] = [ItemKind.Vase, ItemKind.Point];

/** What the bag holds now, by tab. */
export function bagLists(): Record<number, Entry[]> {
  const { Bag } = Mgr.data.Main;
  return {
    [BagTab.flowers]: sortFlowers(
      Bag.getFlowers().filter(({ count }) => count > 0),
      flowerOrders[0],
    ),
    [BagTab.arrangements]: Bag.getFlowerMades(),
    [BagTab.items]: Bag.getItems().filter(({ id }) => !ELSEWHERE.includes(Mgr.cfg.row('Item', id)?.type ?? 0)),
  };
}
