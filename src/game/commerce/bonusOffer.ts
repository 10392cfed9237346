import type { rightCard } from '../../../interface/common';
import { VideoEnum } from '../../core/config/ids';
import type { CfgItem } from '../../core/config/tables/cells';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { PlatformEnum } from '../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { reportVideo, type VideoPlace } from '../../core/platform/reports';
import { shareForReward } from '../../core/platform/shareForReward';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import type { GTextField } from '../../engine/toolkit/textField';
import { rewardList } from '../../widgets/rewards';
import { canBuyRightCard, offerRightCard } from './videos/rightCard';
import { VideoShare } from './videos/videoShareData';

/** How the offer is told to friends, and where in the game it was made. */
interface About {
  title: string;
  picture: string;
  place: string;
}

/** A new flower or vase can bring a reward once, for a video or a share. Beside a video stands the card that spares it. */
export class BonusOffer {
  private kind: number = VideoShare.None;

  constructor(
    private readonly screen: BaseRender,
    private readonly card: Bound<typeof rightCard>,
    private readonly itemId: number,
    private readonly about: About,
  ) {
    offerRightCard(screen, card);
    card.visible = false;
  }

  get isVideo(): boolean {
    return this.kind === VideoShare.Video;
  }

  private get video(): VideoPlace {
    return { id: VideoEnum.bonus, kind: this.about.place, name: '视频奖励' };
  }

  /** Answers whether there is anything to offer. */
  show(list: Parameters<typeof rewardList>[1], label: GTextField, rewards: readonly CfgItem[] | undefined): boolean {
    this.kind = Mgr.data.Main.VideoShare.isVS(this.itemId);
    if (this.kind === VideoShare.None) return false;
    rewardList(this.screen, list).render(rewards);
    label.text = clientText(this.isVideo ? Words.moreByVideo : Words.moreBySharing);
    if (this.isVideo) {
      reportVideo('show', this.video);
      this.card.visible = canBuyRightCard();
    }
    return true;
  }

  take(): void {
    if (this.kind === VideoShare.None) return;
    if (this.isVideo) {
      reportVideo('click', this.video);
      controllers.main.getRewardRequest(VideoEnum.bonus, [], String(this.itemId));
      return;
    }
    const { title, picture } = this.about;
    const param = `${Mgr.data.User.userId}-1-${serverTime()}`;
    shareForReward({ title, img: picture, param }, () => {
      if (PlatformConfig.platform === PlatformEnum.PF_WX) controllers.main.getVSReward(this.itemId);
    });
  }
}
