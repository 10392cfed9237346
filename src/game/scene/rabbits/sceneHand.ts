import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import type { Cfg } from '../../../core/config/tables';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Pool } from '../../../engine/display/pool';
import { Sprite } from '../../../engine/display/sprite';

const SHOWN = 2000;

/** A hand that points at a place of the map, or at whom it is added to. */
export class SceneHand extends Sprite {
  private effect: BaseAnimation | null = null;
  private timer = 0;

  static create(): SceneHand {
    return Pool.take('SceneHand', SceneHand);
  }

  show(way: Cfg<'GetWay'>): void {
    this.farmShow(way, way.posX, way.posY);
  }

  farmShow({ pX, pY }: Cfg<'GetWay'>, tileX: number, tileY: number, ms = 0): void {
    const { x, y } = tileToPixel.convert(tileX, tileY);
    this.point(x + pX, y + pY, ms || SHOWN);
  }

  npcShow({ pX, pY }: Cfg<'GetWay'>): void {
    this.point(pX, pY, SHOWN);
  }

  /** At whoever it is added to, until it is taken away. */
  stay(): void {
    this.point(0, 0);
  }

  recover(): void {
    this.vanish();
    Pool.give('SceneHand', this);
  }

  private vanish(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.effect?.recover();
    this.effect = null;
    this.removeSelf();
  }

  private point(x: number, y: number, ms?: number): void {
    if (!this.effect) {
      this.effect = BaseAnimation.create('skel');
      this.effect.play('animation', -1);
      this.effect.load('uieffect_61');
      this.addChild(this.effect);
    }
    this.pos(x, y);
    TimeMgr.me.clearTimeOut(this.timer);
    if (ms) this.timer = TimeMgr.me.setTimeOut(this.vanish, this, ms);
  }
}
