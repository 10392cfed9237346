/*
 * Describes the IFriendModule screen, which takes iFriendView from the ifriend package, has
 * IFriendMediator behind it and is marked for automatic disposal.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
