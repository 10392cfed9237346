import type { dBGame1View } from '../../../../interface/dragonboat';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { stage } from '../../../engine/display/stage';
import { Touch } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { GoalNumber } from '../../../widgets/goalNumber';
import { roll } from '../../minigames/run/random';
import { GamePage } from './gamePage';
import { Button, Rowing } from './rowing';

/** The oars swing between these, in this time for the whole way (ms). */
const SWING = { back: -30, ahead: 45, slow: 1000, fast: 500 };
const PULSE = { small: 0.9, large: 1.1, ms: 500 };
const ENDS = [Touch.UP, Touch.UP_OUTSIDE];

/** Rowing: tap on the paddle, hold the drum, and be quick. */
export class DragonBoatGame1Mediator extends GamePage<Bound<typeof dBGame1View>> {
  protected readonly picture = 'bg_db4.jpg';
  protected readonly tune = 'sgamebgm';
  private game!: Rowing;
  private points!: GoalNumber;
  private hiding = 0;
  private holding = 0;
  private isBack = true;

  protected get isWon(): boolean {
    return this.game.isWon;
  }

  protected prepare(): void {
    const { ui } = this;
    this.game = new Rowing(this.rules, roll);
    this.points = new GoalNumber(ui.valueLab);
    this.isBack = true;
    ui.btn_long.nameLab.text = clientText(Words.holdDown);
    ui.btn_short.nameLab.text = clientText(Words.tapFast);
    ui.countLab.text = `${clientText(Words.target)}:${this.game.target}`;
    this.draw();
    this.swing();
    TweenUtil.get(ui.btn_short, { loop: true })
      .to({ scaleX: PULSE.small, scaleY: PULSE.small }, PULSE.ms)
      .to({ scaleX: PULSE.large, scaleY: PULSE.large }, PULSE.ms);
    ui.on(Touch.DOWN, this.press, this);
    this.onRelease(() => {
      ui.off(Touch.DOWN, this.press, this);
      this.letGo();
      for (const part of [ui.btn_short, ...this.oars]) TweenUtil.clearTarget(part);
      for (const timer of [this.hiding, this.holding]) TimeMgr.me.clearTimeOut(timer);
    });
  }

  protected play(): void {
    this.clock.start(1000 * this.rules.game1Time);
  }

  private draw(): void {
    const { ui, game } = this;
    this.points.show(String(game.score), game.isWon);
    ui.btn_short.visible = game.shown === Button.tap;
    ui.btn_long.visible = game.shown === Button.hold;
  }

  protected override tick(seconds: number): void {
    const ms = this.game.second();
    if (ms > 0) {
      TimeMgr.me.clearTimeOut(this.hiding);
      this.hiding = TimeMgr.me.setTimeOut(this.hide, this, ms);
      this.draw();
    }
    this.ui.countLab.text = `${clientText(Words.target)}:${this.game.target}(${TimeUtil.secondsToHMS(seconds)})`;
  }

  private hide(): void {
    TimeMgr.me.clearTimeOut(this.holding);
    this.game.hide();
    this.draw();
    this.swing();
  }

  // ---- a finger
  private press(event: { stopPropagation(): void }): void {
    event.stopPropagation();
    const { ui, game } = this;
    const at = ui.globalToLocal(stage.mouseX, stage.mouseY);
    if (!game.press(at, ui.btn_short, ui.btn_long, stage.touchTime)) return;
    this.holdOn();
    for (const end of ENDS) stage.on(end, this.lift, this);
  }

  private holdOn(): void {
    TimeMgr.me.clearTimeOut(this.holding);
    this.holding = TimeMgr.me.setTimeOut(
      () => {
        if (!this.game.hold()) return;
        this.draw();
        this.holdOn();
      },
      this,
      this.rules.game1LongPass,
    );
  }

  private letGo(): void {
    for (const end of ENDS) stage.off(end, this.lift, this);
  }

  private lift(): void {
    this.letGo();
    TimeMgr.me.clearTimeOut(this.holding);
    if (this.game.release(stage.touchTime)) this.swing();
    this.draw();
  }

  // ---- the oars
  private get oars() {
    const { img_bang, img_bang2, img_bang3 } = this.ui;
    return [img_bang, img_bang2, img_bang3];
  }

  /** All of them together. */
  private swing(): void {
    const [first, ...others] = this.oars;
    const to = this.isBack ? SWING.back : SWING.ahead;
    const way = Math.abs(first.rotation - to) / (SWING.ahead - SWING.back);
    const ms = way * (this.game.isFast ? SWING.fast : SWING.slow);
    for (const oar of this.oars) TweenUtil.clearTarget(oar);
    for (const oar of others) TweenUtil.get(oar).to({ rotation: to }, ms);
    TweenUtil.get(first)
      .to({ rotation: to }, ms)
      .call(() => {
        this.isBack = !this.isBack;
        this.swing();
      });
  }
}
