import type {
  fg_allItemB,
  fg_allItemS,
  fgRewardAllView,
  fgRewardItemB,
  fgRewardItemS,
  fgRewardView,
} from '../../../../interface/flowergod';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GComponent } from '../../../engine/toolkit/component';
import { UIPackage } from '../../../engine/toolkit/package';
import { Claim, claimOf } from '../../../widgets/claims';
import { turnLight } from '../../../widgets/lights';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import { ICONS, renderLoaderByAtlas } from '../../../widgets/render/itemIcons';
import { getPriceText } from '../../../widgets/render/prices';
import { givenBy, ifMany, showReward } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import { flowerGodPlan } from './plan';
import { GOOD, isFree, type Shelf, shelve } from './rules';
import { claimOfGift, god, isDue, percent, percentWords } from './states';

const FREE = 1;
const SMALL = 1;

/** A page whose panel holds boxes, small and large, each of them for a row of a table. */
abstract class BoxPage<
  UI extends GComponent & { panel: GComponent },
  Row,
  Box extends GComponent,
> extends EventPage<UI> {
  protected readonly functionId = flowerGodPlan.functionId;
  private boxes: [Box, Row][] = [];

  protected fill(rows: readonly Row[], names: readonly [small: string, large: string], shelf: Shelf): void {
    const areSmall = rows.map((row) => this.isSmall(row));
    const places = shelve(areSmall, shelf);
    this.boxes = rows.map((row, i) => {
      const box = UIPackage.createObject('flowergod', names[areSmall[i] ? 0 : 1]) as Box;
      this.ui.panel.addChild(box);
      box.setXY(places[i].x, places[i].y);
      this.dress(box, row);
      this.addClickEvent(box, () => this.tap(row));
      return [box, row];
    });
    this.showStates();
    this.onRelease(() => {
      for (const [box] of this.boxes) {
        this.removeClickEvent(box);
        box.dispose();
      }
      this.boxes = [];
    });
  }

  protected showStates(): void {
    for (const [box, row] of this.boxes) this.showState(box, row);
  }

  protected abstract isSmall(row: Row): boolean;
  protected abstract dress(box: Box, row: Row): void;
  protected abstract showState(box: Box, row: Row): void;
  protected abstract tap(row: Row): void;
}

type Gift = Cfg<'FlowerGodGift'>;
type GiftBox = Bound<typeof fg_allItemS> | Bound<typeof fg_allItemB>;

/** Gifts that open for everybody when all have brought enough. */
export class FlowerGodRewardAllMediator extends BoxPage<Bound<typeof fgRewardAllView>, Gift, GiftBox> {
  protected begin(): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'fg_bg4.png');
    textureMgr.addPanelBg(ui.imgLoader, 'fg_bg1.png');
    const gifts = [...Mgr.cfg.rows('FlowerGodGift')].sort((a, b) => a.targetPoint - b.targetPoint);
    this.fill(gifts, ['fg_allItemS', 'fg_allItemB'], { perLine: 2, wide: 334, high: 195 });
    this.listen(ActivityCmd.FLOWER_GOD_REWARD_UPDATE, this.showStates);
    // What she was fed last may still be on its way, and others feed her, too.
    for (const told of [ActivityCmd.FLOWER_GOD_UPDATE, ActivityCmd.FLOWER_GOD_INFO]) this.listen(told, this.showStates);
  }

  protected override showStates(): void {
    renderPbAndSlider(this.ui.pb, percent(), true);
    this.ui.valueLab.text = percentWords();
    super.showStates();
  }

  protected isSmall({ boxType }: Gift): boolean {
    return boxType === SMALL;
  }

  protected dress(box: GiftBox, gift: Gift): void {
    const { targetPoint, color, rewardItems } = gift;
    const { textureMgr } = this;
    box.color.selectedIndex = color - 1;
    box.free.selectedIndex = box.type.selectedIndex = isFree(gift) ? FREE : 0;
    box.nameLab.text = `${targetPoint}%`;
    textureMgr.addGLoader(box.img_free, Paths.getWordImg('free_img'));
    textureMgr.addGLoader(box.img_get, Paths.getWordImg('word_ylq'));
    if (!isFree(gift)) this.showPack(box, gift);
    else if ('iconImg' in box) showReward(this, { iconImg: box.iconImg, countLab: box.countLab }, rewardItems[0]);
    else {
      box.count.selectedIndex = rewardItems.length > 1 ? 0 : 1;
      showReward(this, { iconImg: box.iconImg0, countLab: box.countLab0 }, rewardItems[0]);
      showReward(this, { iconImg: box.iconImg1, countLab: box.countLab1 }, rewardItems[1]);
    }
  }

  private showPack({ giftLoader, btn_buy }: GiftBox, { giftId, giftType }: Gift): void {
    const { textureMgr } = this;
    if (giftType === GOOD) {
      const good = Mgr.cfg.row('PaymentGood', giftId);
      if (!good) return;
      textureMgr.addGLoader(giftLoader, Paths.getRechargeIcon(good.icon));
      btn_buy.text = getPriceText(good.rechargeId);
    } else {
      const pack = Mgr.cfg.row('PaymentLevel', giftId);
      if (!pack) return;
      if (pack.giftPath === 1) renderLoaderByAtlas(giftLoader, ICONS, pack.giftIcon);
      else textureMgr.addGLoader(giftLoader, Paths.getActIcon(pack.giftIcon));
      btn_buy.text = getPriceText(pack.rechargeId);
    }
  }

  protected showState(box: GiftBox, gift: Gift): void {
    box.status.selectedIndex = claimOfGift(gift);
    box.redPoint.visible = isDue(gift);
  }

  protected tap(gift: Gift): void {
    if (claimOfGift(gift) !== Claim.ready) return;
    const { indexId, giftType } = gift;
    if (isFree(gift)) controllers.events.getFlowerGodReward(this.activityId, indexId);
    else {
      const { FlowerGodGiftModule, FlowerGodFlowerGiftModule } = ModuleId;
      Mgr.module.openModule(giftType === GOOD ? FlowerGodGiftModule : FlowerGodFlowerGiftModule, indexId);
    }
  }
}

type Rung = Cfg<'ActivityProgressReward'>;
type RungBox = Bound<typeof fgRewardItemS> | Bound<typeof fgRewardItemB>;
const [BOX, GAP] = [206, 8];

/** What the player's own points bring. */
export class FlowerGodRewardMediator extends BoxPage<Bound<typeof fgRewardView>, Rung, RungBox> {
  protected begin(): void {
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'fg_bg4.png');
    const rungs = Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', this.activityId);
    this.fill(rungs, ['fgRewardItemS', 'fgRewardItemB'], { perLine: 3, wide: BOX + 2 * GAP, high: 243 });
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, this.showStates);
  }

  protected override showStates(): void {
    this.ui.countLab.text = String(god().point);
    super.showStates();
  }

  protected isSmall({ rewardType }: Rung): boolean {
    return rewardType === SMALL;
  }

  protected dress(box: RungBox, rung: Rung): void {
    const { img, valueLab, width } = box;
    valueLab.text = String(rung.num);
    img.x = (width - img.width - valueLab.width) / 2;
    valueLab.x = img.x + img.width;
    this.textureMgr.addGLoader(box.img_get, Paths.getWordImg('word_ylq'));
    turnLight(this, box.img_light);
    const rewards = givenBy(rung, Mgr.data.Activity.isTaken(this.activityId, rung.indexId));
    const many = { count: ifMany };
    const { iconLoader, countLab } = box;
    if ('count' in box) {
      box.count.selectedIndex = rewards.length > 1 ? 1 : 0;
      if (rewards.length === 1) {
        showReward(this, { iconLoader, countLab }, rewards[0], many);
        return;
      }
      showReward(this, { iconLoader: box.iconLoader0, countLab: box.countLab0 }, rewards[0]);
      showReward(this, { iconLoader: box.iconLoader1, countLab: box.countLab1 }, rewards[1]);
      return;
    }
    const [first, ...others] = rewards;
    showReward(this, { iconLoader, countLab }, first, many);
    const { iconLoader0, iconLoader1, iconLoader2, countLab0, countLab1, countLab2 } = box;
    for (const [i, icon] of [iconLoader0, iconLoader1, iconLoader2].entries()) {
      showReward(this, { iconLoader: icon, countLab: [countLab0, countLab1, countLab2][i] }, others[i]);
    }
  }

  private claimOf({ num, indexId }: Rung): Claim {
    return claimOf(god().point >= num, Mgr.data.Activity.isTaken(this.activityId, indexId));
  }

  protected showState(box: RungBox, rung: Rung): void {
    box.status.selectedIndex = this.claimOf(rung);
  }

  protected tap(rung: Rung): void {
    if (this.claimOf(rung) === Claim.ready) controllers.events.getActivityReward(this.activityId, rung.indexId);
  }
}
