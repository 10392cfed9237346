import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';

/** Only this host lets players share. */
export const canShare = (): boolean => PlatformConfig.platform === PlatformEnum.PF_WX;

export const hasSharedToday = (): boolean => TimeUtil.isTheSameDay(Mgr.data.Activity.DragonBoat.shareTime);

/** Whoever comes back has shared: the host doesn't say. By then the screen may have closed. */
const sharing = {
  activityId: 0,
  onReturn(): void {
    Edispatch.me.off(MainCmd.ON_FOCUS_IN, sharing.onReturn, sharing);
    if (canShare() && !hasSharedToday()) controllers.events?.dbMusicShare(sharing.activityId);
  },
};

export function shareSong(activityId: number): void {
  sharing.activityId = activityId;
  Edispatch.me.off(MainCmd.ON_FOCUS_IN, sharing.onReturn, sharing);
  Edispatch.me.on(MainCmd.ON_FOCUS_IN, sharing.onReturn, sharing);
  SDKMgr.me.sdkShare({ title: clientText(Words.shareDragonBoat), img: 'share_game_004.jpg', param: '' });
}
