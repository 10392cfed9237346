import { hostExtras } from '../../../core/platform/hosts/extras';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { TtTodeskMediator } from './desktop';
import { GameClubMainMediator } from './gameClub';
import { RatingMediator } from './rating';
import { TtRecordView } from './recorder';
import { TtSliderBarMediator } from './sidebar';
import { SubsribeMediator } from './subscriptions';

const base = { autoDispose: true } as const;

const screens = [
  defineScreen({
    ...base,
    id: ModuleId.TtTodeskModule,
    package: 'ttview',
    component: 'ttTodesk',
    title: 'title_dadAduror2',
    mediator: TtTodeskMediator,
  }),
  defineScreen({
    ...base,
    id: ModuleId.TtSliderBarModule,
    package: 'ttview',
    component: 'ttSiderbar',
    title: 'title_dadAduror2',
    mediator: TtSliderBarMediator,
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  defineScreen({
    ...base,
    id: ModuleId.GameClubMainModule,
    package: 'gameclub',
    component: 'gameClubMain',
    title: 'title_gameclub',
    mediator: GameClubMainMediator,
  }),
  defineScreen({
    ...base,
    id: ModuleId.SubsribeModule,
    package: 'personalinfo',
    component: 'subscribeView',
    mediator: SubsribeMediator,
  }),
  defineScreen({
    ...base,
    id: ModuleId.RatingModule,
    package: 'main',
    component: 'gameRatingView',
    title: 'title_dadAduror2',
    mediator: RatingMediator,
    onClosed: () => Mgr.data.User.levelUp.showWheel(),
  }),
];

export const later: Feature = {
  start() {
    const { mainMediator } = Mgr.startModule;
    if (mainMediator && hostExtras().recorder) mainMediator.ttVideoView = new TtRecordView();
  },
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
