import type { flowerActItem, flowerActView } from '../../../../interface/floweract';
import { SKPlayer } from '../../../core/avatar/skPlayer';
import { Config } from '../../../core/config/constants';
import { WayId } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { bindArrows, showArrows } from '../../../widgets/arrows';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { rewardId, showReward } from '../../../widgets/rewards';
import { seniorRewardsOf } from '../offers/claim';
import { FlowerAbout } from '../offers/flowerAbout';
import { canTakeTier, isTierTaken, spent, type Tier } from './tiers';

const PICTURE = 1;

interface Reward {
  readonly item: CfgItem;
  readonly isHigh: boolean;
}

/** The rewards for all that the player has ever spent, a tier to a page. */
export class FlowerActMediator extends BaseRender<Bound<typeof flowerActView>> {
  private tiers: readonly Tier[] = [];
  private page = 0;
  private rewards!: ItemListRender<Reward>;
  private effect: SKPlayer | null = null;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.tiers = Mgr.cfg.rows('PaymentCumulative');
    this.page = 0;
    ui.desLab.text = clientText(Config.rechargeState === 1 ? Words.totalPoints : Words.everyRechargeCounts);
    this.textureMgr.addPanelBg(ui.redLoader, 'red_bg.png');
    this.rewards = this.list(ui.list, (cell: Bound<typeof flowerActItem>, { item, isHigh }: Reward) => {
      cell.status.selectedIndex = isHigh ? 1 : 0;
      showReward(this, cell, item, { count: String });
    });
    this.addClickEvent(ui.btn_do, this.take);
    this.addClickEvent(ui.btn_go, () => {
      Mgr.way.goto(WayId.Recharge);
      this.closeMe();
    });
    bindArrows(this, ui, (by) => this.turn(by));
    this.addClickEvent(ui.btn_flower, () => {
      if (this.tier) Mgr.module.openModule(ModuleId.ShowFlowerModule, this.tier.showFlowers);
    });
    this.addHint(ui.rpIcon, Config.rpTip);
    this.listen(CommonActivityCmd.RECHARGE_UPDATE, this.update);
    // Until the answer comes, the login has told of it.
    this.update();
    controllers.offers.getFlowerActInfo(FlowerAbout.allPurchases);
  }

  override sleep(): void {
    this.clearEffect();
    super.sleep();
  }

  private get tier(): Tier | undefined {
    return this.tiers[this.page];
  }

  /** The first page gives way to the first tier that still has something. */
  private update(): void {
    if (this.page === 0)
      this.page = Math.max(
        0,
        this.tiers.findIndex((tier) => !isTierTaken(tier)),
      );
    this.draw();
  }

  private turn(by: number): void {
    if (!this.tiers[this.page + by]) return;
    this.page += by;
    this.draw();
  }

  private draw(): void {
    const { ui, tier } = this;
    if (!tier) return;
    const { num, commRewards, showFlowers } = tier;
    const seniorRewards = seniorRewardsOf(tier, isTierTaken(tier));
    const isReplaced = seniorRewards !== tier.seniorRewards;
    ui.btn_flower.visible = showFlowers.length > 0 && !isReplaced;
    showArrows(ui, this.page, this.tiers.length);
    renderPbAndSlider(ui.pb, (spent() / num) * 100, true);
    ui.valueLab.text = HtmlUtil.getNumText(spent(), num);
    this.rewards.render([
      ...seniorRewards.map((item) => ({ item, isHigh: true })),
      ...commRewards.map((item) => ({ item, isHigh: false })),
    ]);
    ui.btn_do.grayed = !canTakeTier(tier);
    ui.btn_do.text = clientText(isTierTaken(tier) ? Words.claimed : Words.claim);
    this.showThing(tier);
    if (isReplaced) renderLoader(this.textureMgr, ui.iconLoader, rewardId(seniorRewards[0]));
  }

  private showThing({ showType, iconShow, aniShow, aniPosX, aniPosY }: Tier): void {
    const { ui } = this;
    const isPicture = showType === PICTURE;
    this.clearEffect();
    ui.iconLoader.visible = isPicture;
    ui.show.visible = !isPicture;
    (isPicture ? ui.iconLoader : ui.show).setXY(aniPosX, aniPosY);
    if (isPicture) this.textureMgr.addGLoader(ui.iconLoader, Paths.getActivityIcon(iconShow));
    else {
      this.effect = ui.show.addSprite(SKPlayer.create());
      this.effect.play('animation', -1);
      this.effect.load(aniShow, 'item');
    }
  }

  private clearEffect(): void {
    this.effect?.recover();
    this.effect = null;
  }

  private take(): void {
    if (this.tier && canTakeTier(this.tier)) {
      controllers.offers.getFlowerActReward(FlowerAbout.allPurchases, this.tier.id);
    }
  }
}
