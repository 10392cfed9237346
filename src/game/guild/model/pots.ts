import { Config } from '../../../core/config/constants';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { GUILD_PLANT, S_GUILD_PLANT } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildPlantInfo } from '../guildRecords';
import { potYield } from '../rules/pots';

/** The player's flower pots in the house of the guild. */
export class Pots {
  /** By their numbers, from 1 on; those that nothing was told of are locked. */
  plants = new Map<number, GuildPlantInfo>();

  parsePlantData({ list }: S_GUILD_PLANT): void {
    for (const pot of list) this.parsePlantCellData(pot);
  }

  parsePlantCellData(pot: GUILD_PLANT | null | undefined): void {
    if (!pot) return;
    const record = new GuildPlantInfo(pot.indexId);
    record.setData(pot);
    this.plants.set(pot.indexId, record);
  }

  getMaxFlowerPot(): number {
    return Math.max(0, ...Mgr.cfg.rows('GuildLevel').map(({ flowerpotNum }) => flowerpotNum));
  }

  getPlantInfo(index: number): GuildPlantInfo {
    return this.plants.get(index) ?? new GuildPlantInfo(index);
  }

  /** The flowers that wait in a pot. */
  getPlantCount(index: number): number {
    const { level, flowerId, time } = this.getPlantInfo(index);
    const row = Mgr.cfg.row('GuildPlantLevel', level);
    return row ? potYield({ flowerId, time }, row, Config.guildOtherCfg.guildPlantTime, serverTime()) : 0;
  }
}
