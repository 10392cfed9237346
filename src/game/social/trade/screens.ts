import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { TradeFlowerBuyMediator } from './buyDialog';
import { TradeShopInfoMediator } from './friendStall';
import { TradeFriendShopMediator } from './friendsStalls';
import { TradeFlowerInfoMediator } from './offerDialog';
import { TradeInputPassMediator } from './passwordDialog';
import { TradeMediator } from './stall';
import { TradeSellInfoMediator, TradeSellMediator } from './surplus';
import { TradeRecordMediator } from './tradeRecords';

const inTrade = { package: 'trade', autoDispose: true } as const;
const TITLE = 'title_blue';
const backToStall = () => Mgr.module.openModule(ModuleId.TradeModule);

const screens = [
  defineScreen({
    id: ModuleId.TradeModule,
    ...inTrade,
    component: 'tradeView',
    title: TITLE,
    mediator: TradeMediator,
  }),
  defineScreen({
    id: ModuleId.TradeFlowerInfoModule,
    ...inTrade,
    component: 'tradeFlowerInfoView',
    mediator: TradeFlowerInfoMediator,
  }),
  defineScreen({
    id: ModuleId.TradeInputPassModule,
    ...inTrade,
    component: 'tradeInputPasswordView',
    mediator: TradeInputPassMediator,
  }),
  defineScreen({
    id: ModuleId.TradeFriendShopMdoule,
    ...inTrade,
    component: 'tradeFriendShopView',
    title: TITLE,
    mediator: TradeFriendShopMediator,
    onClosed: backToStall,
  }),
  defineScreen({
    id: ModuleId.TradeShopInfoModule,
    ...inTrade,
    component: 'tradeFlowerShopInfoView',
    mediator: TradeShopInfoMediator,
  }),
  defineScreen({
    id: ModuleId.TradeFlowerBuyModule,
    ...inTrade,
    component: 'tradeFlowerBuyView',
    mediator: TradeFlowerBuyMediator,
  }),
  defineScreen({
    id: ModuleId.TradeRecordModule,
    ...inTrade,
    component: 'tradeFlowerShopRecordView',
    title: TITLE,
    mediator: TradeRecordMediator,
    onClosed: backToStall,
  }),
  defineScreen({
    id: ModuleId.TradeSellModule,
    ...inTrade,
    component: 'tradeFlowerSellView',
    mediator: TradeSellMediator,
    onClosed: backToStall,
  }),
  defineScreen({
    id: ModuleId.TradeSellInfoModule,
    ...inTrade,
    component: 'tradeFlowerSellInfoView',
    mediator: TradeSellInfoMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
