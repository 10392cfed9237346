import { GameId } from '../../../src/minigames/park/games';
import { levelGame } from './game';

export const cupsRows = levelGame({ gameId: GameId.THREE, name: '三层花杯', rule: '', isMissing: true }, 0);
