import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FriendMediator } from './friendScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.FriendModule,
      package: 'friend',
      component: 'friendView',
      title: 'title_blue',
      autoDispose: true,
      mediator: FriendMediator,
    }),
  ],
};
