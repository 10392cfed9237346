import type { Cfg } from '../../../core/config/tables';
import type { Feature } from '../../../core/session/feature';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { CountBuyMediator } from '../shops/countBuy';
import { exchangeShop } from '../shops/eventShops';
import type { Priced } from '../shops/offer';
import type { Shop } from '../shops/shop';
import { ticketShop, ticketsOf } from '../tickets';

type Row = Cfg<'ExchangeShop'>;
const TICKETS = 2;

/** How many of what an event exchanges; or how many tickets against the ghosts, opened with their activity and a 2. */
class CardExchangeMediator extends CountBuyMediator<Priced, readonly [Row | number, typeof TICKETS?]> {
  protected get offer(): Priced {
    const [goods] = this.openData;
    return typeof goods === 'number' ? ticketsOf(goods) : goods;
  }
  protected override get answer(): string | undefined {
    return typeof this.openData[0] === 'number' ? undefined : MainCmd.EXCHANGE_UPDATE;
  }
  protected get shop(): Shop<Priced> {
    const [goods] = this.openData;
    return typeof goods === 'number' ? ticketShop(goods) : (exchangeShop as Shop<Priced>);
  }
}

const screens = [
  defineScreen({
    id: ModuleId.CardExchangeModule,
    package: 'common',
    component: 'comBuyView',
    autoDispose: true,
    mediator: CardExchangeMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
