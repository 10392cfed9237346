import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import { isHighest } from '../rules';

export type MagicFlower = Cfg<'GildingVariationFlower'>;

/** What of the magic book is shown. Empty sets and equal ticks leave nothing out. */
export interface Filter {
  have: boolean;
  noHave: boolean;
  readonly quality: Set<number>;
  readonly star: Set<number>;
  filterStr: string;
}
export const noFilter = (): Filter => ({
  have: false,
  noHave: false,
  quality: new Set(),
  star: new Set(),
  filterStr: '',
});

const isOpened = ({ id }: MagicFlower) => Mgr.data.Main.Magic.isFlowerUnlock(id);
const recordOf = ({ id }: MagicFlower) => Mgr.data.Main.Magic.getFlower(id);

/** How far a flower is on its way to the next level. */
export function growthOf(flower: MagicFlower) {
  const { level = 1, seedCount: seeds = 0 } = recordOf(flower) ?? {};
  const highest = isHighest(flower, level);
  const need = highest ? 0 : (Mgr.cfg.row('GildingVariationLevel', level + 1)?.seedCount ?? 0);
  return { level, seeds, need, isHighest: highest, isReady: !highest && seeds >= need };
}

function passes(flower: MagicFlower, { have, noHave, quality, star, filterStr }: Filter): boolean {
  if (have !== noHave && isOpened(flower) !== have) return false;
  if (quality.size > 0 && !quality.has(flower.quality)) return false;
  if (star.size > 0 && !star.has(flower.type)) return false;
  // A name tells what a flower is: those that are still closed are never found by it.
  const name = () => Mgr.cfg.getItemName(flower.flowerId).toUpperCase();
  return !filterStr || (isOpened(flower) && name().includes(filterStr.toUpperCase()));
}

/** First what can be raised, then the other opened ones, then the rest; better flowers lead. */
export function arrange(flowers: readonly MagicFlower[], filter: Filter): MagicFlower[] {
  const rank = (flower: MagicFlower) => (isOpened(flower) ? (growthOf(flower).isReady ? 0 : 1) : 2);
  return flowers
    .filter((flower) => passes(flower, filter))
    .sort((a, b) => rank(a) - rank(b) || b.quality - a.quality || a.id - b.id);
}
