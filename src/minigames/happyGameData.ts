import type { S_HAPPY_PARADISE_V2 } from '../net/messages';

/** The happy park and its games. It isn't open yet. */
export class HappyGameData {
  /** Of the game that runs; empty without one. */
  GameKey = '';
  parseInfo(_park: S_HAPPY_PARADISE_V2): void {}
  ClearFinishedLevel(): void {}
  AddFinishedLevel(_gameId: number, _level: number): void {}
}
