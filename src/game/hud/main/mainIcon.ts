import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { ActAndFunType, WayId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { ruleOf } from '../../../core/session/features';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { FGuiResMgr } from '../../../core/ui/packages/fguiTextureMgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import { ICONS, renderLoaderByAtlas, TITLES, updateBtn } from '../../../widgets/render/itemIcons';
import type { UI_mainIconItem } from './ui';

const { MULTI_TIP } = ActAndFunType;

const NO_END = -1;
const NOTHING = '-1';

/** What the hint icon can lead to: the first that applies. */
const hints = [
  { name: 'breeding', picture: 'icon_main_176', go: () => Mgr.way.goto(WayId.Breeding) },
  { name: 'harvest', picture: 'icon_main_174', go: () => Mgr.way.pointing.gotoHarvest() },
  { name: 'plant', picture: 'icon_main_173', go: () => Mgr.way.pointing.gotoPlant() },
  { name: 'order', picture: 'icon_main_175', go: () => Mgr.way.goto(WayId.Orders) },
] as const;
const shownHint = () => hints.find(({ name }) => Mgr.way.hints[name].isShown);

/** An arrow that swings beside what it points at. */
export function swing(arrow: GObject, x: number): void {
  TweenUtil.clearTarget(arrow);
  arrow.visible = true;
  arrow.x = x;
  TweenUtil.get(arrow, { loop: true })
    .to({ x: x + 20 }, 300)
    .to({ x }, 300);
}

export function stopSwing(arrow: GObject): void {
  TweenUtil.clearTarget(arrow);
  arrow.visible = false;
}

/** One function or activity in the columns beside the garden. */
export class MainIcon {
  readonly ui = UIPackage.createObject('main', 'mainIconItem') as UI_mainIconItem;
  endTime = NO_END;
  private timer = 0;
  private effectTimer = 0;
  private effect: BaseAnimation | null = null;

  constructor(
    readonly cfg: Cfg<'FunBtn'>,
    private readonly onRedChanged: () => void,
  ) {
    this.ui.name = `icon_${cfg.funId}`;
  }

  showRed(isShown = true): void {
    this.ui.redPoint.visible = isShown;
    this.onRedChanged();
  }

  hideRed(): void {
    this.showRed(false);
  }

  /** A time inside the icon stands over its name. */
  showTimeInside(text: string | null): void {
    const { timeBox, nameImg } = this.ui;
    if (text !== null) {
      timeBox.y = 80;
      timeBox.txt_time.text = text;
    }
    timeBox.visible = text !== null;
    nameImg.visible = text === null;
  }

  updateIcon(): void {
    const { ui, cfg } = this;
    stopSwing(ui.img_jt);
    this.endTime = NO_END;
    this.showPictures();
    TimeMgr.me.removeFromSecond(this.timer);
    const hasTime = cfg.needTime === 1 && this.endTime !== NO_END;
    ui.timeBox.visible = hasTime;
    ui.nameImg.visible = true;
    if (hasTime) {
      this.timer = TimeMgr.me.addSecond(this.onTimerUpdate, this);
      this.onTimerUpdate();
    }
    ui.redPoint.visible = false;
    this.showEffect();
  }

  onClick(): void {
    Mgr.sceneView.popups.reapView.hideView();
    if (this.cfg.funId !== MULTI_TIP) {
      Mgr.way.goto(this.cfg.getWayId);
      return;
    }
    const hint = shownHint();
    if (!hint) return;
    Mgr.way.hints.follow(hint.name);
    hint.go();
  }

  private showPictures(): void {
    const { ui, cfg } = this;
    const activity = Mgr.way.getActivityData(cfg.funId)[0];
    const textures = FGuiResMgr.me.getFguiAdp(ModuleId.MainModule);
    const rule = ruleOf(cfg.funId);
    this.endTime = rule?.ends?.() ?? (activity ? activity.endTime * 1000 : NO_END);
    if (rule?.isGood) {
      const good = activity && Mgr.cfg.row('PaymentLevel', whole(activity.param));
      if (!good) return;
      if (good.giftPath === 1) {
        renderLoaderByAtlas(ui.iconImg, ICONS, good.giftIcon);
        renderLoaderByAtlas(ui.nameImg, TITLES, good.giftName);
      } else {
        textures.addGLoader(ui.iconImg, Paths.getActIcon(good.giftIcon));
        textures.addGLoader(ui.nameImg, Paths.getActTitle(good.giftName));
      }
      return;
    }
    if (cfg.funId === MULTI_TIP) {
      swing(ui.img_jt, 100);
      const hint = shownHint();
      ui.nameImg.url = '';
      if (hint) renderLoaderByAtlas(ui.iconImg, ICONS, hint.picture);
      return;
    }
    ui.iconImg.url = '';
    ui.nameImg.url = '';
    updateBtn(textures, cfg, ui.iconImg, ui.nameImg);
  }

  private onTimerUpdate(): void {
    const left = this.endTime - serverTime();
    const { timeBox, nameImg } = this.ui;
    if (left >= 0) {
      timeBox.txt_time.text = TimeUtil.secondsToHMS(left / 1000);
      return;
    }
    TimeMgr.me.removeFromSecond(this.timer);
    timeBox.visible = false;
    nameImg.visible = true;
    Mgr.way.updateActivity();
  }

  private showEffect(): void {
    const { effectRes, effectTime, effectX, effectY } = this.cfg;
    TimeMgr.me.clearTimeOut(this.effectTimer);
    this.effect?.recover();
    this.effect = null;
    if (!effectRes || effectRes === NOTHING) return;
    const effect = BaseAnimation.create('skel');
    this.effect = effect;
    this.ui.show.setXY(effectX, effectY);
    this.ui.show.displayObject.addChild(effect);
    const play = () => {
      effect.play('animation', effectTime > 0 ? 1 : -1);
      if (effectTime > 0) this.effectTimer = TimeMgr.me.setTimeOut(play, this, effectTime);
    };
    play();
    effect.load(effectRes, 'effect');
  }
}
