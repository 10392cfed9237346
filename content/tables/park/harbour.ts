import { GameId } from '../../../src/minigames/park/games';
import { levelGame } from './game';

export const harbourRows = levelGame({ gameId: GameId.SHIP, name: '花港码头', rule: '', isMissing: true }, 0);
