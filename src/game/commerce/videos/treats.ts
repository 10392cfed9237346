import type { ballonView, videoRabbitView } from '../../../../interface/main/videos';
import { VideoEnum } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderCostBtn } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { canBuyRightCard, offerRightCard } from './rightCard';
import { offerVideo } from './videoOffer';

const BY_VIDEO = 2;

/** A rabbit that was caught gives more for a video. */
export class VideoRabbitMediator extends BaseRender<Bound<typeof videoRabbitView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText(Words.surpriseGain);
    ui.desLab.text = clientText(Words.rabbitTreasureByVideo);
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_rabbit.png');
    const [reward] = ItemInfo.createItemsM(Mgr.cfg.row('Video', VideoEnum.moreForRabbit)?.rewardItems ?? '');
    showReward(this, { iconLoader: ui.iconLoader, countLab: ui.countLab }, reward);
    renderCostBtn(ui.btn_video, clientText(Words.okay));
    offerRightCard(this, ui.rightCard);
    offerVideo(this, ui.btn_video, { id: VideoEnum.moreForRabbit, kind: '地鼠水滴', name: '地鼠水滴' }, () => true);
  }
}

/** The balloon brings something every now and then: some of it at once, some for a video. */
export class BallonMediator extends BaseRender<Bound<typeof ballonView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const balloon = Mgr.cfg.row('HotAirBalloon', Mgr.data.User.balloonIndex);
    const isByVideo = balloon?.condition === BY_VIDEO;
    ui.titleLab.text = clientText('funName_50');
    ui.desLab.text = clientText(Words.balloonBroughtGifts);
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_balloon.png');
    showReward(this, { iconLoader: ui.iconLoader, countLab: ui.countLab }, balloon?.rewardItems[0]);
    ui.btn_video.visible = isByVideo;
    ui.btn_get.visible = !isByVideo;
    renderCostBtn(ui.btn_video, clientText(Words.claim));
    offerRightCard(this, ui.rightCard);
    ui.rightCard.visible = isByVideo && canBuyRightCard();
    if (isByVideo)
      offerVideo(this, ui.btn_video, { id: VideoEnum.balloon, kind: '热气球奖励', name: '热气球' }, checkBalloon);
    this.addClickEvent(ui.btn_get, () => {
      if (!checkBalloon()) return;
      controllers.main.getBalloonReward();
      this.closeMe();
    });
  }
}

function checkBalloon(): boolean {
  const isWaiting = Mgr.data.User.balloonTime > serverTime();
  if (isWaiting) Msg.promptText(Words.balloonOnItsWay);
  return !isWaiting;
}
