import { FIELD_PLOTS } from '../../core/config/mapIds';
import { jsonList } from '../../core/framework/text/json';
import { serverTime } from '../../core/framework/time/serverTime';
import type { Plant } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { Busy } from '../../core/session/requests/busy';
import {
  type Crop,
  canClear,
  canFreeSpeed,
  canReap,
  canSow,
  canSpeed,
  canSteal,
  canWater,
  leftHarvests,
  levelValue,
} from './rules';

/** What a plot shows. */
export const PlotStyle = { nothing: -1, dry: 0, growing: 1, ripe: 2 } as const;

/** What is known of one plot of the garden on screen. */
export class FarmInfo implements Crop {
  itemId = 0;
  harvestTime = 0;
  harvestNum = 0;
  harvestCount = 0;
  status = 0;
  level = 0;
  stealInfo: number[] = [];
  /** This player has tried the crop already. */
  haveSteal = false;
  magicId = 0;
  isWaiting = false;

  constructor(
    public farmId: number,
    public locked = true,
  ) {}

  /** The server only tells of open plots. */
  setPB(plant: Plant): void {
    this.farmId = plant.decorId;
    this.harvestTime = plant.harvestTime;
    this.itemId = plant.itemId;
    this.harvestNum = plant.harvestNum;
    this.harvestCount = plant.harvestCount;
    this.status = plant.status;
    this.level = plant.level;
    this.magicId = plant.variationId;
    if (plant.stealInfo) this.stealInfo = jsonList(plant.stealInfo);
    this.haveSteal = false;
    this.locked = false;
  }

  clear(): void {
    this.harvestTime = 0;
    this.itemId = 0;
    this.level = 0;
    this.status = 0;
    this.harvestNum = 0;
    this.stealInfo = [];
  }

  addStealId(playerId: number): void {
    if (!this.stealInfo.includes(playerId)) this.stealInfo.push(playerId);
  }

  get isWaterRequest(): boolean {
    return Busy.sent('C_PLANT_WATER').some(({ decorIds }) => decorIds.includes(this.farmId));
  }

  /** A `PlotStyle`. */
  get plotStyle(): number {
    if (this.locked || (this.status === 0 && this.itemId === 0)) return PlotStyle.nothing;
    if (this.status === 0) return PlotStyle.dry;
    if (this.harvestTime < serverTime()) return PlotStyle.ripe;
    return this.canGrow ? PlotStyle.growing : PlotStyle.nothing;
  }

  get canSow(): boolean {
    return canSow(this);
  }
  get canWater(): boolean {
    return canWater(this);
  }
  get canReap(): boolean {
    return canReap(this, serverTime());
  }
  get canClear(): boolean {
    return canClear(this, serverTime());
  }
  get canSpeed(): boolean {
    return canSpeed(this, serverTime());
  }
  get canFreeSpeed(): boolean {
    return canFreeSpeed(this, serverTime());
  }
  get canSteal(): boolean {
    return !this.haveSteal && canSteal(this, this.quality, serverTime());
  }

  /** It shows what research has brought. */
  get isTechnology(): boolean {
    return this.farmId > FIELD_PLOTS;
  }

  get leftHarvestCount(): number {
    return leftHarvests(this, this.harvestNum);
  }

  private get quality() {
    return Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', this.itemId)?.quality ?? 0);
  }

  /** Whether the flower has a time to grow at its level: the player's own, or in a friend's garden that of the crop. */
  private get canGrow(): boolean {
    const { Bag, Home } = Mgr.data.Main;
    const level = Home.isHome ? Bag.getFlower(this.itemId)?.level : this.level;
    return !!level && !Number.isNaN(levelValue(this.quality?.interval ?? [], level));
  }
}
