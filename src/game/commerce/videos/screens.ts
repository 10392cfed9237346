import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { RightCardMediator } from './rightCard';
import { BallonMediator, VideoRabbitMediator } from './treats';
import { VideoMediator } from './video';
import { VideoFreeMediator } from './videoFree';
import { VideoIncomeMediator } from './videoIncome';

const screen = screensIn({ package: 'main', autoDispose: true });

const screens = [
  screen(ModuleId.VideoIncomeModule, 'videoIncomeView', VideoIncomeMediator, { title: 'title_rob2' }),
  screen(ModuleId.VideoRabbitModule, 'videoRabbitView', VideoRabbitMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.BallonModule, 'ballonView', BallonMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.RightCardModule, 'rightCardView', RightCardMediator),
  defineScreen({
    id: ModuleId.VideoFreeModule,
    package: 'recharge',
    autoDispose: true,
    component: 'videoFreeView',
    title: 'title_rob2',
    mediator: VideoFreeMediator,
  }),
  screen(ModuleId.VideoModule, 'videoView', VideoMediator, { animation: 'none' }),
];

export const later: Feature = {
  screens,
  /** While there is no balloon, the next may have come. */
  onActivities() {
    if (Mgr.way.checkOpen(ActAndFunType.Balloon) && Mgr.data.User.balloonIndex === 0) controllers.main.getBalloonInfo();
  },
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
