import { Mgr } from '../../../core/session/locator/mgr';
import type { UserInfo } from '../../../core/session/records/userInfo';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** From some screens one can ask a stranger to become a friend. */
export const Profile = { asks: 1, only: 2 } as const;

export function openProfile(user: UserInfo | null | undefined, mode: number = Profile.asks): void {
  if (user) Mgr.module.openModule(ModuleId.FriendInfoModule, [user, mode]);
}
