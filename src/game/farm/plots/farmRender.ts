import { BaseAnimation, UIAnimation } from '../../../core/avatar/baseAnimation';
import { GImage } from '../../../core/avatar/gImage';
import { ActAndFunType } from '../../../core/config/ids';
import { ToftType } from '../../../core/config/mapIds';
import { Paths } from '../../../core/framework/assets/paths';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import { Ease } from '../../../engine/display/ease';
import { Point, Rectangle } from '../../../engine/display/geometry';
import type { Sprite } from '../../../engine/display/sprite';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import { UIPackage } from '../../../engine/toolkit/package';
import { renderLoaderByAtlas } from '../../../widgets/render/itemIcons';
import { mapState } from '../../scene/garden';
import type { MapToftConfig } from '../../scene/map/mapToftConfig';
import { mapPicture } from '../../scene/units/mapPicture';
import { FarmSize, MapTileRender } from '../../scene/units/mapTileRender';
import type { PlotRender } from '../../scene/units/unitKinds';
import { type FarmInfo, PlotStyle } from '../farmInfo';
import { WATERING_TIME } from '../rules';
import { Breathing } from './breathing';
import { FarmWatering } from './farmWatering';

/** The ground of a plot: open, locked but within reach, locked. */
const Land = { open: 0, ready: 1, locked: 2 } as const;
const landPictures = ['21010002', '21010003', '21010004'];
const READY_RISE = 30;

const RIPE_PAUSE = 200;
const BREATH = 2000;
const STARS_THAT_GLOW = 3;

const flowerArea = [-70, -40, 140, 120] as const;
/** Where a thief taps. */
const bubbleArea = [-40, -150, 74, 74] as const;

/** One plot: its ground, the flower on it, and what can be done with it. */
export class FarmRender extends MapTileRender implements PlotRender {
  farmId = 0;
  private plot: FarmInfo | null = null;
  private isLocked: boolean | undefined;
  private style: number | undefined;
  private land: number = Land.open;
  private landLoader: GLoader | null = null;
  private readonly flower = GImage.create();
  private readonly star = GImage.create();
  private ripeFlower: BaseAnimation | null = null;
  private glow: BaseAnimation | null = null;
  private hint: GLoader | null = null;
  private bubble: GComponent | null = null;
  private readonly tapArea = new Rectangle(...flowerArea);
  /** Flowers don't all breathe together. */
  private readonly breath = BREATH * (1 + Math.random());
  private ripeTimer = 0;
  private isDrawn = false;

  constructor(toft: MapToftConfig) {
    super(toft);
    this.flower.pivotxRate = 0.5;
    this.flower.pivotyRate = 1;
    this.star.pivotxRate = 0.5;
    this.star.pivotyRate = 1;
    this.addChild(this.flower, this.star);
  }

  get isTech(): boolean {
    return this.toft.name === ToftType.techFarm;
  }

  get plotStyle(): number | undefined {
    return this.style;
  }

  getData(): FarmInfo | null {
    return this.plot;
  }

  /** Draws what has changed. */
  setData(plot: FarmInfo): void {
    this.updateData(plot);
    this.setStyle(plot.plotStyle);
  }

  /** Takes the record; an effect that comes shows the flower anew. */
  updateData(plot: FarmInfo): void {
    this.plot = plot;
    this.farmId = plot.farmId;
    this.setLocked(plot.locked);
  }

  clearState(): void {
    TimeMgr.me.clearTimeOut(this.ripeTimer);
    this.plot = null;
    this.isLocked = undefined;
    this.style = undefined;
  }

  /** The layout has a picture of its own, which no plot shows. */
  override renderTile(): void {
    this.isDrawn = true;
    this.drawLand(this.land);
    this.takeTouches();
  }

  // The ground

  private setLocked(isLocked: boolean): void {
    if (isLocked === this.isLocked) return;
    this.isLocked = isLocked;
    if (!isLocked) {
      this.drawLand(Land.open);
      return;
    }
    this.resetFarm();
    const row = Mgr.cfg.row('FarmUnlock', this.farmId);
    this.drawLand(row && row.unlockLv <= Mgr.data.User.level ? Land.ready : Land.locked);
  }

  private drawLand(land: number): void {
    if (this.isTech) {
      const isOpen = mapState.isStoryShowing || Mgr.way.checkOpen(ActAndFunType.Technology);
      this.land = isOpen ? Land.open : Land.locked;
    } else this.land = land;
    if (!this.isDrawn) return;
    const { offsetX, offsetY } = this.toft.resCfg!;
    const picture = landPictures[this.land];
    if (this.landLoader) renderLoaderByAtlas(this.landLoader, 'main', picture);
    else {
      this.landLoader = mapPicture(picture);
      this.addChildAt(this.landLoader.displayObject, 0);
    }
    this.landLoader.setXY(offsetX, this.land === Land.ready ? offsetY - READY_RISE : offsetY);
  }

  // The flower

  private setStyle(style: number): void {
    if (style === this.style) return;
    this.style = style;
    this.updateStyle();
    this.updateSteal();
    this.updateFlowerTween();
  }

  updateRender(): void {
    TimeMgr.me.clearTimeOut(this.ripeTimer);
    if (this.plot) this.setStyle(this.plot.plotStyle);
  }

  private updateStyle(): void {
    this.glow = drop(this.glow);
    this.ripeFlower = drop(this.ripeFlower);
    const { plot, style } = this;
    if (this.isLocked || !plot) return;
    const row = style === PlotStyle.nothing ? undefined : Mgr.cfg.row('Item', plot.itemId);
    if (!row) {
      this.resetFarm();
      return;
    }
    const isRipe = style === PlotStyle.ripe;
    const moves = isRipe && !!row.aniRes && !!Mgr.local.getKey(LocalStorageName.SHOW_MODE);
    this.flower.visible = !moves;
    if (moves) this.ripeFlower = this.addLoop(`${row.aniRes}_2`, 'flower', -3, 26);
    else {
      this.flower.pos(-2, 31);
      this.flower.load(Paths.getFarmFlower(`${row.icon}_${style}`));
    }
    const magic = isRipe && plot.magicId ? Mgr.cfg.row('GildingVariationFlower', plot.magicId) : undefined;
    this.star.visible = !!magic;
    if (magic) this.star.load(Paths.getMainPath(`star_${magic.showType}`));
    if (isRipe && Mgr.data.Main.Vase.getFlowerStarCount(plot.itemId) >= STARS_THAT_GLOW) {
      this.glow = this.addLoop('manji', 'effect', 0, 0);
    }
    this.showHint(style === PlotStyle.dry);
  }

  /** Takes the flower off with all that belongs to it. */
  resetFarm(): void {
    TimeMgr.me.clearTimeOut(this.ripeTimer);
    this.clearTweens();
    for (const picture of [this.flower, this.star]) picture.visible = false;
    this.showHint(false);
    this.ripeFlower = drop(this.ripeFlower);
    this.glow = drop(this.glow);
    this.clearSteal();
  }

  private addLoop(name: string, kind: 'flower' | 'effect', x: number, y: number): BaseAnimation {
    const player = BaseAnimation.create('skel');
    player.play('animation', -1);
    player.load(name, kind);
    return this.addChild(player.pos(x, y));
  }

  /** It jumps up once when the plot gets thirsty. */
  private showHint(isShown: boolean): void {
    if (isShown && !this.hint) {
      this.hint = mapPicture('canwater');
      this.addChild(this.hint.displayObject);
    }
    const { hint } = this;
    if (!hint) return;
    TweenUtil.clearTarget(hint);
    hint.visible = isShown;
    if (!isShown) return;
    hint.setXY(-5, -60);
    hint.setScale(1, 1);
    hint.alpha = 0.5;
    TweenUtil.get(hint).to({ y: -40, alpha: 1, scaleX: 1.2, scaleY: 1.2 }, 300, Ease.cubicIn);
  }

  private updateFlowerTween(): void {
    TweenUtil.clearTarget(this.flower);
    Breathing.me.end(this.flower);
    const grows = this.style === PlotStyle.growing || this.style === PlotStyle.ripe;
    if (!grows || !this.flower.visible) return;
    this.flower.scaleY = 1;
    Breathing.me.begin(this, this.flower, this.breath);
  }

  clearTweens(): void {
    Breathing.me.end(this.flower);
    for (const picture of [this.flower, this.star]) TweenUtil.clearTarget(picture);
  }

  /** The flower gives way under the finger. */
  onTouchOver(): void {
    const target: Sprite | null = this.flower.visible ? this.flower : this.ripeFlower;
    if (!target) return;
    this.clearTweens();
    TweenUtil.clearTarget(target);
    TweenUtil.get(target)
      .to({ scaleY: 0.7 }, 100, Ease.circOut)
      .to({ scaleY: 1 }, 400, Ease.backOut)
      .call(this.updateFlowerTween, this);
  }

  /** And goes on breathing when it has left. */
  onTouchOut(): void {
    this.updateFlowerTween();
  }

  // Effects

  playRipe(): void {
    this.playOnce('tx_uieffect_75', 0, -50);
    TimeMgr.me.clearTimeOut(this.ripeTimer);
    this.ripeTimer = TimeMgr.me.setTimeOut(this.updateRender, this, RIPE_PAUSE);
  }

  playTechRipe(): void {
    this.playRipe();
  }

  /** A plot that is watered alone is heard too. */
  playWater(isSingle: boolean): void {
    const gauge = FarmWatering.create();
    this.addChild(gauge.pos(-90, -150));
    gauge.play(isSingle);
    const { plot } = this;
    // Another garden may have come onto the map by then.
    const isSame = () => plot !== null && this.plot === plot && plot.isWaiting;
    TimeMgr.me.setTimeOut(() => isSame() && this.setStyle(PlotStyle.growing), this, WATERING_TIME / 2);
    const ripen = () => {
      const isStill = isSame();
      if (plot) plot.isWaiting = false;
      if (isStill) this.playRipe();
    };
    TimeMgr.me.setTimeOut(ripen, this, WATERING_TIME);
  }

  playUnlock(): void {
    this.playOnce('field_unlock', -1, -18);
    this.setLocked(false);
    SoundMgr.me.playEffect('Sound_Unlock_02');
  }

  private playOnce(name: string, x: number, y: number): void {
    const player = UIAnimation.create('skel');
    player.play('animation', 1);
    player.load(name);
    this.addChild(player.pos(x, y));
  }

  // Thieves

  get canSteal(): boolean {
    const { Home } = Mgr.data.Main;
    if (Home.isHome || !this.plot) return false;
    return !this.plot.stealInfo.includes(Mgr.data.User.uid) && Home.leftStealCount > 0 && this.plot.canSteal;
  }

  updateSteal(): void {
    if (!this.canSteal) {
      this.hideBubble();
      return;
    }
    if (!this.bubble) {
      this.bubble = UIPackage.createObject('common', 'bubble_hand') as GComponent;
      this.bubble.setXY(-45, -150);
    }
    if (!this.bubble.displayObject.parent) this.addChild(this.bubble.displayObject);
    Object.assign(this.tapArea, rectangle(bubbleArea));
  }

  /** This crop is not offered again until the server tells of it anew. */
  clearSteal(): void {
    this.hideBubble();
    if (this.plot) this.plot.haveSteal = true;
  }

  private hideBubble(): void {
    Object.assign(this.tapArea, rectangle(flowerArea));
    this.bubble?.displayObject.removeSelf();
  }

  /** A ripe flower is as large as it looks; any other plot is its ground. */
  override isMouseIn(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal(new Point(stageX, stageY));
    if (this.style === PlotStyle.ripe) return this.tapArea.contains(x, y);
    const { farm_width, farm_height } = FarmSize;
    const middle = 0.5 * farm_height + (this.toft.resCfg?.offsetY ?? 0);
    return Math.abs(x * farm_height) + Math.abs((y - middle) * farm_width) <= farm_width * farm_height * 0.5;
  }
}

const rectangle = ([x, y, width, height]: readonly [number, number, number, number]) => ({ x, y, width, height });

function drop(player: BaseAnimation | null): null {
  // It may still give way under a finger.
  TweenUtil.clearTarget(player);
  player?.recover();
  return null;
}
