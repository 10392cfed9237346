import type { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { DateUtil } from '../time/dateUtil';

/** The fields in the order in which they come. */
const FIELDS = {
  userUID: 'readDouble',
  platformId: 'readUTF',
  nickName: 'readUTF',
  headPortrait: 'readUTF',
  headPortraitFrame: 'readUTF',
  countryCode: 'readUTF',
  /** The guild. */
  unionName: 'readUTF',
  offlineTime: 'readDouble',
  registTime: 'readDouble',
  onlineTime: 'readDouble',
  /** The server. */
  subZoneId: 'readInt',
  battleNumber: 'readDouble',
  level: 'readInt',
  /** What the game adds, as JSON. */
  gameExt: 'readUTF',
  /** Bans, as JSON. */
  userAuth: 'readUTF',
} as const;

type Fields = {
  -readonly [K in keyof typeof FIELDS]?: (typeof FIELDS)[K] extends 'readUTF' ? string | null : number;
};

const names = Object.keys(FIELDS) as (keyof Fields)[];

/** Until when the player may not chat or log in: 0 for no ban, below 0 for one without end. */
export class UserAuthInfo {
  fbChatTm = 0;
  fbLoginTm = 0;

  get userChatForbidden(): boolean {
    return isForbidden(this.fbChatTm);
  }

  get userLoginForbidden(): boolean {
    return isForbidden(this.fbLoginTm);
  }
}

const isForbidden = (end: number) => end < 0 || (end !== 0 && end > DateUtil.getServerTimeInMs());

export interface UserInfoData extends Fields {}

/** A player as the framework's messages carry him. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the fields stand in the table above
export class UserInfoData {
  private ext: Record<string, any> | null = null;
  private auth: UserAuthInfo | null = null;

  static parseFromBytes(message: ByteArray): UserInfoData {
    return new UserInfoData().readFromBytes(message);
  }

  static fromObject(object: Fields): UserInfoData {
    const data = new UserInfoData();
    for (const name of names) (data as any)[name] = object[name];
    return data;
  }

  readFromBytes(message: ByteArray): this {
    for (const name of names) (this as any)[name] = message[FIELDS[name]]();
    this.ext = null;
    this.auth = null;
    return this;
  }

  clone(): UserInfoData {
    return UserInfoData.fromObject(this);
  }

  getGameExtObj(): Record<string, any> {
    if (!this.gameExt) return {};
    return (this.ext ??= JSON.parse(this.gameExt))!;
  }

  clearGameExtObj(): void {
    this.ext = null;
  }

  getUserAuthInfo(): UserAuthInfo {
    return (this.auth ??= Object.assign(new UserAuthInfo(), this.userAuth ? JSON.parse(this.userAuth) : null));
  }

  setAuthInfo(text: string): void {
    this.userAuth = text;
    this.auth = null;
  }
}
