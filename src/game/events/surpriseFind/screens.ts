import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { SurpriseFindGetGiftMediator, SurpriseFindSendGiftMediator } from './gifts';
import { SurpriseFindMediator } from './main';
import { SurpriseFindBoxMediator, SurpriseFindOrderMediator } from './orders';
import { huntReplies } from './replies';
import { SurpriseFindExchangeMediator, SurpriseFindShopMediator } from './shop';

const look = { package: 'surprisefind', autoDispose: true } as const;

const screens = [
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindModule,
    component: 'surpriseFindView',
    animation: 'none',
    mediator: SurpriseFindMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindBoxModule,
    component: 'sfBoxView',
    mediator: SurpriseFindBoxMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindOrderModule,
    component: 'sfOrderView',
    mediator: SurpriseFindOrderMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindSendGiftModule,
    component: 'sfSendGiftVIew',
    mediator: SurpriseFindSendGiftMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindGetGiftModule,
    component: 'sfGetGiftView',
    mediator: SurpriseFindGetGiftMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindShopModule,
    component: 'sfShopView',
    mediator: SurpriseFindShopMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.SurpriseFindExchangeModule,
    component: 'comBuyView',
    package: 'common',
    mediator: SurpriseFindExchangeMediator,
  }),
];

export const later: Feature = {
  replies: { ActivityController: huntReplies },
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
