import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FriendInfoMediator } from './profileScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.FriendInfoModule,
      package: 'personalinfo',
      component: 'friendInfoView',
      title: 'title_blue',
      autoDispose: true,
      mediator: FriendInfoMediator,
    }),
  ],
};
