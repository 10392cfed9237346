import type { Cfg } from '../../config/tables';
import { BaseData } from '../../ui/mvc/baseData';
import { makeAll, makersOf } from '../features';
import { CircleGiftData } from '../models/circleGiftData';
import { FlowerActData } from '../models/flowerActData';
import { LuckTurnData } from '../models/luckTurnData';
import { SevenDayData } from '../models/sevenDayData';
import { TrainGiftData } from '../models/trainGiftData';

/** The models of recurring offers. Features add them here. */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface OfferModels {}

const Offers = BaseData as unknown as new (name: string) => BaseData & OfferModels;

/** The recurring offers and the farm fight. What no feature has brought yet forgets what it is told. */
export class CommonActivityHub extends Offers {
  readonly CircleGift = new CircleGiftData();
  readonly SevenDay = new SevenDayData();
  readonly FlowerAct = new FlowerActData();
  readonly TrainGift = new TrainGiftData();
  readonly LuckTurn = new LuckTurnData();
  readonly PlantingMoney = {
    ClearBuy(): void {},
    SetBuy(_id: number): void {},
    ClearGetted(): void {},
    SetGetted(_id: number): void {},
    IsGetted: (_id: number): boolean => false,
    IsBuy: (_type: number): boolean => false,
  };
  readonly FarmFighting = { Power: 0, IsInFarm: false, IsInHome: false, visitId: 0 };
  /** The first-recharge offers, in their order. */
  readonly Ids: readonly number[] = [10008, 10012, 10013];
  /** The offers that are finished. */
  CompleteId: number[] = [];
  /** Until the first screens have dealt with the first-recharge offer. */
  IsInit = true;

  constructor(name: string) {
    super(name);
    Object.assign(this, makeAll(makersOf('offers')));
  }

  CheckFirstComplete(): void {}
}

/** The guide of new players: until it is built, no step ever runs. */
export class GuideHub extends BaseData {
  guideId = 0;
  /** The step that runs. */
  currentCfg?: Cfg<'Guide'>;
  /** Steps are tried out and not reported. */
  isTest = false;
  setPB(_progress: readonly unknown[]): void {}
  /** The step that begins at login; it becomes the current one. */
  checkLoginStart(): object | undefined {
    return undefined;
  }
  checkLevelup(_level: number): boolean {
    return false;
  }
  startupWeak(_guideId: number): void {}
  /** Runs a guide from one of its steps without reporting it. */
  startTest(_guideId: number, _step: number): void {}
  /** Begins the guide of a task with its first step. */
  startTaskGuide(_guideId: number): void {}
}
