import { ActAndFunType } from '../../core/config/ids';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { RedPointType } from '../../core/session/models/redPointData';
import type { FlowerInfo } from '../../core/session/records/flowerInfo';
import { MainCmd } from '../../core/ui/notify/names';
import { areHousesDue, areSettingsDue } from './dots';
import { GuildData } from './guildData';

const { GUILD_APPLY, GUILD_UPGRADE, GUILD_UPGRADE_JOIN, GUILD_UPGRADE_REWARD } = RedPointType;

/** The guild: a place that players run together. All but its data comes later. */
export const guild: Feature = {
  // Until the rest has come, nothing can be asked.
  requests: { GuildController: {} },
  hubs: { GuildData: () => new GuildData('GuildData') },
  redDots: {
    12: [GUILD_APPLY, MainCmd.REDPOINT_GUILD],
    13: [GUILD_UPGRADE, MainCmd.REDPOINT_GUILD],
    14: [GUILD_UPGRADE_JOIN, MainCmd.REDPOINT_GUILD],
    15: [GUILD_UPGRADE_REWARD, MainCmd.REDPOINT_GUILD],
  },
  iconDots: {
    [ActAndFunType.Guild]: {
      on: [MainCmd.REDPOINT_GUILD],
      isDue: () => Mgr.way.checkOpen(ActAndFunType.Guild) && (areSettingsDue() || areHousesDue()),
    },
  },
  onSecond: { helpers: (now) => Mgr.data.Guild.league.checkHelpers(now) },
  later: () => import('./screens'),
};
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    /** The seed for a pot. */
    GUILD_PLANTING_FLOWER_GET: FlowerInfo;
    /** The position that has another title. */
    GUILD_LEVEL_NAME_UPDATE: number;
  }
}
