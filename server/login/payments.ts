import type { DeliverResponse, PrePayParams, PrePayResponse, Reply } from '../../src/core/platform/service/records';
import type { Good } from '../../src/game/commerce/purchase/goods';
import { Code, Refusal } from '../game/refusal';
import { type Call, parse, type Route } from '../http';
import { counterPage } from './counterPage';

/** An order, as the player gets to see it where he pays. */
export interface Bill {
  readonly orderNo: string;
  readonly name: string;
  /** In yuan. */
  readonly price: number;
  /** Whoever pays shows it. */
  readonly ticket: string;
}

export interface Ordered {
  readonly bill: Bill;
  /** What it brings, by item. */
  readonly rewardItems: Record<string, number>;
}

/** An order that the client asks for. Some platforms prove to the client alone that it was paid. */
export interface Asked {
  readonly orderNo: string;
  readonly proof?: string;
}

export type Delivered = NonNullable<DeliverResponse['data']>[number];

/** What the game sells. */
export interface Shop {
  /** Refuses what the player can't buy now. */
  order(playerId: number, good: Good, isFree: boolean): Ordered;
  /** The payment platform says that an order is paid. */
  pay(orderNo: string, ticket: string): boolean;
  /** Those of the player's orders that are paid, with their goods. */
  deliver(playerId: number, asked: readonly Asked[]): Delivered[];
  unpaid(): Bill[];
  /** Done once nothing of it can get lost any more. */
  settled(): Promise<void>;
}

/** The login service, as far as payments need it. */
interface Desk {
  /** Test mode: purchases of the type "base" need no payment. */
  readonly isOpenGM: boolean;
  readonly shop: Shop | null;
  playerOfToken(token: string): number | undefined;
  sign(texts: string[]): string;
}

const REFUSED = 2;
/** No client waits for more orders at once. */
const MOST_ORDERS = 100;
const CLOSED = '商品暂时不能购买';
/** The type of a purchase that costs nothing. */
const FREE = 'base';

/** Takes the place of the payment services: it makes orders, hears that they are paid, and has the game deliver them. */
export class Payments {
  constructor(private readonly desk: Desk) {}

  readonly routes: Record<string, Route> = {
    'api/payment/create': (call) => this.create(call),
    'api/payment/paid': (call) => this.paid(call),
    'api/payment/deliver': (call) => this.deliver(call),
    counter: (call, response) => {
      response.setHeader('Content-Type', 'text/html; charset=utf-8');
      // No other page may lead somebody to pay without his seeing it.
      response.setHeader('Content-Security-Policy', "frame-ancestors 'none'");
      const orderNo = call.query.get('orderNo');
      const bills = this.desk.shop?.unpaid() ?? [];
      return counterPage(orderNo === null ? bills : bills.filter((bill) => bill.orderNo === orderNo));
    },
  };

  private async create({ query, headers }: Call): Promise<PrePayResponse> {
    const [token, payType, paramsStr] = ['token', 'payType', 'paramsStr'].map((name) => query.get(name) ?? '');
    const { desk } = this;
    const shop = desk.shop;
    const player = desk.playerOfToken(token);
    if (player === undefined || query.get('sign') !== desk.sign([token, payType, paramsStr])) {
      return { code: REFUSED, msg: '登录已经失效' };
    }
    const isFree = payType === FREE;
    const good = goodOf(parse(paramsStr));
    if (!shop || !good || (isFree && !desk.isOpenGM)) return { code: REFUSED, msg: CLOSED };
    try {
      const { bill, rewardItems } = shop.order(player, good, isFree);
      const { orderNo, price, ticket } = bill;
      await shop.settled();
      const code_url = `http://${headers.host}/counter?orderNo=${orderNo}`;
      return { code: 0, data: { orderNo, price, rewardItems, payParams: { ticket, code_url }, times: 1 } };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return { code: REFUSED, msg: error.code === Code.spent ? '已经买到上限了' : CLOSED };
    }
  }

  /** A payment that nobody remembers would be lost, so the platform is answered late. */
  private async paid({ query }: Call): Promise<Reply<never>> {
    const shop = this.desk.shop;
    if (!shop?.pay(query.get('orderNo') ?? '', query.get('ticket') ?? '')) return { code: REFUSED };
    await shop.settled();
    return { code: 0 };
  }

  private async deliver({ query, body, method }: Call): Promise<DeliverResponse> {
    const { token = '', payParams = '', sign = '' } = method === 'POST' ? parse(body) : Object.fromEntries(query);
    const entries = parse(payParams);
    if (!Array.isArray(entries)) return { code: REFUSED, msg: 'payParams' };
    // A POST holds one order and is signed over it, not over the list.
    const signed = method === 'POST' ? JSON.stringify(entries[0]) : payParams;
    const player = this.desk.playerOfToken(token);
    if (player === undefined || sign !== this.desk.sign([token, signed])) return { code: REFUSED, msg: 'token' };
    const asked = entries.slice(0, MOST_ORDERS).map((entry): Asked => {
      const { orderNo, receipt, purchaseToken } = Object(entry);
      return { orderNo: String(orderNo), proof: String(receipt ?? purchaseToken ?? '') };
    });
    const data = this.desk.shop?.deliver(player, asked) ?? [];
    if (data.length > 0) await this.desk.shop?.settled();
    return { code: 0, data };
  }
}

/** What a client sends may be anything. */
function goodOf({ goodId, goodType, itemIds = [], isAnonymous }: Partial<PrePayParams>): Good | null {
  const numbers = [goodId, goodType, ...(Array.isArray(itemIds) ? itemIds : [Number.NaN])];
  if (!numbers.every(Number.isSafeInteger) || itemIds.length > 100) return null;
  return { goodId: goodId!, goodType: goodType!, ids: itemIds, ...(isAnonymous && { isAnonymous: true }) };
}
