import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import { Filter } from '../../book/filterPanels';
import { isHighest } from '../rules';

export type MagicFlower = Cfg<'GildingVariationFlower'>;

/** Magic flowers are chosen by their star signs as well. */
export class MagicFilter extends Filter {
  readonly star = new Set<number>();
}

const isOpened = ({ id }: MagicFlower) => Mgr.data.Main.Magic.isFlowerUnlock(id);
const recordOf = ({ id }: MagicFlower) => Mgr.data.Main.Magic.getFlower(id);

/** How far a flower is on its way to the next level. */
export function growthOf(flower: MagicFlower) {
  const { level = 1, seedCount: seeds = 0 } = recordOf(flower) ?? {};
  const highest = isHighest(flower, level);
  const need = highest ? 0 : (Mgr.cfg.row('GildingVariationLevel', level + 1)?.seedCount ?? 0);
  return { level, seeds, need, isHighest: highest, isReady: !highest && seeds >= need };
}

function passes(flower: MagicFlower, filter: MagicFilter): boolean {
  if (filter.star.size > 0 && !filter.star.has(flower.type)) return false;
  const isOwned = isOpened(flower);
  // A name tells what a flower is: those that are still closed are never found by it.
  const name = isOwned ? Mgr.cfg.getItemName(flower.flowerId) : '';
  return filter.passes({ isOwned, quality: flower.quality, name });
}

/** First what can be raised, then the other opened ones, then the rest; better flowers lead. */
export function arrange(flowers: readonly MagicFlower[], filter: MagicFilter): MagicFlower[] {
  const rank = (flower: MagicFlower) => (isOpened(flower) ? (growthOf(flower).isReady ? 0 : 1) : 2);
  return flowers
    .filter((flower) => passes(flower, filter))
    .sort((a, b) => rank(a) - rank(b) || b.quality - a.quality || a.id - b.id);
}
