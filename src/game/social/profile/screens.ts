import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FriendInfoMediator } from './profileScreen';

const screens = [
  defineScreen({
    id: ModuleId.FriendInfoModule,
    package: 'personalinfo',
    component: 'friendInfoView',
    title: 'title_blue',
    autoDispose: true,
    mediator: FriendInfoMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
