import type * as giftbag from '../../../../interface/giftbag';
import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { bindArrows } from '../../../widgets/arrows';
import { rewardId, showReward } from '../../../widgets/rewards';
import { PackOf } from '../../progression/ways/screenWays';
import { drawSign } from '../gifts/giftPanel';
import { tourReward } from './rules';

/** The rewards of a tour. Each asks for one flower more than its number. */
const REWARDS = [1, 2];

const isOwned = (flowerId: unknown) => Mgr.data.Main.Bag.isFlowerCardUnlock(Number(flowerId));

/** Flower packs that belong together, and what the set brings besides. */
export class GiftCircleMediator extends BaseRender<Bound<typeof giftbag.giftCircleView>, number | undefined> {
  private cfgs: readonly Cfg<'TourGift'>[] = [];
  private selectedIndex = 0;
  private flowers!: ItemListRender<number>;
  private rewards!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui, openData: giftId } = this;
    this.cfgs = Mgr.cfg.getAbleTourGiftCfg();
    if (this.cfgs.length === 0) {
      this.closeMe();
      return;
    }
    this.selectedIndex = Math.max(
      0,
      this.cfgs.findLastIndex((tour) => tour.giftId.some((id) => Number(id) === giftId)),
    );
    this.flowers = this.list(ui.flowerList, this.drawFlower);
    this.rewards = this.list(ui.rewardList, this.drawReward);
    bindArrows(this, ui, (by) => this.turn(by));
    this.listen(CommonActivityCmd.GIFT_BAG_UPDATE, this.updateView);
    this.listen(MainCmd.REWARD_ALERT_CLOSE, this.updateView);
    controllers.offers.getCircleGiftInfo();
  }

  private get tour(): Cfg<'TourGift'> {
    return this.cfgs[this.selectedIndex];
  }

  private get ownedCount(): number {
    return this.tour.flowerId.filter(isOwned).length;
  }

  /** After the last tour comes the first. */
  private turn(by: number): void {
    const { length } = this.cfgs;
    this.selectedIndex = (this.selectedIndex + by + length) % length;
    this.updateView();
  }

  private updateView(): void {
    this.flowers.render([...this.tour.giftId.keys()]);
    this.rewards.render(REWARDS);
    this.ui.indexLab.text = `${this.selectedIndex + 1}/${this.cfgs.length}`;
  }

  private drawFlower(cell: Bound<typeof giftbag.giftCircleFlowerItem>, place: number): void {
    const gift = Mgr.cfg.row('PaymentLevel', this.tour.giftId[place]);
    if (gift) drawSign(this, cell.iconLoader, cell.nameImg, gift);
    const hasIt = isOwned(this.tour.flowerId[place]);
    cell.btn_do.text = clientText(Words.buy);
    cell.btn_do.grayed = hasIt;
    this.addClickEvent(cell, () => {
      if (gift && !hasIt) Mgr.module.openModule(ModuleId.GiftOneModule, [gift.goodId, PackOf.tour]);
    });
  }

  private drawReward(cell: Bound<typeof giftbag.giftCircleRewardItem>, step: number): void {
    const { tour } = this;
    const isTaken = Mgr.data.CommonActivity.CircleGift.isCircleGet(tour.tourId, step);
    const [reward] = tourReward(tour, step, ({ entityID }) => !isTaken && Mgr.data.isOwned(Number(entityID)));
    showReward(this, cell, reward, { count: String });
    cell.visible = true;
    cell.countLab.visible = Mgr.cfg.row('Item', rewardId(reward))?.type !== ItemKind.FlowerCard;
    cell.btn_do.text = clientText(isTaken ? Words.claimed : Words.claim);
    cell.btn_do.grayed = isTaken || this.ownedCount <= step;
    this.addClickEvent(cell.btn_do, () => this.take(step));
  }

  private take(step: number): void {
    const { tourId } = this.tour;
    if (this.ownedCount <= step) Msg.promptText(Words.flowerCardsNeeded, step + 1);
    else if (!Mgr.data.CommonActivity.CircleGift.isCircleGet(tourId, step)) {
      controllers.offers.getCircleGiftReward(tourId, step);
    }
  }
}
