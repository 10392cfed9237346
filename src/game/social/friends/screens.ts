import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FriendMediator } from './friendScreen';

const screens = [
  defineScreen({
    id: ModuleId.FriendModule,
    package: 'friend',
    component: 'friendView',
    title: 'title_blue',
    autoDispose: true,
    mediator: FriendMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
