import { ConfigMgr, type GameData } from '../../src/core/config/gameData';
import { SettingId, type SettingName } from '../../src/core/config/settings';
import type { Cfg, TableName } from '../../src/core/config/tables';
import type { Dictionary } from '../../src/core/framework/collections/dictionary';

/** The game's tables for the server alone, so that a client in the same process keeps its own. */
export class Tables {
  private readonly source = new ConfigMgr();
  private readonly kept = new Map<TableName, Dictionary>();
  private readonly groups = new Map<string, Map<number, object[]>>();

  constructor(data: GameData) {
    this.source.init(data);
  }

  row<N extends TableName>(name: N, key: string | number): Cfg<N> | undefined {
    return this.table(name).getValue(key);
  }

  rows<N extends TableName>(name: N): Cfg<N>[] {
    return this.table(name).getValues();
  }

  /** Those with a value in a column. */
  rowsBy<N extends TableName>(name: N, column: keyof Cfg<N>, value: number): readonly Cfg<N>[] {
    const key = `${name}.${String(column)}`;
    let groups = this.groups.get(key);
    if (!groups) {
      groups = new Map();
      for (const row of this.rows(name)) {
        const group = Number(row[column]);
        groups.set(group, [...(groups.get(group) ?? []), row]);
      }
      this.groups.set(key, groups);
    }
    return (groups.get(value) ?? []) as Cfg<N>[];
  }

  /** A common setting as text; '' when it is missing. */
  setting(name: SettingName): string {
    return String(this.row('CommonConfig', SettingId[name])?.param ?? '');
  }

  number(name: SettingName): number {
    return Number(this.setting(name)) || 0;
  }

  private table<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    let table = this.kept.get(name);
    if (!table) {
      table = this.source.getBean(name);
      this.kept.set(name, table);
    }
    return table;
  }
}
