import type { commonTips } from '../../interface/common';
import { SingletonUtil } from '../core/framework/pools/singleton';
import { TimeMgr } from '../core/framework/time/timeMgr';
import { TweenUtil } from '../core/framework/tween/tweenUtil';
import { LayerManager } from '../core/ui/layers/layerManager';
import { StageUtil } from '../core/ui/layers/stageUtil';
import { setServices, type Tips } from '../core/ui/services';
import { Ease } from '../engine/display/ease';
import { Point } from '../engine/display/geometry';
import { Sprite } from '../engine/display/sprite';
import { Touch, type TouchEvent } from '../engine/display/touch';
import type { Bound } from '../engine/toolkit/bound';
import type { GObject } from '../engine/toolkit/object';
import { UIPackage } from '../engine/toolkit/package';
import { TipVO } from './tipVO';

/** Owns the tips of shared widgets. Every screen that goes to sleep clears them. */
export const SHARED_TIPS = 2001;

const TEXT = 1;
const MARGIN = 60;
const SLIDE = 300;

interface Placing {
  tip: TipVO;
  x: number;
  y: number;
  w: number;
  h: number;
}
/** Where the bubble begins, and what moves: up, down, left, right, or as the tip says. */
const directions: Record<number, (place: Placing) => [x: number, y: number, to: { x?: number; y?: number }]> = {
  1: ({ x, y, w }) => [x - w / 2, y - 50, { y: y - 150 }],
  2: ({ x, y, w, h }) => [x - w / 2, y + 50 - h, { y: y + 150 - h }],
  3: ({ x, y, w, h }) => [x - w / 2, y - h / 2, { x: x - w }],
  4: ({ x, y, w, h }) => [x + w / 2, y - h / 2, { x: x + w }],
  5: ({ x, y, h, tip }) => [x, y - h / 2, { x: x + tip.passX, y: y + tip.passY }],
};

/** Shows a short text in a bubble while a finger rests on a widget. */
export class TipHelp implements Tips {
  /** How long a press lasts before the bubble comes (ms). */
  longTime = 150;

  private readonly tips = new Map<number, Map<GObject, TipVO>>();
  private readonly layer = new Sprite();
  private bubble!: Bound<typeof commonTips>;
  private timer = 0;

  static get me(): TipHelp {
    return SingletonUtil.getSingleton(TipHelp);
  }

  startup(): void {
    this.layer.touchChildren = false;
    LayerManager.instance.get2dLayerByType('top')?.addChild(this.layer);
    this.bubble = UIPackage.createObject('common', 'commonTips') as Bound<typeof commonTips>;
    setServices({ tips: this });
  }

  addTip(moduleId: number, target: GObject, type: number, direction: number, text: string, x = 0, y = 0): void {
    this.addTips(moduleId, TipVO.create(target, type, direction, text, x, y));
  }

  /** A widget has one tip from each owner. */
  addTips(moduleId: number, tip: TipVO | null | undefined): void {
    const target = tip?.target as GObject | null | undefined;
    if (!tip || !target) return;
    let owned = this.tips.get(moduleId);
    if (!owned) this.tips.set(moduleId, (owned = new Map()));
    owned.get(target)?.recover();
    owned.set(target, tip);
    target.on(Touch.DOWN, this.onPress, this);
  }

  removeTips(moduleId: number, target: GObject): void {
    const tip = this.tips.get(moduleId)?.get(target);
    if (!target.isDisposed) target.off(Touch.DOWN, this.onPress, this);
    if (!tip) return;
    this.tips.get(moduleId)!.delete(target);
    tip.recover();
    this.remove();
  }

  removeAllTips(moduleId: number): void {
    this.remove();
    for (const [target, tip] of this.tips.get(moduleId) ?? []) {
      if (!target.isDisposed) target.off(Touch.DOWN, this.onPress, this);
      tip.recover();
    }
    this.tips.delete(moduleId);
  }

  show(tip: TipVO, stageX: number, stageY: number): void {
    const { bubble, layer } = this;
    bubble.txt_tip.text = tip.type === TEXT ? tip.text : '';
    bubble.width = bubble.txt_tip.textWidth + MARGIN;
    layer.addChild(bubble.displayObject);
    TweenUtil.clearTarget(bubble);
    const { x, y } = layer.globalToLocal(new Point(stageX, stageY));
    const [left, top, to] = directions[tip.direction]({ tip, x, y, w: bubble.width, h: bubble.height });
    bubble.setXY(left, top);
    TweenUtil.get(bubble).to(to, SLIDE, Ease.circOut);
  }

  remove(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    for (const name of LIFTED) StageUtil.stage.off(name, this.remove, this);
    TweenUtil.clearTarget(this.bubble);
    this.bubble.txt_tip.text = '';
    this.bubble.displayObject.removeSelf();
  }

  private tipOf(pressed: unknown): TipVO | undefined {
    const found = [...this.tips.values()].flatMap((owned) => [...owned]);
    return found.findLast(([target]) => target.displayObject === pressed)?.[1];
  }

  private onPress({ currentTarget, stageX, stageY }: TouchEvent): void {
    if (!this.tipOf(currentTarget)) return;
    this.remove();
    for (const name of LIFTED) StageUtil.stage.on(name, this.remove, this);
    // A widget that is drawn anew meanwhile has another tip.
    const tell = () => this.show(this.tipOf(currentTarget)!, stageX, stageY);
    this.timer = TimeMgr.me.setTimeOut(tell, this, this.longTime);
  }
}

const LIFTED = [Touch.UP, Touch.UP_OUTSIDE, 'blur'];
