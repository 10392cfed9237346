import { GameId } from '../../../src/minigames/park/games';
import { levelGame, scoreGame } from './game';

export const sortingRows = [
  ...scoreGame({ gameId: GameId.COMPOSE, name: '花杯整理', rule: '', isMissing: true }),
  ...levelGame({ gameId: GameId.COMPOSE_LEVEL, name: '花杯闯关', rule: '', isMissing: true }, 0),
];
