import type { halloweenShootView } from '../../../../interface/halloween';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { EnterFrameDispatcher } from '../../../core/framework/time/enterFrameDispatcher';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { GameLoading } from '../../../core/platform/overlays/gameLoading';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { type AlertOptions, CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { countDown } from '../../../widgets/countDown';
import { GoalNumber } from '../../../widgets/goalNumber';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { roll } from '../../minigames/run/random';
import { EventPage } from '../pages/eventPage';
import { Lanterns } from './lanterns';
import { Shoot, shootPlan } from './plan';
import { ShootField } from './shootField';
import { type Meeting, Shooting } from './shooting';

/** The count-buy dialog sells tickets instead of a row. */
const TICKETS = 2;
const Page = { start: 0, play: 1 } as const;
const SOUNDS: Record<Meeting['result'], string> = {
  caught: 'Sound_Ghost_01',
  opened: 'Sound_Ghost_02',
  bounced: 'Sound_Ghost_03',
};

/**
 * Where a round stands: none, running, held while something is asked, paying for new lanterns, or over until the server has
 * counted it.
 */
type State = 'none' | 'running' | 'held' | 'paying' | 'over';

/** Ghosts come down three lanes, and coloured light catches them. */
export class HalloweenShootMediator extends EventPage<Bound<typeof halloweenShootView>> {
  protected readonly functionId = shootPlan.functionId;
  protected override readonly staysOpen = true;
  private rules!: Cfg<'HalloweenGame'>;
  private round!: Shooting;
  private points!: GoalNumber;
  private field!: ShootField;
  private lanterns!: Lanterns;
  private state: State = 'none';
  private canRevive = false;
  private timer = 0;

  private get data() {
    return Mgr.data.Activity.Shoot;
  }

  protected begin({ activityId, endTime }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const rules = Mgr.cfg.row('HalloweenGame', activityId);
    if (!rules) {
      this.end();
      return;
    }
    this.rules = rules;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_halloween.jpg');
    renderLoader(textureMgr, ui.iconLoader, Shoot.ticket, false);
    ui.btn_rank.nameLab.text = clientText('funName_32');
    ui.btn_reward.nameLab.text = clientText(Words.rewards);
    this.round = this.newRound();
    this.points = new GoalNumber(ui.valueLab);
    this.field = new ShootField(ui.itemView);
    this.lanterns = new Lanterns(this, (aim) => {
      this.round.fire(aim);
      this.playSoundEffect('Sound_Light_01');
    });
    this.addClickEvent(ui.btn_start, () => {
      if (this.hasEnded) Msg.promptText(Words.eventIsOver);
      else if (canPay(rules.costItems)) controllers.events.halloweenGameStart(activityId);
    });
    this.addClickEvent(ui.closeBtn, this.leave);
    this.addClickEvent(ui.btn_add, () => {
      if (this.data.buyCount >= rules.spendMax) Msg.promptText(Words.noPurchasesLeft);
      else Mgr.module.openModule(ModuleId.CardExchangeModule, [activityId, TICKETS]);
    });
    this.addClickEvent(ui.btn_rank, () => void Mgr.module.openModule(ModuleId.HalloweenShootRankModule, activityId));
    this.addClickEvent(
      ui.btn_reward,
      () => void Mgr.module.openModule(ModuleId.HalloweenShootRewardModule, activityId),
    );
    // The day's free tickets come with the first answer.
    this.showWith(ActivityCmd.HALLOWEEN_GAME_UPDATE, ui.desLab1, ui.btn_start);
    this.listen(ActivityCmd.HALLOWEEN_GAME_UPDATE, this.drawStart);
    showAmount(this, ui.countLab, Shoot.ticket);
    this.listen(ActivityCmd.HALLOWEEN_GAME_START, this.start);
    this.listen(ActivityCmd.HALLOWEEN_GAME_COST, this.revive);
    this.listen(ActivityCmd.HALLOWEEN_GAME_END, this.showStart);
    const words = (seconds: number) => (seconds > 0 ? TimeUtil.secondsToWordDHM(seconds) : TimeUtil.secondsToHMS(0));
    countDown(this, ui.timeLab, endTime * 1000, words);
    this.showStart();
    // The round goes by frames: sixty a second.
    EnterFrameDispatcher.instance.setFrameRateTemporary();
    TimeMgr.me.addFrame(this.onFrame, this);
    this.onRelease(() => {
      TimeMgr.me.removeFrame(this.onFrame, this);
      EnterFrameDispatcher.instance.restoreFrameRate();
      TimeMgr.me.clearTimeOut(this.timer);
      this.state = 'none';
      this.field.dispose();
    });
    controllers.events.getHalloweenGameInfo(activityId);
    this.questions.push(() => this.state === 'paying' && this.pay());
  }

  private newRound(): Shooting {
    return new Shooting(this.rules, Mgr.cfg.rows('HalloweenShoot'), roll);
  }

  private get isPlayed(): boolean {
    return this.state !== 'none' && this.state !== 'over';
  }
  private turn(state: State): void {
    this.state = state;
    this.lanterns.isOpen = state === 'running';
  }

  // The start page

  private drawStart(): void {
    const { ui, data } = this;
    ui.desLab1.text = clientText(Words.bestScoreReached, data.maxValue);
  }

  /** The round is over, whatever has come of it. */
  private showStart(): void {
    this.turn('none');
    TimeMgr.me.clearTimeOut(this.timer);
    this.round.clear();
    this.field.draw(this.round);
    this.ui.status.selectedIndex = Page.start;
    this.drawStart();
  }

  // A round

  private start(): void {
    this.round = this.newRound();
    this.canRevive = true;
    this.ui.status.selectedIndex = Page.play;
    this.ui.maxLab.text = `${clientText(Words.bestScore)}:${this.data.maxValue}`;
    this.drawScore();
    this.goOn();
  }

  /** On an empty field. */
  private goOn(): void {
    this.round.clear();
    this.field.draw(this.round);
    this.turn('running');
    this.waitForGhost();
  }

  private revive(): void {
    if (!this.isPlayed || !this.canRevive) return;
    this.data.gameSecond = true;
    this.canRevive = false;
    const isAsked = this.state === 'held';
    this.goOn();
    // He grew impatient, and is asked whether he leaves.
    if (isAsked) this.turn('held');
  }

  private drawScore(): void {
    const { maxValue } = this.data;
    // The first round has nothing to beat.
    const isRecord = maxValue > 0 && this.round.score > maxValue;
    this.points.show(`${clientText(Words.score)}:${this.round.score}`, isRecord);
  }

  private waitForGhost(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = TimeMgr.me.setTimeOut(
      () => {
        this.round.haunt();
        this.waitForGhost();
      },
      this,
      this.round.pause,
    );
  }

  private onFrame(): void {
    // While the game waits for its line, nobody can press a lantern.
    if (this.state !== 'running' || GameLoading.me.parent) return;
    const { round, field } = this;
    // Whoever came since the last frame is shown before he can meet anybody.
    field.draw(round);
    const step = round.step();
    field.show(step);
    field.draw(round);
    for (const { result } of step.meetings) this.playSoundEffect(SOUNDS[result]);
    if (step.meetings.length > 0) this.drawScore();
    if (step.lostWith !== undefined) this.lose(step.lostWith);
  }

  private lose(score: number): void {
    this.playSoundEffect('Sound_Wrong_01');
    if (this.canRevive) this.offerRevive();
    else this.finish(score);
  }

  private offerRevive(): void {
    const { rules } = this;
    this.ask({
      content: clientText(Words.askRelightLamp, HtmlUtil.getCostItems(rules.resurrection)),
      okFunc: () => {
        if (canPay(rules.resurrection)) this.pay();
      },
      cancelFun: () => this.finish(this.round.score),
    });
  }

  /** The line may lose this, or its answer: new lanterns are charged once a round, however often they are asked for. */
  private pay(): void {
    this.turn('paying');
    controllers.events.halloweenGameCost(this.activityId);
  }

  private finish(score: number): void {
    if (!this.isPlayed) return;
    this.turn('over');
    controllers.events.halloweenGameEnd(this.activityId, score);
  }

  /** Nothing moves until the player has answered. */
  private ask(question: AlertOptions): void {
    this.turn('held');
    CoreFunction.alert({ ...question, isAwaited: true });
  }

  /** Whoever couldn't pay for the lanterns is here as well: a round that goes on then is lost again, and he is asked anew. */
  private leave(): void {
    if (this.state === 'none') this.closeMe();
    else if (this.state === 'over') this.showStart();
    else {
      const isPaying = this.state === 'paying';
      this.ask({
        content: clientText(Words.askLeaveShooting),
        okFunc: () => this.finish(this.round.score),
        cancelFun: () => {
          if (!this.isPlayed) return;
          if (isPaying && this.canRevive) this.pay();
          else this.turn('running');
        },
      });
    }
  }
}
