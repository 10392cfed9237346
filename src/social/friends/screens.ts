/*
 * Describes the friends screen, built from friendView in the friend package and run by
 * FriendMediator; the friends feature imports it on demand.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
