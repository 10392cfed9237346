/*
 * Chooses by platform how the player's name and head are fetched: not at all, from the host's user
 * info, or through a bound account. It only starts requests or shows a message; the results arrive
 * elsewhere.
 */
import { LoginType } from '../../framework/records/codes';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { PlatformEnum } from '../../platform/editions/platformEnum';
import { PlatformConfig } from '../../platform/platformConfig';
import { Msg } from '../../platform/prompt/msg';
import { SDKMgr } from '../../platform/sdkMgr';
import type { MainController } from '../../session/controller/mainController';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';

/** Takes name and head from the host, or from the account that the player has bound. */
export function takeHostProfile(controller: MainController): void {
  const { platform } = PlatformConfig;
  if (platform === PlatformEnum.PF_IOS) return;
  if (platform === PlatformEnum.PF_TT || platform === PlatformEnum.PF_WX) SDKMgr.me.getWxUserInfo();
  else takeBoundProfile(controller);
}

/**
 * The order of the checks matters: a binding comes first, then the waiting time, and only then is
 * a valid authorisation used or a new one asked for.
 */
function takeBoundProfile(controller: MainController): void {
  const { User } = Mgr.data;
  // In milliseconds: 90500 left is shown as 90 seconds.
  const wait = User.wechatUpdateTime - serverTime();
  const isAuthorised = (SDKMgr.me.sdk.expiresTime ?? 0) > serverTime();
  if (!User.IsAnyBind) Mgr.module.openModule(ModuleId.BindModule);
  else if (wait > 0) Msg.prompt(`${TimeUtil.SecondsToHMS(Math.floor(wait / 1000))}后可以同步头像和昵称`);
  else if (isAuthorised) controller.onUpdateWechatRequest();
  else if (controller.isUpdateWechat) Msg.prompt('正在获取更新请稍后...');
  else {
    // Set before asking, so that another tap meanwhile gets the message above instead of a second
    // request.
    controller.isUpdateWechat = true;
    Mgr.plat.bindAccount({ loginType: LoginType.WX, isBind: false });
  }
}
