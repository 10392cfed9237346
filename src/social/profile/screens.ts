/*
 * Describes the FriendInfoModule screen, drawn from friendInfoView in the personalinfo package,
 * with FriendInfoMediator as its mediator and automatic disposal turned on.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
