import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { NewFlowerGetMediator } from './ladder';
import { RankRewardMediator } from './rankRewards';

const screens = [
  defineScreen({
    id: ModuleId.NewFlowerGetModule,
    package: 'activity',
    component: 'newFlowerGetView',
    title: 'title_dadAduror2',
    autoDispose: true,
    mediator: NewFlowerGetMediator,
  }),
  defineScreen({
    id: ModuleId.RankRewardModule,
    package: 'activity',
    component: 'rankRewardView',
    title: 'title_dadAduror2',
    mediator: RankRewardMediator,
  }),
];

/** Screens that all events share. */
export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
