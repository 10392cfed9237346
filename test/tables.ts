import { ConfigMgr, type GameData } from '../src/core/config/gameData';
import { ConfigCenter } from '../src/core/config/tableCentre';
import type { TableName } from '../src/core/config/tables';

/** A table centre over a few rows of a test's own. */
export function centreOf(rows: { [N in TableName]?: object[] }): ConfigCenter {
  const data: GameData = Object.fromEntries(Object.entries(rows).map(([name, data]) => [name, { data }]));
  ConfigMgr.me.init(data);
  return new ConfigCenter();
}
