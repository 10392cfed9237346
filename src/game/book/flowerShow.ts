import type { flowerShowPage, vaseFlowerBox, vaseflowerShowView, vflowerMonthItem } from '../../../interface/vasebook';
import { ActAndFunType, FixedItemId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { PlatformEnum } from '../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { Msg } from '../../core/platform/prompt/msg';
import { SDKMgr } from '../../core/platform/sdkMgr';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { FlowerStatus } from '../../core/session/records/flowerInfo';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { PageCarousel } from '../../core/ui/list/pageCarousel';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import type { Bound } from '../../engine/toolkit/bound';
import { bindArrows } from '../../widgets/arrows';
import { renderDFlower, renderStarGroup } from '../../widgets/render/flowers';
import { renderLoader, renderLoaderByAtlas, TITLES } from '../../widgets/render/itemIcons';
import { TopEffectPlay } from '../../widgets/topEffectPlay';
import { drawGrowth, drawMaterials, drawMilestones } from './flowerGrowth';
import { arrange, gotoSource } from './flowerWays';
import { starred } from './starRules';
import { StarSlots } from './starSlots';
import { CLOSE_FLOWER_SHOW } from './vaseData';

type Flower = Cfg<'Flower'>;
type Page = Bound<typeof flowerShowPage>;

/** The pages of the lower half. */
const Tab = { breeding: 0, growth: 1, levels: 2, stars: 3, kind: 4 } as const;
const REST = [-765, 0, 765] as const;
const ON_PAGE = 1;
const STAR_HELP = 217;
const TAG_MARGIN = 30;

/** The flowers of the book, one to a page: where each comes from, how it grows, and its stars. */
export class VFlowerShowMediator extends BaseRender<
  Bound<typeof vaseflowerShowView>,
  [flower: Flower, flowers: readonly Flower[]]
> {
  private flowers: readonly Flower[] = [];
  private index = 0;
  private carousel!: PageCarousel<Page>;
  private stars!: StarSlots;
  private months!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const [flower, flowers] = this.openData;
    this.flowers = flowers;
    this.index = Math.max(0, flowers.indexOf(flower));
    this.setWords();
    this.setButtons();
    const { item_0, item_1, item_2, mouseTab } = ui.flowerPages;
    for (const page of [item_0, item_1, item_2]) page.touchable = false;
    const carousel = new PageCarousel<Page>([item_0, item_1, item_2], mouseTab, {
      rest: REST,
      canTurn: (by) => !!this.flowers[this.index + by],
      turned: (by) => this.turn(by),
    });
    this.carousel = carousel;
    this.onRelease(() => carousel.dispose());
    this.stars = new StarSlots(this);
    this.months = this.list(ui.ilist, ({ desLab }: Bound<typeof vflowerMonthItem>, month: number) => {
      desLab.text = clientText(`flowerTime_${month}`);
    });
    this.listen(MainCmd.FLOWER_UPGRADE, this.updateView);
    this.listen(MainCmd.AMOUNT_UPDATE, this.updateCosts);
    this.listen(MainCmd.FLOWER_STAR_ACTIVATION, this.updateStar);
    this.listen(MainCmd.FLOWER_STAR_REPLACE, this.updateStar);
    this.updatePages();
    this.updateView();
  }

  override sleep(): void {
    this.dispatch(CLOSE_FLOWER_SHOW);
    super.sleep();
  }

  private get flower(): Flower {
    return this.flowers[this.index];
  }

  private setWords(): void {
    const { ui, textureMgr } = this;
    ui.desLab.text = '绝版';
    ui.desBg.width = ui.desLab.textWidth + TAG_MARGIN;
    for (let i = 1; i <= 10; i++) {
      renderLoaderByAtlas(ui[`v${i}Loader` as 'v1Loader'], TITLES, `vase_des${i}`);
    }
    renderLoader(textureMgr, ui.coinLoader, FixedItemId.Gold);
    renderLoader(textureMgr, ui.expLoader, FixedItemId.Exp);
    this.addHint(ui.coinLoader, clientText(Words.pricePerFlower));
    this.addHint(ui.expLoader, clientText(Words.experiencePerFlower));
    textureMgr.addGLoader(ui.btn_fm.iconLoader, Paths.getWordImg('btn_fm'));
  }

  private setButtons(): void {
    const { ui } = this;
    bindArrows(this, ui, (by) => this.turn(by));
    this.addClickEvent(ui.btn_change, this.onChangeClick);
    this.addClickEvent(ui.btn_uplevel, this.upLevelClick);
    this.addClickEvent(ui.btn_goto, this.gotoClick);
    this.addClickEvent(ui.btn_fm, () => arrange(this.flower.flowerId));
    this.addClickEvent(ui.btn_share, this.onShareClick);
    this.addClickEvent(ui.tab_1, this.showFirstTab, false);
    this.addClickEvent(ui.tab_2, () => this.showTab(Tab.levels), false);
    this.addClickEvent(ui.tab_3, this.onStarTabClick, false);
    this.addClickEvent(ui.starGroup, this.onStarTabClick, false);
    this.addClickEvent(ui.tab_4, () => this.showTab(Tab.kind));
    this.addClickEvent(ui.btn_starHelp, () => Mgr.module.openModule(ModuleId.HelpModule, STAR_HELP));
    this.addClickEvent(ui.ibtn_help, () => Mgr.module.openModule(ModuleId.FlowerTypeHelpModule, this.flower.flowerId));
  }

  // Pages

  private turn(by: number): void {
    if (!this.flowers[this.index + by]) return;
    this.index += by;
    this.updatePages();
    this.updateView();
  }

  private updatePages(): void {
    this.carousel.rest();
    for (const [i, page] of this.carousel.pages.entries()) {
      const flower = this.flowers[this.index + i - 1];
      page.item_0.visible = !!flower;
      if (flower) this.drawFlower(page.item_0, flower);
    }
  }

  private drawFlower(box: Bound<typeof vaseFlowerBox>, row: Flower): void {
    const { textureMgr } = this;
    const isMoving = !!Mgr.cfg.row('Item', row.flowerId)?.aniRes;
    const hasVase = row.showVase === 1;
    box.sk_container.visible = isMoving;
    box.loader_flower.visible = !isMoving;
    box.bg_vase.visible = hasVase;
    if (isMoving) {
      const action = row.aniName[Mgr.data.Activity.getFlowerAniIndex(row.flowerId)];
      renderDFlower(this, box.sk_container, row.flowerId, ON_PAGE, action);
    } else {
      renderLoader(textureMgr, box.loader_flower, row.flowerId);
      box.loader_flower.setXY(row.imgX, row.imgY);
    }
    if (!hasVase) return;
    textureMgr.addGLoader(box.bg_vase, Paths.getVase(row.vaseShow));
    box.bg_vase.setXY(row.vaseX, row.vaseY);
  }

  /** The flower's next movement. */
  private onChangeClick(): void {
    const { Activity } = Mgr.data;
    const { flowerId, aniName } = this.flower;
    Activity.setFlowerAniIndex(flowerId, (Activity.getFlowerAniIndex(flowerId) + 1) % aniName.length);
    this.updatePages();
  }

  // The flower that is shown

  private updateView(): void {
    const { ui, textureMgr, flower } = this;
    const status = Mgr.data.Main.Bag.getFlower(flower.flowerId)?.status ?? FlowerStatus.Locked;
    const isGrown = status === FlowerStatus.Cultivated;
    ui.btn_left.enabled = this.index > 0;
    ui.btn_right.enabled = this.index < this.flowers.length - 1;
    ui.showJB.selectedIndex = flower.isLimit === 1 ? 1 : 0;
    ui.btn_change.visible = flower.aniName.length > 1;
    ui.txt_name.text = Mgr.cfg.getItemName(flower.flowerId);
    ui.txt_des.text = clientText(flower.meaning);
    textureMgr.addPanelBg(ui.img_bg, `${flower.bgDes}.jpg`);
    this.drawKind();
    drawMilestones(ui, flower);

    ui.resGroup.visible = ui.level.visible = isGrown;
    ui.icon_state.visible = !isGrown;
    ui.btn_share.visible = isGrown && PlatformConfig.platform === PlatformEnum.PF_WX;
    ui.btn_goto.text = clientText(status === FlowerStatus.Unlocked ? Words.goBreed : Words.goGet);
    this.updateCosts();
    this.showFirstTab();
    this.updateStar();
  }

  /** What the flower's next step takes, and how much of it there is. */
  private updateCosts(): void {
    const { ui, textureMgr, flower } = this;
    const isGrown = Mgr.data.Main.Bag.isCultivated(flower.flowerId);
    (isGrown ? drawGrowth : drawMaterials)(textureMgr, ui, flower);
  }

  private drawKind(): void {
    const { ui } = this;
    const { type, colorType, monthType, interest } = this.flower;
    this.months.render(monthType);
    renderLoaderByAtlas(ui.typeLoader, 'vasebook', `type_${type}`);
    renderLoaderByAtlas(ui.colorLoader, 'vasebook', `color_${colorType}`);
    ui.typeLab.text = clientText(`flowerType_${type}`);
    ui.colorLab.text = clientText(`flowerColor_${colorType}`);
    ui.idesLab.text = clientText(interest);
  }

  private updateStar(): void {
    const { ui } = this;
    const { flowerId, gold, exp } = this.flower;
    const star = Mgr.data.Main.Vase.getFlowerStar(flowerId);
    ui.txt_gold.text = String(starred(gold, star?.addMoneyPercent));
    ui.txt_exp.text = String(starred(exp, star?.addExpPercent));
    renderStarGroup(ui.starGroup, flowerId);
    this.stars.show(flowerId);
  }

  /** A flower that isn't grown yet has no values, only what it is bred from. */
  private showFirstTab(): void {
    this.showTab(Mgr.data.Main.Bag.isCultivated(this.flower.flowerId) ? Tab.growth : Tab.breeding);
  }

  private showTab(page: number): void {
    const { ui } = this;
    ui.button.selectedIndex = page;
    for (const [i, tab] of [ui.tab_cul, ui.tab_1, ui.tab_2, ui.tab_3, ui.tab_4].entries()) tab.selected = i === page;
  }

  private onStarTabClick(): void {
    if (Mgr.way.checkOpen(ActAndFunType.Flower_Star, true)) this.showTab(Tab.stars);
    else this.showTab(this.ui.button.selectedIndex);
  }

  // What can be done with it

  private upLevelClick(): void {
    const { flower } = this;
    const next = Mgr.data.Main.Vase.nextLevel(flower);
    if (!next) Msg.promptText(Words.topLevel);
    else if (
      Mgr.data.isEnough({ entityID: flower.seedId, value: next.seeds }, true) &&
      Mgr.data.isEnough({ entityID: FixedItemId.Gold, value: next.coins }, false, true)
    ) {
      const [x, y] = [StageUtil.stageWidth / 2, StageUtil.stageHeight / 2 + 150];
      TopEffectPlay.me.play('seedUp_s_ske', 'animation', undefined, 'top', x, y);
      this.playSoundEffect('Sound_Upgrade_03');
      controllers.main.flowerUpgrade(flower.flowerId);
    }
  }

  private gotoClick(): void {
    if (!gotoSource(this.flower)) return;
    for (const id of [ModuleId.VaseBookModule, ModuleId.VaseShowModule, this.moduleId]) Mgr.module.closeModule(id);
  }

  private onShareClick(): void {
    const { flowerId } = this.flower;
    SDKMgr.me.sdkShare({
      title: clientText(Words.shareNewFlower, Mgr.cfg.getItemName(flowerId)),
      img: `share_${flowerId}fg.jpg`,
      param: `${Mgr.data.User.userId}-1-${serverTime()}`,
    });
  }
}
