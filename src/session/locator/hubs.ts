import type { Cfg } from '../../config/tables';
import { BaseData } from '../../ui/mvc/baseData';
import { CircleGiftData } from '../models/circleGiftData';
import { FlowerActData } from '../models/flowerActData';
import { LuckTurnData } from '../models/luckTurnData';
import { SevenDayData } from '../models/sevenDayData';
import { TrainGiftData } from '../models/trainGiftData';

/** The recurring offers and the farm fight. What no feature has brought yet forgets what it is told. */
export class CommonActivityHub extends BaseData {
  readonly CircleGift = new CircleGiftData();
  readonly SevenDay = new SevenDayData();
  readonly FlowerAct = new FlowerActData();
  readonly TrainGift = new TrainGiftData();
  readonly LuckTurn = new LuckTurnData();
  readonly BigMonthCard = {
    GetPoint: (_activityId: number): number => 0,
    SetPoint(_activityId: number, _points: number): void {},
    /** Whether the card that is paid for is owned. */
    GetState: (_activityId: number): boolean => false,
    SetState(_activityId: number, _isOwned: boolean): void {},
    IsGettedReward: (_activityId: number, _type: number, _tierId: number): boolean => false,
  };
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
