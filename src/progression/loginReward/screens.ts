import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { LoginRewardMediator } from './loginRewardScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.LoginRewardModule,
      package: 'loginreward',
      component: 'loginRewardView',
      autoDispose: true,
      mediator: LoginRewardMediator,
      // It is one of the first screens, and of those that follow a new level.
      onClosed() {
        Mgr.startModule.checkNext();
        Mgr.data.User.checkFunOpen();
      },
    }),
  ],
};
