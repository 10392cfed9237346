import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import type { GuildArea } from '../area';
import { ChatMediator } from './chatScreen';
import { chatReplies, chatRequests } from './requests';

const screens = [
  defineScreen({
    id: ModuleId.ChatModule,
    package: 'main',
    component: 'chatView',
    title: 'title_dadAduror2',
    mediator: ChatMediator,
    autoDispose: true,
  }),
];

export const chat: GuildArea = {
  requests: chatRequests,
  replies: chatReplies,
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
