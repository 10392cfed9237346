import type { culSeedRewardItem, cultivateSucess } from '../../interface/cultivate';
import { BaseAnimation } from '../avatar/baseAnimation';
import { Config } from '../config/constants';
import { Timeline } from '../engine/tween';
import { SdkReporterIns } from '../framework/records/sdkReporterIns';
import { clientText } from '../framework/text/clientTexts';
import { serverTime } from '../framework/time/serverTime';
import { TimeMgr } from '../framework/time/timeMgr';
import { TweenUtil } from '../framework/tween/tweenUtil';
import { CommonUtil } from '../hud/render/commonUtil';
import { PlatformEnum } from '../platform/editions/platformEnum';
import { PlatformConfig } from '../platform/platformConfig';
import { Msg } from '../platform/prompt/msg';
import { TA_ReportEvent } from '../platform/reports';
import { SDKMgr } from '../platform/sdkMgr';
import { VideoEnum } from '../platform/video/rewardedVideo';
import { Mgr } from '../session/locator/mgr';
import { VideoShare } from '../session/models/videoShareData';
import { ItemInfo } from '../session/records/itemInfo';
import type { Bound } from '../toolkit/bound';
import { MainCmd } from '../ui/notify/names';
import { BaseRender } from '../ui/screen/baseRender';

const RIGHT_CARD = 10011;
const PAY_FIXED = 3;
const PAGE_RIGHT_CARD = 13;
/** Players of these levels know where seeds go; they are reminded once more. */
const HINT_LEVEL = 10;
const PLACE = { x: 156, y: 296, width: 437, height: 599 };
const POP = { delay: 1000, large: 1.2, grow: 70, settle: 230 };
const TURN = 3000;
const OFFER = { ad_type: '10017', ad_position_type: '鲜花培育', ad_position: '视频奖励' };

/** A new flower was bred. Its card can bring a reward once, for a video or a share. */
export class HarvestMediator extends BaseRender<Bound<typeof cultivateSucess>, number> {
  private effect: BaseAnimation | null = null;
  private turning: Timeline | null = null;
  private timer = 0;
  private frame = 0;
  private isShown = false;

  override getControllerName(): string {
    return 'MainController';
  }

  override awake(): void {
    super.awake();
    const { ui, textureMgr, openData: flowerId } = this;
    const { card, rCard } = ui;
    const name = Mgr.cfg.GetItemName(flowerId);
    ui.showVS.selectedIndex = 0;
    for (const part of [card, card.btn_sure, card.btn_vs, rCard]) part.visible = false;
    CommonUtil.RenderRightCard(rCard, textureMgr);
    this.addClickEvent(rCard.btn, this.buyCard);
    card.txt_name.text = name;
    card.txt_title.text = clientText('CN_746');
    card.txt_des.text = clientText('CN_747', name);
    card.btn_sure.title.text = clientText('CN_119');
    CommonUtil.renderLoader(textureMgr, card.img_flower, flowerId);
    this.addClickEvent(card.btn_close, this.closeMe);
    this.addClickEvent(card.btn_sure, this.closeMe);
    this.addClickEvent(card.btn_vs.btn, this.takeBonus);
    this.turning = new Timeline().to(card.img_effect, { rotation: -360 }, TURN).play(true);
    this.effect = ui.show.addSprite(BaseAnimation.create('skel'));
    this.effect.play('animation', 1);
    this.effect.load('tx_peiyu_02', 'effect');
    this.playSoundEffect('Sound_NewFlower_01');
    this.listen(MainCmd.VIDEO_SHARE_UPDATE, this.closeMe);
    this.listen(MainCmd.RIGHT_CARD_CLOSE, () => (rCard.visible = false));
    this.isShown = false;
    this.frame = TimeMgr.me.addFrameCount(this.holdGuide, this);
    this.timer = TimeMgr.me.setTimeOut(this.popIn, this, POP.delay);
  }

  override sleep(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    TweenUtil.clearTarget(this.ui.card);
    this.off(MainCmd.ON_FOCUS_IN, this.shared, this);
    this.turning?.destroy();
    this.effect?.recover();
    this.turning = this.effect = null;
    this.textureMgr.destroy();
    this.isShown = true;
    this.holdGuide();
    if (Mgr.guide.isRunning) Mgr.guide.next();
    if (Mgr.data.User.Level >= HINT_LEVEL) Msg.prompLang('CN_307');
    super.sleep();
  }

  /** The guide goes on only once the card is there. */
  private holdGuide(): void {
    if (this.isShown) TimeMgr.me.removeFromFrame(this.frame);
    if (!Mgr.guide.isRunning) return;
    if (this.isShown) Mgr.guide.show();
    else Mgr.guide.hide();
  }

  /** The card grows about its middle, a little beyond its size and back. */
  private popIn(): void {
    const { card } = this.ui;
    const at = (scale: number) => ({
      x: PLACE.x + ((1 - scale) * PLACE.width) / 2,
      y: PLACE.y + ((1 - scale) * PLACE.height) / 2,
      scaleX: scale,
      scaleY: scale,
    });
    Object.assign(card, at(0), { visible: true });
    TweenUtil.get(card)
      .to(at(POP.large), POP.grow)
      .to(at(1), POP.settle)
      .call(() => {
        this.isShown = true;
        this.offerBonus(Mgr.data.Main.VideoShare.isVS(this.openData));
      });
  }

  private offerBonus(kind: number): void {
    const { ui } = this;
    const { btn_sure, btn_vs } = ui.card;
    const isOffered = kind !== VideoShare.None;
    const isVideo = kind === VideoShare.Video;
    ui.showVS.selectedIndex = isOffered ? 1 : 0;
    btn_sure.visible = !isOffered;
    btn_vs.visible = isOffered;
    if (!isOffered) return;
    const rewards = ItemInfo.createItemsC(Mgr.cfg.getFlowerCfg(this.openData)?.rewardItems);
    this.list<ItemInfo, Bound<typeof culSeedRewardItem>>(ui.list, (cell, { Id, Count }) => {
      CommonUtil.renderLoader(this.textureMgr, cell.iconLoader, Id);
      cell.countLab.text = String(Count);
    }).render(rewards);
    ui.desLab.text = clientText(isVideo ? 'CN_2004' : 'CN_2003');
    btn_vs.status.selectedIndex = isVideo ? 1 : 0;
    btn_vs.btn.title.text = `  ${clientText(isVideo ? 'CN_676' : 'CN_655')}`;
    if (!isVideo) return;
    SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.gt_ad_button_show, OFFER);
    ui.rCard.visible =
      Mgr.cfg.getRechargeFixed(RIGHT_CARD) !== undefined &&
      !Mgr.data.Activity.SpecialGift.includes(RIGHT_CARD) &&
      Mgr.plat.isOpenPay() &&
      !Config.closeOne;
  }

  private takeBonus(): void {
    const { openData: flowerId } = this;
    if (this.ui.card.btn_vs.status.selectedIndex === 1) {
      SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.gt_ad_button_click, OFFER);
      this.controller.getRewardRequest(VideoEnum.video_17, undefined, String(flowerId));
      return;
    }
    this.on(MainCmd.ON_FOCUS_IN, this.shared, this);
    SDKMgr.me.sdkShare({
      title: clientText('CN_2119', Mgr.cfg.GetItemName(flowerId)),
      img: `share_${flowerId}fg.jpg`,
      param: `${Mgr.data.User.UserId}-1-${serverTime()}`,
    });
  }

  /** The player is back from sharing. */
  private shared(): void {
    this.off(MainCmd.ON_FOCUS_IN, this.shared, this);
    if (PlatformConfig.platform === PlatformEnum.PF_WX) this.controller.GetVSReward(this.openData);
  }

  private buyCard(): void {
    const offer = Mgr.cfg.getRechargeFixed(RIGHT_CARD);
    if (offer) this.controller.getPrePayRequest(offer.goodId, PAY_FIXED, PAGE_RIGHT_CARD, offer.rechargeId);
  }
}
