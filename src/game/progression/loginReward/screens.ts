import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { LoginRewardMediator } from './loginRewardScreen';

const screens = [
  defineScreen({
    id: ModuleId.LoginRewardModule,
    package: 'loginreward',
    component: 'loginRewardView',
    autoDispose: true,
    mediator: LoginRewardMediator,
    // It is one of the first screens, and of those that follow a new level.
    onClosed() {
      Mgr.startModule.checkNext();
      Mgr.data.User.levelUp.showLoginReward();
    },
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
