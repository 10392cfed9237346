import { Config } from '../../../../core/config/constants';
import { ItemKind } from '../../../../core/config/ids';
import { ItemInfo } from '../../../../core/config/itemInfo';
import { settle } from '../../../../core/session/items/settle';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { GuildController } from '../../area';

export const potRequests = {
  getPlantInfo: question('C_GUILD_PLANT'),
  plantUnlock: request('C_GUILD_PLANT_UNLOCK', (indexId: number) => ({ indexId })),
  plantChange: request('C_GUILD_PLANT_REPLACE', (indexId: number[], itemId: number) => ({ indexId, itemId })),
  plantGet: request('C_GUILD_PLANT_HARVEST', (indexId: number[]) => ({ indexId })),
  plantUpgrade: request('C_GUILD_PLANT_UPGRADE', (indexId: number) => ({ indexId })),
};

declare module '../../../../core/ui/notify/notices' {
  interface NoticeData {
    /** A pot is raised by a level. */
    GUILD_PLANTING_UP: number;
  }
}
declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof potRequests> {}
}

const isFlower = ({ id }: ItemInfo): boolean => Mgr.cfg.row('Item', id)?.type === ItemKind.Flower;

export const potReplies: Replies<GuildController> = {
  S_GUILD_PLANT(reply) {
    Mgr.data.Guild.pots.parsePlantData(reply);
    this.dispatch(GuildCmd.GUILD_PLANTING_UPDATE);
  },
  S_GUILD_PLANT_UNLOCK({ data }) {
    Mgr.data.Guild.pots.parsePlantCellData(data);
    settle({ costs: Config.guildOtherCfg.guildPlantCost });
    this.dispatch(GuildCmd.GUILD_PLANTING_UPDATE);
    this.dispatch(GuildCmd.GUILD_UPDATE);
  },
  S_GUILD_PLANT_UPGRADE({ data }) {
    const { pots } = Mgr.data.Guild;
    const before = Mgr.cfg.row('GuildPlantLevel', pots.getPlantInfo(data?.indexId ?? 0).level);
    if (before) settle({ costs: before.costItems });
    pots.parsePlantCellData(data);
    this.dispatch(GuildCmd.GUILD_PLANTING_UPDATE);
    this.dispatch(GuildCmd.GUILD_UPDATE);
  },
  S_GUILD_PLANT_REPLACE(reply) {
    Mgr.data.Guild.pots.parsePlantData(reply);
    this.dispatch(GuildCmd.GUILD_PLANTING_UPDATE);
  },
  S_GUILD_PLANT_HARVEST({ list, rewardItems }) {
    Mgr.data.Guild.pots.parsePlantData({ list });
    const items = rewardItems.flatMap(({ data }) => ItemInfo.createItemsI(data));
    const flowers = items.filter(isFlower);
    const rest = items.filter((item) => !isFlower(item));
    Mgr.data.addItems(items);
    if (flowers.length > 0) Mgr.ani.showAlert(flowers, false);
    Mgr.ani.showItemsGet(rest);
    this.dispatch(GuildCmd.GUILD_PLANTING_UPDATE);
  },
};
