import { GameId } from '../../../src/minigames/park/games';
import { levelGame } from './game';

export const deliveryRows = levelGame({ gameId: GameId.SEND, name: '送花小车', rule: '', isMissing: true }, 0);
