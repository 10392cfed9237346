import { RoundData } from '../../minigames/run/roundData';

/** The rounds against the ghosts. */
export class ShootData extends RoundData<{ activityId: number; score: number }> {
  /** The player's best score. */
  maxValue = 0;
  /** The tickets that he has bought today. */
  buyCount = 0;
  /** The lanterns were lit again in this round. */
  gameSecond = false;
}
