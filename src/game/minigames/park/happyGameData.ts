import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_HAPPY_PARADISE_V2 } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { RoundData } from '../run/roundData';
import { PARK_COIN } from './rules';

const WEEK = 7 * 86_400_000;
const NO_RANK = -1;

interface Result {
  readonly gameId: number;
  readonly type: number;
  /** What was left over, and the level: each only for games that have it. */
  readonly num?: number;
  readonly level?: number;
}

/** How the player does in the happy park. */
export class HappyGameData extends RoundData<Result> {
  /** The first is 0. */
  readonly myRank = new Map<number, number>();
  /** The scores of the day. */
  readonly myValue = new Map<number, number>();
  readonly myMaxTimes = new Map<number, number>();
  readonly mySuccessTimes = new Map<number, number>();
  /** The levels that were won, by game. */
  readonly level = new Map<number, number[]>();
  /** When the shop gets new goods (server ms); 0 while that isn't known. */
  nextShopTime = 0;

  parseInfo({ coin, rankInfo, gameInfo, endTime }: S_HAPPY_PARADISE_V2): void {
    Mgr.data.setItem(PARK_COIN, coin);
    for (const [gameId, { currentRank, score }] of rankInfo) {
      this.setRank(gameId, currentRank < 0 ? NO_RANK : Math.max(0, currentRank - 1));
      this.setValue(gameId, score);
    }
    for (const [gameId, { total, success }] of gameInfo) {
      this.myMaxTimes.set(gameId, total);
      this.mySuccessTimes.set(gameId, success);
    }
    this.nextShopTime = endTime;
  }

  setRank(gameId: number, rank: number): void {
    this.myRank.set(gameId, rank);
  }
  getRank(gameId: number): number {
    return this.myRank.get(gameId) ?? NO_RANK;
  }
  setValue(gameId: number, score: number): void {
    this.myValue.set(gameId, score);
  }
  getValue(gameId: number): number {
    return this.myValue.get(gameId) ?? 0;
  }
  addValue(gameId: number, amount: number): void {
    this.setValue(gameId, this.getValue(gameId) + amount);
  }
  getMaxTimes(gameId: number): number {
    return this.myMaxTimes.get(gameId) ?? 0;
  }
  addMaxTimes(gameId: number): void {
    this.myMaxTimes.set(gameId, this.getMaxTimes(gameId) + 1);
  }
  getSuccessTimes(gameId: number): number {
    return this.mySuccessTimes.get(gameId) ?? 0;
  }
  addSuccessTimes(gameId: number): void {
    this.mySuccessTimes.set(gameId, this.getSuccessTimes(gameId) + 1);
  }

  addFinishedLevel(gameId: number, level: number): void {
    const levels = this.level.get(Number(gameId)) ?? [];
    if (!levels.includes(level)) this.level.set(Number(gameId), [...levels, level]);
  }
  isFinish(gameId: number, level: number): boolean {
    return this.level.get(gameId)?.includes(level) ?? false;
  }
  finishedCount(gameId: number): number {
    return this.level.get(gameId)?.length ?? 0;
  }
  clearFinishedLevel(): void {
    this.level.clear();
  }

  /** Its time has come: the next one is the first of its weekly turns that lies ahead. */
  renewShop(): void {
    const late = serverTime() - this.nextShopTime;
    if (this.nextShopTime > 0 && late >= 0) this.nextShopTime += WEEK * (Math.floor(late / WEEK) + 1);
  }
}
