import { type RequestMethods, request } from '../../core/session/requests/request';

const flag = (isOn: boolean) => (isOn ? 1 : 0);

/** What can be asked of the server about the guild league. */
export const leagueRequests = {
  GetMatchInfo: request('C_GUILD_COMPETITION'),

  GetMatchTaskInfo: request('C_GUILD_COMPETITION_TASK'),
  GetMatchTask: request('C_GUILD_COMPETITION_RECEIVE', (pos: number) => ({ pos })),
  MatchTaskGiveUp: request('C_GUILD_COMPETITION_GIVE_UP'),
  MatchTaskUp: request('C_GUILD_COMPETITION_COMMIT'),
  /** 0 to 2 are paid, 3 was earned by a video. */
  MatchTaskFresh: request('C_GUILD_COMPETITION_REFRESH', (type: number) => ({ type })),
  MatchTaskDelete: request('C_GUILD_COMPETITION_DELETE', (pos: number) => ({ pos })),
  MatchTaskUpgrade: request('C_GUILD_COMPETITION_UPGRADE'),
  MatchTaskBuyTimes: request('C_GUILD_COMPETITION_BUY_TASK', (num: number) => ({ num })),
  GetMatchMember: request('C_GUILD_COMPETITION_MEMBER'),
  GetMatchTaskLog: request('C_GUILD_COMPETITION_LOG'),

  GetMatchFlower: request('C_GUILD_COMPETITION_BED'),
  MatchFlowerUp: request('C_GUILD_COMPETITION_BED_ONSHELF', (pos: number) => ({ pos })),
  MatchFlowerDown: request('C_GUILD_COMPETITION_BED_OFFSHELF', (pos: number) => ({ pos })),
  GetMatchFlowerLog: request('C_GUILD_COMPETITION_BED_LOG'),

  MatchOpenBox: request('C_GUILD_COMPETITION_REWARD', (indexId: number, num: number) => ({ indexId, num }), {
    busy: 'type_1434',
  }),
  MatchGetKey: request('C_GUILD_COMPETITION_FLAG_REWARD'),

  MatchHireList: request('C_GUILD_COMPETITION_HIRE_LIST'),
  MatchHire: request('C_GUILD_COMPETITION_HIRE', (hireId: number, duration: number, isAuto: boolean) => ({
    hireId,
    duration,
    isAutoRenewal: flag(isAuto),
  })),
  MatchHireChange: request('C_GUILD_COMPETITION_HIRE_CHANGE', (hireId: number, isAuto: boolean) => ({
    hireId,
    isAutoRenewal: flag(isAuto),
  })),
};

declare module '../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof leagueRequests> {}
}
