import { GameId } from '../../../src/minigames/park/games';
import { levelGame } from './game';

export const plotsRows = levelGame({ gameId: GameId.FARM, name: '花田三消', rule: '', isMissing: true }, 0);
