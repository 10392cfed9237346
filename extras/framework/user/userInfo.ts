import { wallClock } from '../../../src/engine/display/clock';

/** What the login has told about the player who is playing. */
export class UserInfo {
  static isFirstLogin: unknown;
  static ip = '';
  static vipLevel = 0;
  static isVip = false;
  static isCertification = true;
  static isAdult = true;
  static canUserLogin = true;
  /** Why he may not. */
  static cannotLoginPmt = '';
  static cdnHosts: string[] | undefined;
  /** The zone in which he plays, and the one into which it was merged. */
  static subZoneId: number | undefined;
  static masterZoneId: number | undefined;
  static userId: unknown;
  static userUID: unknown;
  static nickName: string | undefined;
  static createTime: number | undefined;
  /** That of the client. */
  static version: string | undefined;
  /** With these somebody of the service logs in as the player. */
  static _superLoginKey_: string | undefined;
  static _superLoginPlatformKey_: string | undefined;
  static _superLoginPlatformType_: string | undefined;
  private static loginTime = 0;
  private static loginClock = 0;
  private static login: any = null;
  private static config: Record<string, any> = {};

  static get loginServerTime(): number {
    return UserInfo.loginTime;
  }

  static set loginServerTime(time: number) {
    UserInfo.loginTime = time;
    UserInfo.loginClock = wallClock();
  }

  /** Milliseconds since the login. */
  static getLoginTotalTime(): number {
    return wallClock() - UserInfo.loginClock;
  }

  /** The answer to the login. */
  static get loginParam(): any {
    return UserInfo.login;
  }

  static set loginParam(answer: any) {
    UserInfo.login = answer;
    UserInfo.isFirstLogin = answer?.isFirstLogin;
    UserInfo.ip = answer?.ip ?? '';
  }

  static get clientCfg(): Record<string, any> {
    return UserInfo.config;
  }

  /** An object, or a text that holds one: as JSON, or as "a=1&b=2". */
  static set clientCfg(value: object | string | null) {
    if (typeof value === 'string') UserInfo.config = parseConfig(value);
    else if (typeof value === 'object') UserInfo.config = value ?? {};
  }
}

function parseConfig(text: string): Record<string, any> {
  try {
    const value = JSON.parse(text);
    if (value && typeof value === 'object') return value;
  } catch {
    // Then it is the other form.
  }
  const pairs = text.split('&').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.filter((pair) => pair.length === 2));
}
