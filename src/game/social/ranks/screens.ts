import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FlowerRankResultMediator } from './lastWeek';
import { FlowerRankMediator } from './rankScreen';

const inRanks = { package: 'flowerrank', autoDispose: true } as const;

const screens = [
  defineScreen({
    id: ModuleId.FlowerRankModule,
    ...inRanks,
    component: 'flowerRankView',
    title: 'title_red1',
    mediator: FlowerRankMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerRankResultModule,
    ...inRanks,
    component: 'flowerRankResultView',
    title: 'title_rank',
    mediator: FlowerRankResultMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
