import { centreOf } from '../../test/tables';
import { allFeatures } from '../boot/features';
import { Config, requiredRows } from '../config/constants';
import { type TableName, tables } from '../config/tables';
import { useClock } from '../engine/clock';
import { storage } from '../engine/storage';
import { SinglonUtil } from '../framework/pools/singleton';
import { SdkReporterIns } from '../framework/records/sdkReporterIns';
import { setServerTimeSource } from '../framework/time/serverTime';
import { type MessageClass, messages } from '../net/messages';
import { MessageMgr } from '../ui/prompt/messageMgr';
import { ModuleMgr } from '../ui/screen/moduleMgr';
import type { Feature } from './feature';
import { features } from './features';
import { DataCenter } from './locator/dataCenter';
import { Mgr } from './locator/mgr';
import * as fakes from './testServices';

// A session for tests: on a few rows, on a clock that the test moves, with the models, requests and replies of all
// features. Their running services are there only when the test brings them.

/** A record of the protocol, with the zero value of every field that is left out. */
export function record(name: string, values: object = {}): any {
  return new (messages as unknown as Record<string, MessageClass>)[name](values);
}

type Rows = { [N in TableName]?: object[] };

const noServices = Object.fromEntries(Object.entries(fakes).map(([name, service]) => [name, () => service]));

const plainSettings: Record<number, string> = { 1006: '10,1', 1007: '100', 1008: '200', 1025: '[]', 1026: '[]' };

export class TestSession {
  /** Noon of 8 October 2025 on the device's calendar. */
  now = new Date(2025, 9, 8, 12).getTime();
  /** The screens that were opened, each with its data. */
  readonly opened: unknown[][] = [];
  /** The keys of the texts that the player was told. */
  readonly told: string[] = [];
  /** The records that went to the analytics. */
  readonly reports: any[] = [];

  /** `settings` holds rows of the common settings. */
  constructor(rows: Rows = {}, settings: Record<number, string | number> = {}, services: Feature['services'] = {}) {
    SinglonUtil.clear();
    storage.clear();
    useClock(() => this.now);
    setServerTimeSource(() => this.now);
    const params = { ...Object.fromEntries(requiredRows.commonConfig.map((id) => [id, '0'])), ...plainSettings };
    const cfg = centreOf({
      ...Object.fromEntries(Object.keys(tables).map((name) => [name, []])),
      CommonConfig: Object.entries({ ...params, ...settings }).map(([id, param]) => ({ id: Number(id), param })),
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
    ModuleMgr.me.openModule = (id, data) => {
      this.opened.push(data === undefined ? [id] : [id, data]);
      return true;
    };
    MessageMgr.me.show = ({ msg }) => void this.told.push(msg);
    SdkReporterIns.me.send = (record) => void this.reports.push(JSON.parse(record));
  }
}
