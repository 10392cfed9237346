import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import { TradeFlowerBuyMediator } from './buyDialog';
import { TradeShopInfoMediator } from './friendStall';
import { TradeFriendShopMediator } from './friendsStalls';
import { TradeFlowerInfoMediator } from './offerDialog';
import { TradeInputPassMediator } from './passwordDialog';
import { TradeMediator } from './stall';
import { TradeSellInfoMediator, TradeSellMediator } from './surplus';
import { TradeRecordMediator } from './tradeRecords';

const screen = screensIn({ package: 'trade', autoDispose: true });
const TITLE = 'title_blue';
const backToStall = () => Mgr.module.openModule(ModuleId.TradeModule);

const screens = [
  screen(ModuleId.TradeModule, 'tradeView', TradeMediator, { title: TITLE }),
  screen(ModuleId.TradeFlowerInfoModule, 'tradeFlowerInfoView', TradeFlowerInfoMediator),
  screen(ModuleId.TradeInputPassModule, 'tradeInputPasswordView', TradeInputPassMediator),
  screen(ModuleId.TradeFriendShopMdoule, 'tradeFriendShopView', TradeFriendShopMediator, {
    title: TITLE,
    onClosed: backToStall,
  }),
  screen(ModuleId.TradeShopInfoModule, 'tradeFlowerShopInfoView', TradeShopInfoMediator),
  screen(ModuleId.TradeFlowerBuyModule, 'tradeFlowerBuyView', TradeFlowerBuyMediator),
  screen(ModuleId.TradeRecordModule, 'tradeFlowerShopRecordView', TradeRecordMediator, {
    title: TITLE,
    onClosed: backToStall,
  }),
  screen(ModuleId.TradeSellModule, 'tradeFlowerSellView', TradeSellMediator, { onClosed: backToStall }),
  screen(ModuleId.TradeSellInfoModule, 'tradeFlowerSellInfoView', TradeSellInfoMediator),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
