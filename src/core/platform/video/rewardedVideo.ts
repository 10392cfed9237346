import { Words } from '../../framework/text/words';
import { C_VIDEO_REWARD, MessageID } from '../../net/messages';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { reportEvent } from '../reports';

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

/** What the offers need of the running game. */
export interface VideoGame {
  /** An offer waits for its reply. It lapses by itself. */
  isBusy(): boolean;
  setBusy(isBusy: boolean): void;
  /** The player needn't watch. */
  isVideoFree(): boolean;
  sendCmd(message: object, id: number): void;
  /** Gives the reward at once; the server tells its totals later. */
  onVideoReward(offer: VideoOffer): void;
  onVideoFail(videoId: number | undefined): void;
}

/** Offers a reward for watching an advertisement, one at a time. */
export class RewardedVideo {
  private offer: VideoOffer | null = null;

  constructor(private readonly game: VideoGame) {}

  /** Answers false when nothing comes of it; otherwise `heard` is told. */
  getRewardRequest(videoId: number, plotIds?: readonly number[], param?: string, heard?: VideoOffer['heard']): boolean {
    const { game } = this;
    if (game.isBusy()) {
      Msg.promptText(Words.stillWorking);
      return false;
    }
    game.setBusy(true);
    this.offer = { videoId, plotIds, param, heard };
    if (game.isVideoFree()) {
      reportEvent('ad_free', { value: 1 });
      this.getAdRewardRequest();
    } else PlatMgr.me.playAd({ videoId });
    return true;
  }

  /** The player has watched to the end. */
  getAdRewardRequest(): void {
    const { offer, game } = this;
    if (!offer) return;
    this.offer = null;
    const { videoId, plotIds = [], param } = offer;
    game.sendCmd(new C_VIDEO_REWARD({ videoId, decorIds: [...plotIds], param }), MessageID.C_VIDEO_REWARD);
    game.onVideoReward(offer);
    offer.heard?.(true);
  }

  getAdPlayFaild(): void {
    const { offer, game } = this;
    this.offer = null;
    game.setBusy(false);
    game.onVideoFail(offer?.videoId);
    offer?.heard?.(false);
  }
}
