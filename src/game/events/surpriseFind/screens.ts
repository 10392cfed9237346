import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { SurpriseFindGetGiftMediator, SurpriseFindSendGiftMediator } from './gifts';
import { SurpriseFindMediator } from './hub';
import { SurpriseFindBoxMediator, SurpriseFindOrderMediator } from './orders';
import { huntReplies } from './replies';
import { SurpriseFindExchangeMediator, SurpriseFindShopMediator } from './shop';

const screen = screensIn({ package: 'surprisefind', autoDispose: true });

const screens = [
  screen(ModuleId.SurpriseFindModule, 'surpriseFindView', SurpriseFindMediator, { animation: 'none' }),
  screen(ModuleId.SurpriseFindBoxModule, 'sfBoxView', SurpriseFindBoxMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.SurpriseFindOrderModule, 'sfOrderView', SurpriseFindOrderMediator, { title: 'title_blue' }),
  screen(ModuleId.SurpriseFindSendGiftModule, 'sfSendGiftVIew', SurpriseFindSendGiftMediator, { title: 'title_blue' }),
  screen(ModuleId.SurpriseFindGetGiftModule, 'sfGetGiftView', SurpriseFindGetGiftMediator, { title: 'title_blue' }),
  screen(ModuleId.SurpriseFindShopModule, 'sfShopView', SurpriseFindShopMediator, { title: 'title_cultiveShop' }),
  defineScreen({
    id: ModuleId.SurpriseFindExchangeModule,
    component: 'comBuyView',
    package: 'common',
    autoDispose: true,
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
