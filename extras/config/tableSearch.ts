import { ConfigMgr } from '../../src/core/config/gameData';
import { isCell, type Key } from '../../src/core/config/tableStore';
import type { Cfg, TableName } from '../../src/core/config/tables';

/** The row under a key, from a table built for this question. */
export function getConf<N extends TableName>(name: N, key: Key): Cfg<N> | undefined {
  return ConfigMgr.me.getBean(name).getValue(key);
}

/** The rows with a value in a column, and in a second one when it is given: all of them, or only the first. */
export function getConfProp<N extends TableName>(
  name: N,
  column: keyof Cfg<N>,
  value: Key,
  firstOnly = true,
  column2?: keyof Cfg<N>,
  value2?: Key,
): Cfg<N> | Cfg<N>[] | undefined {
  const narrowed = column2 && value2;
  const rows = ConfigMgr.me
    .getBean(name)
    .getValues()
    .filter((row) => isCell(row[column], value) && (!narrowed || isCell(row[column2], value2)));
  return firstOnly || rows.length === 0 ? rows[0] : rows;
}
