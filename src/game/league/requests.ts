import { controllers } from '../../core/session/controller/controllers';
import { question, type RequestMethods, request } from '../../core/session/requests/request';

const flag = (isOn: boolean) => (isOn ? 1 : 0);

/** What can be asked of the server about the guild league. */
export const leagueRequests = {
  getMatchTaskInfo: question('C_GUILD_COMPETITION_TASK'),
  getMatchTask: request('C_GUILD_COMPETITION_RECEIVE', (pos: number) => ({ pos })),
  matchTaskGiveUp: request('C_GUILD_COMPETITION_GIVE_UP'),
  matchTaskUp: request('C_GUILD_COMPETITION_COMMIT'),
  /** 0 to 2 are paid, 3 was earned by a video. */
  matchTaskFresh: request('C_GUILD_COMPETITION_REFRESH', (type: number) => ({ type })),
  matchTaskDelete: request('C_GUILD_COMPETITION_DELETE', (pos: number) => ({ pos })),
  matchTaskUpgrade: request('C_GUILD_COMPETITION_UPGRADE', undefined, { oneAtATime: 'C_GUILD_COMPETITION_REFRESH' }),
  matchTaskBuyTimes: request('C_GUILD_COMPETITION_BUY_TASK', (num: number) => ({ num })),
  getMatchMember: question('C_GUILD_COMPETITION_MEMBER'),
  getMatchTaskLog: question('C_GUILD_COMPETITION_LOG'),

  getMatchFlower: question('C_GUILD_COMPETITION_BED'),
  matchFlowerUp: request('C_GUILD_COMPETITION_BED_ONSHELF', (pos: number) => ({ pos })),
  matchFlowerDown: request('C_GUILD_COMPETITION_BED_OFFSHELF', (pos: number) => ({ pos })),
  getMatchFlowerLog: question('C_GUILD_COMPETITION_BED_LOG'),

  matchOpenBox: request('C_GUILD_COMPETITION_REWARD', (indexId: number, num: number) => ({ indexId, num }), {
    oneAtATime: true,
  }),
  matchGetKey: request('C_GUILD_COMPETITION_FLAG_REWARD'),

  matchHireList: question('C_GUILD_COMPETITION_HIRE_LIST'),
  matchHire: request(
    'C_GUILD_COMPETITION_HIRE',
    (hireId: number, duration: number, isAuto: boolean) => ({ hireId, duration, isAutoRenewal: flag(isAuto) }),
    // Another member may have hired him.
    { refused: () => controllers.guild.matchHireList() },
  ),
  matchHireChange: request('C_GUILD_COMPETITION_HIRE_CHANGE', (hireId: number, isAuto: boolean) => ({
    hireId,
    isAutoRenewal: flag(isAuto),
  })),
};

declare module '../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof leagueRequests> {}
}
