import { GameId } from '../../../src/game/minigames/park/games';
import { type Rows, texts } from '../rows';
import { scoreGame, tickets } from './game';

/** Tiles of one layer in rows and columns. Half a tile further is 0.5: a tile there lies over its neighbours. */
type Block = readonly [floor: number, column: number, row: number, columns: number, rows: number];
const TILE = { width: 88, height: 92 };
const [LEFT, TOP] = [23, 46];
/** Each has as many tiles as triples ask for. */
const LAYOUTS: readonly (readonly Block[])[] = [
  // A hill.
  [
    [1, 0.5, 0.5, 6, 5],
    [2, 1, 1, 5, 4],
    [3, 1.5, 1.5, 4, 3],
    [4, 3, 2.5, 1, 1],
  ],
  // Two beds with a path.
  [
    [1, 0, 0, 3, 6],
    [1, 4, 0, 3, 6],
    [2, 0.5, 0.5, 2, 5],
    [2, 4.5, 0.5, 2, 5],
    [3, 1, 1, 1, 4],
    [3, 5, 1, 1, 4],
    [1, 3, 1, 1, 1],
    [1, 3, 4, 1, 1],
  ],
  // A cross with a heart.
  [
    [1, 0, 1.5, 7, 3],
    [1, 2, 0, 3, 1],
    [1, 2, 5, 3, 1],
    [2, 0.5, 2, 6, 2],
    [2, 2.5, 0.5, 2, 1],
    [2, 2.5, 4.5, 2, 1],
    [3, 1, 1.5, 5, 3],
    [4, 2, 2, 3, 2],
    [5, 1, 2.5, 1, 1],
    [5, 5, 2.5, 1, 1],
  ],
];
export const tileLayout = (blocks: readonly Block[]) =>
  blocks.flatMap(([floor, column, row, columns, rows]) =>
    Array.from({ length: columns * rows }, (_, i) => ({
      floor,
      mapX: Math.round(LEFT + (column + (i % columns)) * TILE.width),
      mapY: TOP + Math.round((row + Math.floor(i / columns)) * TILE.height),
    })),
  );
/** For every table of such tiles. */
export const tileRows = LAYOUTS.flatMap((blocks, map) =>
  tileLayout(blocks).map((tile, i) => ({ index: 100 * (map + 1) + i, mapId: map + 1, ...tile })),
);

export const clearRows: Rows[] = [
  ...scoreGame({
    gameId: GameId.DELETE,
    name: '花砖三消',
    rule: '点一块没有被压住的花砖，它会落到下面的格子里。\n三块一样的花砖碰到一起就会消失，花砖全部消完就赢了。\n格子有七个，放满了就输了。上移、撤回和洗牌能帮你一把。',
    deleteType: 6,
    deleteCount: 9,
    freshTimes: 1,
    maxFresh: 3,
    undoTimes: 2,
    maxUndo: 5,
    topTimes: 1,
    maxTop: 3,
    successItems: [tickets(30)],
    // The fewer tiles are left, the better.
    failTimes: [
      { entityID: 9, value: 3 },
      { entityID: 24, value: 2 },
    ],
  }),
  { HGDelete: tileRows },
  texts({
    'CN_998 tilesLeft': '还剩{0}块',
    'CN_999 noTileToUndo': '没有可以撤回的花砖',
    'CN_1000 toolUsedUp': '这一局不能再用了',
    'CN_2001 askUndoByVideo': '看一段视频，再撤回一次？',
    'CN_2002 askShuffleByVideo': '看一段视频，再洗一次牌？',
    'CN_2062 askLiftByVideo': '看一段视频，再上移一次？',
    'CN_2063 askContinueByVideo': '格子满了！看一段视频，拿出三块花砖继续玩？',
    'CN_2064 noTilesInTray': '格子里还没有花砖',
  }),
];
