import { opensItsScreens } from '../../../../test/openScreens';
import { record } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const ROSE = 40011001;
const FRIEND = 101;

const flower = () => Mgr.data.Main.Bag.getFlowers()[0];
/** A friend with something for sale, behind a password. */
function friend() {
  const list = [record('TradeIte', { pos: 1, itemId: ROSE, num: 5, price: 10, password: 1 })];
  const shop = record('FriendTradeIte', { info: record('User', { userId: FRIEND, name: '<b>兰' }), list });
  Mgr.data.Main.Trade.parseFriendShopList({ list: new Map([[FRIEND, shop]]) });
  return Mgr.data.Main.Trade.getFriendInfo(FRIEND)!;
}

opensItsScreens(later.screens!, {
  [ModuleId.TradeFlowerInfoModule]: () => [flower(), friend().getShops()[1]],
  [ModuleId.TradeInputPassModule]: () => () => {},
  [ModuleId.TradeShopInfoModule]: () => friend().id,
  [ModuleId.TradeFlowerBuyModule]: () => [friend(), friend().getShops()[0]],
  [ModuleId.TradeSellInfoModule]: flower,
});
