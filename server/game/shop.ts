import type { Cfg } from '../../src/core/config/tables';
import { boughtWith, type Good, type RowOf, type Sale, saleOf } from '../../src/game/commerce/purchase/goods';
import { isOnSale, leftOf } from '../../src/game/commerce/shops/offer';
import { secret } from '../login/accounts';
import type { Asked, Bill, Delivered, Ordered, Shop } from '../login/payments';
import { readAmounts } from './amounts';
import { countPayment } from './areas/commerce/dailyRecharge';
import { countSpending, isLasting } from './events';
import type { GameServer } from './gameServer';
import { ruleOf } from './goodRules';
import type { Player } from './player';
import { type Order, purchases, salesOf, wasBought } from './purchases';
import { Code, need, Refusal, tried } from './refusal';
import { countSale, soldOf } from './sales';
import { spending } from './spending';

const DAY = 86_400_000;
/** How long (ms) an order can be paid, and how long it is remembered. */
const OPEN = DAY;
const MEMORY = 60 * DAY;
/** So many orders may wait to be paid: nobody has ever begun more in earnest. */
const MOST_UNPAID = 100;

const rowsOf =
  ({ game }: Player): RowOf =>
  (table, id) =>
    game.tables.row(table, id);

export const saleFor = (player: Player, good: Good): Sale | undefined => saleOf(rowsOf(player), good);

function contentOf(player: Player, good: Good): Record<number, number> {
  const { rewards, extras, times } = boughtWith(rowsOf(player), good, wasBought(player, good));
  return Object.fromEntries(readAmounts([...Array.from({ length: times }, () => rewards).flat(), ...extras]));
}

/** The price of a good that the player can buy now. */
function priceFor(player: Player, good: Good): Cfg<'PaymentPrice'> {
  const { bag, game } = player;
  const sale = saleFor(player, good);
  const price = sale && game.tables.row('PaymentPrice', sale.rechargeId);
  need(price, Code.locked);
  need(isOnSale(sale, game.now), Code.over);
  need(leftOf(sale, soldOf(salesOf(player, good.goodType), good.goodId, sale, game.now), bag) > 0, Code.spent);
  need(ruleOf(good).isOpen?.(player, good) ?? true, Code.locked);
  return price;
}

/** Gives the goods of an order that is paid, once. */
export function deliver(player: Player, order: Order): void {
  if (order.items) return;
  const sale = saleFor(player, order);
  const items = sale ? contentOf(player, order) : order.content;
  player.bag.give(items);
  ruleOf(order).done?.(player, order);
  // What was paid yesterday takes nothing from today.
  const { paid = player.game.now } = order;
  countSale(salesOf(player, order.goodType), order.goodId, sale ?? { rewardItems: [] }, paid);
  spending(player).points += order.points;
  countMoney(player, order, paid);
  order.items = items;
}

/** The money counts at once: the event for which it was spent may end before the goods come. */
function notePaid(player: Player, order: Order): void {
  if (order.paid) return;
  order.paid = player.game.now;
  countMoney(player, order, order.paid);
}

function countMoney(player: Player, order: Order, paid: number): void {
  if (order.isCounted) return;
  order.isCounted = true;
  countSpending(player, order.price);
  countPayment(player, order.price, paid);
}

/** What the game sells for money, as the payment service knows it. Each player's orders are kept with him. */
export class GameShop implements Shop {
  constructor(private readonly game: GameServer) {}

  order(playerId: number, good: Good, isFree: boolean): Ordered {
    const owner = this.game.player(playerId);
    need(!owner || this.hasRoom(owner, good), Code.spent);
    return this.game.act(playerId, (player) => {
      const { priceRMB: price, accumulate: points } = priceFor(player, good);
      const { now } = this.game;
      const { orders } = purchases(player);
      const unpaid = Object.keys(orders).filter((orderNo) => !orders[orderNo].paid);
      const isOver = (orderNo: string) => orders[orderNo].made + MEMORY < now;
      // One more is to come.
      const spare = [...Object.keys(orders).filter(isOver), ...unpaid.slice(0, -(MOST_UNPAID - 1))];
      for (const orderNo of spare) delete orders[orderNo];
      let place = now;
      while (numberOf(playerId, place) in orders) place++;
      const content = contentOf(player, good);
      const order: Order = { ...good, price, points, content, ticket: secret(), made: now };
      orders[numberOf(playerId, place)] = order;
      if (isFree) {
        notePaid(player, order);
        deliver(player, order);
      }
      return { bill: this.bill(player, numberOf(playerId, place), order), rewardItems: content };
    });
  }

  pay(orderNo: string, ticket: string): boolean {
    const playerId = Number(orderNo.split('-')[0]);
    const player = this.game.player(playerId);
    const order = player && purchases(player).orders[orderNo];
    if (order?.ticket !== ticket) return false;
    if (!order.paid && !this.canPay(player!, order)) return false;
    this.game.act(playerId, (player) => notePaid(player, purchases(player).orders[orderNo]));
    return true;
  }

  /** Nobody pays for the things of an event that has ended meanwhile, nor for more than he can have. */
  private canPay(player: Player, order: Order): boolean {
    const isWorthIt = Object.keys(order.content).every((entityID) => isLasting(player, { entityID }));
    return isWorthIt && this.hasRoom(player, order);
  }

  /**
   * Several orders may have been made for what can be had once: when one is paid, the others no longer can be, nor is there
   * another one while its goods are on their way.
   */
  private hasRoom(player: Player, order: Good & { made?: number }): boolean {
    const isRival = ({ goodType, goodId, paid, items }: Order) =>
      goodType === order.goodType && goodId === order.goodId && paid && (!items || paid >= (order.made ?? Infinity));
    if (!Object.values(purchases(player).orders).some(isRival)) return true;
    // As it would be once he has all that he has paid for. Nothing comes of the trial: this refusal ends it.
    const end = new Refusal(0);
    try {
      return this.game.act(player.id, (player): boolean => {
        for (const other of Object.values(purchases(player).orders)) if (other.paid) deliver(player, other);
        priceFor(player, order);
        throw end;
      });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return error === end;
    }
  }

  /** The goods come when the client asks for them, so that it hears of them first and of the totals after. */
  deliver(playerId: number, asked: readonly Asked[]): Delivered[] {
    return asked.flatMap(({ orderNo, proof }) => {
      const handOver = (player: Player) => this.handOver(player, orderNo, proof);
      return tried(() => this.game.act(playerId, handOver)) ?? [];
    });
  }

  unpaid(): Bill[] {
    const since = this.game.now - OPEN;
    return [...this.game.everybody].flatMap((player) =>
      Object.entries(purchases(player).orders)
        .filter(([, order]) => !order.paid && order.made >= since && this.canPay(player, order))
        .map(([orderNo, order]) => this.bill(player, orderNo, order)),
    );
  }

  settled(): Promise<void> {
    return this.game.saved();
  }

  private handOver(player: Player, orderNo: string, proof?: string): Delivered[] {
    const order = purchases(player).orders[orderNo];
    if (proof && proof === order?.ticket) notePaid(player, order);
    if (!order?.paid) return [];
    deliver(player, order);
    // The client counts them now, whatever it was told before: the totals that follow are right again.
    for (const id of Object.keys(order.items!).map(Number)) if (player.bag.hasTotal(id)) player.changed.add(id);
    return [{ orderNo, rewardItems: order.items!, paid: order.paid, isKnown: order.isKnown }];
  }

  private bill(player: Player, orderNo: string, order: Order): Bill {
    const { tables } = this.game;
    const sale = saleFor(player, order);
    const name = sale?.giftNameDes || tables.row('PaymentPrice', sale?.rechargeId ?? 0)?.name;
    const { price, ticket } = order;
    return { orderNo, price, ticket, name: String(tables.row('ClientCn', name ?? '')?.value ?? '') };
  }
}

const numberOf = (playerId: number, place: number) => `${playerId}-${place}`;
