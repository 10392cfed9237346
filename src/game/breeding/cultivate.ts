import type { btn_diamond, cultivate, seedlItem } from '../../../interface/cultivate';
import { BaseAnimation } from '../../core/avatar/baseAnimation';
import { ActAndFunType, FixedItemId, VideoEnum } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { TweenUtil } from '../../core/framework/tween/tweenUtil';
import { PlatformEnum } from '../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { reportVideo } from '../../core/platform/reports';
import { SDKMgr } from '../../core/platform/sdkMgr';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import type { FlowerInfo } from '../../core/session/records/flowerInfo';
import { setting } from '../../core/session/records/setting';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader, renderQuality } from '../../widgets/render/itemIcons';
import { renderCostBtn } from '../../widgets/render/prices';
import { TopEffectPlay } from '../../widgets/topEffectPlay';
import { guideOn } from './guideSteps';
import { fitPlate } from './namePlate';
import { breedingSpeedPrice, readyFirst } from './rules';
import { Troughs } from './troughs';

const Page = { nothing: 0, flowers: 1, materials: 2, growing: 3, ripe: 4 } as const;
const NAME = { smallest: 304, longest: 260, margin: 60 };
/** This flower is sped up while the game shows how. */
const SHOWN_FLOWER = 40011003;
const SEED = { from: 556, to: 760, fall: 500, fade: 300 };
const VIDEO = { id: VideoEnum.breedSooner, kind: '鲜花培育', name: '培育加速' };

type Button = Bound<typeof btn_diamond>;

/** The breeding house: new flowers are bred here from their cards, one at a time. */
export class CultivateMediator extends BaseRender<Bound<typeof cultivate>> {
  private page: number = Page.nothing;
  private flowers: FlowerInfo[] = [];
  private selected: FlowerInfo | null = null;
  private seeds!: ItemListRender<FlowerInfo>;
  private troughs!: Troughs;
  /** A seed falls; until it lies in the earth no other can be picked. */
  private isSowing = false;
  private glow: BaseAnimation | null = null;
  private hint: BaseAnimation | null = null;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    this.glow = ui.btn_sure.aniShow.addSprite(BaseAnimation.create('skel'));
    this.glow.play('animation', -1);
    this.glow.load('tx_peiyu_01', 'effect');
    renderLoader(textureMgr, ui.btn_speed.costIcon, FixedItemId.Diamond);
    const entries = [
      [ui.btn_compose, 'txt_hechengdaoju', ActAndFunType.Material_Compose, ModuleId.MaterialComposeModule],
      [ui.btn_shop, 'txt_peiyushangdian', ActAndFunType.Plant_Shop, ModuleId.CultivateShopModule],
    ] as const;
    for (const [button, words, functionId, moduleId] of entries) {
      textureMgr.addGLoader(button.nameLoader, Paths.getWordImg(words));
      button.visible = Mgr.way.checkOpen(functionId);
      this.addClickEvent(button, () => Mgr.module.openModule(moduleId));
    }
    this.seeds = this.list(ui.seedList, this.drawSeed, this.pick);
    this.troughs = new Troughs(this, (isReady) => this.allowStart(isReady));
    this.addClickEvent(ui.btn_sure.btn, this.confirm);
    this.addClickEvent(ui.btn_speed, this.speedUp);
    this.addClickEvent(ui.btn_video, this.watchVideo);
    this.addClickEvent(ui.btn_share, this.share);
    this.addClickEvent(ui.btn_last, this.showFlowers);
    this.addClickEvent(ui.btn_video3, () => Mgr.module.openModule(ModuleId.AnimationModule, 'peiyushouce'));
    this.listenToNews();
    this.selected = null;
    this.isSowing = false;
    ui.loader_seed.visible = false;
    this.gatherFlowers();
    // The flowers come with the server's answer.
    this.seeds.render([]);
    this.showPage(Page.flowers);
    this.allowStart(false);
    this.every(1000, this.tick);
    controllers.main.cultivateInfo();
    reportVideo('show', VIDEO);
  }

  override sleep(): void {
    this.glow?.recover();
    this.glow = null;
    this.removeHint();
    this.troughs.dispose();
    TweenUtil.clearTarget(this.ui.loader_seed);
    this.selected = null;
    super.sleep();
  }

  private listenToNews(): void {
    const update = () => this.updateView();
    for (const name of [
      MainCmd.CULTIVATE_UPDATE,
      MainCmd.CULTIVATE_SPEED_UPDATE,
      MainCmd.PLANT_SHOP_UPDATE,
      MainCmd.MATERIAL_UPDATE,
      MainCmd.VIDEO_UPDATE,
    ]) {
      this.listen(name, update);
    }
    this.listen(MainCmd.CULTIVATE_PLANT_UPDATE, () => this.selected && this.updateView());
    this.listen(MainCmd.CULTIVATE_HARVEST_UDPATE, () => {
      this.gatherFlowers();
      this.updateView();
    });
    this.listen(MainCmd.AMOUNT_UPDATE, () => {
      this.seeds.fresh();
      this.troughs.update();
    });
  }

  // What is shown

  private get cultivate() {
    return Mgr.data.Main.Cultivate;
  }

  private get isGrowing(): boolean {
    return this.cultivate.flowerId > 0 && serverTime() < this.cultivate.time;
  }

  private get quality(): Cfg<'FlowerQuality'> | undefined {
    return Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', this.cultivate.flowerId)?.quality ?? 0);
  }

  private get speedPrice(): number {
    return breedingSpeedPrice(this.cultivate.time - serverTime(), this.quality?.addSpeedCost ?? '');
  }

  private showPage(page: number): void {
    const { ui } = this;
    this.page = page;
    ui.status.selectedIndex = page;
    ui.txt_type.text = clientText(page === Page.flowers ? Words.askWhatToBreed : Words.breedingTable);
    ui.btn_sure.visible = page >= Page.materials;
  }

  private allowStart(isReady: boolean): void {
    const { btn_sure } = this.ui;
    btn_sure.btn.enabled = isReady;
    btn_sure.status.selectedIndex = isReady ? 1 : 0;
  }

  private gatherFlowers(): void {
    const known = Mgr.data.Main.Bag.getSeeds().filter(({ id }) => Mgr.cfg.row('Flower', id));
    this.flowers = readyFirst(known, ({ id }) => this.hasMaterials(id));
  }

  private hasMaterials(flowerId: number): boolean {
    return !!Mgr.cfg.row('Flower', flowerId)?.costItems.every((cost) => Mgr.data.isEnough(cost));
  }

  private updateView(): void {
    const { flowerId } = this.cultivate;
    if (flowerId > 0) this.showBreeding(flowerId);
    else this.showFlowers();
  }

  private showFlowers(): void {
    this.troughs.clear();
    this.removeHint();
    this.allowStart(false);
    this.seeds.render(this.flowers, true, false);
    this.showPage(this.flowers.length > 0 ? Page.flowers : Page.nothing);
  }

  private showName(flowerId: number): void {
    const { txt_fname, name_bg } = this.ui;
    txt_fname.text = Mgr.cfg.getItemName(flowerId);
    const isLong = txt_fname.width > NAME.longest;
    fitPlate(name_bg, txt_fname, isLong ? txt_fname.width + NAME.margin : NAME.smallest);
  }

  private showBreeding(flowerId: number): void {
    const { ui, isGrowing } = this;
    this.selected = null;
    this.troughs.clear();
    this.showName(flowerId);
    this.showPage(isGrowing ? Page.growing : Page.ripe);
    const { btn } = ui.btn_sure;
    btn.title.text = clientText(Words.harvest);
    this.allowStart(!isGrowing);
    const icon = Mgr.cfg.row('Item', flowerId)?.icon ?? '';
    this.textureMgr.addGLoader(ui.img_flower, Paths.getFarmFlower(`${icon}_${isGrowing ? 1 : 2}`));
    if (isGrowing) {
      this.showOptions();
      this.tick();
      guideOn('btn_sure');
      if (flowerId === SHOWN_FLOWER) this.showHint();
    } else {
      this.removeHint();
      guideOn('btn_speed');
    }
  }

  /** How the flower can be had sooner. Friends help on one host only. */
  private showOptions(): void {
    const { ui, quality } = this;
    const { videoTimes, totalShareTimes } = this.cultivate;
    const videos = quality?.videoNum ?? 0;
    const most = setting('BreedingHelps');
    const canShare = PlatformConfig.platform === PlatformEnum.PF_WX;
    ui.btn_video.enabled = videoTimes < videos;
    renderCostBtn(ui.btn_video, `${videos - videoTimes}/${videos}`);
    ui.btn_share.title.text = `${most - totalShareTimes}/${most}`;
    ui.btn_share.grayed = totalShareTimes >= most;
    for (const part of [ui.btn_share, ui.txt_des1, ui.img_line2]) part.visible = canShare;
    ui.share_bg.height = canShare ? 350 : 242;
    ui.txt_des2.y = canShare ? 488 : 388;
    ui.btn_video.y = canShare ? 500 : 392;
    ui.pro_bar.min = 0;
    ui.pro_bar.max = quality?.waitingTime ?? 0;
  }

  /** Once a second while the flower grows. */
  private tick(): void {
    if (this.page !== Page.growing) return;
    const { ui } = this;
    const left = (this.cultivate.time - serverTime()) / 1000;
    if (left <= 0) {
      this.updateView();
      return;
    }
    ui.txt_time.text = TimeUtil.secondsToHMS(left);
    ui.pro_bar.value = Math.floor(left);
    // Simple flowers cost nothing.
    const price = this.quality?.quality === 1 ? clientText(Words.free) : `x${this.speedPrice}`;
    renderCostBtn(ui.btn_speed as Button, price);
  }

  private showHint(): void {
    if (this.hint) return;
    const { btn_speed, displayListContainer } = this.ui;
    this.hint = BaseAnimation.create('skel');
    displayListContainer.addChild(this.hint.pos(btn_speed.x + 80, btn_speed.y + 35));
    this.hint.play('animation', -1);
    this.hint.load('uieffect_61', 'effect');
  }

  private removeHint(): void {
    this.hint?.recover();
    this.hint = null;
  }

  private drawSeed(cell: Bound<typeof seedlItem>, { id }: FlowerInfo): void {
    cell.txt_name.text = Mgr.cfg.getItemName(id);
    renderLoader(this.textureMgr, cell.itemImg, id, false);
    renderQuality(this.textureMgr, cell.qualityImg, id);
    cell.redPoint.visible = this.hasMaterials(id);
  }

  // What the player does

  /** The seed of the flower falls into the earth, and then its materials are shown. */
  private pick(_cell: unknown, flower: FlowerInfo): void {
    if (this.isSowing) return;
    this.isSowing = true;
    this.selected = flower;
    const { loader_seed } = this.ui;
    renderLoader(this.textureMgr, loader_seed, Mgr.cfg.row('Flower', flower.id)?.seedId ?? 0, false);
    Object.assign(loader_seed, { y: SEED.from, alpha: 1, visible: true });
    TweenUtil.clearTarget(loader_seed);
    TweenUtil.get(loader_seed)
      .to({ y: SEED.to }, SEED.fall)
      .to({ alpha: 0 }, SEED.fade)
      .call(() => this.showMaterials(flower));
  }

  private showMaterials(flower: FlowerInfo): void {
    this.isSowing = false;
    this.ui.loader_seed.visible = false;
    // The breeding may have begun elsewhere meanwhile.
    if (this.selected !== flower) return;
    this.showPage(Page.materials);
    this.ui.btn_sure.btn.title.text = clientText(Words.startBreeding);
    this.allowStart(false);
    this.showName(flower.id);
    this.troughs.show(flower.id);
    guideOn('seedList', this.flowers.indexOf(flower));
  }

  private confirm(): void {
    if (this.page === Page.materials && this.selected) {
      controllers.main.cultivatePlant(this.selected.id);
      TopEffectPlay.me.play('peiyu', 'animation');
    } else if (this.page === Page.ripe) controllers.main.cultivateHarvest();
  }

  private speedUp(): void {
    if (!this.isGrowing) return;
    const price = { entityID: FixedItemId.Diamond, value: this.speedPrice };
    if (Mgr.data.isEnough(price, false, true)) controllers.main.cultivateSpeedUp();
    this.removeHint();
  }

  private watchVideo(): void {
    reportVideo('click', VIDEO);
    controllers.main.getRewardRequest(VIDEO.id);
  }

  /** Friends who follow the link help the flower to grow. */
  private share(): void {
    if (this.cultivate.totalShareTimes >= setting('BreedingHelps')) return;
    const param = `${Mgr.data.User.userId}-2-${serverTime()}`;
    SDKMgr.me.sdkShare({ title: clientText(Words.shareBreedingHelp), img: 'share_game_002.jpg', param });
  }
}
