import { afterEach, expect, it } from 'vitest';
import { AStar2DMap } from '../../src/core/framework/map/aStar2DMap';
import { AStarNode } from '../../src/core/framework/map/pathFindingUtil';
import { useClock } from '../../src/engine/display/clock';
import { Point } from '../../src/engine/display/geometry';
import { Sprite } from '../../src/engine/display/sprite';
import { runTimers } from '../../src/engine/display/timers';
import { AStar } from './aStar';
import { AStarPositionPool } from './aStarPositionPool';
import { getDir, MapPathsTool, MathDirectionUtil } from './directions';
import { MapCameraStrategy } from './mapCameraStrategy';
import { MapTileGrid } from './mapTileGrid';
import { MapTweener } from './mapTweener';
import { convertRectMap, getPositionRectMap } from './rectMap';

afterEach(() => useClock());
const names = (points: Point[] | null) => points?.map(({ x, y }) => `${x},${y}`).join(' ');

it('hands out path nodes that are free again after the search', () => {
  const pool = new AStarPositionPool();
  pool.setElements(1);
  const [first, second] = [pool.next(), pool.next()];
  Object.assign(first, { step: 5, parentPosition: second });
  pool.recover();
  expect([pool.next(), first.step, first.parentPosition]).toEqual([first, 0, null]);
});

it('knows upright tiles, and whose mirror looks to the left', () => {
  expect([names([getPositionRectMap(129, 63, 64, 32)]), names([convertRectMap(2, 1, 64, 32)])]).toEqual([
    '2,1',
    '128,32',
  ]);
  expect([1, 5, 6, 7, 8, 9].map(getDir)).toEqual([1, 5, 4, 3, 2, undefined]);
});

it('keeps the view on the map', () => {
  const camera = new MapCameraStrategy();
  camera.setParams({ registerTileX: 1, registerTileY: 55, maxWidth: 3072, maxHeight: 2299 });
  camera.initCamera();
  camera.setScreenSize(750, 1334);
  const at = (x: number, y: number) => {
    camera.setFocus(x, y);
    return [camera.viewRect!.x, camera.viewRect!.y];
  };
  expect([at(0, 0), at(1000, 1000), at(5000, 5000)]).toEqual([
    [1, 55],
    [625, 333],
    [2323, 1020],
  ]);
  at(1000, 1000);
  camera.setScreenSize(700, 1000);
  expect(camera.viewRect).toMatchObject({ x: 650, y: 500, width: 700 });
  camera.setScreenSize(4000, 1000);
  expect(camera.viewRect!.right).toBe(3073);
});

it('shakes a node until it is nearly still', () => {
  let now = 0;
  useClock(() => now);
  const node = new Sprite().pos(3, 100);
  new MapTweener(node, 10, 0, -0.5).start();
  const seen: number[] = [];
  for (; now < 300; now += 50) {
    runTimers(now);
    seen.push(node.y - 100);
  }
  expect(seen).toEqual([0, -5, 2.5, -1.25, 0.625, 0.625]);
});

it('finds a way, or comes as near as it can, and leaves the grid as it was', () => {
  const cases: [rows: string[], end: [number, number], path: string][] = [
    [['...', '...', '...'], [2, 2], '0,0 1,1 2,2'],
    [['..#.', '.##.', '....'], [3, 0], '0,0 0,1 1,2 2,2 3,1 3,0'],
    [['..#.'], [3, 0], '0,0 1,0'],
    [['.#..'], [3, 0], '0,0'],
    [['..'], [0, 0], '0,0'],
  ];
  for (const [rows, [x, y], path] of cases) {
    const grid = new AStar2DMap();
    grid.importMap([...rows[0]].map((_, column) => rows.map((row) => (row[column] === '.' ? 1 : 0))));
    const before = structuredClone(grid.map);
    const found = new AStar(grid).getPath(AStarNode.create(0, 0), AStarNode.create(x, y));
    expect(found.map(({ startX, startY }) => `${startX},${startY}`).join(' ')).toBe(path);
    expect(grid.map).toEqual(before);
  }
});

it('knows directions', () => {
  const { getDirectionValueBy2MapTilePosition: tile, getDirectionValueBy2Position: point } = MathDirectionUtil;
  expect([tile(5, 5, 8, 8), tile(5, 5, 2, 8), tile(5, 5, 5, 4), tile(5, 5, 5, 5)]).toEqual([5, 7, 2, 3]);
  const at = (degrees: number, size?: 8 | 16 | 18) => {
    const angle = (degrees * Math.PI) / 180;
    return point(0, 0, Math.cos(angle), Math.sin(angle), size)[0];
  };
  // Every angle belongs to a direction, and each direction to its own angle.
  for (const [size, angles] of [
    [8, MathDirectionUtil.DIRECTIONS_8],
    [16, MathDirectionUtil.DIRECTIONS_16],
    [18, MathDirectionUtil.DIRECTIONS_TILE],
  ] as const) {
    expect(angles.map((angle) => at(angle, size))).toEqual(angles.map((_, i) => i + 1));
  }
  expect([at(-67.6), at(-160), at(-130), at(14, 18), at(-173, 16)]).toEqual([1, 7, 8, 3, 14]);
  expect(names(MapPathsTool.getSimplePaths(1, 1, 30, 30))).toBe('1,1 2,2 3,3 4,4 5,5 6,6 7,7 8,8 9,9 10,10 11,11');
  expect(names(MapPathsTool.getSimplePaths(5, 5, 3, 7))).toBe('5,5 4,6 3,7');
  expect(MapPathsTool.getSimplePaths(0, 1, 2, 2)).toBeNull();
  expect([MapPathsTool.getMapTileReverseDirection(7), MapPathsTool.getTurnDirection(1)]).toEqual([3, [7, 3]]);
});

it('selects tiles by a drag', () => {
  const grid = new MapTileGrid();
  const cases: [from: [number, number], to: [number, number], tiles: string][] = [
    [[2, 2], [4, 5], '2,2 2,3 2,4 3,2 3,3 3,4'],
    [[2, 2], [2, 5], ''],
    [[2, 2], [2, 2], '2,2'],
    [[4, 2], [2, 2], '4,2 3,2'],
  ];
  for (const [from, to, tiles] of cases) {
    expect(names(grid.getSelectedTiles(new Point(...from), new Point(...to)))).toBe(tiles);
  }
});
