import { RoundData } from '../run/roundData';

/** The scores of the growing flowers, as long as their event takes place. */
export class WorkerData {
  all = 0;
  /** Of one round. */
  max = 0;
}

/** The round of an event's game that is played, and the tickets that were bought today. */
export class ActGameData extends RoundData<{ gameId: number; score: number }> {
  gameId = 0;
  private readonly bought = new Map<number, number>();

  /** There is nothing to wait for any more. */
  clear(): void {
    this.gameId = 0;
    this.gameKey = '';
    this.ending = null;
  }

  getGameBuy(gameId: number): number {
    return this.bought.get(gameId) ?? 0;
  }
  setGameBuyCount(gameId: number, count: number): void {
    this.bought.set(gameId, count);
  }
  addGameBuyCount(gameId: number, count: number): void {
    this.setGameBuyCount(gameId, this.getGameBuy(gameId) + count);
  }
}
