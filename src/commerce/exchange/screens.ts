import type { Cfg } from '../../config/tables';
import type { Feature } from '../../session/feature';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { CountBuyMediator } from '../shops/countBuy';
import { exchangeShop } from '../shops/eventShops';

type Row = Cfg<'ExchangeShop'>;

/** How many of what an event exchanges. */
class CardExchangeMediator extends CountBuyMediator<Row, readonly [Row]> {
  protected readonly shop = exchangeShop;
  protected readonly bought = MainCmd.EXCHANGE_UPDATE;
  protected get offer(): Row {
    return this.openData[0];
  }
}

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.CardExchangeModule,
      package: 'common',
      component: 'comBuyView',
      autoDispose: true,
      mediator: CardExchangeMediator,
    }),
  ],
};
