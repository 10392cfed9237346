import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { IFriendMediator } from './invitationScreen';

const screens = [
  defineScreen({
    id: ModuleId.IFriendModule,
    package: 'ifriend',
    component: 'iFriendView',
    title: 'title_guild1',
    autoDispose: true,
    mediator: IFriendMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
