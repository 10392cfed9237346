import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { MemberInfo } from '../../../core/session/records/memberInfo';
import type { Replies } from '../../../core/session/replies/replies';
import { paid, type RequestMethods, request } from '../../../core/session/requests/request';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { GuildController } from '../guildRender';
import { checkGuildUp } from './redPoints';

export const growthRequests = {
  UpgradeGuild: request('C_GUILD_UPGRADE', () => ({}), paid),
  AddToUpgrade: request('C_GUILD_UPGRADE_JOIN', () => ({}), paid),
  GetUpgradeReward: request('C_GUILD_UPGRADE_REWARD', () => ({}), paid),
  GetElectionList: request('C_GUILD_ELECTION_MEMBER'),
  JoinElection: request('C_GUILD_PRESIDENTIAL_ELECTION'),
  ExitElection: request('C_GUILD_PRESIDENTIAL_QUIT'),
};

declare module '../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof growthRequests> {}
}

const onLevelUp: Replies<GuildController>['S_GUILD_UPGRADE'] = function ({ data }) {
  Mgr.data.Guild.parseUpgradeInfo(data);
  this.dispatch(GuildCmd.GUILD_UPGRADE_UPDATE);
  checkGuildUp(this);
};

export const growthReplies: Replies<GuildController> = {
  S_GUILD_UPGRADE: onLevelUp,
  S_GUILD_UPGRADE_JOIN: onLevelUp,
  S_GUILD_UPGRADE_REWARD({ data }) {
    const { Guild } = Mgr.data;
    Guild.parseUpgradeInfo(data);
    const diamonds = Guild.UpMyReward;
    Mgr.data.AddItem(FixedItemId.Diamond, diamonds);
    Mgr.ani.ShowItemGet(FixedItemId.Diamond, diamonds);
    this.dispatch(GuildCmd.GUILD_UPGRADE_UPDATE);
    checkGuildUp(this);
  },
  /** Somebody has begun it, or its time has passed: then the new level comes with the guild's record. */
  S_WS_DATA_GUILD_UPGRADE({ data }) {
    Mgr.data.Guild.parseUpgradeInfo(data);
    this.GetInfo();
    this.dispatch(GuildCmd.GUILD_UPGRADE_UPDATE);
  },

  S_GUILD_ELECTION_MEMBER(reply) {
    Mgr.data.Guild.parseElectionData(reply);
    this.dispatch(GuildCmd.GUILD_ELECTION_UPDATE);
  },
  S_GUILD_PRESIDENTIAL_ELECTION({ status }) {
    if (!status) return;
    const { Guild, User } = Mgr.data;
    if (Guild.ElectionTime === 0) {
      Guild.CanElection = false;
      Guild.ElectionTime = serverTime() + 1000 * Config.guildOtherCfg.guildElectionTime;
    }
    if (!Guild.IsJoinElection()) {
      const { MyLevel: Level, MyMoney: Money = 0, MyInTime: Time } = Guild;
      Guild.ElectionList.push(Object.assign(new MemberInfo(), { Id: User.UserId, Level, Money, Time }));
    }
    this.dispatch(GuildCmd.GUILD_ELECTION_UPDATE);
  },
  S_GUILD_PRESIDENTIAL_QUIT({ status }) {
    if (!status) return;
    const { Guild, User } = Mgr.data;
    Guild.ElectionList = Guild.ElectionList.filter(({ Id }) => Id !== User.UserId);
    this.dispatch(GuildCmd.GUILD_ELECTION_UPDATE);
  },
};
