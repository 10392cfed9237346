import type * as giftbag from '../../../../interface/giftbag';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrows } from '../../../widgets/arrows';
import { countDown } from '../../../widgets/countDown';
import { type Reward, rewardList, showReward } from '../../../widgets/rewards';
import {
  among,
  buyGift,
  drawContents,
  drawGift,
  drawGiftPrice,
  drawSign,
  type Gift,
  hasPanel,
  SEAL,
  showTimeLeft,
} from './giftPanel';
import { flowerAndDressPacks, isOver, limitedPacks, type Pack } from './onSale';

type Cell = Bound<typeof giftbag.giftAllItem>;
/** The panels of the screen, as pages. */
const Page = { flower: 0, dress: 1, more: 2 } as const;
/** A pack with a fourth thing on top. */
const MORE = 7;
/** The look of things that are sold in a hurry. */
const SHINING = 5;
const WIDER_THAN_WORDS = 30;

/** Shows the packs that are on sale one at a time, over a row to choose from. Whoever was led to one of them sees it first. */
abstract class GiftCarousel extends BaseRender<
  Bound<typeof giftbag.giftAllView>,
  readonly [goodId: number, mode: number] | undefined
> {
  private packs: readonly Pack[] = [];
  private shown: Pack | undefined;
  private row!: ItemListRender<Pack, Cell>;
  private dresses!: ItemListRender<Reward>;

  protected abstract readonly offered: () => readonly Pack[];
  /** The picture that praises the price of a pack; '' for none. */
  protected abstract readonly sealOf: (gift: Gift) => string;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.row = this.list(ui.list, this.drawSign, (_, pack) => this.choose(pack));
    this.dresses = rewardList(this, ui.dress.dressList);
    for (const { btn_buy, closeBtn } of [ui.flower, ui.flower2, ui.dress]) {
      this.addClickEvent(btn_buy.btnTab, () => this.shown && buyGift(this.shown.gift));
      this.addClickEvent(closeBtn, this.closeMe);
    }
    this.addClickEvent(ui.btn_left, () => this.turn(-1));
    this.addClickEvent(ui.btn_right, () => this.turn(1));
    const isBought = ({ gift }: Pack) => Mgr.data.Main.Gift.isGiftBuy(gift.goodId);
    this.listen(CommonActivityCmd.GIFT_BAG_UPDATE, () => this.packs.some(isBought) && this.closeMe());
    this.every(1000, () => this.shown && isOver(this.shown) && this.reShow());
    this.reShow();
  }

  /** The screen opens, or the pack before the player's eyes has ended. */
  private reShow(): void {
    this.shown = undefined;
    this.packs = this.offered();
    const [wanted] = this.openData ?? [];
    const pack = this.packs.find(({ gift }) => gift.goodId === wanted) ?? this.packs[0];
    if (pack) this.choose(pack);
    else this.closeMe();
  }

  private choose(pack: Pack): void {
    if (pack === this.shown) return;
    if (isOver(pack)) {
      this.reShow();
      return;
    }
    this.shown = pack;
    this.updateView(pack.gift, pack.activity.endTime * 1000);
    showArrows(this.ui, this.packs.indexOf(pack), this.packs.length);
    this.row.render(this.packs, true, false);
  }

  private turn(by: number): void {
    const next = this.shown && this.packs[this.packs.indexOf(this.shown) + by];
    if (next) this.choose(next);
  }

  private updateView(gift: Gift, end: number): void {
    const { ui } = this;
    if (hasPanel(gift)) {
      ui.statue.selectedIndex = Page.flower;
      ui.flower.show.selectedIndex = gift.type === SHINING ? 1 : 0;
      drawGift(this, ui.flower, gift, among, this.sealOf(gift));
      showTimeLeft(this, ui.flower.timeLab, end);
    } else if (gift.type === MORE) {
      ui.statue.selectedIndex = Page.more;
      this.drawMore(ui.flower2, gift);
    } else {
      ui.statue.selectedIndex = Page.dress;
      this.drawDress(ui.dress, gift);
      showTimeLeft(this, ui.dress.timeLab, end);
    }
  }

  private drawMore(panel: Bound<typeof giftbag.giftFlower2View>, gift: Gift): void {
    const { textureMgr } = this;
    textureMgr.addPanelBg(panel.bgLoader, `${gift.bg}.png`);
    textureMgr.addGLoader(panel.iconLoader, Paths.getActivityIcon(gift.sIcon));
    panel.iconLoader.setXY(gift.aposX, gift.aposY);
    panel.titleLab.text = clientText(gift.giftNameDes);
    panel.zkLab.text = clientText(gift.zkShow);
    drawContents(this, [panel.item0, panel.item1, panel.item2], gift);
    const extra = { iconLoader: panel.itemLoader, countLab: panel.countLab };
    showReward(this, extra, gift.rewardItems[3], { count: (count) => `+${count}` });
    panel.desLab.text = clientText(gift.extraName);
    panel.desBg.width = panel.desLab.textWidth + WIDER_THAN_WORDS;
    drawGiftPrice(panel, gift.rechargeId);
  }

  private drawDress(panel: Bound<typeof giftbag.giftDressView>, gift: Gift): void {
    const { textureMgr } = this;
    textureMgr.addGLoader(panel.dressLoader, Paths.getActivityIcon(gift.bg));
    textureMgr.addGLoader(panel.wordLoader, Paths.getWordImg(gift.bg));
    textureMgr.addGLoader(panel.img_zk, Paths.getWordImg(SEAL));
    panel.titleLab.text = clientText(Words.decorationPack);
    panel.desLab.text = clientText(gift.giftNameDes);
    this.dresses.render(gift.rewardItems);
    drawGiftPrice(panel, gift.rechargeId);
  }

  private drawSign(cell: Cell, pack: Pack): void {
    drawSign(this, cell.iconImg, cell.nameImg, pack.gift);
    cell.choose.selectedIndex = pack === this.shown ? 1 : 0;
    countDown(this, cell.timeBox.txt_time, pack.activity.endTime * 1000);
  }
}

/** Flowers and decorations. */
export class GiftAllMediator extends GiftCarousel {
  protected offered = flowerAndDressPacks;
  protected sealOf = () => SEAL;
}

/** What is sold in a hurry. */
export class GiftAllMediator2 extends GiftCarousel {
  protected offered = limitedPacks;
  protected sealOf = ({ zkShow }: Gift) => zkShow;
}
