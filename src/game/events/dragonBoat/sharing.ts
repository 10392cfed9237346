import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { shareForReward } from '../../../core/platform/shareForReward';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';

/** Only this host lets players share. */
export const canShare = (): boolean => PlatformConfig.platform === PlatformEnum.PF_WX;

export const hasSharedToday = (): boolean => TimeUtil.isTheSameDay(Mgr.data.Activity.DragonBoat.shareTime);

export function shareSong(activityId: number): void {
  const share = { title: clientText(Words.shareDragonBoat), img: 'share_game_004.jpg', param: '' };
  shareForReward(share, () => {
    if (canShare() && !hasSharedToday()) controllers.events.dbMusicShare(activityId);
  });
}
