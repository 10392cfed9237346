import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { SurpriseFindGetGiftMediator, SurpriseFindSendGiftMediator } from './gifts';
import { SurpriseFindMediator } from './main';
import { SurpriseFindBoxMediator, SurpriseFindOrderMediator } from './orders';
import { huntReplies } from './replies';
import { SurpriseFindExchangeMediator, SurpriseFindShopMediator } from './shop';

const look = (id: number, component: string) => ({ id, package: 'surprisefind', component, autoDispose: true });

export const later: Feature = {
  replies: { ActivityController: huntReplies },
  screens: [
    defineScreen({
      ...look(ModuleId.SurpriseFindModule, 'surpriseFindView'),
      animation: 'none',
      mediator: SurpriseFindMediator,
    }),
    defineScreen({ ...look(ModuleId.SurpriseFindBoxModule, 'sfBoxView'), mediator: SurpriseFindBoxMediator }),
    defineScreen({ ...look(ModuleId.SurpriseFindOrderModule, 'sfOrderView'), mediator: SurpriseFindOrderMediator }),
    defineScreen({
      ...look(ModuleId.SurpriseFindSendGiftModule, 'sfSendGiftVIew'),
      mediator: SurpriseFindSendGiftMediator,
    }),
    defineScreen({
      ...look(ModuleId.SurpriseFindGetGiftModule, 'sfGetGiftView'),
      mediator: SurpriseFindGetGiftMediator,
    }),
    defineScreen({ ...look(ModuleId.SurpriseFindShopModule, 'sfShopView'), mediator: SurpriseFindShopMediator }),
    defineScreen({
      ...look(ModuleId.SurpriseFindExchangeModule, 'comBuyView'),
      package: 'common',
      mediator: SurpriseFindExchangeMediator,
    }),
  ],
};
