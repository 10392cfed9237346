import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { Answer, Edit } from '../rules/membership';

/** What is left empty stays as it was. */
const edit = (key: number, value: string) => ({ params: new Map(value === '' ? [] : [[key, value]]) });

const ANY_LANGUAGE = -1;

/** Whoever is gone, or has another position by now, is still on the list. */
const aboutMember = { refused: () => controllers.guild.getMemberList() };

export const membershipRequests = {
  getInfo: question('C_GUILD'),
  /** How the league stands: the house leads there. */
  getMatchInfo: question('C_GUILD_COMPETITION'),
  create: request('C_GUILD_CREATE', (name: string) => ({ name })),
  apply: request('C_GUILD_APPLY', (guildId: number) => ({ guildId })),
  getList: question('C_GUILD_LIST_V2', () => ({ page: 1, perPage: 100, type: 2, lang: ANY_LANGUAGE })),
  /** Takes a `Batch`. */
  getList2: question('C_GUILD_LIST_V3', (flag: number) => ({ flag, lang: ANY_LANGUAGE })),
  search: question('C_GUILD_SEARCH', (guildId: number) => ({ guildId })),

  getMemberList: question('C_GUILD_MEMBER'),
  getMemberLog: question('C_GUILD_LOG'),
  getApplyList: question('C_GUILD_APPLY_LIST', () => ({}), {
    before() {
      Mgr.data.Main.RedPoint.setRedPoint(RedPointType.GUILD_APPLY, false);
      Edispatch.me.dispatch(MainCmd.REDPOINT_GUILD);
    },
  }),
  dealApply: request('C_GUILD_DEAL', (uIds: number[], isAdmitted: boolean) => ({
    uIds,
    type: isAdmitted ? Answer.admit : Answer.refuse,
  })),

  setApplyAuto: request('C_GUILD_EDIT_V2', () => edit(Edit.joinApprove, Mgr.data.Guild.info.isCheck ? '0' : '1')),
  setCondition: request('C_GUILD_EDIT_V2', (words: string) => edit(Edit.condition, words)),
  setNotice: request('C_GUILD_EDIT_V2', (words: string) => edit(Edit.notice, words)),
  renameGuild: request('C_GUILD_EDIT_V2', (name: string) => edit(Edit.name, name)),
  renameLevel: request('C_GUILD_EDIT_POSITION_NAME', (position: number, name: string) => ({ position, name })),

  changeMember: request(
    'C_GUILD_CHANGE_PROMOTION',
    (targetId: number, position: number) => ({ targetId, position }),
    aboutMember,
  ),
  giveTheLeader: request('C_GUILD_TRANSFER_LEADER', (targetId: number) => ({ targetId }), aboutMember),
  outOfPerson: request('C_GUILD_BAN', (targetId: number) => ({ targetId }), aboutMember),
  quit: request('C_GUILD_QUIT'),
  dissolve: request('C_GUILD_DISSOLVE'),
};

declare module '../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof membershipRequests> {}
}
