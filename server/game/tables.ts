import { ConfigMgr, type GameData } from '../../src/config/gameData';
import type { Cfg, TableName } from '../../src/config/tables';
import type { Dictionary } from '../../src/framework/collections/dictionary';

/** The game's tables for the server alone, so that a client in the same process keeps its own. */
export class Tables {
  private readonly source = new ConfigMgr();
  private readonly kept = new Map<TableName, Dictionary>();

  constructor(data: GameData) {
    this.source.init(data);
  }

  row<N extends TableName>(name: N, key: string | number): Cfg<N> | undefined {
    return this.table(name).getValue(key);
  }

  rows<N extends TableName>(name: N): Cfg<N>[] {
    return this.table(name).getValues();
  }

  /** A common setting as text; '' when it is missing. */
  setting(id: number): string {
    return String(this.row('CommonConfig', id)?.param ?? '');
  }

  number(id: number): number {
    return Number(this.setting(id)) || 0;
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
