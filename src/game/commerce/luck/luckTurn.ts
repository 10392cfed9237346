import type { luckTurnView } from '../../../../interface/luckturn';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { coverWindow } from '../../../widgets/render/fit';
import { renderRechargeBtn } from '../../../widgets/render/prices';
import { purchaseFixed } from '../purchases';
import { showPrize } from './prizes';
import { isChoice, SPIN_GOOD, stopAngle, WheelState } from './wheel';

/** The wheel gets slower: each part of its way is as long as the others and takes more time (ms). */
const PARTS = [240, 400, 600, 900, 1200];
const STANDS = 1000;
const Lamps = { name: 'tx_Turntable_01', turning: 'idle1', waiting: 'idle2' };

/** The wheel that turns once a day, for money. */
export class LuckTurnMediator extends BaseRender<Bound<typeof luckTurnView>> {
  private lamps!: BaseAnimation;

  private get state() {
    return Mgr.data.CommonActivity.LuckTurn;
  }

  override awake(): void {
    super.awake();
    const { ui } = this;
    coverWindow(ui.rect, ui);
    const lamps = ui.aniShow.addSprite(BaseAnimation.create('skel'));
    this.lamps = lamps;
    lamps.play(Lamps.waiting);
    lamps.load(Lamps.name);
    this.onRelease(() => {
      lamps.recover();
      TweenUtil.clearTarget(ui.itemPanel);
    });
    for (const row of Mgr.cfg.turnCfgs) showPrize(this, ui.itemPanel, row.pos, row);
    renderRechargeBtn(ui.btn_do, Mgr.cfg.row('PaymentFixed', SPIN_GOOD)?.rechargeId ?? 0);
    this.addClickEvent(ui.btn_do.btnTab, () => purchaseFixed(SPIN_GOOD, RechargePage.LUCK_TURN));
    this.addClickEvent(ui.helpBtn, () => Mgr.module.openModule(ModuleId.LuckTurnHelpModule));
    this.addClickEvent(ui.btn_record, () => Mgr.module.openModule(ModuleId.LuckTurnRecordModule));
    this.listen(CommonActivityCmd.LUCK_TURN_UPDATE, this.draw);
    this.draw();
  }

  /** A prize is to be chosen, today's turn is over, the wheel turns, or it is for sale. */
  private draw(): void {
    const { ui, state } = this;
    const choice = state.state === WheelState.choosing ? Mgr.cfg.turnCfgs.findLast(isChoice) : undefined;
    const isOver = !choice && state.state === WheelState.done;
    const won = choice || isOver ? undefined : Mgr.cfg.row('Turntable', state.id);
    stopCountDown(this, ui.timeLab);
    ui.btn_do.visible = !choice && !isOver && !won;
    ui.timeLab.visible = ui.timeBg.visible = isOver;
    if (choice) Mgr.module.openModule(ModuleId.LuckTurnGiftModule, choice.id);
    else if (isOver) this.wait();
    else if (won) this.turn(won);
  }

  private wait(): void {
    const words = (seconds: number) => `${clientText(Words.nextTurn)}:${TimeUtil.secondsToHMS(seconds)}`;
    countDown(this, this.ui.timeLab, TimeUtil.dayZeroTime(0), words);
  }

  private turn(won: Cfg<'Turntable'>): void {
    // It may have come with a new level, beside which no reward is told of: whoever turns it has gone on.
    Mgr.data.User.levelUp.isRunning = false;
    const wheel = this.ui.itemPanel;
    const from = wheel.rotation;
    const part = (stopAngle(won.pos) - from) / PARTS.length;
    TweenUtil.clearTarget(wheel);
    const way = TweenUtil.get(wheel);
    for (const [i, ms] of PARTS.entries()) way.to({ rotation: from + part * (i + 1) }, ms);
    way
      .then(() => playBurst(this, this.ui.aniShow, 'wheel_won'))
      .wait(STANDS)
      .call(() => this.show(won));
    this.lamps.play(Lamps.turning, 1, () => this.lamps.play(Lamps.waiting));
  }

  private show(won: Cfg<'Turntable'>): void {
    if (isChoice(won)) {
      Mgr.module.openNext(ModuleId.LuckTurnGiftModule, won.id);
      return;
    }
    Mgr.ani.showAlert(ItemInfo.createItemsC(won.rewardItems));
    this.state.end();
    this.draw();
  }
}
