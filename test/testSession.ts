import { allFeatures } from '../src/boot/features';
import { Config, requiredRows } from '../src/core/config/constants';
import { SettingId, type SettingName } from '../src/core/config/settings';
import { type TableName, tables } from '../src/core/config/tables';
import { SingletonUtil } from '../src/core/framework/pools/singleton';
import { SdkReporterIns } from '../src/core/framework/records/sdkReporterIns';
import { setServerTimeSource } from '../src/core/framework/time/serverTime';
import { type MessageClass, messages } from '../src/core/net/messages';
import type { Feature } from '../src/core/session/feature';
import { features } from '../src/core/session/features';
import { DataCenter } from '../src/core/session/locator/dataCenter';
import { Mgr } from '../src/core/session/locator/mgr';
import { MessageMgr } from '../src/core/ui/prompt/messageMgr';
import { ModuleMgr } from '../src/core/ui/screen/moduleMgr';
import { useClock } from '../src/engine/display/clock';
import { storage } from '../src/engine/display/storage';
import { centreOf } from './tables';
import * as fakes from './testServices';

// A session for tests: on a few rows, on a clock that the test moves, with the models, requests and replies of all
// features. Their running services are there only when the test brings them.

/** A record of the protocol, with the zero value of every field that is left out. */
export function record(name: string, values: object = {}): any {
  return new (messages as unknown as Record<string, MessageClass>)[name](values);
}

type Rows = { [N in TableName]?: object[] };

const noServices = Object.fromEntries(Object.entries(fakes).map(([name, service]) => [name, () => service]));

type Settings = { readonly [N in SettingName]?: string | number };

const plainSettings: Settings = {
  ...Object.fromEntries(Object.keys(SettingId).map((name) => [name, '0'])),
  Water: '10,1',
  WaterLimit: 100,
  VipWaterLimit: 200,
  StarLevels: '[]',
  StarPrices: '[]',
};

export class TestSession {
  /** Noon of 8 October 2025 on the device's calendar. */
  now = new Date(2025, 9, 8, 12).getTime();
  /** The screens that were opened, each with its data. */
  readonly opened: unknown[][] = [];
  /** The keys of the texts that the player was told. */
  readonly told: string[] = [];
  /** The records that went to the analytics. */
  readonly reports: any[] = [];

  constructor(rows: Rows = {}, settings: Settings = {}, services: Feature['services'] = {}) {
    SingletonUtil.clear();
    storage.clear();
    useClock(() => this.now);
    setServerTimeSource(() => this.now);
    const cfg = centreOf({
      ...Object.fromEntries(Object.keys(tables).map((name) => [name, []])),
      CommonConfig: Object.entries({ ...plainSettings, ...settings }).map(([name, param]) => ({
        id: SettingId[name as SettingName],
        param: String(param),
      })),
      ...rows,
      ...Object.fromEntries(
        requiredRows.settings.map((name) => [name, [{ [tables[name].key]: 1, ...rows[name]?.[0] }]]),
      ),
    });
    const atOnce = allFeatures.map(({ later, ...feature }): Feature => feature);
    features.splice(0, features.length, ...atOnce, { services: { ...noServices, cfg: () => cfg, ...services } });
    Mgr.startup();
    Config.startup(cfg, { platform: 'android', isIos: false, isNovelapp: false });
    DataCenter.me.registerCore();
    ModuleMgr.me.exists = () => true;
    const open = (id: number, data?: unknown) => {
      this.opened.push(data === undefined ? [id] : [id, data]);
      return true;
    };
    Object.assign(ModuleMgr.me, { openModule: open, openNamed: open, openNextNamed: open, openLoginModule: open });
    MessageMgr.me.show = ({ msg }) => void this.told.push(msg);
    SdkReporterIns.me.send = (record) => void this.reports.push(JSON.parse(record));
  }
}
