import { FixedItemId, ItemKind, isUnique, TaskType } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import { refilledWater, type Supply, type SupplyRules } from '../../src/core/session/player/rules';
import { isOpenFlower } from '../../src/game/farm/rules';
import { type Amounts, readAmounts } from './amounts';
import { countWork } from './areas/progression/tasks';
import { noteGain } from './diary';
import type { Player } from './player';
import { privileges } from './privileges';
import { Code, need, Refusal } from './refusal';
import { statePart } from './state';

const SEED = 2_000_000;
const CARD = 1_000_000;
/** The expiry of what never expires. */
const FOR_EVER = -1;
/** A head frame of this type is for ever. */
const LASTING_FRAME = 3;

export const FlowerStatus = { known: 0, unlocked: 1, bred: 2 } as const;

/** One kind of flower, with the seeds of it. */
export interface OwnedFlower {
  level: number;
  count: number;
  seeds: number;
  status: number;
}

interface BagState {
  level: number;
  water: Supply;
  /** Everything that is only counted, currencies and experience among it. */
  items: Record<number, number>;
  flowers: Record<number, OwnedFlower>;
  vases: number[];
  frames: Record<number, { count: number; until: number }>;
  /** Finished arrangements, by recipe. */
  arrangements: Record<number, number>;
}

const START: Amounts = {
  [FixedItemId.Gold]: 500,
  [FixedItemId.Diamond]: 50,
  [FixedItemId.SpeedUp]: 5,
};

/** Enough to breed the first new flower. */
const FIRST_MATERIALS = 3;

const bagState = statePart('bag', (player): BagState => {
  const { tables, now } = player.game;
  const open = <R extends { readonly unlockLv: number }>(rows: readonly R[]) =>
    rows.filter(({ unlockLv }) => unlockLv === 1);
  const materials = tables.rows('Item').filter(({ type }) => type === ItemKind.PlantItem);
  return {
    level: 1,
    water: { amount: tables.number('WaterLimit'), time: now },
    items: { ...START, ...Object.fromEntries(materials.map(({ itemId }) => [itemId, FIRST_MATERIALS])) },
    // A garden begins with flowers that can be planted at once.
    flowers: Object.fromEntries(
      open(tables.rows('Flower')).map(({ flowerId }) => [
        flowerId,
        { level: 1, count: 0, seeds: 0, status: FlowerStatus.bred },
      ]),
    ),
    vases: open(tables.rows('FlowerVase')).map(({ vaseId }) => vaseId),
    frames: {},
    arrangements: {},
  };
});

/** Money that comes or goes is work that tasks count. */
const exchanges: Record<number, ((by: number) => number) | undefined> = {
  [FixedItemId.Gold]: (by) => (by > 0 ? TaskType.goldEarned : 0),
  [FixedItemId.Diamond]: (by) => (by > 0 ? TaskType.diamondsEarned : TaskType.diamondsSpent),
};

/** What a player owns, and the level that grows with it. */
export class Bag {
  constructor(private readonly player: Player) {}

  get state(): BagState {
    return bagState(this.player);
  }

  get level(): number {
    return this.state.level;
  }

  get exp(): number {
    return this.state.items[FixedItemId.Exp] ?? 0;
  }

  get water(): Supply {
    this.refill();
    return this.state.water;
  }

  /** Lets water run up to now. */
  refill(): void {
    const { state, player, game } = this;
    state.water = refilledWater(state.water, privileges(player).vip, (isVip) => this.waterRules(isVip), game.now);
  }

  /** How much of an item the player has. Cards, vases and decorations are owned from 1 on. */
  count(id: number): number {
    const special = this.game.specials[id];
    if (special) return special.count?.(this.player) ?? 0;
    if (id === FixedItemId.Water) return this.water.amount;
    const { state } = this;
    switch (this.kindOf(id)) {
      case ItemKind.Flower:
        return state.flowers[id]?.count ?? 0;
      case ItemKind.Seed:
        return state.flowers[id - SEED]?.seeds ?? 0;
      case ItemKind.FlowerCard:
        return state.flowers[id - CARD]?.status ? 1 : 0;
      case ItemKind.Vase:
        return state.vases.includes(id) ? 1 : 0;
      case ItemKind.HeadFrame: {
        const frame = state.frames[id];
        return frame && (frame.until === FOR_EVER || frame.until > this.game.now) ? frame.count : 0;
      }
      default:
        return state.items[id] ?? 0;
    }
  }

  /** The same of several, as messages carry it. */
  totals(ids: Iterable<number>): Map<number, number> {
    return new Map(Array.from(ids, (id) => [id, this.count(id)]));
  }

  /** Whether a condition of the tables is met: things are owned, anything else is there in the amount. */
  meets(condition: Amounts): boolean {
    return [...readAmounts(condition)].every(([id, count]) => this.count(id) >= (this.isUnique(id) ? 1 : count));
  }

  /** Whether the client is told how much there is of it. */
  hasTotal(id: number): boolean {
    const special = this.game.specials[id];
    return special ? special.count !== undefined : this.kindOf(id) !== 0;
  }

  isUnique(id: number): boolean {
    return isUnique(this.kindOf(id));
  }

  /** Everything that the client is told of. What can be owned once is its own from the first word on. */
  get all(): number[] {
    const ids = this.game.tables.rows('Item').map(({ itemId }) => itemId);
    return ids.filter((id) => this.hasTotal(id) && (!this.isUnique(id) || this.count(id) > 0));
  }

  /** The flower itself, its seed or its card name the flower. */
  flower(id: number): OwnedFlower | undefined {
    const kind = this.kindOf(id);
    return this.state.flowers[kind === ItemKind.Seed ? id - SEED : kind === ItemKind.FlowerCard ? id - CARD : id];
  }

  /** Whether the player can sow the flower. */
  grows({ flowerId, unlockLv }: Cfg<'Flower'>): boolean {
    const flower = this.flower(flowerId);
    return flower?.status === FlowerStatus.bred && isOpenFlower(unlockLv, this.level, flower);
  }

  give(items: Amounts, times = 1): void {
    for (const [id, count] of readAmounts(items, times)) this.change(id, count);
  }

  add(id: number, count: number): void {
    this.give({ [id]: count });
  }

  /** Takes what something costs, or refuses. */
  pay(items: Amounts, times = 1): void {
    for (const [id, count] of readAmounts(items, times)) this.take(id, count);
  }

  take(id: number, count: number): void {
    if (!(this.count(id) >= count)) throw new Refusal(Code.items, [id]);
    this.change(id, -count);
  }

  addArrangements(recipe: number, count: number): void {
    const { arrangements } = this.state;
    const total = (arrangements[recipe] ?? 0) + count;
    need(total >= 0, Code.items);
    if (total) arrangements[recipe] = total;
    else delete arrangements[recipe];
  }

  private get game() {
    return this.player.game;
  }

  private waterRules(isForVip: boolean): SupplyRules {
    const { tables } = this.game;
    const [minutes, step] = tables.setting('Water').split(',').map(Number);
    return {
      limit: tables.number(isForVip ? 'VipWaterLimit' : 'WaterLimit'),
      interval: minutes * 60_000,
      step,
    };
  }

  private kindOf(id: number): number {
    return this.game.tables.row('Item', id)?.type ?? 0;
  }

  private change(id: number, by: number): void {
    const special = this.game.specials[id];
    const kind = this.kindOf(id);
    if (special) special.add(this.player, by);
    else if (id === FixedItemId.Water) this.water.amount += by;
    else if (kind) this.changeKept(id, kind, by);
    if (this.hasTotal(id)) this.player.changed.add(id);
    noteGain(this.player, id, by);
    const work = by && exchanges[id]?.(by);
    if (work) countWork(this.player, work, Math.abs(by), id);
    if (id === FixedItemId.Exp) this.grow();
  }

  private changeKept(id: number, kind: number, by: number): void {
    const { state } = this;
    if (kind === ItemKind.Flower) this.known(id).count += by;
    else if (kind === ItemKind.Seed) this.known(id - SEED).seeds += by;
    else if (kind === ItemKind.FlowerCard) this.known(id - CARD).status ||= FlowerStatus.unlocked;
    else if (kind === ItemKind.Vase) state.vases = [...new Set([...state.vases, id])];
    else if (kind === ItemKind.HeadFrame) this.addFrame(id, by);
    else state.items[id] = (state.items[id] ?? 0) + by;
  }

  private known(flowerId: number): OwnedFlower {
    return (this.state.flowers[flowerId] ??= { level: 1, count: 0, seeds: 0, status: FlowerStatus.known });
  }

  private addFrame(id: number, by: number): void {
    const { tables, now } = this.game;
    const seconds = tables.row('Item', id)?.expireTime ?? 0;
    const lasts = tables.row('HeadFrame', id)?.headFrameType === LASTING_FRAME || seconds <= 0;
    const count = this.count(id) + by;
    this.state.frames[id] = { count, until: lasts ? FOR_EVER : now + seconds * 1000 };
  }

  /** The flowers and vases that the player's level brings, also those that came into the game after he had reached it. */
  takeNew(): void {
    const { tables, now } = this.game;
    const isDue = (row: { readonly unlockLv: number; readonly displayTime: number }) =>
      row.unlockLv > 0 && row.unlockLv <= this.level && row.displayTime * 1000 <= now;
    const ids = [
      ...tables.rows('Flower').flatMap((row) => (isDue(row) ? row.cardId : [])),
      ...tables.rows('FlowerVase').flatMap((row) => (isDue(row) ? row.vaseId : [])),
    ];
    for (const id of ids) if (this.count(id) === 0) this.add(id, 1);
  }

  /** Reaches the levels that the experience is enough for, and takes what each of them brings. */
  private grow(): void {
    const { state } = this;
    const { tables } = this.game;
    for (let next = tables.row('UserLevel', state.level + 1); next && next.exp <= this.exp; ) {
      const { level } = next;
      state.level = level;
      countWork(this.player, TaskType.levelled, 1);
      this.game.reached(this.player, level);
      this.takeNew();
      this.give(next.rewardItems);
      next = tables.row('UserLevel', state.level + 1);
    }
  }
}
