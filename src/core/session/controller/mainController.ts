import { LogUtil } from '../../framework/log/logUtil';
import { jsonMap } from '../../framework/text/json';
import { StringUtil } from '../../framework/text/stringUtil';
import { TimeMgr } from '../../framework/time/timeMgr';
import { C_SHARE_TOUCH, C_USER_UPDATE, MessageID } from '../../net/messages';
import type { CoreController } from '../../platform/core';
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { PlatformConfig } from '../../platform/platformConfig';
import { Msg } from '../../platform/prompt/msg';
import { SoundMgr } from '../../platform/sound/soundMgr';
import { GameController } from '../../ui/mvc/gameController';
import { MainCmd } from '../../ui/notify/names';
import { CoreFunction } from '../../ui/screen/coreFunction';
import { ModuleId } from '../../ui/screen/moduleId';
import { ViewMgr } from '../../ui/screen/viewMgr';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import type { RechargeEnum, RechargePage } from '../records/kinds';
import { faultOf, isOwnPicture } from '../records/names';
import { setting, settingText } from '../records/setting';
import { SystemUtil } from '../records/systemUtil';
import { openEffects, playMusic } from '../settings/sounds';
import type { MainRequests } from './controllers';
import { RewardedVideo, type VideoOffer } from './rewardedVideo';

const Base = GameController as unknown as new () => GameController & MainRequests;

const FONT_ROUNDS = 6;

/** The network controller of the core: what the platform tells, and the requests that the features bring. */
export class MainController extends Base implements CoreController {
  static readonly NAME = 'MainController';

  /** The account is being bound only to take its name and head. */
  isUpdateWechat = false;
  /** What the host told of the player, until the server has taken it. */
  wechatProfile: { userName?: string; headImg?: string } | null = null;
  private fontTimer = 0;
  private readonly video = new RewardedVideo(this);

  // Rewarded videos

  /** Answers false when there is no video to watch now. `heard` is told how it went. */
  getRewardRequest(videoId: number, plotIds?: readonly number[], param?: string, heard?: VideoOffer['heard']): boolean {
    return this.video.show({ videoId, plotIds, param, heard });
  }
  getAdRewardRequest(): void {
    this.video.onWatched();
  }
  getAdPlayFaild(): void {
    this.video.onFailed();
  }

  // What the platform tells

  onServerConnected(): void {
    for (const feature of features) feature.onConnected?.();
    ViewMgr.me.askAgain();
    Mgr.startModule.requests.askAgain();
  }

  onFoucusIn(): void {
    Mgr.purchase.onReturn();
    // A game has a tune of its own, which goes on.
    if (!Mgr.module.isOpen(ModuleId.DragonBoatMusicModule)) playMusic(SoundMgr.me.music || undefined);
    openEffects();
    if (PlatformConfig.platform === PlatformEnum.PF_TT) this.dispatch(MainCmd.UPDATE_TT_VIEW);
    else if (PlatformConfig.platform === PlatformEnum.PF_WX) this.dispatch(MainCmd.ON_FOCUS_IN);
  }

  onFocusOut(): void {
    if (!Mgr.module.isOpen(ModuleId.DragonBoatMusicModule)) SoundMgr.me.stopMusic();
    SoundMgr.me.stopEffect();
    Mgr.module.closeModule(ModuleId.TechnologModule);
  }

  /** Texts that are shown take a downloaded font some seconds late. */
  updateFont(): void {
    TimeMgr.me.removeFromSecond(this.fontTimer);
    this.fontTimer = TimeMgr.me.addSecond(
      () => {
        Mgr.startModule.mainMediator?.updateFont();
        Mgr.sceneView.popups.plantView.updateFont();
      },
      this,
      FONT_ROUNDS,
    );
  }

  showCodeAlert(text: string): void {
    CoreFunction.alert({ type: 1, content: text, callThis: this });
  }

  getBindResult(): void {
    this.bindAccount();
  }

  /** The host tells who the player is there: name and head are taken when the server has them. */
  onWechatUpdateReport(text: string): void {
    const { nickName, avatarUrl = '', gender = 0 } = jsonMap(text);
    if (!nickName) return;
    const headImg = encodeURI(avatarUrl);
    const name = String(nickName).trim();
    const fault = faultOf(name, 2 * setting('NameLength'), StringUtil.validate);
    if (fault) Msg.promptText(fault);
    this.wechatProfile = {
      ...(!fault && { userName: name }),
      ...(isOwnPicture(headImg, settingText('PictureHosts')) && { headImg }),
    };
    const update = new C_USER_UPDATE({ headImg, name, sex: gender });
    this.sendCmd(update, MessageID.C_USER_UPDATE);
  }

  /** The game was started by a link that a player had shared: "id-kind-value". */
  getShare(link: string): void {
    const [, kind, value] = link.split('-');
    if (kind === '2') this.sendCmd(new C_SHARE_TOUCH({ shareId: link }), MessageID.C_SHARE_TOUCH);
    else if (kind === '3' && value) void SystemUtil.copyClipBoard(value);
  }

  onShareImageComplete(): void {
    Mgr.startModule.mainMediator?.ttVideoView?.clear();
  }

  // Purchases for money

  /** Starts a purchase. `chosenIds` goes with gifts that let choose. */
  getPrePayRequest(
    goodId: number,
    kind: RechargeEnum,
    page: RechargePage,
    priceId: number,
    chosenIds?: readonly number[],
    isAnonymous = false,
  ): void {
    Mgr.purchase.getPrePayRequest(goodId, kind, page, priceId, chosenIds, isAnonymous);
  }
  getPayResult(result: string): void {
    Mgr.purchase.getPayResult(result);
  }
  OnPayCanel(_value: unknown): void {
    LogUtil.me.trace('支付取消:OnPayCanel');
    Mgr.purchase.OnPayCanel();
  }
  /** A payment that the platform finds unfinished is told like any other. */
  onRepairPayResult(result: string): void {
    Mgr.purchase.getPayResult(result);
  }
}
