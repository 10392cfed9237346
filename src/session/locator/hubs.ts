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
