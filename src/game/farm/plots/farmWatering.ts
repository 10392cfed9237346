import type { watering } from '../../../../interface/loginres';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Pool } from '../../../engine/display/pool';
import { Sprite } from '../../../engine/display/sprite';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';

const GROWING = 300;
const FILLING = 1000;

/** The gauge that fills over a plot while it is watered. It gives itself back when it is full. */
export class FarmWatering extends Sprite {
  private readonly gauge = UIPackage.createObject('loginres', 'watering') as Bound<typeof watering>;
  private timer = 0;

  constructor() {
    super();
    this.addChild(this.gauge.displayObject);
  }

  static create(): FarmWatering {
    return Pool.take('FarmWatering', FarmWatering);
  }

  play(isHeard: boolean): void {
    const { gauge } = this;
    TweenUtil.clearTarget(gauge);
    gauge.max = 100;
    gauge.value = 1;
    gauge.setScale(0.3, 0.3);
    gauge.setXY(65, 33);
    TweenUtil.get(gauge).to({ scaleX: 1, scaleY: 1, x: 0, y: 0 }, GROWING);
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = TimeMgr.me.setTimeOut(this.tweenWatering, this, GROWING);
    if (isHeard) SoundMgr.me.playEffect('Sound_Water_01');
  }

  recover(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    TweenUtil.clearTarget(this.gauge);
    Pool.give('FarmWatering', this.removeSelf());
  }

  private tweenWatering(): void {
    this.gauge.tweenValue(100, FILLING);
    this.timer = TimeMgr.me.setTimeOut(this.recover, this, FILLING);
  }
}
