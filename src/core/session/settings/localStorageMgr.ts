import { storage } from '../../../engine/display/storage';
import { SingletonUtil } from '../../framework/pools/singleton';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { GlobalConfig } from '../../platform/globalConfig';
import { SdkData } from '../../platform/sdkData';
import { Mgr } from '../locator/mgr';
import { randomNumber } from '../records/numbers';
import { LocalStorageName } from './names';

const ON = '1';

/** The switches, and how each is until the player touches it. */
const switches: Readonly<Record<string, boolean | undefined>> = {
  [LocalStorageName.BG_MUSIC]: true,
  [LocalStorageName.EFFECT_MUSIC]: true,
  [LocalStorageName.HAVREST_ALL]: true,
  [LocalStorageName.WATER_ALL]: true,
  [LocalStorageName.SHOW_MODE]: true,
  [LocalStorageName.PLANT_ALL]: false,
  [LocalStorageName.GUILD_ELECTION]: false,
  [LocalStorageName.LIMIT_TASK]: false,
  [LocalStorageName.NONAME_GIFT]: false,
  [LocalStorageName.OPEN_MODE]: false,
};

/** What this device remembers of the player's choices. Only one of them belongs to an account. */
export class LocalStorageMgr {
  private readonly values = new Map<string, boolean | string>();

  static get me(): LocalStorageMgr {
    return SingletonUtil.getSingleton(LocalStorageMgr);
  }

  startup(): void {
    for (const [key, isOn] of Object.entries(switches)) {
      if (key === LocalStorageName.PLANT_ALL) continue;
      const kept = storage.get(key);
      if (isOn && kept === null) storage.set(key, ON);
      this.values.set(key, kept === null ? isOn! : kept === ON);
    }
    this.values.set(LocalStorageName.ACTIVITYID, storage.get(LocalStorageName.ACTIVITYID) ?? '');
    this.values.set(LocalStorageName.LANGUAGE_TYPE, 'zh');
  }

  /** Once the player is known. */
  startUpLater(): void {
    this.values.set(LocalStorageName.PLANT_ALL, storage.get(storedKey(LocalStorageName.PLANT_ALL)) === ON);
  }

  setKey(name: string, value: string): void {
    if (name === LocalStorageName.PK_DIRECTION) return;
    storage.set(storedKey(name), value);
    this.values.set(name, name in switches ? value === ON : value);
  }

  /** A switch as true or false, any other setting as its text. */
  getKey(name: string): boolean | string {
    return this.values.get(name) ?? false;
  }

  // Once a day, and never again

  isTodayOpen(key: string): boolean {
    return TimeUtil.isTheSameDay(Number.parseInt(storage.get(key) ?? '', 10));
  }

  addTodayOpen(key: string): void {
    storage.set(key, String(serverTime()));
  }

  isNotShowToday(key: string): boolean {
    return Number.parseInt(storage.get(key) ?? '', 10) === 1;
  }

  addNotShowToday(key: string): void {
    storage.set(key, ON);
  }

  /** The side that this device takes in every weekend's vote, drawn at the first. */
  pkDirection(_activityId: number): boolean {
    const kept = storage.get(LocalStorageName.PK_DIRECTION);
    if (kept === '1' || kept === '2') return kept === '1';
    const isFirst = randomNumber(1, 100) > 50;
    storage.set(LocalStorageName.PK_DIRECTION, isFirst ? '1' : '2');
    return isFirst;
  }

  /** The login finds here that the account is bound, and to what. */
  setBind(): void {
    const { currentBindType, currentBindAccount } = SdkData.me;
    storage.set(GlobalConfig.IS_BIND_ACCOUNT, GlobalConfig.BIND_KEY);
    storage.set(GlobalConfig.BIND_TYPE_VALUE, currentBindType);
    storage.set(GlobalConfig.BIND_ACCOUNT_VALUE, currentBindAccount);
  }
}

function storedKey(name: string): string {
  return name === LocalStorageName.PLANT_ALL ? `${name}_${Mgr.data.User.userId}` : name;
}
