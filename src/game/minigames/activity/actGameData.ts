/** How a round has ended, as the server is told. */
interface Ending {
  readonly gameId: number;
  readonly gameKey: string;
  readonly score: number;
}

/** The scores of the growing flowers, as long as their event takes place. */
export class WorkerData {
  All = 0;
  /** Of one round. */
  Max = 0;
}

/** The round of an event's game that is played, and the tickets that were bought today. */
export class ActGameData {
  GameId = 0;
  /** Empty without a round. */
  GameKey = '';
  /** A round that is over, until the server has taken its result. */
  ending: Ending | null = null;
  private readonly bought = new Map<number, number>();

  /** Takes the key of the round along, so that it ends once. */
  end(gameId: number, score: number): Ending {
    this.ending = { gameId, gameKey: this.GameKey, score };
    this.GameKey = '';
    return this.ending;
  }

  /** There is nothing to wait for any more. */
  clear(): void {
    this.GameId = 0;
    this.GameKey = '';
    this.ending = null;
  }

  GetGameBuy(gameId: number): number {
    return this.bought.get(gameId) ?? 0;
  }
  SetGameBuyCount(gameId: number, count: number): void {
    this.bought.set(gameId, count);
  }
  AddGameBuyCount(gameId: number, count: number): void {
    this.SetGameBuyCount(gameId, this.GetGameBuy(gameId) + count);
  }
}
