import { storage } from '../../../engine/display/storage';
import { TimeMgr } from '../../framework/time/timeMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { showReconnect } from '../editions/basePlatform';
import { isShellEdition } from '../editions/platformEnum';
import { GlobalConfig } from '../globalConfig';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { SdkData } from '../sdkData';

/** A host that was silent for so long (ms) won't answer any more. */
const SILENCE = 20_000;

/** Asks the platform who the player is, in one of the ways of `LoginType`. */
export function startSdkLogin(loginType: string, isBind = false): void {
  SdkData.me.loginType = loginType;
  storage.set(GlobalConfig.LAST_LOGIN_IN_TYPE, loginType);
  TimeMgr.me.clearTimeOut(SdkData.me.loginAlarm);
  // On phones the player still has the buttons before him.
  if (!isShellEdition(PlatformConfig.platform)) {
    SdkData.me.loginAlarm = TimeMgr.me.setTimeOut(() => showReconnect('登录没有回应，请重新连接游戏'), null, SILENCE);
  }
  PlatMgr.me.login({ loginType, isBind });
}

/** The platform has answered, maybe late. */
export function endSilence(): void {
  TimeMgr.me.clearTimeOut(SdkData.me.loginAlarm);
  ModuleMgr.me.closeModule(ModuleId.ReconnectModule);
}
