import type * as giftbag from '../../../../interface/giftbag';
import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { countDown } from '../../../widgets/countDown';
import { renderLoader, updateBtn } from '../../../widgets/render/itemIcons';
import { getRechargeShowPrice, renderRechargeBtn } from '../../../widgets/render/prices';
import { rewardId, showReward } from '../../../widgets/rewards';
import { purchase } from '../purchases';

export type Gift = Cfg<'PaymentLevel'>;
type Slot = Bound<typeof giftbag.giftItem>;
type Panel = Bound<typeof giftbag.giftFlowerView> | Bound<typeof giftbag.giftOneView>;

/** What the panel of a pack shows of it, by its `type`: a heap of things, or a flower in its pot. */
const Picture = { things: 0, flower: 1 } as const;
const pictures: Record<number, number | undefined> = {
  1: Picture.things,
  2: Picture.flower,
  4: Picture.things,
  5: Picture.things,
  6: Picture.flower,
};
export const hasPanel = ({ type }: Gift): boolean => pictures[type] !== undefined;

/** Where the picture stands, alone or among several packs. Without a place it stays where the layout has it. */
type Place = (gift: Gift) => Record<'picture' | 'pot', readonly [x: number, y: number]>;
export const alone: Place = ({ posX, posY, pPosX, pPoxY }) => ({ picture: [posX, posY], pot: [pPosX, pPoxY] });
export const among: Place = ({ aposX, aposY, apPosX, apPosY }) => ({ picture: [aposX, aposY], pot: [apPosX, apPosY] });

export const SEAL = 'img_zk';

/** Its icon, and its name as a picture. */
export function drawSign(
  screen: BaseRender,
  icon: GLoader,
  name: GLoader,
  { giftPath, giftIcon, giftName }: Pick<Gift, 'giftPath' | 'giftIcon' | 'giftName'>,
): void {
  const sign = { iconRes: giftIcon, nameRes: giftName, soucePath: giftPath };
  updateBtn(screen.textureMgr, sign, icon, name);
}

/** A flower's card is one; of other things there are several. */
function caption(reward: CfgItem): string {
  const id = rewardId(reward);
  const name = Mgr.cfg.getItemName(id);
  return Mgr.cfg.row('Item', id)?.type === ItemKind.FlowerCard ? name : `${name}x${reward.value}`;
}

/** What is in a pack, slot by slot. */
export function drawContents(screen: BaseRender, slots: readonly Slot[], { rewardItems }: Gift): void {
  for (const [i, slot] of slots.entries()) {
    showReward(screen, slot, rewardItems[i]);
    if (rewardItems[i]) slot.countLab.text = caption(rewardItems[i]);
  }
}

/** What a pack costs now, and what it would cost otherwise. */
export function drawGiftPrice({ priceLab, btn_buy }: Pick<Panel, 'priceLab' | 'btn_buy'>, rechargeId: number): void {
  priceLab.text = getRechargeShowPrice(rechargeId);
  renderRechargeBtn(btn_buy, rechargeId);
}

function drawPicture({ textureMgr }: BaseRender, panel: Panel, gift: Gift, place?: Place): void {
  const { itemLoader, flowerLoader, pLoader } = panel;
  const picture = pictures[gift.type];
  if (picture === undefined) return;
  panel.status.selectedIndex = picture;
  textureMgr.addPanelBg(panel.bgLoader, `${gift.bg}.png`);
  if (picture === Picture.flower) {
    renderLoader(textureMgr, flowerLoader, Number(gift.sIcon));
    textureMgr.addGLoader(pLoader, Paths.getVase(gift.pShow));
  } else textureMgr.addGLoader(itemLoader, Paths.getActivityIcon(gift.sIcon));
  if (!place) return;
  const { picture: at, pot } = place(gift);
  for (const loader of [itemLoader, flowerLoader]) loader.setXY(...at);
  pLoader.setXY(...pot);
}

/** Draws a pack whole, with a seal that praises its price. */
export function drawGift(screen: BaseRender, panel: Panel, gift: Gift, place?: Place, seal = SEAL): void {
  const { rewardItem1, rewardItem2, rewardItem3, titleLab, img_zk } = panel;
  drawPicture(screen, panel, gift, place);
  titleLab.text = clientText(gift.giftNameDes);
  img_zk.visible = seal !== '';
  if (seal) screen.textureMgr.addGLoader(img_zk, Paths.getWordImg(seal));
  drawContents(screen, [rewardItem1, rewardItem2, rewardItem3], gift);
  drawGiftPrice(panel, gift.rechargeId);
}

/** Tells each second how long a pack is still there. */
export function showTimeLeft(screen: BaseRender, label: { text: string }, end: number, over?: () => void): void {
  countDown(screen, label, end, (seconds) => clientText(Words.giftTimeLeft, TimeUtil.secondsToHMS(seconds)), over);
}

export function buyGift({ goodId, rechargeId }: Gift): void {
  purchase({ id: goodId, kind: RechargeEnum.pay_level, page: RechargePage.GIFTBAG, priceId: rechargeId });
}
