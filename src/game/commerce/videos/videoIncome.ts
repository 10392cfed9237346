import type { videoIncomeView } from '../../../../interface/main/videos';
import { VideoEnum } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { renderCostBtn, renderRechargeBtn } from '../../../widgets/render/prices';
import { RightsCard } from '../purchase/goods';
import { purchaseGood } from '../purchases';
import { isSoldOut } from '../recharge/soldOut';
import { offerVideo } from './videoOffer';

const cardRow = () => Mgr.cfg.row('PaymentGood', RightsCard.videoFree);
const State = { none: 0, double: 1, free: 2 } as const;

/** A video doubles the income for a while; a card does so for a month, and spares the videos. */
export class VideoIncomeMediator extends BaseRender<Bound<typeof videoIncomeView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.img_video, 'videoincome.png');
    const { getWordImg } = Paths;
    textureMgr.addGLoader(ui.img_word, getWordImg('videoincome_2'));
    textureMgr.addGLoader(ui.icon_free, getWordImg('videoincome_free'));
    textureMgr.addGLoader(ui.icon_30, getWordImg('videoincome_30'));
    renderCostBtn(ui.btn_video, clientText(Words.watchVideo));
    renderRechargeBtn(ui.btn_buy, cardRow()?.rechargeId ?? 0);
    this.addClickEvent(ui.btn_buy.btnTab, this.buy);
    const place = { id: VideoEnum.moreGold, kind: '双倍收益', name: '双倍收益' };
    offerVideo(this, ui.btn_video, place, () => ui.status.selectedIndex === State.none);
    this.listen(MainCmd.VIDEO_UPDATE, this.draw);
    this.listen(MainCmd.RECHARGE_UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    const { ui } = this;
    const { isVideoFree, isVideoReward, videoRewardTime } = Mgr.data.User;
    ui.status.selectedIndex = isVideoFree ? State.free : isVideoReward ? State.double : State.none;
    const free = (seconds: number) =>
      clientText(Words.videoFreeRemaining, seconds ? TimeUtil.secondsToWordDHM(seconds) : '00:00');
    for (const label of [ui.freeLab, ui.doubleLab]) stopCountDown(this, label);
    ui.freeLab.text = free(0);
    ui.doubleLab.text = '';
    if (isVideoFree) countDown(this, ui.freeLab, videoRewardTime, free, () => this.draw());
    else if (isVideoReward) countDown(this, ui.doubleLab, videoRewardTime, TimeUtil.secondsToHMS, () => this.draw());
  }

  private buy(): void {
    const card = cardRow();
    if (!card || isSoldOut(card)) Msg.promptText(Words.purchaseLimitReached);
    else purchaseGood(card);
  }
}
