import { storage } from '../../engine/display/storage';
import { SingletonUtil } from '../framework/pools/singleton';
import { LoginType } from '../framework/records/codes';
import { GlobalConfig } from './globalConfig';
import { JsUtil } from './jsUtil';
import { PlatformConfig } from './platformConfig';

export const E_SEX = { BOTH: 0, MALE: 1, FEMALE: 2 } as const;

export interface SubscriptionsSetting {
  mainSwitch: boolean;
  /** "accept" or "reject" by template id. */
  itemSettings: Record<string, string>;
}

export interface VivoInfo {
  code: number;
  data: { nickName: string; gender: number; smallAvatar: string; biggerAvatar?: string };
}

/** Who the player is on the platform. */
export class SdkData {
  static get me(): SdkData {
    return SingletonUtil.getSingleton(SdkData);
  }

  /** One of `LoginType`. */
  loginType = '';
  /** Waits for the platform to say who the player is. */
  loginAlarm = 0;
  /** The platform's id with the prefix of its kind. */
  uid = '';
  uname?: string;
  icon?: string;
  gender: number = E_SEX.BOTH;
  email?: string;
  /** Name and picture follow the platform's until then. */
  expiresTime?: number;
  /** The share that the game was opened from. */
  shareQuety?: string;
  /** The account that is being bound. */
  currentBindType = '';
  currentBindAccount = '';
  subscriptionsSetting?: SubscriptionsSetting;
  readonly tmplIds = PlatformConfig.tmplIds;

  get isBind(): boolean {
    return this.loginType !== LoginType.VISITOR || storage.get(GlobalConfig.IS_BIND_ACCOUNT) === GlobalConfig.BIND_KEY;
  }

  setVistorOpenid(id: string): void {
    this.uid = JsUtil.getQueryStringByName('isWeb') === 'true' ? id : `visitor_${id}`;
  }

  setIos({ deviceId }: { deviceId?: string }): void {
    this.uid = `ios_${deviceId}`;
  }

  setHonor({ openId, nickname, avatarUrl }: { openId?: string; nickname?: string; avatarUrl?: string }): void {
    if (avatarUrl) this.icon = String(avatarUrl);
    this.uname = String(nickname ?? '');
    this.uid = `honor_${openId}`;
  }

  parseVivoInfo(info?: VivoInfo): void {
    if (info?.code !== 0 || !info.data) return;
    this.uname = String(info.data.nickName);
    this.gender = info.data.gender;
    this.icon = String(info.data.smallAvatar);
  }
}
