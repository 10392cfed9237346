import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { IFriendMediator } from './invitationScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.IFriendModule,
      package: 'ifriend',
      component: 'iFriendView',
      title: 'title_guild1',
      autoDispose: true,
      mediator: IFriendMediator,
    }),
  ],
};
