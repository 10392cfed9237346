import type { Cfg } from '../../config/tables';
import type { Flowerbed, MY_TASK, Plant } from '../../net/messages';
import { BaseData } from '../../ui/mvc/baseData';
import { CircleGiftData } from '../models/circleGiftData';
import { FlowerActData } from '../models/flowerActData';
import { HunddadAdurorData } from '../models/hunddadAdurorData';
import { LuckTurnData } from '../models/luckTurnData';
import { PKData } from '../models/pkData';
import { SevenDayData } from '../models/sevenDayData';
import { TrainGiftData } from '../models/trainGiftData';
import { WorkerData } from '../models/workerData';
import { GuildInfo } from '../records/guildInfo';
import type { DressInfo, TabelInfo } from '../records/sceneRecords';

/**
 * The hubs that the features bring, as the session needs them. Until a feature joins, these stand in for its hub: they
 * hold the models that the session has, and forget everything else.
 */

/** One plot of a garden. */
export interface Plot {
  itemId: number;
  harvestTime: number;
  addStealId(userId: number): void;
}

/** One task of the guild league. */
export interface MatchTask {
  readonly TaskId: number;
  readonly TargetId: number;
  readonly FinishCount: number;
  readonly Count: number;
  readonly EndTime: number;
  readonly IsActive: boolean;
  readonly isComplete: boolean;
}

export class SceneHub extends BaseData {
  isPlantAll = false;
  setPB(_plots: readonly Plant[]): void {}
  setTabelPB(_beds: readonly Flowerbed[]): void {}
  /** Takes the worn decorations by place, 1 to 12. */
  setWearPB(_dresses: Readonly<Record<string, number>> | undefined): void {}
  getFarm(_id: number): Plot | undefined {
    return undefined;
  }
  getTabel(_id: number): TabelInfo | undefined {
    return undefined;
  }
  getDress(_place: number): DressInfo | undefined {
    return undefined;
  }
  /** What was only tried on goes. */
  resetAllDress(): void {}
}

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

export class GuildHub extends BaseData {
  readonly Info = new GuildInfo();
  /** What the player may spend; unset until the guild is known. */
  MyMoney: number | undefined;
  /** The own guild in the league. */
  readonly MySelfMatch = { Point: 0 };
  /** When the first of the hired helpers leaves. */
  MyHireTime = Number.MAX_SAFE_INTEGER;
  ShareGetTimes = 0;
  /** The chat's lines, the latest last. */
  readonly Chats: { readonly Id: number; readonly Content: string }[] = [];
  /** The league's battle ran at login, and runs now. */
  LoginBattle = false;
  IsBattle = false;
  MatchBattleStartTime = 0;
  MatchBattleEndTime = 0;
  MatchLeftTimes = 0;
  MatchMaxTimes = 0;
  readonly MatchSelfInfo = { TaskIndex: 0 };
  GetMatchTask(_index: number): MatchTask | undefined {
    return undefined;
  }
  parseLoginGuildTask(_task: MY_TASK): void {}
  addTaskValue(_counter: number, _amount: number, _itemId: number): void {}
}

export class ActivityHub extends BaseData {
  readonly HunddadAduror = new HunddadAdurorData();
  readonly PK = new PKData();
  readonly Worker = new WorkerData();
  readonly Chris = { checkCompose(): void {} };
  readonly AmazingBox = { addTaskValue(_counter: number, _amount: number, _itemId: number): void {} };
  /** The special gifts that were taken. */
  SpecialGift: number[] = [];
  AddSpecialGet(id: number): void {
    this.SpecialGift.push(id);
  }
  /** Which of its movements a flower shows in the book, until the program ends. */
  private readonly flowerAni = new Map<number, number>();
  GetFlowerAniIndex(flowerId: number): number {
    return this.flowerAni.get(flowerId) ?? 0;
  }
  SetFlowerAniIndex(flowerId: number, index: number): void {
    this.flowerAni.set(flowerId, index);
  }
  ClearGetted(_activityId: number): void {}
  AddGetted(_activityId: number, _rewardId: number): void {}
  ClearStoryId(): void {}
  IsStoryId(_id: number): boolean {
    return false;
  }
  AddStoryId(_id: number): void {}
}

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
