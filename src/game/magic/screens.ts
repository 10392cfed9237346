import type { Feature } from '../../core/session/feature';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { LeafyView } from '../book/leafyView';
import { MagicBookInfoMediator } from './book/flowerPage';
import { MagicBookLevelMediator } from './book/levelTable';
import { MagicBookMediator } from './book/magicBook';
import { MagicBookRecordMediator } from './book/openingRecord';
import { MagicFlowerInfoMediator } from './garden/flowerAmount';
import { MagicFriendMediator } from './garden/friendHelp';
import { MagicMediator } from './garden/magicGarden';
import { MagicUnlockMediator } from './popups/cardOffer';
import { MagicReward1Mediator, MagicReward2Mediator, MagicRewardAlertMediator } from './popups/rewards';

const magic = { package: 'magic', autoDispose: true } as const;

const screens = [
  defineScreen({
    id: ModuleId.MagicModule,
    ...magic,
    component: 'magicView',
    title: 'title_guild1',
    mediator: MagicMediator,
  }),
  defineScreen({
    id: ModuleId.MagicUnlockModule,
    ...magic,
    component: 'magicUnlockView',
    title: 'title_dadAduror2',
    mediator: MagicUnlockMediator,
  }),
  defineScreen({
    id: ModuleId.MagicReward1Module,
    ...magic,
    component: 'magicRewardView',
    title: 'title_rob2',
    mediator: MagicReward1Mediator,
  }),
  defineScreen({
    id: ModuleId.MagicReward2Module,
    ...magic,
    component: 'magicRewardView2',
    title: 'title_rob2',
    mediator: MagicReward2Mediator,
  }),
  defineScreen({
    id: ModuleId.MagicFriendModule,
    ...magic,
    component: 'magicFriendView',
    title: 'title_guild1',
    mediator: MagicFriendMediator,
  }),
  defineScreen({
    id: ModuleId.MagicFlowerInfoModule,
    ...magic,
    component: 'magicFlowerInfoView',
    mediator: MagicFlowerInfoMediator,
  }),
  // Nothing opens it, and it only closes.
  defineScreen({ id: ModuleId.MagicExchangeModule, ...magic, component: 'magicExchangeView', mediator: BaseRender }),
  defineScreen({
    id: ModuleId.MagicBookModule,
    ...magic,
    component: 'magicBookView',
    animation: 'none',
    view: LeafyView,
    mediator: MagicBookMediator,
  }),
  defineScreen({
    id: ModuleId.MagicBookRecordModule,
    ...magic,
    component: 'magicBookRecordView',
    title: 'title_dadAduror2',
    mediator: MagicBookRecordMediator,
  }),
  defineScreen({
    id: ModuleId.MagicBookLevelModule,
    ...magic,
    component: 'magicBookLevelView',
    title: 'title_dadAduror2',
    mediator: MagicBookLevelMediator,
  }),
  defineScreen({
    id: ModuleId.MagicBookInfoModule,
    ...magic,
    component: 'magicBookInfoView',
    mediator: MagicBookInfoMediator,
  }),
  defineScreen({
    id: ModuleId.MagicRewardAlertModule,
    ...magic,
    component: 'magicRewardAlertView',
    title: 'title_rob2',
    mediator: MagicRewardAlertMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
