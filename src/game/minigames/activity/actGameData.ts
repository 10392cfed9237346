/** How a round has ended, as the server is told. */
interface Ending {
  readonly gameId: number;
  readonly gameKey: string;
  readonly score: number;
}

/** The scores of the growing flowers, as long as their event takes place. */
export class WorkerData {
  all = 0;
  /** Of one round. */
  max = 0;
}

/** The round of an event's game that is played, and the tickets that were bought today. */
export class ActGameData {
  gameId = 0;
  /** Empty without a round. */
  gameKey = '';
  /** A round that is over, until the server has taken its result. */
  ending: Ending | null = null;
  private readonly bought = new Map<number, number>();

  /** Takes the key of the round along, so that it ends once. */
  end(gameId: number, score: number): Ending {
    this.ending = { gameId, gameKey: this.gameKey, score };
    this.gameKey = '';
    return this.ending;
  }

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
