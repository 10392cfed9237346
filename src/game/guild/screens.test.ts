import { opensItsScreens } from '../../../test/openScreens';
import { record } from '../../../test/testSession';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { chat } from './chat/area';
import { growth } from './growth/area';
import { GuildInfo } from './guildInfo';
import { membership } from './membership/area';
import { MemberInfo } from './model/memberInfo';

const member = () => Object.assign(new MemberInfo(), { id: 9, level: 4 });
const guild = () => {
  const info = new GuildInfo();
  info.setData(record('GUILD_INFO', { guildId: 7, name: '晨露', level: 2, num: 3 }), true);
  return info;
};

opensItsScreens([...membership.screens, ...growth.screens, ...chat.screens], {
  [M.GuildCreateAndRenameModule]: () => [2],
  [M.GuildConditionAndNoticeModule]: () => [1, guild()],
  [M.GuildSearchModule]: guild,
  [M.GuildMemberInfoModule]: member,
  [M.GuildMemberSettingModule]: member,
  [M.GuildElectionModule]: () => 2,
  [M.ChatModule]() {
    const line = { time: 1, userId: 9, content: '早上好' };
    Mgr.data.Guild.chat.addChats({ list: [line, { ...line, userId: Mgr.data.User.userId }], userList: [] });
  },
});
