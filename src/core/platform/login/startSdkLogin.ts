import { storage } from '../../../engine/display/storage';
import { GlobalConfig } from '../globalConfig';
import { PlatMgr } from '../platMgr';
import { SdkData } from '../sdkData';

/** Asks the platform who the player is, in one of the ways of `LoginType`. */
export function startSdkLogin(loginType: string, isBind = false): void {
  SdkData.me.loginType = loginType;
  storage.set(GlobalConfig.LAST_LOGIN_IN_TYPE, loginType);
  PlatMgr.me.login({ loginType, isBind });
}
