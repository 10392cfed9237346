import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, type RechargePage } from '../../../core/session/records/kinds';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GList } from '../../../engine/toolkit/list';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { type GoodsCell, showGoods } from '../../../widgets/goods';
import { partOf, rewardId } from '../../../widgets/rewards';
import { purchase } from '../purchases';
import { OfferList } from './offerList';
import type { Shop } from './shop';

// What events sell: things for other things, and gift packs for money. All of them have their goods in the same two tables.

const words = (items: readonly CfgItem[]) =>
  items
    .map((item) => Mgr.cfg.getItemName(rewardId(item)) + HtmlUtil.getColorText(`x${item.value}`, TextColor.Red))
    .join(',');

export const exchangeShop: Shop<Cfg<'ExchangeShop'>> = {
  sold: ({ id }) => Mgr.data.Main.Exchange.count(id),
  told: MainCmd.EXCHANGE_UPDATE,
  buy: ({ activityId, id }, count) => controllers.main.exchange(activityId, id, count),
  question: ({ costItems, rewardItems }) => clientText(Words.askTrade, words(costItems), words(rewardItems)),
  choose: (row) => Mgr.module.openModule(ModuleId.CardExchangeModule, [row]),
};

export const giftShop = (page: RechargePage): Shop<Cfg<'PaymentActivityShop'>> => ({
  sold: ({ goodId }) => Mgr.data.Main.Recharge.payTimes(RechargeEnum.pay_activity, goodId),
  told: MainCmd.ACTIVITY_RECHARGE_UPDATE,
  buy: ({ goodId, rechargeId }) => purchase({ id: goodId, kind: RechargeEnum.pay_activity, page, priceId: rechargeId }),
});

/** Sells on a screen what the event exchanges. */
export function sellExchanges(
  screen: BaseRender,
  list: GList<GObject & GoodsCell>,
  activityId: number,
  rows = Mgr.cfg.getExchangeShopCfgByActivityId(activityId),
): void {
  const offers = new OfferList(screen, list, exchangeShop);
  offers.show(rows);
  screen.listen(MainCmd.EXCHANGE_UPDATE, () => offers.show());
  controllers.main.getExchangeInfo(activityId);
}

/** Sells on a screen the gift packs of the event. */
export function sellGifts(
  screen: BaseRender,
  list: GList<GObject & GoodsCell>,
  activityId: number,
  page: RechargePage,
): void {
  const offers = new OfferList(screen, list, giftShop(page), (cell, pack) => {
    showGoods(screen, cell, pack);
    const seal = partOf<GLoader>(cell, 'zkImg');
    if (!seal) return;
    seal.visible = pack.zkShow !== '';
    if (pack.zkShow) screen.textureMgr.addGLoader(seal, Paths.getWordImg(pack.zkShow));
  });
  offers.show(Mgr.cfg.getRechargeActivityByActivityId(activityId));
  screen.listen(MainCmd.ACTIVITY_RECHARGE_UPDATE, () => offers.show());
  controllers.main.getActivityRechargeTimes(activityId);
}
