import { GameId } from '../../../src/game/minigames/park/games';
import type { Rows } from '../rows';
import { texts } from '../rows';
import { scoreGame } from './game';

/** Columns, rows, and the scale of the cards. */
const LEVELS: [numX: number, numY: number, scale: number][] = [
  [2, 3, 1.35],
  [3, 4, 1.02],
  [4, 4, 1],
  [5, 4, 0.84],
];

export const pairsRows: Rows[] = [
  ...scoreGame({
    gameId: GameId.CARD,
    name: '翻翻花牌',
    rule: '一次翻开两张花牌，花一样就能收走。\n记住每张牌在哪，收完一关就到下一关，剩下的时间也带过去。\n时间到之前收完四关，就赢了。',
    limitTime: 150,
  }),
  { HGCard: LEVELS.map(([numX, numY, scale], i) => ({ index: i + 1, numX, numY, scale })) },
  texts({ CN_132: '翻开两张一样的花牌' }),
];
