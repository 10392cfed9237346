import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import { CardAlertMediator } from './cardAlert';
import { CardBookMediator } from './cardBook';
import { CardCallMediator } from './cardCall';
import { Card2Mediator, CardMediator } from './cardDraw';
import { CardDraws } from './cardDraws';
import { CardGiftMediator } from './cardGift';
import { CardInfoMediator } from './cardInfo';
import { CardRecordMediator } from './cardRecord';
import { CardShowAlertMediator } from './cardReveal';
import { CardOnlyMediator, CardShopMediator } from './cardShops';
import { CardStoryMediator } from './cardStory';
import { cardReplies, cardRequests } from './requests';

const screen = screensIn({ package: 'card', autoDispose: true });

const screens = [
  screen(ModuleId.CardModule, 'cardView', CardMediator),
  screen(ModuleId.Card2Module, 'cardView2', Card2Mediator),
  screen(ModuleId.CardShowAlertModule, 'cardShowAlertView', CardShowAlertMediator, { title: 'title_yellow2' }),
  screen(ModuleId.CardAlertModule, 'cardAlertView', CardAlertMediator, { title: 'title_rob2' }),
  screen(ModuleId.CardStoryModule, 'cardShowView', CardStoryMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.CardInfoModule, 'cardInfoView', CardInfoMediator),
  screen(ModuleId.CardRecordModule, 'cardRecordView', CardRecordMediator),
  screen(ModuleId.CardShopModule, 'cardShopView', CardShopMediator, { title: 'title_cultiveShop' }),
  screen(ModuleId.CardOnlyModule, 'cardExchangeView', CardOnlyMediator, { title: 'title_star' }),
  screen(ModuleId.CardGiftModule, 'cardGiftView', CardGiftMediator, { title: 'title_cultiveShop' }),
  screen(ModuleId.CardBookModule, 'cardBookView', CardBookMediator, { title: 'title_star2' }),
  screen(ModuleId.CardCallModule, 'cardCallView', CardCallMediator, { title: 'title_star2' }),
];

export const later: Feature = {
  models: { CardDraws: () => new CardDraws() },
  requests: { ActivityController: cardRequests },
  replies: { ActivityController: cardReplies },
  screens,
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    CardDraws: CardDraws;
  }
}
declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
