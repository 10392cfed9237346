import { BaseData } from '../ui/mvc/baseData';
import { HunddadAdurorData } from './hunddadAdurorData';
import { PKData } from './pkData';
import { WorkerData } from './workerData';

/** What the events keep for the player. */
export class ActivityData extends BaseData {
  readonly HunddadAduror = new HunddadAdurorData();
  readonly PK = new PKData();
  readonly Worker = new WorkerData();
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
