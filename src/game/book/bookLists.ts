import type { Cfg } from '../../core/config/tables';
import { serverTime } from '../../core/framework/time/serverTime';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import type { Filter } from './filterPanels';

type Flower = Cfg<'Flower'>;
type Vase = Cfg<'FlowerVase'>;

const isOut = ({ displayTime }: { displayTime: number }) => displayTime * 1000 <= serverTime();
const owns = ({ vaseId }: Vase) => Mgr.data.Main.Bag.isVaseUnlocked(vaseId);
const ownedFirst = (vases: Vase[]) => [...vases.filter(owns), ...vases.filter((vase) => !owns(vase))];

/** All flowers of the book. */
export const shownFlowers = (): Flower[] => Mgr.cfg.rows('Flower').filter(isOut);
/** All vases of the book, the player's own first. */
export const shownVases = (): Vase[] => ownedFirst(Mgr.cfg.rows('FlowerVase').filter(isOut));

/** First the flowers that can be raised a level, then the others that are grown, those that can be, and the rest. */
function rankOf(row: Flower): number {
  const { Bag, Vase } = Mgr.data.Main;
  if (Vase.canRise(row)) return 0;
  if (Bag.isCultivated(row.flowerId)) return 1;
  return Bag.isFlowerCardUnlock(row.flowerId) ? 2 : 3;
}

export function orderFlowers(flowers: readonly Flower[], filter: Filter): Flower[] {
  const passing = flowers.filter(({ flowerId, quality }) =>
    filter.passes({
      isOwned: Mgr.data.Main.Bag.isFlowerCardUnlock(flowerId),
      quality: Mgr.cfg.getFlowerQualityBgByQuality(quality) ?? 0,
      name: Mgr.cfg.getItemName(flowerId),
    }),
  );
  const ranks = new Map(passing.map((row) => [row, rankOf(row)]));
  return passing.sort((a, b) => ranks.get(a)! - ranks.get(b)! || b.quality - a.quality || a.sort - b.sort);
}

export function orderVases(vases: readonly Vase[], filter: Filter): Vase[] {
  const passing = vases.filter((vase) =>
    filter.passes({ isOwned: owns(vase), quality: 0, name: Mgr.cfg.getItemName(whole(vase.vaseId)) }),
  );
  return ownedFirst(passing.sort((a, b) => a.sort - b.sort));
}
