import { GameId } from '../../../src/minigames/park/games';
import { scoreGame } from './game';

export const vasesRows = scoreGame({ gameId: GameId.FLOWER, name: '插满花瓶', rule: '', isMissing: true });
