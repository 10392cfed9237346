import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { cellsOf, ItemInfo } from '../../../core/config/itemInfo';
import { LogUtil } from '../../../core/framework/log/logUtil';
import { serverTime } from '../../../core/framework/time/serverTime';
import { reportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum } from '../../../core/session/records/kinds';
import { periodStart } from '../../../core/session/records/periods';
import { Busy } from '../../../core/session/requests/busy';
import { ofActivity } from '../../../core/session/start/firstRequests';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { payWatch } from '../../hud/payWatch';
import { updateTierDot } from '../allPurchases/tiers';
import { type Bought, boughtWith, type Good, type RowOf, saleOf } from './goods';
import { EMPTY_PAGE, pages } from './pages';

export interface Purchase extends Good {
  /** A `RechargePage`. */
  readonly pageType: number;
  readonly priceId: number;
}
type Items = Readonly<Record<string, number>>;
const NOTHING: Bought = { rewards: [], extras: [], times: 1 };

export const rowOf: RowOf = (table, id) => Mgr.cfg.table(table).getValue(id);

const hadBefore = ({ goodType, goodId }: Good) => Mgr.data.Main.Recharge.payTimes(goodType, goodId) > 0;

export const contentOf = (good: Good) => boughtWith(rowOf, good, hadBefore(good));

/** A good may have left the tables since it was ordered: then it brings what was delivered. */
const boughtFor = (purchase: Purchase, items: Items): Bought =>
  saleOf(rowOf, purchase)
    ? contentOf(purchase)
    : { rewards: cellsOf(ItemInfo.createItemsI(items)), extras: [], times: 1 };

function tell(names: readonly string[] = []): void {
  for (const name of names) Edispatch.me.dispatch(name);
}

/** The goods of a purchase have come: the game counts and shows them. It was paid at a time (server ms), or just now. */
export function showPayResult(purchase: Purchase, items: Items, paid = serverTime()): void {
  Busy.outdateQuestions();
  const page = pages[purchase.pageType] ?? EMPTY_PAGE;
  const { rewards, extras, times } = page.isEmpty ? NOTHING : boughtFor(purchase, items);
  settle({ rewards, times, show: page.show, done: () => tell(page.tellsLater) });
  page.done?.(purchase, items);
  tell(page.tells);
  if (extras.length > 0) settle({ rewards: extras, show: 'fly' });
  // The amounts on the main screen wait for diamonds that fly there, and for nothing else.
  const flying = page.show === 'fly' ? [...rewards, ...extras] : extras;
  if (!flying.some(({ entityID }) => Number(entityID) === FixedItemId.Diamond)) payWatch.end();
  // What was paid yesterday takes nothing from today.
  const isOfNow = paid >= periodStart(serverTime(), saleOf(rowOf, purchase)?.limitType);
  if (isOfNow) Mgr.data.Main.Recharge.addPayTimes(purchase.goodType, purchase.goodId);
  tell([MainCmd.RECHARGE_UPDATE, MainCmd.ACTIVITY_RECHARGE_UPDATE]);
  countMoney(purchase);
}

/** The game has begun with the goods of a purchase: the player only hears that they have come. */
export function welcome(purchase: Purchase, items: Items): void {
  Mgr.ani.showAlert(ItemInfo.createItemsI(items).filter(({ id }) => Mgr.cfg.row('Item', id)));
  payWatch.end();
  report(purchase);
}

function report(purchase: Purchase): void {
  const { goodType, priceId } = purchase;
  reportEvent('purchase', {
    activity_content: `${goodType}_${priceId}`,
    activity_name: nameOf(purchase),
    pay_amount: Mgr.cfg.getPrice(priceId),
  });
}

export const nameOf = ({ goodType, goodId, priceId }: Purchase): string =>
  Mgr.cfg.getPricePath(goodType === RechargeEnum.pay_level ? goodId : priceId, goodType);

function countMoney(purchase: Purchase): void {
  const { priceId, pageType, goodId } = purchase;
  if (priceId <= 0) {
    LogUtil.me.log(`客户端展示发货发生错误:${pageType}, ${goodId}`, payWatch);
    return;
  }
  report(purchase);
  const price = Mgr.cfg.getPrice(priceId);
  if (price === 0) return;
  const { User } = Mgr.data;
  if (User.money === 0) reportEvent('First_payment', { First_payment_amount: price });
  User.money += Mgr.cfg.getPricePoint(priceId);
  // It has counted there since it was paid, and may have been told already.
  ofActivity(ActAndFunType.ACT_Reward, (activityId) => controllers.offers.getActivityMoneyInfo?.(activityId))();
  updateTierDot();
}
