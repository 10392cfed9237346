import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_HAPPY_PARADISE_V2 } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { PARK_COIN } from './rules';

const WEEK = 7 * 86_400_000;
const NO_RANK = -1;

/** How a round has ended, as the server is told. */
export interface GameEnding {
  readonly gameId: number;
  readonly type: number;
  readonly gameKey: string;
  /** What was left over, and the level: each only for games that have it. */
  readonly num?: number;
  readonly level?: number;
}

/** How the player does in the happy park. */
export class HappyGameData {
  /** Of the round that is played; empty without one. */
  GameKey = '';
  /** A round that is over, until the server has taken its result. */
  ending: GameEnding | null = null;
  /** The first is 0. */
  readonly MyRank = new Map<number, number>();
  /** The scores of the day. */
  readonly MyValue = new Map<number, number>();
  readonly MyMaxTimes = new Map<number, number>();
  readonly MySuccessTimes = new Map<number, number>();
  /** The levels that were won, by game. */
  readonly Level = new Map<number, number[]>();
  /** When the shop gets new goods (server ms); 0 while that isn't known. */
  NextShopTime = 0;

  parseInfo({ coin, rankInfo, gameInfo, endTime }: S_HAPPY_PARADISE_V2): void {
    Mgr.data.SetItem(PARK_COIN, coin);
    for (const [gameId, { currentRank, score }] of rankInfo) {
      this.SetRank(gameId, currentRank < 0 ? NO_RANK : Math.max(0, currentRank - 1));
      this.SetValue(gameId, score);
    }
    for (const [gameId, { total, success }] of gameInfo) {
      this.MyMaxTimes.set(gameId, total);
      this.MySuccessTimes.set(gameId, success);
    }
    this.NextShopTime = endTime;
  }

  /** Takes the key of the round along, so that it ends once. */
  end(result: Omit<GameEnding, 'gameKey'>): GameEnding {
    this.ending = { ...result, gameKey: this.GameKey };
    this.GameKey = '';
    return this.ending;
  }

  SetRank(gameId: number, rank: number): void {
    this.MyRank.set(gameId, rank);
  }
  GetRank(gameId: number): number {
    return this.MyRank.get(gameId) ?? NO_RANK;
  }
  SetValue(gameId: number, score: number): void {
    this.MyValue.set(gameId, score);
  }
  GetValue(gameId: number): number {
    return this.MyValue.get(gameId) ?? 0;
  }
  AddValue(gameId: number, amount: number): void {
    this.SetValue(gameId, this.GetValue(gameId) + amount);
  }
  GetMaxTimes(gameId: number): number {
    return this.MyMaxTimes.get(gameId) ?? 0;
  }
  AddMaxTimes(gameId: number): void {
    this.MyMaxTimes.set(gameId, this.GetMaxTimes(gameId) + 1);
  }
  GetSuccessTimes(gameId: number): number {
    return this.MySuccessTimes.get(gameId) ?? 0;
  }
  AddSuccessTimes(gameId: number): void {
    this.MySuccessTimes.set(gameId, this.GetSuccessTimes(gameId) + 1);
  }

  AddFinishedLevel(gameId: number, level: number): void {
    const levels = this.Level.get(Number(gameId)) ?? [];
    if (!levels.includes(level)) this.Level.set(Number(gameId), [...levels, level]);
  }
  IsFinish(gameId: number, level: number): boolean {
    return this.Level.get(gameId)?.includes(level) ?? false;
  }
  FinishedCount(gameId: number): number {
    return this.Level.get(gameId)?.length ?? 0;
  }
  ClearFinishedLevel(): void {
    this.Level.clear();
  }

  /** Its time has come: the next one is the first of its weekly turns that lies ahead. */
  renewShop(): void {
    const late = serverTime() - this.NextShopTime;
    if (this.NextShopTime > 0 && late >= 0) this.NextShopTime += WEEK * (Math.floor(late / WEEK) + 1);
  }
}
