import type { Cfg } from '../../../../core/config/tables';
import { draw, type Roll } from '../../run/random';

export const PLOTS = 4;
/** Where boats lie, the first one in front; where they come from and where they go (points of the screen). */
const BERTHS = [
  { x: 194, y: 439 },
  { x: 474, y: 329 },
];
const SPAWNS = [
  { x: 754, y: 219 },
  { x: 1034, y: 109 },
];
const EXIT = { x: -366, y: 659 };
/** Milliseconds for each point of the way. */
const PACE = 2;
/** How long a farm shows that nobody wants its flower (ms). */
const REFUSAL = 1000;

type Point = typeof EXIT;
export type HarbourLevel = Cfg<'HGShipLevel'>;

export interface Plot {
  isOpen: boolean;
  readonly price: number;
  /** When it can be picked again. */
  ready: number;
}
export interface Farm {
  /** Its place on the screen. */
  readonly place: number;
  readonly flower: number;
  /** How long a plot rests after it was picked (ms). */
  readonly rest: number;
  readonly plots: readonly Plot[];
  refusedUntil: number;
}
export interface Order {
  readonly flower: number;
  /** Flowers still to be loaded, and those of them that are on their way. */
  left: number;
  coming: number;
}

/** It sails to its berth, waits there for its order, and leaves. */
export class Boat {
  private from: Point;
  private to: Point;
  private start = 0;
  private arrival = 0;
  /** How long it waits, and until when. */
  private deadline: number;

  constructor(
    readonly orders: readonly Order[],
    readonly reward: number,
    private readonly wait: number,
    place: number,
    now: number,
  ) {
    this.from = this.to = SPAWNS[place];
    this.sail(BERTHS[place], now);
    this.deadline = this.arrival + wait;
  }

  sail(to: Point, now: number): number {
    this.from = this.at(now);
    this.to = to;
    this.start = now;
    this.arrival = now + Math.hypot(to.x - this.from.x, to.y - this.from.y) * PACE;
    return this.arrival;
  }

  at(now: number): Point {
    const way = this.arrival > this.start ? Math.min(1, (now - this.start) / (this.arrival - this.start)) : 1;
    return { x: this.from.x + (this.to.x - this.from.x) * way, y: this.from.y + (this.to.y - this.from.y) * way };
  }

  isDocked(now: number): boolean {
    return now >= this.arrival && this.to !== EXIT;
  }

  /** The share of its wait that is left. */
  patience(now: number): number {
    return Math.max(0, (this.deadline - now) / this.wait);
  }

  get isLoaded(): boolean {
    return this.orders.every(({ left }) => left === 0);
  }
}

/** A flower on its way to a boat. */
export interface Load {
  readonly boat: Boat;
  readonly order: Order;
}

/** Farms grow flowers, boats come for them, and their coins open more plots. Times are those of any one clock (ms). */
export class Harbour {
  readonly farms: readonly Farm[];
  /** Boats at their berths or on the way there, the first one in front. */
  readonly line: Boat[] = [];
  private away: { boat: Boat; back: number }[] = [];
  coins = 0;
  /** Boats that left with all that they wanted. */
  loaded = 0;

  constructor(
    private readonly level: HarbourLevel,
    private readonly roll: Roll,
  ) {
    this.farms = level.farm.map((place, i) => {
      const prices = level.farmIndex[i].split(',').map(Number);
      const plots = prices.map((price) => ({ isOpen: price === 0, price, ready: 0 }));
      return { place, flower: level.farmFlower[i], rest: level.flowerTime[i] * 1000, plots, refusedUntil: 0 };
    });
  }

  /** All boats that can be seen. */
  get boats(): Boat[] {
    return [...this.away.map(({ boat }) => boat), ...this.line];
  }

  get isWon(): boolean {
    return this.coins >= this.level.needCoin && this.loaded >= this.level.needOrder;
  }

  start(now: number): void {
    for (const _ of BERTHS) this.call(now);
  }

  /** Boats that waited too long leave, and for each that is out of sight another one comes. */
  update(now: number): void {
    this.leave(
      this.line.filter((boat) => boat.isDocked(now) && boat.patience(now) === 0),
      now,
    );
    const gone = this.away.filter(({ back }) => now >= back);
    this.away = this.away.filter(({ back }) => now < back);
    for (const _ of gone) this.call(now);
  }

  canPick({ isOpen, ready }: Plot, now: number): boolean {
    return isOpen && now >= ready;
  }

  /** Takes a plot's flower for the first boat that wants it. The plot rests in any case. */
  pick(farm: Farm, plot: Plot, now: number): Load | undefined {
    plot.ready = now + farm.rest;
    for (const boat of this.line) {
      if (!boat.isDocked(now)) continue;
      const order = boat.orders.find(({ flower, left, coming }) => flower === farm.flower && left > coming);
      if (!order) continue;
      order.coming++;
      return { boat, order };
    }
    farm.refusedUntil = now + REFUSAL;
    return undefined;
  }

  /** The flower has come to its boat. Answers whether that has all now: then it pays. */
  land({ boat, order }: Load, now: number): boolean {
    order.coming--;
    order.left--;
    if (!boat.isLoaded) return false;
    this.coins += boat.reward;
    this.loaded++;
    if (this.line.includes(boat)) this.leave([boat], now);
    return true;
  }

  unlock(plot: Plot): boolean {
    if (this.coins < plot.price) return false;
    this.coins -= plot.price;
    plot.isOpen = true;
    return true;
  }

  private call(now: number): void {
    const { maxFlower, maxCount, farmFlower, getCoin, shipTime } = this.level;
    const rest = [...new Set(farmFlower)];
    const kinds = Math.min(rest.length, this.roll(1, maxFlower));
    const orders = Array.from({ length: kinds }, () => ({ flower: draw(rest, this.roll), left: 1, coming: 0 }));
    for (let i = kinds; i < maxCount; i++) orders[this.roll(0, kinds - 1)].left++;
    const reward = orders.reduce((sum, { flower, left }) => sum + left * getCoin[farmFlower.indexOf(flower)], 0);
    this.line.push(new Boat(orders, reward, shipTime * 1000, this.line.length, now));
  }

  /** Those that leave together come back together. Whoever stays moves up. */
  private leave(boats: readonly Boat[], now: number): void {
    const back = Math.max(...boats.map((boat) => boat.sail(EXIT, now)));
    for (const boat of boats) {
      this.line.splice(this.line.indexOf(boat), 1);
      this.away.push({ boat, back });
    }
    if (boats.length > 0 && this.line.length > 0) this.line[0].sail(BERTHS[0], now);
  }
}
