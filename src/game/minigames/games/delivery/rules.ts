import type { Cfg } from '../../../../core/config/tables';
import { Ease, type EaseFunction } from '../../../../engine/display/ease';
import type { Roll } from '../../run/random';
import { BED, CARS, type Point, wayFrom } from './places';

/** Milliseconds. */
const [LIFT, FALL, STEP, HOP] = [300, 300, 150, 300];
/** Of a car, for each point of its way. */
const DRIVE = 2;
const BELT = 400;

export type DeliveryLevel = Cfg<'HGSendLevel'>;
export interface Field {
  readonly place: number;
  readonly flower: number;
  stock: number;
  level: number;
  /** Seconds since it last sent. */
  beat: number;
}
export interface Order {
  readonly flower: number;
  readonly need: number;
  has: number;
  coming: number;
}

/** Something on its way past some points. */
export class Flight {
  private readonly times: number[];

  constructor(
    readonly flower: number,
    private readonly points: readonly Point[],
    start: number,
    legs: readonly number[],
    /** What comes when it has arrived. */
    readonly land: (now: number) => void,
    /** Of the last leg. */
    private readonly fall: EaseFunction = Ease.linear,
  ) {
    let time = start;
    this.times = [start, ...legs.map((ms) => (time += ms))];
  }

  get end(): number {
    return this.times.at(-1)!;
  }

  /** Nowhere before it starts. */
  at(now: number): Point | undefined {
    const next = this.times.findIndex((time) => time > now);
    if (next === 0) return undefined;
    if (next < 0) return this.points.at(-1);
    const passed = (now - this.times[next - 1]) / (this.times[next] - this.times[next - 1]);
    const way = next === this.points.length - 1 ? this.fall(passed) : passed;
    const [from, to] = [this.points[next - 1], this.points[next]];
    return { x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way };
  }
}

export class Car {
  order?: Order;
  /** On its way out or back. */
  drive?: Flight;

  constructor(
    readonly index: number,
    readonly price: number,
    public isOpen: boolean,
  ) {}

  at(now: number): Point {
    return this.drive?.at(now) ?? CARS[this.index].spot;
  }

  /** Only a car that stands at its place takes flowers. */
  wants(flower: number): boolean {
    const { order, drive } = this;
    return !drive && order?.flower === flower && order.has + order.coming < order.need;
  }
}

/** Fields send flowers to cars, whose coins make the fields better. Times are those of any one clock (ms). */
export class Delivery {
  readonly fields: readonly Field[];
  readonly cars: readonly Car[];
  readonly flights = new Set<Flight>();
  coins = 0;
  /** All coins that came in. */
  earned = 0;
  finished = 0;
  hasPicker: boolean;
  hasSender: boolean;
  /** Grows with each change of coins and stocks. */
  changes = 0;
  private beat = 0;

  constructor(
    readonly level: DeliveryLevel,
    private readonly roll: Roll,
  ) {
    this.fields = level.farms.map((place) => ({
      place,
      flower: level.farmFlowers[place],
      stock: 0,
      level: 0,
      beat: 0,
    }));
    this.cars = level.carCost.map((price, i) => new Car(i, price, price === 0));
    this.hasPicker = level.flowerNpcCost === 0;
    this.hasSender = level.sendNpcCost === 0;
    for (const car of this.cars) this.refill(car);
  }

  get isWon(): boolean {
    return this.earned >= this.level.finishCoin && this.finished >= this.level.finishOrder;
  }

  /** Once a second. */
  tick(now: number): void {
    const { level, hasPicker } = this;
    const [pass, count] = hasPicker
      ? [level.getPassAfter, level.getCountAfter]
      : [level.getPassBefore, level.getCountBefore];
    for (const field of this.fields) {
      if (this.beat === 0) this.harvest(field, now, count, (pass * 1000) / count);
      if (field.beat === 0) this.send(field, now);
      field.beat = (field.beat + 1) % level.fsPass[field.level];
    }
    this.beat = (this.beat + 1) % pass;
  }

  /** All fields are harvested with the next second. */
  hurry(): void {
    this.beat = 0;
  }

  /** All that has arrived by now. What follows from it begins when it arrived. */
  update(now: number): void {
    for (const flight of this.flights) {
      if (flight.end > now) continue;
      this.flights.delete(flight);
      flight.land(flight.end);
    }
    for (const { drive } of this.cars) if (drive && drive.end <= now) drive.land(drive.end);
  }

  /** Flowers go from the bed to the field's stock. */
  harvest(field: Field, now: number, count = 1, pause = 0): void {
    const { flower: start, stock } = BED(field.place);
    const top = { x: (start.x + stock.x) / 2 + 50, y: start.y - 50 };
    for (let i = 0; i < count; i++) {
      const land = () => {
        field.stock++;
        this.changes++;
      };
      this.fly(field.flower, [start, top, stock], now + i * pause, [LIFT, FALL], land, Ease.bounceOut);
    }
  }

  private send(field: Field, now: number): void {
    const { fsCount, speedAfter, speedBefore } = this.level;
    const pace = BELT / (this.hasSender ? speedAfter : speedBefore);
    const { belt, dump } = wayFrom(field.place);
    const legs = belt.slice(1).map((to, i) => distance(belt[i], to) * pace);
    const toDump = distance(belt.at(-1)!, dump) * pace;
    for (let i = 0; i < fsCount[field.level] && field.stock > 0; i++) {
      field.stock--;
      this.changes++;
      this.fly(field.flower, belt, now + i * STEP, legs, (then) => {
        const car = this.cars.find((one) => one.wants(field.flower));
        if (car) this.give(car, field.flower, belt.at(-1)!, then);
        else this.fly(field.flower, [belt.at(-1)!, dump], then, [toDump]);
      });
    }
  }

  private give(car: Car, flower: number, from: Point, now: number): void {
    const order = car.order!;
    order.coming++;
    this.fly(flower, [from, CARS[car.index].load], now, [HOP], (then) => {
      const coins = this.level.orderPer[this.level.farmFlowers.indexOf(flower)];
      order.coming--;
      order.has++;
      this.coins += coins;
      this.earned += coins;
      this.changes++;
      if (order.has < order.need) return;
      this.finished++;
      car.order = undefined;
      this.leave(car, then);
    });
  }

  /** Drives off, and comes back with another order. */
  private leave(car: Car, now: number): void {
    const { spot, exit } = CARS[car.index];
    const way = distance(spot, exit) * DRIVE;
    car.drive = new Flight(0, [spot, exit], now, [way], (gone) => {
      this.refill(car);
      car.drive = new Flight(0, [exit, spot], gone, [way], () => {
        car.drive = undefined;
        this.changes++;
      });
    });
  }

  /** An order for a flower of a field that no other car empties, if there is any. */
  private refill(car: Car): void {
    if (!car.isOpen) return;
    const flowers = this.fields.map(({ flower }) => flower);
    const free = [...flowers];
    for (const { order } of this.cars)
      if (order && free.includes(order.flower)) free.splice(free.indexOf(order.flower), 1);
    const choice = free.length > 0 ? free : flowers;
    const { orderMin, orderMax } = this.level;
    const flower = choice[this.roll(0, choice.length - 1)];
    car.order = { flower, need: this.roll(orderMin, orderMax), has: 0, coming: 0 };
    this.changes++;
  }

  private fly(
    flower: number,
    points: readonly Point[],
    start: number,
    legs: readonly number[],
    land: (now: number) => void = () => {},
    fall?: EaseFunction,
  ): void {
    this.flights.add(new Flight(flower, points, start, legs, land, fall));
  }

  // ---- what coins buy

  /** What the next level of a field costs; nothing at the last one. */
  fieldPrice({ level }: Field): number | undefined {
    return this.level.fsCost[level];
  }

  raise(field: Field): boolean {
    const isPaid = this.pay(this.fieldPrice(field));
    if (isPaid) field.level++;
    return isPaid;
  }

  buyCar(car: Car): boolean {
    if (car.isOpen || !this.pay(car.price)) return false;
    car.isOpen = true;
    this.refill(car);
    return true;
  }

  hire(who: 'hasPicker' | 'hasSender'): boolean {
    const price = who === 'hasPicker' ? this.level.flowerNpcCost : this.level.sendNpcCost;
    if (this[who] || price < 0 || !this.pay(price)) return false;
    this[who] = true;
    return true;
  }

  private pay(price = Number.POSITIVE_INFINITY): boolean {
    if (this.coins < price) return false;
    this.coins -= price;
    this.changes++;
    return true;
  }
}

const distance = (from: Point, to: Point): number => Math.hypot(to.x - from.x, to.y - from.y);
