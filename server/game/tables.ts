import { ConfigMgr, type GameData } from '../../src/core/config/gameData';
import { SettingId, type SettingName } from '../../src/core/config/settings';
import { TableStore } from '../../src/core/config/tableStore';

/** The game's tables for the server alone, so that a client in the same process keeps its own. */
export class Tables extends TableStore {
  constructor(data: GameData) {
    const source = new ConfigMgr();
    source.init(data);
    super(source);
  }

  /** A common setting as text; '' when it is missing. */
  setting(name: SettingName): string {
    return String(this.row('CommonConfig', SettingId[name])?.param ?? '');
  }

  number(name: SettingName): number {
    return Number(this.setting(name)) || 0;
  }
}
