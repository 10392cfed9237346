import { Config } from '../../core/config/constants';
import { FixedItemId } from '../../core/config/ids';
import { settle } from '../../core/session/items/settle';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import type { Replies } from '../../core/session/replies/replies';
import type { Controllers } from '../../core/ui/mvc/controllerMgr';
import { GuildCmd } from '../../core/ui/notify/names';
import { BY_VIDEO, bedPoints, hirePrice, refreshCost } from '../guild/league/rules';

const {
  GUILD_UPDATE,
  GUILD_MATCH_INFO,
  GUILD_MATCH_UPDATE,
  GUILD_MATCH_TASK_INFO,
  GUILD_MATCH_TASK_UPDATE,
  GUILD_MATCH_TASK_LOG_UPDATE,
  GUILD_MATCH_MEMBER_UPDATE,
  GUILD_MATCH_FLOWER_UPDATE,
  GUILD_MATCH_FLOWER_LOG_UPDATE,
  GUILD_MATCH_HIRE_UPDATE,
} = GuildCmd;

type League = Controllers['GuildController'];
type LeagueReplies = Replies<League>;

/** One place of the board has changed, and nothing else. */
const onTask: LeagueReplies['S_WS_DATA_GUILD_COMPETITION_TASK'] = function ({ data }) {
  if (data) Mgr.data.Guild.league.parseMatchTaskUpdate(data);
  this.dispatch(GUILD_MATCH_TASK_UPDATE);
};

function bedsChanged(controller: League): void {
  controller.dispatch(GUILD_MATCH_FLOWER_UPDATE);
  controller.dispatch(GUILD_MATCH_UPDATE);
}

function hiresChanged(controller: League): void {
  controller.dispatch(GUILD_MATCH_HIRE_UPDATE);
  controller.dispatch(GUILD_UPDATE);
}

const taskReplies: LeagueReplies = {
  S_GUILD_COMPETITION_TASK(reply) {
    Mgr.data.Guild.league.parseMatchTaskInfo(reply);
    this.dispatch(GUILD_MATCH_TASK_INFO);
  },
  S_WS_DATA_GUILD_COMPETITION_TASK: onTask,
  S_GUILD_COMPETITION_RECEIVE: onTask,
  S_GUILD_COMPETITION_DELETE: onTask,
  S_GUILD_COMPETITION_UPGRADE: onTask,
  S_GUILD_COMPETITION_GIVE_UP(reply) {
    const { league } = Mgr.data.Guild;
    if (reply.data) league.parseMatchTaskUpdate(reply.data);
    league.MatchGiveUpTime = reply.giveCdTime;
    league.MatchSelfInfo.taskIndex = 0;
    this.dispatch(GUILD_MATCH_TASK_UPDATE);
  },
  S_GUILD_COMPETITION_COMMIT({ point }) {
    const own = Mgr.data.Guild.league.MatchSelfInfo;
    own.count += 1;
    own.taskIndex = 0;
    own.point += point;
    const { LeagueCoin, GuildMatchPoint } = FixedItemId;
    if (point > 0) {
      settle({
        rewards: new Map([
          [LeagueCoin, point],
          [GuildMatchPoint, point],
        ]),
        show: 'dialog',
      });
    }
    this.dispatch(GUILD_MATCH_TASK_UPDATE);
    this.dispatch(GUILD_MATCH_UPDATE);
  },
  S_GUILD_COMPETITION_REFRESH({ data, type }) {
    if (data) Mgr.data.Guild.league.parseMatchTaskUpdate(data);
    this.dispatch(GUILD_MATCH_TASK_UPDATE);
    if (type !== BY_VIDEO) settle({ costs: refreshCost(Config.MatchOther, type) });
  },
  S_GUILD_COMPETITION_BUY_TASK({ self }) {
    const own = Mgr.data.Guild.league.MatchSelfInfo;
    if (self) {
      settle({ costs: Config.MatchOther.buyTaskCost, times: self.buyTaskNum - own.buyCount });
      own.setData(self);
    }
    this.dispatch(GUILD_MATCH_TASK_UPDATE);
  },
  S_GUILD_COMPETITION_MEMBER(reply) {
    Mgr.data.Guild.league.parseMatchMemberInfo(reply);
    this.dispatch(GUILD_MATCH_MEMBER_UPDATE);
  },
  S_GUILD_COMPETITION_LOG(reply) {
    Mgr.data.Guild.league.parseTaskLog(reply);
    this.dispatch(GUILD_MATCH_TASK_LOG_UPDATE);
  },
};

const bedReplies: LeagueReplies = {
  S_GUILD_COMPETITION_BED(reply) {
    Mgr.data.Guild.league.parseMatchFlowerInfo(reply);
    bedsChanged(this);
  },
  S_WS_DATA_GUILD_COMPETITION_BED({ data }) {
    if (data) Mgr.data.Guild.league.parseMatchFlowerUpdate(data);
    bedsChanged(this);
  },
  S_GUILD_COMPETITION_BED_ONSHELF({ pos }) {
    Mgr.data.Guild.league.parseMatchFlowerUpDown(true, pos);
    const row = Mgr.cfg.row('GuildCompetitionBed', pos);
    if (row) Mgr.data.Main.Bag.removeBagData(BagType.FlowerMede, Number(row.ikebanaId), row.num);
    bedsChanged(this);
  },
  S_GUILD_COMPETITION_BED_OFFSHELF({ pos, gold, ikebanaId, count }) {
    const row = Mgr.cfg.row('GuildCompetitionBed', pos);
    Mgr.data.Main.Bag.addBagData(BagType.FlowerMede, ikebanaId, count);
    const integral = row ? (Mgr.cfg.row('Ikebana', row.ikebanaId)?.integral ?? 0) : 0;
    const earned = [
      [FixedItemId.Gold, gold],
      [FixedItemId.GuildMatchPoint, row ? bedPoints(row.num - count, integral) : 0],
    ] as const;
    settle({ rewards: new Map(earned.filter(([, amount]) => amount > 0)), show: 'fly' });
    Mgr.data.Guild.league.parseMatchFlowerUpDown(false, pos);
    bedsChanged(this);
  },
  S_GUILD_COMPETITION_BED_LOG(reply) {
    Mgr.data.Guild.league.parseMatchFlowerLog(reply);
    this.dispatch(GUILD_MATCH_FLOWER_LOG_UPDATE);
  },
};

const hireReplies: LeagueReplies = {
  S_GUILD_COMPETITION_HIRE_LIST(reply) {
    Mgr.data.Guild.league.parseMatchHireList(reply);
    hiresChanged(this);
  },
  S_GUILD_COMPETITION_HIRE(reply) {
    Mgr.data.Guild.league.parseMatchHireUpdate(reply);
    const row = Mgr.cfg.row('GuildCompetitionHire', reply.data?.hireId ?? 0);
    const price = row && hirePrice(row, reply.data!.duration);
    if (price) Mgr.data.removeItem(FixedItemId.GuildFunds, price);
    hiresChanged(this);
  },
  S_GUILD_COMPETITION_HIRE_CHANGE(reply) {
    Mgr.data.Guild.league.parseMatchHireChange(reply);
    hiresChanged(this);
  },
};

export const leagueReplies: LeagueReplies = {
  ...taskReplies,
  ...bedReplies,
  ...hireReplies,
  S_GUILD_COMPETITION(reply) {
    Mgr.data.Guild.league.parseMatchInfo(reply);
    this.dispatch(GUILD_MATCH_INFO);
  },
  S_GUILD_COMPETITION_REWARD({ indexId, num, rewardItems }) {
    settle({ rewards: rewardItems, show: 'dialog' });
    settle({ costs: Mgr.cfg.row('GuildCompetitionReward', indexId)?.costItems, times: num });
    this.dispatch(GUILD_MATCH_UPDATE);
  },
  S_GUILD_COMPETITION_FLAG_REWARD({ status }) {
    if (!status) return;
    const { league } = Mgr.data.Guild;
    settle({ rewards: new Map([[FixedItemId.LeagueKey, league.MatchFlagCanGet]]), show: 'fly' });
    league.MatchFlagCanGet = 0;
    this.dispatch(GUILD_MATCH_UPDATE);
  },
};
