import { VideoEnum } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { TA_ReportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { type AlertOptions, CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { coverWindow } from '../../../widgets/render/fit';
import { partOf } from '../../../widgets/rewards';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { GameType, Outcome } from '../park/rules';
import { type CountDownParts, getReady } from './getReady';
import { PlayClock } from './playClock';
import { dropQuestion } from './question';

/** In which small rules the games differ. */
export interface GameRules {
  readonly gameId: number;
  /** A file of the folder "panelbg". */
  readonly background: string;
  /** When the time is up, a video gives some more, once a round. */
  readonly canRevive?: boolean;
  /** The clock stands still while the player is asked whether to leave. */
  readonly waitsOnLeave?: boolean;
  /** Whoever leaves sees the board until the result closes it. */
  readonly staysOnLeave?: boolean;
}

type ReadyParts = CountDownParts & { readonly img_begin: GLoader };
/** The parts that the frame uses; of the others those that there are. */
export type GameView = GComponent & Partial<ReadyParts> & { bgLoader?: GLoader; timeLab?: GObject; limitBox?: GObject };

const PLACE = '开心乐园';
const REVIVE = '小游戏复活';

/**
 * The frame of a round, from the count-down to its result. A game fills in what is its own:
 *
 *     begin()              deals the board, then calls `start(seconds)`, or `play()` without a count-down
 *     controls             what takes taps only while the board is open; others ask `isOpen`
 *     end(isWon, left?)    the round is over: the result screen comes with the server's answer
 *
 * A score game has no `level`.
 */
export abstract class GameScreen<UI extends GameView = GameView> extends BaseRender<UI, number | undefined> {
  protected abstract readonly rules: GameRules;
  protected row!: Cfg<'HappyParadiseV2'>;
  protected readonly clock = new PlayClock(
    (seconds) => this.showTime(seconds),
    () => this.onTimeUp(),
  );
  /** The board takes moves. */
  protected isOpen = false;
  /** Its result is on the way. */
  protected isOver = false;
  private isRevived = false;
  private isHeld = false;
  private isAsking = false;
  /** A video for some help is on its way. */
  private isWatching = false;
  /** The time ran out while the player was asked whether to leave. */
  private isLate = false;

  protected abstract begin(): void;

  override awake(): void {
    super.awake();
    const { ui, rules, textureMgr } = this;
    this.row = Mgr.cfg.row('HappyParadiseV2', rules.gameId)!;
    this.ruleID = this.row.gameRule;
    this.isOver = this.isHeld = this.isRevived = this.isAsking = this.isWatching = this.isLate = false;
    if (ui.bgLoader) {
      coverWindow(ui.bgLoader, ui);
      textureMgr.addPanelBg(ui.bgLoader, rules.background);
    }
    const exit = partOf<GObject>(ui, 'btn_exit', 'closeBtn');
    if (exit) this.addClickEvent(exit, this.askToLeave);
    this.listen(MainCmd.HAPPY_GAME_EXIT, this.closeMe);
    this.onRelease(() => this.clock.stop());
    this.setOpen(false);
    this.begin();
  }

  protected get controls(): readonly GObject[] {
    return [];
  }

  private setOpen(isOpen: boolean): void {
    this.isOpen = isOpen;
    for (const part of this.controls) part.touchable = isOpen;
  }

  protected get level(): number {
    return this.openData ?? 0;
  }

  /** Counts down; then the board opens and the clock runs, if the game has one. */
  protected start(seconds?: number): void {
    const ui = this.ui as UI & ReadyParts;
    this.showTime(seconds ?? 0);
    this.showClock(false);
    this.textureMgr.addGLoader(ui.img_begin, Paths.getWordImg('begin'));
    getReady(this, ui, () => this.play(seconds));
  }

  protected play(seconds?: number): void {
    this.isHeld = false;
    this.showClock(true);
    this.setOpen(true);
    if (seconds !== undefined) this.clock.start(seconds * 1000);
  }

  /** The last move has won: it is shown to its end first, and nothing can take it away. Then comes `end`, or `play`. */
  protected holdWin(): void {
    this.isHeld = true;
    this.clock.pause();
    this.setOpen(false);
    this.dropQuestion();
  }

  private dropQuestion(): void {
    this.isAsking = this.isLate = false;
    dropQuestion();
  }

  private ask(question: AlertOptions): void {
    CoreFunction.alert({ ...question, isAwaited: true });
  }

  /** A level is done within the round: it is announced, then the next one comes. */
  protected announceNext(next: () => void): void {
    const { ui } = this;
    const cover = partOf<GObject>(ui, 'blackRect');
    if (cover) cover.visible = true;
    TopEffectPlay.me.play('tx_xiaoyouxi_04cn', 'animation', () => {
      if (!this.isPlaying(ui)) return;
      if (cover) cover.visible = false;
      next();
    });
  }

  /** For what comes after an effect: the player may have left meanwhile. */
  protected isPlaying(ui: GComponent): boolean {
    return !this.isOver && this.ui === ui && !ui.isDisposed;
  }

  protected end(isWon: boolean, left?: number): void {
    if (this.isOver) return;
    this.isOver = true;
    this.clock.stop();
    this.setOpen(false);
    this.dropQuestion();
    const { gameId, gameType } = this.row;
    const type = isWon ? Outcome.won : Outcome.lost;
    if (gameType === GameType.score) controllers.main.gameEnd(gameId, type, left);
    else controllers.main.gameEnd(gameId, type, 0, this.level);
  }

  private showClock(isShown: boolean): void {
    const box = partOf<GObject>(this.ui, 'limitBox');
    if (box) box.visible = isShown;
  }

  protected showTime(seconds: number): void {
    if (this.ui.timeLab) this.ui.timeLab.text = TimeUtil.secondsToHMS(seconds);
  }

  protected onTimeUp(): void {
    // One question at a time.
    this.isLate = this.isAsking;
    if (this.isLate) this.setOpen(false);
    else if (this.rules.canRevive)
      this.offerRevive(clientText(Words.askTimeByVideo, this.row.videoTime), () => this.revive());
    else this.end(false);
  }

  /** The round goes on. */
  protected revive(): void {
    this.play(this.row.videoTime);
  }

  /** Lets the player go on for a video, once a round. Otherwise it is lost. */
  protected offerRevive(words: string, goOn: () => void, left?: number): void {
    if (this.isRevived) {
      this.end(false, left);
      return;
    }
    this.setOpen(false);
    const again = () => this.offerRevive(words, goOn, left);
    const video = VideoEnum.goOn;
    report(TA_ReportEvent.gt_ad_button_show, video, REVIVE);
    this.ask({
      content: words,
      isVideo: true,
      okFunc: () => {
        report(TA_ReportEvent.gt_ad_button_click, video, REVIVE);
        const heard = (isWatched: boolean) => {
          this.isRevived = true;
          if (isWatched) goOn();
          else this.end(false, left);
        };
        this.watch(video, heard, again, Mgr.data.Main.HappyGame.gameKey);
      },
      cancelFun: () => this.end(false, left),
    });
  }

  /** Asks whether the player watches a video for some help; see `watchForHelp`. */
  protected offerHelp(videoId: number, words: string, place: string, help: () => void): void {
    this.clock.pause();
    this.ask({
      content: words,
      isVideo: true,
      okFunc: () => this.watchForHelp(videoId, place, help),
      cancelFun: () => this.goOn(),
    });
  }

  /**
   * `help` is called when the player has watched the video. Meanwhile the clock stands still, and it goes on whatever comes
   * of it. `place` is what reports call the help.
   */
  protected watchForHelp(videoId: number, place: string, help: () => void): void {
    if (this.isWatching) {
      Msg.promptText(Words.stillWorking);
      return;
    }
    this.isWatching = true;
    this.clock.pause();
    report(TA_ReportEvent.gt_ad_button_click, videoId, place);
    const heard = (isWatched: boolean) => {
      this.isWatching = false;
      this.goOn();
      if (isWatched) help();
    };
    this.watch(videoId, heard, () => heard(false));
  }

  private goOn(): void {
    if (!this.isHeld && !this.isWatching) this.clock.resume();
  }

  protected reportOffer(videoId: number, place: string): void {
    report(TA_ReportEvent.gt_ad_button_show, videoId, place);
  }

  /** `refused`: there is no video now. Nothing is heard any more once the round is over or the screen has gone. */
  private watch(videoId: number, heard: (isWatched: boolean) => void, refused: () => void, param?: string): void {
    const { ui } = this;
    const isHere = () => this.isPlaying(ui);
    const isComing = controllers.main.getRewardRequest(videoId, undefined, param, (isWatched) => {
      if (isHere()) heard(isWatched);
    });
    if (!isComing && isHere()) refused();
  }

  protected askToLeave(): void {
    if (this.isOver) {
      this.closeMe();
      return;
    }
    if (this.isAsking || this.isHeld) return;
    this.isAsking = true;
    if (this.rules.waitsOnLeave) this.clock.pause();
    this.ask({
      content: clientText(Words.askLeaveRound),
      okFunc: () => {
        this.end(false);
        if (!this.rules.staysOnLeave) this.closeMe();
      },
      cancelFun: () => {
        this.isAsking = false;
        if (this.isLate) this.onTimeUp();
        else this.goOn();
      },
    });
  }
}

function report(event: string, videoId: number, place: string): void {
  const value = { ad_type: String(videoId), ad_position_type: PLACE, ad_position: place };
  SdkReporterIns.me.reportAnalytics_Event(event, value);
}
