import type { SdkPayData } from '../../../core/framework/records/sdkPayData';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import type { Platform_tt } from '../../../core/platform/editions/platforms';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { ClientMgr } from '../../../core/platform/service/clientMgr';
import type { DeliverResponse, PlatformPayRequest, PrePayResponse } from '../../../core/platform/service/records';
import { itemPlace } from '../../../core/session/items/itemPlaces';
import { Mgr } from '../../../core/session/locator/mgr';
import type { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { takeTotals } from '../../../core/session/replies/account';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { guarded } from '../../../engine/display/guard';
import { stage } from '../../../engine/display/stage';
import type { BindTip } from '../../player/info/bindTip';
import { contentOf, nameOf, type Purchase, showPayResult, welcome } from './grant';
import { HeldTotals } from './heldTotals';
import type { Order } from './order';
import { payResultOf } from './payResult';
import { WxMsgPayController } from './wxMsgPayController';

/** Debug builds get their goods without a payment. */
const FREE = 'base';
const MOST_ASKED = 5;

/** The pay types between which the player chooses, where an edition has several. */
const choices: Readonly<Record<string, Readonly<Record<string, string>> | undefined>> = {
  [PlatformEnum.PF_PAZU]: { wx: 'apkPazuWx', ali: 'apkPazuAli' },
  [PlatformEnum.PF_VONQ]: { wx: 'apkVonqWx', ali: 'apkVonqAli' },
};

/** Every purchase, from the tap on a price to the goods. */
export class PurchaseRoad {
  private readonly orders = WxMsgPayController.me;
  private readonly totals = new HeldTotals((itemId) => this.orders.isAwaited(itemId));
  /** Those that were granted in this run: a platform may tell of a payment twice. */
  private readonly delivered = new Set<string>();

  /** The service hasn't answered yet what is to be paid. */
  private isAsking = false;
  /** The order that was paid last, or still is: platforms that name none mean it. */
  private current = '';

  constructor() {
    this.orders.mainCtl = this;
  }

  getPrePayRequest(
    goodId: number,
    goodType: RechargeEnum,
    pageType: RechargePage,
    priceId: number,
    chosenIds?: readonly number[],
    isAnonymous = false,
  ): void {
    // A visitor could lose what he has paid for.
    if (!Mgr.data.User.isAnyBind && !SDKMgr.me.sdk.isBind) {
      askToBind();
      return;
    }
    if (this.isBusy(goodId, goodType)) {
      Msg.promptText(Words.paymentRunning);
      return;
    }
    choosePayType((payType, androidPayType) => {
      const itemIds = chosenIds && [...chosenIds];
      const params = { goodId, goodType, ...(itemIds && { itemIds }), isAnonymous: isAnonymous ? 1 : 0 } as const;
      this.isAsking = true;
      ClientMgr.ins.prePay(payType, params, (reply) => {
        // On a quick line the same button would sell once more.
        stage.turnPage();
        this.isAsking = false;
        const purchase: Purchase = { goodId, goodType, pageType, priceId, ids: itemIds };
        this.onPrePayResult(reply, purchase, payType === FREE, androidPayType);
      });
    });
  }

  private isBusy(goodId: number, goodType: number): boolean {
    const { orders } = this;
    const { platform } = PlatformConfig;
    // These two take one payment after the other.
    const inFront =
      platform === PlatformEnum.PF_ANDROID ? orders.open : platform === PlatformEnum.PF_IOS ? orders.undecided : [];
    const isSame = orders.getRechargeByIdAndType(goodId, goodType) !== undefined;
    return this.isAsking || isSame || inFront.length > 0 || orders.payCount > MOST_ASKED;
  }

  private onPrePayResult(
    reply: PrePayResponse | undefined,
    purchase: Purchase,
    isFree: boolean,
    androidPayType: string,
  ): void {
    const data = reply?.code === 0 ? reply.data : undefined;
    if (!data) {
      // When the question itself got lost, the player has been told.
      if (reply?.code !== -1) Msg.prompt(`下单失败:${reply?.msg ?? ''}`);
      // He may have paid for it elsewhere.
      this.orders.onReturn();
      return;
    }
    if (isFree) {
      showPayResult(purchase, data.rewardItems);
      return;
    }
    const { orderNo, price, payParams } = data;
    const row = Mgr.cfg.row('PaymentPrice', purchase.priceId);
    const { rewards, extras } = contentOf(purchase);
    this.orders.addRecharge({
      ...purchase,
      orderNo,
      price,
      productId: purchase.goodId,
      iosPayId: row?.iosId ?? '',
      items: [...rewards, ...extras].map(({ entityID }) => Number(entityID)).filter((id) => itemPlace(id, 'add')),
      ...newOrder(),
    });
    this.current = orderNo;
    const { iosPayType, platform } = PlatformConfig;
    pay({
      orderNo,
      price,
      payParams,
      playId: row?.payId,
      productName: nameOf(purchase),
      iosPayType,
      iosPayId: row?.iosId,
      honorId: row?.honorId,
      ...(choices[platform] && { androidPayType }),
      ...(platform === PlatformEnum.PF_HONOR && { userId: Mgr.data.User.userId }),
    });
  }

  /** The platform tells what has become of a payment. */
  getPayResult(text: string): void {
    const { isPaid, isTold, productId = 0, price = 0, proof, ...told } = payResultOf(text, PlatformConfig.platform);
    if (isTold) Msg.promptText(Words.paymentFailed);
    const orderNo = told.orderNo || this.current;
    if (!orderNo || this.delivered.has(orderNo)) return;
    const order = this.orders.getRecharge(orderNo) ?? unknownOrder(orderNo, productId, price);
    Object.assign(order.proof, proof);
    if (isPaid === false) this.orders.rest(order);
    else this.orders.start(order, isPaid === true);
  }

  OnPayCanel(): void {
    const order = this.orders.getRecharge(this.current);
    if (order) this.orders.rest(order);
  }

  /** The player is back in the game. Where he pays by a link, nobody else tells that he has done so. */
  onReturn(): void {
    const { orders } = this;
    const order = orders.is_tt_ios_paying && orders.getRecharge(orders.tt_ios_payData?.orderNo ?? '');
    orders.is_tt_ios_paying = false;
    orders.tt_ios_payData = null;
    if (order) orders.start(order, false);
    orders.onReturn();
  }

  checkPayResult(order: SdkPayData): void {
    ClientMgr.ins.onPayResult(order, (reply) => this.onGetPayResult(reply));
  }

  /** Each order is taken out before its goods come: a fault in one of them holds up neither it nor the others. */
  private onGetPayResult(reply: DeliverResponse | undefined): void {
    if (reply?.code !== 0) return;
    for (const { orderNo, rewardItems, paid, isKnown } of reply.data ?? []) {
      const order = this.orders.getRecharge(orderNo);
      if (!order) continue;
      const { productId, price } = order;
      this.orders.removeRecharge(orderNo);
      this.delivered.add(orderNo);
      SDKMgr.me.reportPaySucess(JSON.stringify({ productId, price, orderNo }));
      if (order.goodId) guarded('goods', isKnown ? welcome : showPayResult, null, [order, rewardItems, paid]);
      this.totals.forget(order.items);
    }
  }

  /** Takes the totals that the server tells, and answers those that count at once. */
  holdBack(totals: ReadonlyMap<number, number>): Map<number, number> {
    return this.totals.sift(totals);
  }

  onSecond(): void {
    this.orders.onTimerRun();
    const free = this.totals.release();
    if (free.size > 0) takeTotals(free);
  }
}

/** The device has lost its order, or another one has made it: the service knows what it was for. */
const unknownOrder = (orderNo: string, productId: string | number, price: number): Order => ({
  orderNo,
  productId,
  price,
  goodId: 0,
  goodType: 0,
  pageType: 0,
  priceId: 0,
  iosPayId: '',
  items: [],
  ...newOrder(),
});

function newOrder() {
  const now = serverTime();
  return { made: now, askAt: now, state: 'paying', isPaid: false, loopCount: 0, proof: {} } as const;
}

function askToBind(): void {
  const tip: BindTip = {
    text: clientText(Words.bindBeforeBuying),
    left: { words: clientText(Words.bindAccount), act: () => void Mgr.module.openModule(ModuleId.BindModule) },
    right: { words: clientText(Words.cancel) },
  };
  Mgr.module.openModule(ModuleId.BindTipModule, tip);
}

/** Nothing has begun before the player has chosen: the question may be closed, or never come. */
function choosePayType(go: (payType: string | null, choice: string) => void): void {
  const types = choices[PlatformConfig.platform];
  if (!types) {
    go(PlatformConfig.isOpenGM ? FREE : null, '');
    return;
  }
  const chosen = (choice: string) => choice in types && go(types[choice], choice);
  Mgr.module.openModule(ModuleId.PayTypeSelectModule, [chosen]);
}

/** Leads the player to where he pays. */
function pay(request: PlatformPayRequest): void {
  const { platform } = Mgr.plat;
  if (PlatformConfig.platform !== PlatformEnum.PF_TT || !platform.isIos) Mgr.plat.pay(request);
  else if ((platform as Platform_tt).isNovelapp) {
    Mgr.module.openModule(ModuleId.TtIospayModule, { ...request, iosPayType: '3' });
  } else Mgr.plat.pay({ ...request, iosPayType: '4' });
}
