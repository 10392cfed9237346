import { Config } from '../../../../core/config/constants';
import { settle } from '../../../../core/session/items/settle';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { GuildController } from '../../area';
import { portions, termsOf } from './wish';

export const buyingRequests = {
  getBuyList: question('C_GUILD_CELL'),
  buyListUnlock: request('C_GUILD_UNLOCK_CELL', (cellId: number) => ({ cellId })),
  buyListUp: request('C_GUILD_CELL_ON_SHELF', (cellId: number, itemId: number, shelfCount: number) => ({
    cellId,
    itemId,
    shelfCount,
  })),
  buyListDown: request('C_GUILD_CELL_OFF_SHELF', (cellId: number, itemId: number) => ({ cellId, itemId })),
  buyListCommit: request('C_GUILD_CELL_COMMIT', (cellId: number) => ({ cellId })),
};

declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof buyingRequests> {}
}

export const buyingReplies: Replies<GuildController> = {
  S_GUILD_CELL(reply) {
    Mgr.data.Guild.buying.parseCellInfo(reply);
    this.dispatch(GuildCmd.GUILD_BUY_UPDATE);
  },
  S_GUILD_UNLOCK_CELL({ cellId }) {
    if (cellId) {
      Mgr.data.Guild.buying.setCell({ cellId });
      settle({ costs: Mgr.cfg.row('GuildAcquiringCell', cellId)?.costItems });
    }
    this.dispatch(GuildCmd.GUILD_BUY_UPDATE);
  },
  S_GUILD_CELL_ON_SHELF({ data }) {
    if (data?.cellId && data.itemId) {
      Mgr.data.Guild.buying.setCell(data);
      settle({ costs: termsOf(data.itemId)?.guildCostItems, times: portions(data.shelfCount) });
    }
    this.dispatch(GuildCmd.GUILD_BUY_UPDATE);
  },
  /** The flowers that were given go to the guild. */
  S_GUILD_CELL_OFF_SHELF({ data }) {
    const { buying, storage } = Mgr.data.Guild;
    if (data?.cellId) {
      const before = buying.requestIn(data.cellId);
      buying.setCell({ cellId: data.cellId });
      if (before) {
        settle({ rewards: termsOf(before.itemId)?.guildRewardItems, times: portions(before.shelfCount), show: 'fly' });
        storage.addFlower(before.itemId, before.num);
      }
    }
    this.dispatch(GuildCmd.GUILD_BUY_UPDATE);
  },
  S_GUILD_CELL_COMMIT({ data }) {
    if (!data) return;
    const { buying } = Mgr.data.Guild;
    settle({
      costs: [{ entityID: data.itemId, value: Config.guildOtherCfg.acquiringCommitNum }],
      rewards: termsOf(data.itemId)?.guildCommitReward,
      show: 'fly',
    });
    buying.setCell(data.num ? data : { cellId: data.cellId });
    buying.myCommitCount++;
    this.dispatch(GuildCmd.GUILD_BUY_UPDATE);
  },
  /** Another member has changed a cell. */
  S_WS_DATA_GUILD_CELL({ data }) {
    const { buying } = Mgr.data.Guild;
    if (data) {
      if (!buying.guildCellList) return;
      buying.setCell(data);
    }
    this.dispatch(GuildCmd.GUILD_BUY_UPDATE);
  },
};
