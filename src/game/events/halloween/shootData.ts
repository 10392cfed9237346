/** How a round has ended, as the server is told. */
export interface ShootEnding {
  readonly activityId: number;
  readonly gameKey: string;
  readonly score: number;
}

/** The rounds against the ghosts. */
export class ShootData {
  /** The player's best score. */
  maxValue = 0;
  /** The tickets that he has bought today. */
  buyCount = 0;
  /** Of the round that is played; empty without one. */
  gameKey = '';
  /** The lanterns were lit again in this round. */
  gameSecond = false;
  /** A round that is over, until the server has taken its result. */
  ending: ShootEnding | null = null;

  /** Takes the key of the round along, so that it ends once. */
  end(activityId: number, score: number): ShootEnding {
    this.ending = { activityId, score, gameKey: this.gameKey };
    this.gameKey = '';
    return this.ending;
  }
}
