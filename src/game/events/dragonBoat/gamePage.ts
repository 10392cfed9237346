import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { coverWindow } from '../../../widgets/render/fit';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { EventPage } from '../pages/eventPage';
import { dragonBoatPlan } from './plan';
import type { GameRules } from './rowing';
import { moving } from './scenery';

const GARDEN_MUSIC = 'bgm_pastorale_01';
const START = 'Sound_Countdown_01';
const GROW = 300;
const STAY = 700;

type View = GComponent & { bgLoader: GLoader; aniShow: GComponent } & Record<
    'btn_exit' | 'blackRect' | 'timeBox' | 'img_3' | 'img_2' | 'img_1' | 'img_begin',
    GObject
  >;

/** What both games on the river have in common: the countdown, their music, and the reward that ends them. */
export abstract class GamePage<UI extends View> extends EventPage<UI> {
  protected readonly functionId = dragonBoatPlan.functionId;
  protected override readonly staysOpen = true;
  protected abstract readonly picture: string;
  protected abstract readonly tune: string;
  protected abstract get isWon(): boolean;
  private isOver = false;
  private timer = 0;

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
    this.playMusic();
    this.prepare();
    this.countIn();
  }

  /** Fills the page before the countdown. */
  protected abstract prepare(): void;
  /** The countdown is over. */
  protected abstract play(): void;

  /** The game is won or lost. Whoever is asked whether he leaves may answer later than that. */
  protected finish(): void {
    if (this.isOver) return;
    this.isOver = true;
    if (this.isWon) {
      controllers.events?.dbMapReward(this.activityId, 0);
      SoundMgr.me.playEffect('Sound_Congratulation_01');
      TopEffectPlay.me.play('boat_won', 'animation');
    }
    this.closeMe();
  }

  private playMusic(): void {
    const isOn = () => Boolean(Mgr.local.getKey(LocalStorageName.BG_MUSIC));
    if (isOn()) SoundMgr.me.playMusic(this.tune);
    this.onRelease(() => {
      this.isOver = true;
      SoundMgr.me.stopMusic();
      TimeMgr.me.doNext(() => isOn() && SoundMgr.me.playMusic(GARDEN_MUSIC));
    });
  }

  /** Three, two, one: nothing can be pressed meanwhile. */
  private countIn(): void {
    const { ui } = this;
    const signs = [ui.img_3, ui.img_2, ui.img_1, ui.img_begin];
    coverWindow(ui.blackRect, ui);
    const cover = (isShown: boolean) => {
      ui.blackRect.visible = ui.timeBox.visible = isShown;
    };
    cover(true);
    for (const sign of signs) {
      sign.visible = false;
      this.onRelease(() => TweenUtil.clearTarget(sign));
    }
    this.onRelease(() => TimeMgr.me.clearTimeOut(this.timer));
    this.playSoundEffect(START);
    const show = (i: number) => {
      const sign = signs[i];
      if (!sign) {
        cover(false);
        this.play();
        return;
      }
      sign.visible = true;
      sign.scaleX = sign.scaleY = 0;
      TweenUtil.get(sign).to({ scaleX: 1, scaleY: 1 }, GROW);
      this.timer = TimeMgr.me.setTimeOut(
        () => {
          sign.visible = false;
          show(i + 1);
        },
        this,
        GROW + STAY,
      );
    };
    show(0);
  }
}
