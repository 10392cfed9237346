/** The game club of the mini-game hosts. */
export class GameClubData {
  /** How far its tasks have come. */
  readonly gameData = new Map<number, number>();
  signInDays = 0;
  /** The rewards that were taken, by kind. */
  signIn: number[] = [];
  training: number[] = [];
  dailyTask: number[] = [];
}
