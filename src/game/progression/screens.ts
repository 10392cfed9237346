import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { levelUpScreen } from './levelUp/levelUpScreen';
import { NewPlayerMediator } from './tasks/newPlayer';
import { TaskMediator } from './tasks/taskScreen';

const screens = [
  levelUpScreen,
  defineScreen({
    id: ModuleId.NewPlayerModule,
    package: 'main',
    component: 'newPlayerView',
    title: 'title_rob',
    autoDispose: true,
    mediator: NewPlayerMediator,
  }),
  defineScreen({
    id: ModuleId.TaskModule,
    package: 'task',
    component: 'taskView',
    title: 'title_rob',
    autoDispose: true,
    mediator: TaskMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
