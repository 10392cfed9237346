import type { plant_handle } from '../../../../interface/loginres';
import { FixedItemId, VideoEnum } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportVideo } from '../../../core/platform/reports';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId, PopupId } from '../../../core/ui/screen/moduleId';
import { services } from '../../../core/ui/services';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { gardenRecords } from '../../scene/garden';
import { ScenePopupMediator } from '../../scene/popups/scenePopupMediator';
import type { FarmInfo } from '../farmInfo';
import { FREE_SPEED_TIME } from '../rules';
import { onTap } from './clicks';
import { fade, Ring } from './ring';

const RADIUS = 200;
const AUTO_CLOSE = 5000;
const SPEED_UP_EFFECT_LOWER = 200;

type UI = Bound<typeof plant_handle>;
type ButtonName = 'bt_cc' | 'bt_cc_all' | 'bt_js' | 'bt_js_all' | 'btn_video' | 'btn_free_addSpeed';

/** The titles, which are pictures of words. */
const titles: Record<ButtonName, string> = {
  bt_cc: 'changchu',
  bt_cc_all: 'yijiancc',
  bt_js: 'jiasu',
  bt_js_all: 'yijianjiasu',
  btn_video: 'shipjiasu',
  btn_free_addSpeed: 'mianfeijiasu',
};

const ids = (plots: readonly FarmInfo[]) => plots.map(({ farmId }) => farmId);
const ask = (text: string, okFunc: () => void) =>
  CoreFunction.alert({ title: '', type: 0, content: clientText(text), okFunc, callThis: null });

const VIDEO = { id: VideoEnum.ripeNow, kind: '鲜花种植', name: '鲜花加速' };

/** What can be done with a growing plot: clear it, speed it up, and the same with all. */
export class HandlerView extends ScenePopupMediator<UI, number> {
  declare private ring: Ring;
  declare private isVideoShown: boolean;
  private ripeTime = 0;
  private tick = 0;
  private closeTimer = 0;

  constructor() {
    super('loginres', 'plant_handle');
  }

  override onCreated(): void {
    super.onCreated();
    const { view } = this;
    const parts = [view.bt_cc_all, view.bt_cc, view.com_residue, view.com_timeDown, view.bt_js, view.bt_js_all];
    // Its place on the map is that of the ring's middle.
    view.setXY(-view.width / 2, -view.height / 2);
    const { width, height } = view.bt_cc;
    const middle = { x: (view.width - width) / 2, y: (view.height - height) / 2 };
    const places = parts.map((_, i) => {
      const angle = ((60 * i + 30) * Math.PI) / 180;
      return { x: middle.x + RADIUS * Math.sin(angle), y: middle.y - RADIUS * Math.cos(angle) };
    });
    // The two that only tell something stand closer to the plot.
    places[2].x += 15;
    places[3].x -= 15;
    this.ring = new Ring(parts, middle, places);
    view.btn_video.setXY(middle.x, middle.y - 5);
    view.com_timeDown.time.text = '00:00';
    const actions: Record<ButtonName, () => void> = {
      bt_cc: this.onClear,
      bt_cc_all: this.onClearAll,
      bt_js: this.onSpeed,
      bt_js_all: this.onSpeedAll,
      btn_video: this.onVideo,
      btn_free_addSpeed: this.onFreeSpeed,
    };
    for (const [name, action] of Object.entries(actions)) {
      const tap = () => {
        TimeMgr.me.clearTimeOut(this.closeTimer);
        action.call(this);
      };
      onTap(view[name as ButtonName], tap, this);
    }
  }

  override showView(plotId: number): void {
    const plot = gardenRecords().getFarm(plotId);
    if (!plot) return;
    services.guide?.registerView(PopupId.Plot, this.view);
    super.showView(plotId);
    this.fill(plot);
    this.ring.open();
    if (this.isVideoShown) fade([this.view.btn_video], 1);
    TimeMgr.me.removeFromSecond(this.tick);
    this.tick = TimeMgr.me.addSecond(this.onTick, this);
    this.onTick();
    SoundMgr.me.playEffect('Sound_Common_01');
    TimeMgr.me.clearTimeOut(this.closeTimer);
    this.closeTimer = TimeMgr.me.setTimeOut(this.hideView, this, AUTO_CLOSE);
    reportVideo('show', VIDEO);
  }

  private fill(plot: FarmInfo): void {
    const { view } = this;
    const { data } = Mgr;
    for (const [name, title] of Object.entries(titles)) {
      const { titleLoader } = view[name as ButtonName];
      renderLoaderByAtlas(titleLoader, TITLES, title);
    }
    this.ripeTime = plot.harvestTime;
    view.com_residue.times.text = clientText(Words.timesLeft, plot.leftHarvestCount);
    for (const forVip of [view.bt_cc_all, view.bt_js_all]) forVip.grayed = !data.User.isVip;
    const videos = data.Main.Video.getLeftVideoCount(VIDEO.id);
    view.btn_video.lb_count.text = `${videos}/${Mgr.cfg.row('Video', VIDEO.id)?.limit ?? 0}`;
    view.btn_video.grayed = videos <= 0;
    this.isVideoShown = this.ripeTime - serverTime() > FREE_SPEED_TIME;
    view.btn_video.visible = this.isVideoShown;
    view.btn_free_addSpeed.visible = !this.isVideoShown;
  }

  private onTick(): void {
    const { bt_js, bt_js_all, com_timeDown } = this.view;
    const left = Math.max(0, this.ripeTime - serverTime());
    com_timeDown.time.text = TimeUtil.secondsToHMS(left / 1000);
    bt_js.lb_count.text = bt_js_all.lb_count.text = String(Mgr.data.getItemCount(FixedItemId.SpeedUp));
  }

  override hideView(): void {
    services.guide?.unRegisterView(PopupId.Plot);
    Mgr.startModule.mainView?.showButtons();
    if (!this.isShown) return;
    this.isShown = false;
    TimeMgr.me.clearTimeOut(this.closeTimer);
    TimeMgr.me.removeFromSecond(this.tick);
    this.ring.close(() => super.hideView());
  }

  // Buttons

  private get plot(): FarmInfo | undefined {
    return gardenRecords().getFarm(this._data!);
  }

  private onClear(): void {
    if (this.plot?.canClear) controllers.garden.clearFarm([this.plot]);
    this.hideView();
  }

  private onClearAll(): void {
    if (!this.checkVip()) return;
    const unit = Mgr.sceneView.currentSelectFarm;
    this.hideView();
    ask(Words.askClearPlots, () => {
      const clear = () => {
        const growing = gardenRecords().getAllSpeedFarms();
        if (growing.length > 0) controllers.garden.clearFarm(growing);
      };
      TopEffectPlay.me.playSceneAni('yijianchanchu', 'animation', unit?.getMapX(), unit?.getMapY(), clear);
      SoundMgr.me.playEffect('Sound_Shovel_01');
    });
  }

  /** Without enough of the means the menu stays open under the screen that tells where to get them. */
  private onSpeed(): void {
    const { plot } = this;
    if (plot?.canSpeed) {
      const isFree = plot.canFreeSpeed;
      if (!this.hasSpeedUps(1)) return;
      controllers.garden.speedFarm([plot.farmId], isFree);
    }
    this.hideView();
  }

  private onSpeedAll(): void {
    if (!this.checkVip()) return;
    const growing = ids(gardenRecords().getAllSpeedFarms());
    if (growing.length > 0) {
      if (!this.hasSpeedUps(growing.length)) return;
      ask(Words.askRipenAll, () => speedUp(growing));
    }
    this.hideView();
  }

  private onVideo(): void {
    if (Mgr.data.Main.Video.getLeftVideoCount(VIDEO.id) > 0) {
      const growing = ids(gardenRecords().getAllSpeedFarms());
      if (growing.length > 0) {
        reportVideo('click', VIDEO);
        controllers.main.getRewardRequest(VIDEO.id, growing);
      }
    } else Msg.promptText(Words.noVideosLeftToday);
    this.hideView();
  }

  private onFreeSpeed(): void {
    const soon = ids(gardenRecords().getAllFreeSpeedFarms());
    if (soon.length > 0) controllers.garden.speedFarm(soon, true);
    this.hideView();
  }

  private hasSpeedUps(count: number): boolean {
    return Mgr.data.isEnough({ entityID: FixedItemId.SpeedUp, value: count }, false, true);
  }

  private checkVip(): boolean {
    if (Mgr.data.User.isVip) return true;
    Mgr.way.openPay(ModuleId.VIPModule);
    this.hideView();
    return false;
  }
}

/** The map rests while the effect plays. */
function speedUp(plots: readonly number[]): void {
  const screen = Mgr.startModule.mainMediator;
  screen?.showMask();
  const done = () => {
    controllers.garden.speedFarm(plots, false);
    screen?.hideMask();
  };
  const { stageWidth, stageHeight } = StageUtil;
  const y = stageHeight / 2 + SPEED_UP_EFFECT_LOWER;
  TopEffectPlay.me.play('jiasu', 'animation', done, 'top', stageWidth / 2, y);
  SoundMgr.me.playEffect('Sound_SpeedUp_01');
}
