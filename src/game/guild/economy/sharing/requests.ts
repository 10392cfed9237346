import { Config } from '../../../../core/config/constants';
import { FixedItemId, TaskType, VideoEnum } from '../../../../core/config/ids';
import type { Feature } from '../../../../core/session/feature';
import { settle } from '../../../../core/session/items/settle';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { GuildController } from '../../area';

export const sharingRequests = {
  getShareInfo: question('C_GUILD_SHARE_V2'),
  addShareCount: request('C_GUILD_SHARE_GET_COUNT_V2', () => ({})),
  /** The amount is told in portions. */
  upShareFlower: request('C_GUILD_SHARE_ON_SHELF', (indexId: number, itemId: number, num: number) => ({
    indexId,
    itemId,
    num,
  })),
  getShareFlower: request('C_GUILD_SHARE_REWARD_V2', (targetId: number, indexId: number) => ({ targetId, indexId }), {
    oneAtATime: true,
  }),
  getShareLog: question('C_GUILD_SHARE_LOG'),
  unlockShare: request('C_GUILD_SHARE_UNLOCK', (indexId: number) => ({ indexId })),
  upgradeShareBox: request('C_GUILD_SHARE_UPGRADE', (indexId: number) => ({ indexId })),
  getShareReward: request('C_GUILD_SHARE_BOX_REWARD', (indexId: number) => ({ indexId }), { oneAtATime: true }),
};

declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof sharingRequests> {}
}

const flowers = (entityID: number, portions: number) => [
  { entityID, value: portions * Config.guildOtherCfg.shareGetNum },
];

export const sharingReplies: Replies<GuildController> = {
  /** It also comes unasked, when another member has filled a box or taken from one. */
  S_GUILD_SHARE_V2(reply) {
    Mgr.data.Guild.sharing.parseShareInfo(reply);
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  S_GUILD_SHARE_GET_COUNT_V2({ num }) {
    const { sharing } = Mgr.data.Guild;
    sharing.shareGetTimes = num;
    sharing.shareAddTimes++;
    settle({ costs: [{ entityID: FixedItemId.Diamond, value: Config.guildOtherCfg.diamondCost }] });
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  S_GUILD_SHARE_ON_SHELF({ data }) {
    if (!data) return;
    Mgr.data.Guild.sharing.parseShareBox(data);
    settle({ costs: flowers(data.itemId, data.onShelfCount) });
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
    Mgr.task.addTaskValue(TaskType.shared, 1, data.itemId);
  },
  /** What nobody has taken comes back. */
  S_GUILD_SHARE_OFF_SHELF({ data }) {
    const { sharing } = Mgr.data.Guild;
    const before = sharing.myShare.get(data?.indexId ?? 0);
    if (before) settle({ rewards: flowers(before.itemId, before.onShelfCount - before.times), show: 'nothing' });
    sharing.parseShareBox(data);
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  S_GUILD_SHARE_REWARD_V2({ data, targetId }) {
    const { sharing } = Mgr.data.Guild;
    if (data?.itemId) settle({ rewards: flowers(data.itemId, 1), show: 'fly' });
    sharing.shareGetTimes--;
    sharing.parseOtherShareBox(targetId, data);
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  /** It is everybody's now; the player's own box there comes with the news. */
  S_GUILD_SHARE_UNLOCK({ indexId }) {
    Mgr.data.Guild.sharing.unlockShare(indexId);
    settle({ costs: Mgr.cfg.row('GuildShare', indexId)?.costItems });
    this.getShareInfo();
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  /** What it cost comes with the new totals. */
  S_GUILD_SHARE_UPGRADE({ data }) {
    Mgr.data.Guild.sharing.parseShareBox(data);
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  S_GUILD_SHARE_BOX_REWARD({ data, rewardItems }) {
    Mgr.data.Guild.sharing.parseShareBox(data);
    settle({ rewards: rewardItems, show: 'dialog' });
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
  S_GUILD_SHARE_LOG(reply) {
    Mgr.data.Guild.sharing.parseShareLog(reply);
    this.dispatch(GuildCmd.GUILD_SHARE_LOG_UPDATE);
  },
};

export const sharingVideos: Feature['videos'] = {
  [VideoEnum.guildBox]() {
    Mgr.data.Guild.sharing.shareGetTimes++;
    this.dispatch(GuildCmd.GUILD_SHARE_UPDATE);
  },
};
