import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { playMusic } from '../../../core/session/settings/sounds';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { type CountDownParts, getReady } from '../../minigames/run/getReady';
import { PlayClock } from '../../minigames/run/playClock';
import { EventPage } from '../pages/eventPage';
import { dragonBoatPlan } from './plan';
import type { GameRules } from './rowing';
import { moving } from './scenery';

type View = GComponent & CountDownParts & { bgLoader: GLoader; aniShow: GComponent; btn_exit: GObject };

/** What both games on the river have in common: the countdown, their music, and the reward that ends them. */
export abstract class GamePage<UI extends View> extends EventPage<UI> {
  protected readonly functionId = dragonBoatPlan.functionId;
  protected override readonly staysOpen = true;
  protected abstract readonly picture: string;
  protected abstract readonly tune: string;
  protected abstract get isWon(): boolean;
  protected readonly clock = new PlayClock(
    (seconds) => this.tick(seconds),
    () => this.onTimeUp(),
  );
  private isOver = false;

  protected get rules(): GameRules {
    return Config.DFW;
  }

  protected begin(_activity: Cfg<'Activity'>): void {
    const { ui } = this;
    this.isOver = false;
    this.textureMgr.addPanelBg(ui.bgLoader, this.picture);
    moving(this, ui.aniShow, 'tx_event_005');
    this.addClickEvent(ui.btn_exit, () =>
      CoreFunction.alert({ content: clientText(Words.askLeaveBoatGame), okFunc: () => this.finish() }),
    );
    playMusic(this.tune);
    this.onRelease(() => {
      this.isOver = true;
      this.clock.stop();
      SoundMgr.me.stopMusic();
      TimeMgr.me.doNext(() => playMusic());
    });
    this.prepare();
    getReady(this, ui, () => this.play());
  }

  /** Fills the page before the countdown. */
  protected abstract prepare(): void;
  /** The countdown is over. */
  protected abstract play(): void;

  protected tick(_seconds: number): void {}

  protected onTimeUp(): void {
    this.finish();
  }

  /** The game is won or lost. Whoever is asked whether he leaves may answer later than that. */
  protected finish(): void {
    if (this.isOver) return;
    this.isOver = true;
    if (this.isWon) {
      controllers.events.dbMapReward(this.activityId, 0);
      SoundMgr.me.playEffect('Sound_Congratulation_01');
      TopEffectPlay.me.play('boat_won', 'animation');
    }
    this.closeMe();
  }
}
