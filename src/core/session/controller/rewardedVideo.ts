import { stage } from '../../../engine/display/stage';
import { TaskType } from '../../config/ids';
import { Words } from '../../framework/text/words';
import { C_VIDEO_REWARD, MessageID } from '../../net/messages';
import { PlatMgr } from '../../platform/platMgr';
import { Msg } from '../../platform/prompt/msg';
import { reportEvent } from '../../platform/reports';
import { MainCmd } from '../../ui/notify/names';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import { Busy } from '../requests/busy';
import type { MainController } from './mainController';

/** One offer: what is watched, and what its reward is for. */
export interface VideoOffer {
  videoId: number;
  /** The plots that ripen. */
  plotIds?: readonly number[];
  /** The stall, the item or the minigame. */
  param?: string;
  /** Tells whoever asked how it went. */
  heard?(isWatched: boolean): void;
}

/** Offers a reward for watching an advertisement, one at a time. */
export class RewardedVideo {
  private offer: VideoOffer | null = null;

  constructor(private readonly controller: MainController) {}

  /** Answers false when there is no video to watch now; otherwise `heard` is told. */
  show(offer: VideoOffer): boolean {
    const { videoId } = offer;
    const isLeft = Mgr.data.Main.Video.getLeftVideoCount(videoId) > 0;
    if (!isLeft || Busy.isWorking('C_VIDEO_REWARD')) {
      Msg.promptText(isLeft ? Words.stillWorking : Words.noTurnsLeftToday);
      return false;
    }
    Busy.begin('C_VIDEO_REWARD');
    this.offer = offer;
    if (Mgr.data.User.isVideoFree) {
      reportEvent('ad_free', { value: 1 });
      this.onWatched();
    } else PlatMgr.me.playAd({ videoId });
    return true;
  }

  /** The reward comes at once; the server tells its totals later. */
  onWatched(): void {
    const { offer, controller } = this;
    if (!offer) return;
    this.offer = null;
    const { videoId, plotIds = [], param } = offer;
    controller.sendCmd(new C_VIDEO_REWARD({ videoId, decorIds: [...plotIds], param }), MessageID.C_VIDEO_REWARD);
    Mgr.data.Main.Video.addVideoCostCount(videoId, 1);
    for (const { videos } of features) videos?.[videoId]?.call(controller, offer);
    Mgr.task.addTaskValue(TaskType.watched, 1, videoId);
    controller.dispatch(MainCmd.VIDEO_UPDATE);
    // What it was watched for may have made room for something else.
    stage.turnPage();
    offer.heard?.(true);
  }

  onFailed(): void {
    const { offer, controller } = this;
    this.offer = null;
    Busy.answered(MessageID.C_VIDEO_REWARD);
    controller.dispatch(MainCmd.VIDEO_FAIL, offer?.videoId);
    offer?.heard?.(false);
  }
}
