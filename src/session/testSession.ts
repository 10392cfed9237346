import { centreOf } from '../../test/tables';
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
import { DataCenter } from './locator/dataCenter';
import { Mgr } from './locator/mgr';
import * as standIns from './locator/services';
import { sessionServices } from './locator/sessionServices';

// A session for tests: on a few rows, on a clock that the test moves, and without features but for those it is given.

/** A record of the protocol, with the zero value of every field that is left out. */
export function record(name: string, values: object = {}): any {
  return new (messages as unknown as Record<string, MessageClass>)[name](values);
}

type Features = Parameters<typeof Mgr.register>[0];
type Rows = { [N in TableName]?: object[] };

/** Features of an earlier game may have joined in the same process. */
const noFeatures = Object.fromEntries(Object.entries(standIns).map(([name, service]) => [name, () => service]));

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
  constructor(rows: Rows = {}, settings: Record<number, string | number> = {}, features: Features = {}) {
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
    Mgr.register({ ...noFeatures, ...sessionServices, cfg: () => cfg, ...features });
    Mgr.startup();
    Config.startup(cfg, { platform: 'android', isIos: false, isNovelapp: false });
    DataCenter.me.registerCore();
    ModuleMgr.me.openModule = (id, data) => {
      this.opened.push(data === undefined ? [id] : [id, data]);
      return true;
    };
    MessageMgr.me.show = ({ msg }) => void this.told.push(msg);
    SdkReporterIns.me.send = (record) => void this.reports.push(JSON.parse(record));
  }
}
