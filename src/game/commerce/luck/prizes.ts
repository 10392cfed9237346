import type { luckTurnItem } from '../../../../interface/luckturn';
import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { IDUtil } from '../../../core/session/records/idUtil';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { partOf, partsOf, rewardCount, rewardId, showReward } from '../../../widgets/rewards';
import { isChoice } from './wheel';

/** One of the fields: a thing with its amount, or the picture of a gift that lets choose. */
export function showPrize(screen: BaseRender, ui: object, place: number, prize: Cfg<'Turntable'>): void {
  const icon = partOf<GLoader>(ui, `iconLoader${place}`);
  const count = partOf<GObject>(ui, `countLab${place}`);
  if (!icon || !count) return;
  const itemId = Number(prize.icon);
  if (Mgr.cfg.row('Item', itemId)) renderLoader(screen.textureMgr, icon, itemId);
  else screen.textureMgr.addGLoader(icon, Paths.getRechargeIcon(prize.icon));
  const [first] = prize.rewardItems;
  count.text = `X${isChoice(prize) || !first ? 1 : rewardCount(first)}`;
}

const isFlowerCard = (reward: CfgItem) => Mgr.cfg.row('Item', rewardId(reward))?.type === ItemKind.FlowerCard;
/** There is only one card of a flower. */
export const isOwned = (reward: CfgItem): boolean =>
  isFlowerCard(reward) && Mgr.data.Main.Bag.isFlowerCardUnlock(IDUtil.cardToFlower(rewardId(reward)));

type Choice = Bound<typeof luckTurnItem>;
const CELLS = [1, 2, 3, 4, 5, 6, 7].map((place) => `reward${place}`);
export const choicesOf = (ui: object): Choice[] => partsOf<Choice>(ui, CELLS);

const Show = { card: 0, thing: 1, owned: 2 } as const;

/** One of the things among which a prize lets choose; without one the cell is hidden. */
export function showChoice(screen: BaseRender, cell: Choice, reward: CfgItem | undefined, isChosen = false): void {
  showReward(screen, cell, reward, { count: String });
  if (!reward) return;
  screen.textureMgr.addGLoader(cell.img_get, Paths.getWordImg('icon_yiyongyou'));
  cell.show.selectedIndex = isOwned(reward) ? Show.owned : isFlowerCard(reward) ? Show.card : Show.thing;
  cell.choose.selectedIndex = isChosen ? 1 : 0;
}
