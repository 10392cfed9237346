import { LoginType } from '../../../core/framework/records/codes';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** Takes name and head from the host, or from the account that the player has bound. */
export function takeHostProfile(): void {
  const { platform } = PlatformConfig;
  if (platform === PlatformEnum.PF_IOS) return;
  if (platform === PlatformEnum.PF_TT || platform === PlatformEnum.PF_WX) SDKMgr.me.getWxUserInfo();
  else takeBoundProfile();
}

function takeBoundProfile(): void {
  const { User } = Mgr.data;
  const { main } = controllers;
  const wait = User.wechatUpdateTime - serverTime();
  const isAuthorised = (SDKMgr.me.sdk.expiresTime ?? 0) > serverTime();
  if (!User.isAnyBind) Mgr.module.openModule(ModuleId.BindModule);
  else if (wait > 0) Msg.prompt(`${TimeUtil.secondsToHMS(Math.floor(wait / 1000))}后可以同步头像和昵称`);
  else if (isAuthorised) main.onUpdateWechatRequest();
  else if (main.isUpdateWechat) Msg.prompt('正在获取更新请稍后...');
  else {
    main.isUpdateWechat = true;
    Mgr.plat.bindAccount({ loginType: LoginType.WX, isBind: false });
  }
}
