import type { Cfg } from '../../../src/core/config/tables';
import { GameType, PARK_COIN, PARK_TICKET, PLAYABLE } from '../../../src/game/minigames/park/rules';
import { item, type Rows, texts } from '../rows';

export const tickets = (count: number) => item(PARK_TICKET, count);
export const coins = (count: number) => item(PARK_COIN, count);

type Row = Cfg<'HappyParadiseV2'>;
interface Game extends Partial<Omit<Row, 'gameType' | 'type' | 'gameName' | 'gameIcon' | 'gameRule' | 'rankType'>> {
  gameId: number;
  name: string;
  /** How it is played, in two or three short lines. */
  rule: string;
  /** It is still to come: its place in the list says so. */
  isMissing?: boolean;
}

const RULES = 20_000;
/** Where a game stands in the hub's lists: by its number, unless it says otherwise. */
function gameRows({ gameId, name, rule, isMissing, ...row }: Game, gameType: number): Rows[] {
  const helpId = RULES + gameId;
  return [
    {
      HappyParadiseV2: [
        {
          gameId,
          gameType,
          type: isMissing ? 0 : PLAYABLE,
          sort: gameId,
          costItems: [coins(1)],
          videoTime: 30,
          gameName: `parkGame_${gameId}`,
          gameIcon: `game_${gameId}`,
          gameRule: helpId,
          rankType: gameId,
          ...row,
        },
      ],
      Help: [{ helpId, title: `parkGame_${gameId}`, content: `parkRule_${gameId}` }],
    },
    texts({ [`parkGame_${gameId}`]: name, [`parkRule_${gameId}`]: rule }),
  ];
}

/** A game for the score of the day. */
export const scoreGame = (game: Game): Rows[] =>
  gameRows({ successItems: [tickets(20)], failItems: [tickets(5)], ...game }, GameType.score);

/**
 * A game of levels. Each brings some more tickets than the one before, and every fifth a handful on top. Nothing else: a
 * level can be won again and again, and only the shop has limits.
 */
export const levelGame = (game: Game, levels: number): Rows[] => [
  ...gameRows(game, GameType.level),
  {
    HappyParadiseLevel: Array.from({ length: levels }, (_, i) => ({
      indexId: game.gameId * 1000 + i + 1,
      gameId: game.gameId,
      level: i + 1,
      failItems: [tickets(3)],
      successItems: [tickets(10 + 2 * i + ((i + 1) % 5 ? 0 : 10))],
    })),
  },
];
