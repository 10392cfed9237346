/*
 * Keeps what is known of the zones in static fields filled from HTTP replies, and logs the account
 * in. `updateZoneInfo` asks for the account's own zones first and then for the full list, and
 * stores both only after the second reply. The list on offer is derived from the full list and the
 * split flag and is worked out anew when either reply comes, so their order doesn't matter. Login
 * and zone requests both pass through `withKeys`, which adds the platform and login keys.
 */
import { Loggers } from '../../src/core/framework/log/loggers';
import { device } from '../../src/engine/display/device';
import { JSEnvironment } from '../framework/jsEnvironment';
import { DateUtil } from '../framework/time/dateUtil';
import { UserInfo } from '../framework/user/userInfo';
import { HttpUtils } from './httpUtils';
import { NetManager } from './netManager';

/** A server on which one can play. */
export interface Zone {
  zoneId: number;
  zoneName: string;
  /** 0 or more: open. */
  zoneStatus: number;
  /** For which phones: below 0 all, 1 those with iOS, 0 the others. */
  zoneType: number;
  /** In milliseconds. */
  startTime: number;
}

type Parameters = Record<string, unknown>;

const MOST_OWN_ZONES = 100;
const IS_ON = '1';

/** Logs in to one of several zones, and knows them. */
export class ZoneUtils {
  static platformType: string | null = null;
  static zoneList: Zone[] | null = null;
  /** Those that are open to this phone. */
  static tmpZoneList: Zone[] | null = null;
  /** Those in which the account has a player. */
  static mineZones: Zone[] | null = null;
  static lastZoneId: number | null = null;
  static serverNotice: unknown = null;
  /** Phones of each kind have zones of their own. */
  static splitZone = false;
  static enableCertCheck = true;
  /** "-1" for all, or ids with commas between them. */
  static weakCertCheckZones: string | null = null;

  static getAvailableZoneList = (): Zone[] | null => ZoneUtils.tmpZoneList;
  static getMyZoneList = (): Zone[] | null => ZoneUtils.mineZones;
  static getMyFirstZoneId = (): number => ZoneUtils.mineZones?.[0]?.zoneId ?? -1;
  static getZoneInfo = (id?: number): Zone | undefined => find(ZoneUtils.zoneList, id);
  static getMyZoneInfo = (id?: number): Zone | undefined => find(ZoneUtils.mineZones, id);

  /** The newest zone up to the account's last that is open; -1 without one. */
  static getLastZoneId(): number {
    const last = ZoneUtils.lastZoneId ?? 0;
    // Relies on `zoneList` being sorted by id, so that the last match is the newest. With a last
    // zone of 5 that is closed and an open zone 3, the answer is 3.
    const open = ZoneUtils.zoneList?.filter(
      ({ zoneId, zoneStatus }) => zoneId > 0 && zoneId <= last && zoneStatus >= 0,
    );
    return open?.at(-1)?.zoneId ?? -1;
  }

  static safeGetZoneName(id: number): string {
    const zone = ZoneUtils.getZoneInfo(id);
    // An unknown zone is logged and shown by its id, so callers get a text either way.
    if (!zone) Loggers.error(`找不到区服信息:${id}`);
    return String(zone?.zoneName ?? id);
  }

  /** When the day began on which the player's zone opened. */
  static getZoneOpenDayStartTime(): number {
    // The zone list must be loaded and hold the player's master zone; otherwise there is no start
    // time to read and this throws.
    return DateUtil.getLocalDayStartTime(ZoneUtils.getZoneInfo(UserInfo.masterZoneId)!.startTime);
  }

  /** The Monday before that. */
  static getZoneOpenWeekDay1StartTime(): number {
    return DateUtil.getCurWeekZeroTime(ZoneUtils.getZoneInfo(UserInfo.masterZoneId)!.startTime);
  }

  static getServerNotice(callback: () => void): void {
    HttpUtils.send('notice/get.do', null, (reply) => {
      // A notice arrives as JSON text inside the reply. Without one the whole reply is kept
      // instead.
      ZoneUtils.serverNotice = reply.notice ? JSON.parse(reply.notice) : reply;
      callback();
    });
  }

  static getServerVersion(callback: (version: string) => void): void {
    HttpUtils.send('user/version.do', null, ({ splitZone, enableCertCheck, weakCertCheckZones, version }) => {
      // This reply can switch the split on but not off, while the certificate flag below follows
      // each reply and is false for anything but "1".
      if (splitZone === IS_ON) ZoneUtils.splitZone = true;
      offerZones();
      ZoneUtils.enableCertCheck = enableCertCheck === IS_ON;
      ZoneUtils.weakCertCheckZones = weakCertCheckZones;
      callback(version);
    });
  }

  /** A client that is out of date is loaded anew. */
  static checkClientVersion(): void {
    ZoneUtils.getServerVersion((version) => {
      // Any difference counts, not just a newer server. Without a known own version nothing is
      // reloaded.
      if (UserInfo.version && UserInfo.version !== version) JSEnvironment.callFunc('funcReloadGame');
    });
  }

  static loginToServer(succeed: () => void, fail: (result: number, message: string) => void): void {
    const { subZoneId, nickName } = UserInfo;
    // Copied, so that the additions below don't end up in the object that the page handed over.
    const parameters: Parameters = { ...JSEnvironment.callFunc('funcGetLoginInfo') };
    if (subZoneId && subZoneId > 0) parameters.subZoneId = String(subZoneId);
    if (nickName) parameters.nickname = nickName;
    HttpUtils.send('user/login.do', withKeys(parameters), (reply) => {
      if (reply.result !== 0) {
        fail(reply.result, reply.message);
        return;
      }
      for (const key of ['subZoneId', 'masterZoneId', 'userId', 'userUID'] as const) {
        // What the reply leaves out keeps its earlier value in `UserInfo`.
        if (reply[key] !== undefined) UserInfo[key] = reply[key];
      }
      if (reply.registTime !== undefined) UserInfo.createTime = reply.registTime;
      UserInfo.loginParam = reply;
      // Marked before the callback, so that whatever `succeed` starts already finds the login in
      // place.
      NetManager.instance.markLogin();
      succeed();
    });
  }

  static updateZoneInfo(parameters: Parameters, done: () => void): void {
    HttpUtils.send('zone/getMine.do', withKeys(parameters), (mine) => {
      JSEnvironment.callFunc('funcGetMineZoneInfo', mine);
      const { lastZoneId, mineZones } = mine.zoneResult;
      // Has to wait for the first reply, whose last zone id is the upper end of the range asked
      // for here.
      HttpUtils.send('zone/get.do', { startZoneId: 1, endZoneId: lastZoneId }, ({ zoneInfos }) => {
        ZoneUtils.lastZoneId = lastZoneId;
        ZoneUtils.mineZones = (mineZones ?? []).slice(0, MOST_OWN_ZONES);
        // Sorted by rising id in a copy; `getLastZoneId` depends on this order.
        ZoneUtils.zoneList = [...zoneInfos].sort((a, b) => a.zoneId - b.zoneId);
        offerZones();
        done();
      });
    });
  }

  static isWeakCertCheckEnable(): boolean {
    const zones = ZoneUtils.weakCertCheckZones?.split(',') ?? [];
    // "-1" stands for all zones only in first place. Weak checking needs the full check to be off
    // as well, and without a list it is false.
    return !ZoneUtils.enableCertCheck && (zones[0] === '-1' || zones.includes(String(UserInfo.subZoneId)));
  }
}

const find = (zones: Zone[] | null, id?: number) => zones?.find(({ zoneId }) => zoneId === id);

function offerZones(): void {
  const own = device.isIOS ? 1 : 0;
  // Without the split every zone is offered. With it, an iOS device gets types -1 and 1 but not 0.
  const isOffered = ({ zoneType }: Zone) => !ZoneUtils.splitZone || zoneType < 0 || zoneType === own;
  ZoneUtils.tmpZoneList = ZoneUtils.zoneList?.filter(isOffered) ?? null;
}

/**
 * What is added here overrides parameters of the same name. The two login keys go along only as a
 * pair, and then the platform type that belongs to them goes before the one in `ZoneUtils`.
 */
function withKeys(parameters: Parameters): Parameters {
  const { _superLoginKey_, _superLoginPlatformKey_, _superLoginPlatformType_ } = UserInfo;
  const { platformType } = ZoneUtils;
  const own = platformType ? { _platformType_: platformType } : {};
  if (!_superLoginKey_ || !_superLoginPlatformKey_) return { ...parameters, ...own };
  const type = _superLoginPlatformType_ ? { _platformType_: _superLoginPlatformType_ } : own;
  return { ...parameters, ...type, _superLoginKey_, _superLoginPlatformKey_ };
}
