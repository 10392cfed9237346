import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { GuildController } from '../area';
import { MemberInfo } from '../model/memberInfo';
import { checkGuildUp } from './redPoints';

export const growthRequests = {
  upgradeGuild: request('C_GUILD_UPGRADE', () => ({})),
  addToUpgrade: request('C_GUILD_UPGRADE_JOIN', () => ({})),
  getUpgradeReward: request('C_GUILD_UPGRADE_REWARD', () => ({})),
  getElectionList: question('C_GUILD_ELECTION_MEMBER'),
  joinElection: request('C_GUILD_PRESIDENTIAL_ELECTION'),
  exitElection: request('C_GUILD_PRESIDENTIAL_QUIT'),
};

declare module '../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof growthRequests> {}
}

const onLevelUp: Replies<GuildController>['S_GUILD_UPGRADE'] = function ({ data }) {
  Mgr.data.Guild.levelUp.parseUpgradeInfo(data);
  this.dispatch(GuildCmd.GUILD_UPGRADE_UPDATE);
  checkGuildUp(this);
};

export const growthReplies: Replies<GuildController> = {
  S_GUILD_UPGRADE: onLevelUp,
  S_GUILD_UPGRADE_JOIN: onLevelUp,
  S_GUILD_UPGRADE_REWARD({ data }) {
    const { levelUp } = Mgr.data.Guild;
    levelUp.parseUpgradeInfo(data);
    const diamonds = levelUp.ownReward;
    Mgr.data.addItem(FixedItemId.Diamond, diamonds);
    Mgr.ani.showItemGet(FixedItemId.Diamond, diamonds);
    this.dispatch(GuildCmd.GUILD_UPGRADE_UPDATE);
    checkGuildUp(this);
  },
  /** Somebody has begun it, or its time has passed: then the new level comes with the guild's record. */
  S_WS_DATA_GUILD_UPGRADE({ data }) {
    Mgr.data.Guild.levelUp.parseUpgradeInfo(data);
    this.getInfo();
    this.dispatch(GuildCmd.GUILD_UPGRADE_UPDATE);
    // By this device's clock the end may still be a moment away.
    TimeMgr.me.setTimeOut(() => checkGuildUp(this), this, 1000);
  },

  S_GUILD_ELECTION_MEMBER(reply) {
    Mgr.data.Guild.election.parseElectionData(reply);
    this.dispatch(GuildCmd.GUILD_ELECTION_UPDATE);
  },
  S_GUILD_PRESIDENTIAL_ELECTION({ status }) {
    if (!status) return;
    const { election, myLevel: level, myMoney: money = 0, myInTime: time } = Mgr.data.Guild;
    if (election.electionTime === 0) {
      election.canElection = false;
      election.electionTime = serverTime() + 1000 * Config.guildOtherCfg.guildElectionTime;
    }
    if (!election.isJoinElection()) {
      const { userId: id } = Mgr.data.User;
      election.electionList.push(Object.assign(new MemberInfo(), { id, level, money, time }));
    }
    this.dispatch(GuildCmd.GUILD_ELECTION_UPDATE);
  },
  S_GUILD_PRESIDENTIAL_QUIT({ status }) {
    if (!status) return;
    const { election } = Mgr.data.Guild;
    election.electionList = election.electionList.filter(({ id }) => id !== Mgr.data.User.userId);
    this.dispatch(GuildCmd.GUILD_ELECTION_UPDATE);
  },
};
