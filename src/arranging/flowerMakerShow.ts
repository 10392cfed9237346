import type { flowerMakerShowView, fmRewardItem } from '../../interface/flowermaker';
import { Config } from '../config/constants';
import { TaskType } from '../config/ids';
import type { CfgItem } from '../config/tables/cells';
import { SdkReporterIns } from '../framework/records/sdkReporterIns';
import { clientText } from '../framework/text/clientTexts';
import { serverTime } from '../framework/time/serverTime';
import { TimeMgr } from '../framework/time/timeMgr';
import { CommonUtil } from '../hud/render/commonUtil';
import { TopEffectPlay } from '../hud/rewards/topEffectPlay';
import type { S_IKEBANA_MAKE } from '../net/messages';
import { PlatformEnum } from '../platform/editions/platformEnum';
import { PlatformConfig } from '../platform/platformConfig';
import { TA_ReportEvent } from '../platform/reports';
import { SDKMgr } from '../platform/sdkMgr';
import { VideoEnum } from '../platform/video/rewardedVideo';
import type { MainController } from '../session/controller/mainController';
import { Mgr } from '../session/locator/mgr';
import { VideoShare } from '../session/models/videoShareData';
import { RechargeEnum } from '../session/records/kinds';
import { whole } from '../session/records/numbers';
import type { Bound } from '../toolkit/bound';
import { StageUtil } from '../ui/layers/stageUtil';
import { MainCmd } from '../ui/notify/names';
import { BaseRender } from '../ui/screen/baseRender';
import { showArrangement } from './pictures';

const RIGHT_CARD = 10011;
const RIGHT_CARD_PAGE = 13;
const START = 300;
const WORK = 3700;

/** The road of purchases, which joins with the shop. */
type Purchases = { getPrePayRequest?(goodId: number, kind: number, page: number, rechargeId: number): void };

/** Shows a bunch being made, and what it can bring besides. */
export class FlowerMakerShowMediator extends BaseRender<
  Bound<typeof flowerMakerShowView>,
  [reply: S_IKEBANA_MAKE, goOn: () => void]
> {
  declare controller: MainController;
  /** A `VideoShare`. */
  private show: number = VideoShare.None;
  private vaseId = 0;
  private timer = 0;

  override getControllerName(): string {
    return 'MainController';
  }

  override addEvents(): void {
    this.on(MainCmd.VIDEO_SHARE_UPDATE, this.finish, this);
    this.on(MainCmd.RIGHT_CARD_CLOSE, this.hideCard, this);
  }

  override removeEvents(): void {
    this.off(MainCmd.VIDEO_SHARE_UPDATE, this.finish, this);
    this.off(MainCmd.RIGHT_CARD_CLOSE, this.hideCard, this);
    this.off(MainCmd.ON_FOCUS_IN, this.onShared, this);
  }

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [{ ikebanaId }] = this.openData;
    this.vaseId = whole(Mgr.cfg.getIkeCfg(ikebanaId)?.vaseId);
    this.show = VideoShare.None;
    ui.showVS.selectedIndex = 0;
    ui.card.visible = false;
    CommonUtil.RenderRightCard(ui.card, textureMgr);
    ui.desLab.text = clientText('CN_595');
    ui.btn_sure.text = clientText('CN_119');
    this.addClickEvent(ui.card.btn.btnTab, this.buyCard, false);
    this.addClickEvent(ui.btn_sure, this.finish);
    this.addClickEvent(ui.btn_share, this.onVSClick);
    showArrangement(textureMgr, ui, ikebanaId);
    this.setReady(false);
    ui.pb.value = 0;
    this.timer = TimeMgr.me.setTimeOut(this.work, this, START);
    if (Mgr.guide.isRunning) Mgr.guide.hide();
  }

  override sleep(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    TopEffectPlay.me.StopPlaying('chahua');
    if (this.ui.pb.visible && Mgr.guide.isRunning) Mgr.guide.show();
    this.textureMgr.destroy();
    super.sleep();
  }

  private setReady(isReady: boolean): void {
    const { pb, btn_sure } = this.ui;
    pb.visible = !isReady;
    btn_sure.grayed = !isReady;
    btn_sure.touchable = isReady;
  }

  private work(): void {
    const { stageWidth, stageHeight } = StageUtil;
    this.ui.pb.tweenValue(100, WORK);
    this.playSoundEffect('Sound_Scissors_01');
    TopEffectPlay.me.play('chahua', 'animation', () => this.worked(), 'top', stageWidth / 2, stageHeight / 2 - 150);
  }

  private worked(): void {
    const [{ ikebanaId, count }] = this.openData;
    this.setReady(true);
    this.ui.desLab.text = clientText('CN_493');
    if (Mgr.guide.isRunning) Mgr.guide.show();
    Mgr.task.addTaskValue(TaskType.task_20020, count, ikebanaId);
    this.checkVS();
  }

  private finish(): void {
    this.openData[1]();
    this.closeMe();
  }

  // A vase brings more once

  private checkVS(): void {
    const { ui } = this;
    this.show = Mgr.data.Main.VideoShare.isVS(this.vaseId);
    ui.showVS.selectedIndex = this.show === VideoShare.None ? 0 : 1;
    if (this.show === VideoShare.None) return;
    this.list(ui.list, this.drawReward).render(Mgr.cfg.getFlowerVaseCfg(this.vaseId)?.vsRewards);
    ui.desLab2.text = clientText(this.show === VideoShare.Share ? 'CN_2003' : 'CN_2004');
    ui.btn_share.status.selectedIndex = this.show - 1;
    if (this.show !== VideoShare.Video) return;
    this.report(TA_ReportEvent.gt_ad_button_show);
    const isBought = Mgr.data.Activity.SpecialGift.includes(RIGHT_CARD);
    const isOffered = !!Mgr.cfg.getRechargeFixed(RIGHT_CARD) && Mgr.plat.isOpenPay() && !Config.closeOne;
    ui.card.visible = isOffered && !isBought;
  }

  private drawReward(cell: Bound<typeof fmRewardItem>, { entityID, value }: CfgItem): void {
    CommonUtil.renderLoader(this.textureMgr, cell.iconLoader, whole(entityID), false);
    cell.countLab.text = String(value);
  }

  private onVSClick(): void {
    if (this.show === VideoShare.Share) {
      this.on(MainCmd.ON_FOCUS_IN, this.onShared, this);
      SDKMgr.me.sdkShare({
        title: Mgr.cfg.GetItemName(this.vaseId),
        img: `share_${this.vaseId}fs.jpg`,
        param: `${Mgr.data.User.UserId}-1-${serverTime()}`,
      });
    } else if (this.show === VideoShare.Video) {
      this.report(TA_ReportEvent.gt_ad_button_click);
      this.controller.getRewardRequest(VideoEnum.video_17, [], String(this.vaseId));
    }
  }

  /** Whether the player has shared can't be known: he comes back. */
  private onShared(): void {
    this.off(MainCmd.ON_FOCUS_IN, this.onShared, this);
    if (PlatformConfig.platform === PlatformEnum.PF_WX && this.show === VideoShare.Share) {
      this.controller.GetVSReward(this.vaseId);
    }
  }

  private report(event: string): void {
    SdkReporterIns.me.reportAnalytics_Event(event, {
      ad_type: String(VideoEnum.video_17),
      ad_position_type: '插花',
      ad_position: '视频奖励',
    });
  }

  private buyCard(): void {
    const offer = Mgr.cfg.getRechargeFixed(RIGHT_CARD);
    if (!offer) return;
    const purchases = this.controller as Purchases;
    purchases.getPrePayRequest?.(offer.goodId, RechargeEnum.pay_fixed, RIGHT_CARD_PAGE, offer.rechargeId);
  }

  private hideCard(): void {
    this.ui.card.visible = false;
  }
}
