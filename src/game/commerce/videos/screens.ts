import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { RightCardMediator } from './rightCard';
import { BallonMediator, VideoRabbitMediator } from './treats';
import { VideoMediator } from './video';
import { VideoFreeMediator } from './videoFree';
import { VideoIncomeMediator } from './videoIncome';

const main = { package: 'main', autoDispose: true } as const;

const screens = [
  defineScreen({
    ...main,
    id: ModuleId.VideoIncomeModule,
    component: 'videoIncomeView',
    title: 'title_rob2',
    mediator: VideoIncomeMediator,
  }),
  defineScreen({
    ...main,
    id: ModuleId.VideoRabbitModule,
    component: 'videoRabbitView',
    title: 'title_dadAduror2',
    mediator: VideoRabbitMediator,
  }),
  defineScreen({
    ...main,
    id: ModuleId.BallonModule,
    component: 'ballonView',
    title: 'title_dadAduror2',
    mediator: BallonMediator,
  }),
  defineScreen({ ...main, id: ModuleId.RightCardModule, component: 'rightCardView', mediator: RightCardMediator }),
  defineScreen({
    ...main,
    id: ModuleId.VideoFreeModule,
    package: 'recharge',
    component: 'videoFreeView',
    mediator: VideoFreeMediator,
  }),
  defineScreen({
    ...main,
    id: ModuleId.VideoModule,
    component: 'videoView',
    animation: 'none',
    mediator: VideoMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
