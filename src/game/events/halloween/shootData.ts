/** How a round has ended, as the server is told. */
export interface ShootEnding {
  readonly activityId: number;
  readonly gameKey: string;
  readonly score: number;
}

/** The rounds against the ghosts. */
export class ShootData {
  /** The player's best score. */
  MaxValue = 0;
  /** The tickets that he has bought today. */
  BuyCount = 0;
  /** Of the round that is played; empty without one. */
  GameKey = '';
  /** The lanterns were lit again in this round. */
  GameSecond = false;
  /** A round that is over, until the server has taken its result. */
  ending: ShootEnding | null = null;

  /** Takes the key of the round along, so that it ends once. */
  end(activityId: number, score: number): ShootEnding {
    this.ending = { activityId, score, gameKey: this.GameKey };
    this.GameKey = '';
    return this.ending;
  }
}
