import { opensItsScreens } from '../../../test/openScreens';
import { UserInfo } from '../../core/session/records/userInfo';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later as friends } from './friends/screens';
import { later as invitations } from './invitations/screens';
import { later as profiles } from './profile/screens';
import { later as records } from './records/screens';

const neighbour = () => Object.assign(UserInfo.create(), { id: 101, name: '兰奶奶', level: 4 });

opensItsScreens(
  [friends, profiles, records, invitations].flatMap(({ screens = [] }) => screens),
  {
    [M.FriendInfoModule]: () => [neighbour(), 1],
  },
);
