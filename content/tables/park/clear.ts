import { GameId } from '../../../src/minigames/park/games';
import { scoreGame } from './game';

export const clearRows = scoreGame({ gameId: GameId.DELETE, name: '花砖三消', rule: '', isMissing: true });
