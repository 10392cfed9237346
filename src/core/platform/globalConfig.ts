/** What the login finds out about the player, for all rooms after it. */
export class GlobalConfig {
  /** The platform's id of the player, as the login service got it. */
  static platformId = '';
  /** The session's token and the address of its game server. */
  static token = '';
  static sid = '';
  /** The account was made by this login. */
  static isNew = false;
  static userId = 0;
  static registerTime = 0;
  /** State of the real-name check; 0 is verified. */
  static idStatus = 0;
  /** Server time at which today's play ends; 0 = none left, -1 = no end. */
  static playEndTime = 0;
  /** The login snapshot has arrived. */
  static isEnterGame = false;
  /** The account was logged in on another device. */
  static isInstead = false;
  /** The player's level, 0 before the session starts. */
  static level = 0;
  /** Ending of the sound effects' files. */
  static soundType = 'ogg';

  // Keys of what stays on the device.
  static readonly LAST_LOGIN_CACHE = 'LAST_LOGIN_CACHE';
  static readonly LAST_LOGIN_IN_TYPE = 'LAST_LOGIN_IN_TYPE';
  static readonly OPEN_ID = 'OPEN_ID';
  static readonly DEVICE_ID = 'DEVICE_ID';
  static readonly IS_USER_PRIVACY = 'IS_USER_PRIVACY';
  static readonly IS_AGREE_PRIVACY = 'isAgreePrivacy';
  static readonly IS_PERMIT_STORAGE = 'IS_PERMIT_STORAGE';
  static readonly IS_PERMIT_PHOTO = 'IS_PERMIT_PHOTO';
  static readonly IS_BIND_ACCOUNT = 'IS_BIND_ACCOUNT';
  static readonly BIND_TYPE_VALUE = 'BIND_TYPE_VALUE';
  static readonly BIND_ACCOUNT_VALUE = 'BIND_ACCOUNT_VALUE';
  /** Stands under IS_BIND_ACCOUNT once an account is bound. */
  static readonly BIND_KEY = 'bind';
}
