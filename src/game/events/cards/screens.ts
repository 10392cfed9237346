import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { CardAlertMediator } from './cardAlert';
import { CardBookMediator } from './cardBook';
import { CardCallMediator } from './cardCall';
import { Card2Mediator, CardMediator } from './cardDraw';
import { CardGiftMediator } from './cardGift';
import { CardInfoMediator } from './cardInfo';
import { CardRecordMediator } from './cardRecord';
import { CardShowAlertMediator } from './cardReveal';
import { CardOnlyMediator, CardShopMediator } from './cardShops';
import { CardStoryMediator } from './cardStory';
import { cardReplies, cardRequests } from './requests';

const look = { package: 'card', autoDispose: true } as const;

const screens = [
  defineScreen({ id: ModuleId.CardModule, ...look, component: 'cardView', mediator: CardMediator }),
  defineScreen({ id: ModuleId.Card2Module, ...look, component: 'cardView2', mediator: Card2Mediator }),
  defineScreen({
    id: ModuleId.CardShowAlertModule,
    ...look,
    component: 'cardShowAlertView',
    mediator: CardShowAlertMediator,
  }),
  defineScreen({ id: ModuleId.CardAlertModule, ...look, component: 'cardAlertView', mediator: CardAlertMediator }),
  defineScreen({ id: ModuleId.CardStoryModule, ...look, component: 'cardShowView', mediator: CardStoryMediator }),
  defineScreen({ id: ModuleId.CardInfoModule, ...look, component: 'cardInfoView', mediator: CardInfoMediator }),
  defineScreen({ id: ModuleId.CardRecordModule, ...look, component: 'cardRecordView', mediator: CardRecordMediator }),
  defineScreen({ id: ModuleId.CardShopModule, ...look, component: 'cardShopView', mediator: CardShopMediator }),
  defineScreen({ id: ModuleId.CardOnlyModule, ...look, component: 'cardExchangeView', mediator: CardOnlyMediator }),
  defineScreen({ id: ModuleId.CardGiftModule, ...look, component: 'cardGiftView', mediator: CardGiftMediator }),
  defineScreen({ id: ModuleId.CardBookModule, ...look, component: 'cardBookView', mediator: CardBookMediator }),
  defineScreen({ id: ModuleId.CardCallModule, ...look, component: 'cardCallView', mediator: CardCallMediator }),
];

export const later: Feature = {
  requests: { ActivityController: cardRequests },
  replies: { ActivityController: cardReplies },
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
