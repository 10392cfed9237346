import { FixedItemId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import type { CfgItem } from '../../core/config/tables/cells';

const GOLD = 1;
const part = (amount: number, percent: number) => Math.ceil((amount * percent) / 100);

/** What another bonus for a star costs: a currency, and some of what the flower is bred from. */
export function starRefreshCosts(
  flower: Pick<Cfg<'Flower'>, 'costItems'>,
  quality: Pick<Cfg<'FlowerQuality'>, 'coin'>,
  row: Cfg<'FlowerStarRefresh'>,
): CfgItem[] {
  const price = quality.coin[row.flowerLevel - 1] ?? 0;
  const material = flower.costItems[row.refreshStar - 1];
  const costs = [
    {
      entityID: row.currencyType === GOLD ? FixedItemId.Gold : FixedItemId.Diamond,
      value: part(price, row.consumePercent),
    },
  ];
  return material
    ? [...costs, { entityID: material.entityID, value: part(Number(material.value), row.propPercent) }]
    : costs;
}

/** The price or the experience of a flower with the bonus of its star (percent). */
export const starred = (amount: number, percent = 0): number => amount + part(amount, percent);
