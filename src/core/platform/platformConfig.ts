import { LogUtil } from '../framework/log/logUtil';
import { PlatformEnum } from './editions/platformEnum';

/** Keys that are taken as they stand; one that is absent leaves no value. */
const plain = [
  'isTS',
  'isPublish',
  'isDebug',
  'isOpenGM',
  'isOpenRecharge',
  'isLog',
  'platform',
  'platformSign',
  'platformType',
  'resVer',
  'resRoot',
  'serverDomain',
  'ts_serverDomain',
  'extendsParams',
];

/** A switch is on unless something other than 1 is said; an empty text and the number 0 say nothing. */
const isOn = (value: unknown) => (value ?? '') === '' || value === 0 || Number(value) === 1;

/** The start-up configuration that the host supplies. */
export class PlatformConfig {
  /** The build under review by a store. The device information decides it where there is a native shell. */
  static isTS = false;
  /** One edition's build under review is checked more closely: how long its players may play today, and what they buy. */
  static get isStrict(): boolean {
    return PlatformConfig.isTS && PlatformConfig.platform === PlatformEnum.PF_MAVO;
  }
  /** Version code of that build. */
  static tsVersion = 1000;
  /** Resources are loaded from versioned addresses. */
  static isPublish = false;
  /** The page query "uid" stands in for the platform's login. */
  static isDebug = false;
  /** Test build: debug console, purchases without payment. */
  static isOpenGM = false;
  static isLog = false;
  /** Purchases are open on the iOS hosts of mini-games. */
  static isOpenRecharge = false;
  /** Code of the edition, one of `PlatformEnum`. */
  static platform = '';
  static platformSign = '';
  static platformType = '';
  static version = '';
  static resVer = '';
  static resRoot = '';
  static webUrl = '';
  /** The login service, and the one of the build under review. Both end in "/". */
  static serverDomain = '';
  static ts_serverDomain = '';
  static extendsParams: string | unknown[] = '';
  static iosPayType = '1';
  static isShowNotice = true;
  static isOpenCustomer = true;
  /** Banned words in names are covered. */
  static errorWord = false;
  /** Name of the game-data file. */
  static config = 'config';
  /** Shared with the login service. */
  static signKey = '';
  /** How many times faster than the device's clock the game's runs, for whoever tries it out. */
  static clockSpeed = 1;
  /** The native shell's class that the bridge calls. */
  static bridgeClass = '';
  /** Where hosts of mini-games get the game's font. */
  static fontUrl = '';
  /** Pages with the agreements of this edition. */
  static userPage = '';
  static privacyPage = '';
  /** Where films are kept; without a "/" at its end. */
  static videoBaseUrl = '';
  /** The host's page where players meet. */
  static gameCirclePage = '';
  /** Rights holder and publisher; approval and registration numbers; ISBN. */
  static publishing: string[] = [];
  /** The host's message subscriptions, in their fixed order. */
  static tmplIds: string[] = [];
  /** Its reminders of the other kind, by scene: ripe flowers, water, orders. */
  static feedIds: string[] = [];

  static initConfig(): void {
    const given = (globalThis as Record<string, any>).GAME_CONFIG;
    if (!given) return;
    Object.assign(PlatformConfig, Object.fromEntries(plain.map((key) => [key, given[key]])));
    PlatformConfig.webUrl = given.resPath;
    PlatformConfig.version = given.version ?? '';
    PlatformConfig.config = given.config || 'config';
    PlatformConfig.tsVersion = Number(given.tsVersion || 1000);
    PlatformConfig.iosPayType = String(given.iosPayType || '1');
    PlatformConfig.isShowNotice = isOn(given.isShowNotice);
    PlatformConfig.isOpenCustomer = isOn(given.isOpenCustomer);
    PlatformConfig.errorWord = !!given.errorWord;
    PlatformConfig.signKey = given.signKey ?? '';
    PlatformConfig.clockSpeed = Number(given.clockSpeed) || 1;
    PlatformConfig.bridgeClass = given.bridgeClass ?? 'com.corvane.vonq.Bridge';
    PlatformConfig.fontUrl = given.fontUrl ?? '';
    PlatformConfig.videoBaseUrl = given.videoBaseUrl ?? '';
    PlatformConfig.userPage = given.userPage ?? '';
    PlatformConfig.privacyPage = given.privacyPage ?? '';
    PlatformConfig.gameCirclePage = given.gameCirclePage ?? '';
    PlatformConfig.publishing = given.publishing ?? [];
    PlatformConfig.tmplIds = given.tmplIds ?? [];
    PlatformConfig.feedIds = given.feedIds ?? [];
    LogUtil.isLog = !!given.isLog;
  }
}
