import { expect, test } from 'vitest';
import { Dictionary } from '../collections/dictionary';
import { AStar2DMap } from './aStar2DMap';
import { pixelToPosition, tileToPixel } from './convertTile';
import { adaptMapResource, MapConfig, type MapResourceConfig } from './mapConfig';
import { PathFindingUtil } from './pathFindingUtil';

/** A grid drawn row by row, "." for a road. */
function gridOf(...rows: string[]): AStar2DMap {
  const grid = new AStar2DMap();
  grid.setBound(rows[0].length, rows.length);
  for (const [y, row] of rows.entries()) {
    for (const [x, cell] of [...row].entries()) grid.setPosition(x, y, cell === '.' ? 1 : 0);
  }
  return grid;
}

function pathOver(grid: AStar2DMap, ...places: [number, number, number, number]): string | undefined {
  const finder = new PathFindingUtil();
  finder.setMap(grid);
  finder.getPath(...places);
  return finder
    .getPath(...places)
    ?.map((node) => `${node.startX},${node.startY}`)
    .join(' ');
}

test('paths go around what is blocked and cut no corner', () => {
  expect(pathOver(gridOf('...'), 0, 0, 1, 0)).toBe('0,0 1,0');
  expect(pathOver(gridOf('..', '..'), 0, 0, 1, 1)).toBe('0,0 1,1');
  expect(pathOver(gridOf('.#', '..'), 0, 0, 1, 1)).toBe('0,0 0,1 1,1');
  expect(pathOver(gridOf('..#...', '.####.', '......'), 1, 0, 5, 0)).toBe(
    '1,0 0,0 0,1 0,2 1,2 2,2 3,2 4,2 5,2 5,1 5,0',
  );
  for (const [x, y] of [
    [2, 0],
    [0, 0],
    [9, 9],
  ])
    expect(pathOver(gridOf('.#.'), 0, 0, x, y)).toBe('0,0');
  const uneven = new AStar2DMap();
  uneven.importMap([[1, 1], [1]]);
  expect(pathOver(uneven, 0, 1, 1, 0)).toBe('0,1 0,0 1,0');
});

test('a grid that is not square has its columns, and nothing is free outside', () => {
  const grid = new AStar2DMap();
  grid.setBound(3, 2, 1);
  expect(grid.map).toEqual([
    [1, 1],
    [1, 1],
    [1, 1],
  ]);
  expect([grid.getPosition(2, 1), grid.getPosition(2, 2), grid.getPosition(-1, 0)]).toEqual([1, 0, 0]);
});

test('a pixel belongs to the tile whose diamond holds it', () => {
  expect(tileToPixel.convert(1, 0)).toMatchObject({ x: 32, y: 16 });
  for (const [x, y, tileX, tileY] of [
    [32, 16, 1, 0],
    [32, 47, 1, 0],
    [32, 48, 2, 1],
  ]) {
    expect(pixelToPosition.convert(x, y)).toMatchObject({ x: tileX, y: tileY });
  }
});

test('a resource pack is read with its defaults', () => {
  const resources = new Dictionary<MapResourceConfig>();
  const items = [
    { rid: 1, name: 'tree', url: 'map/1/1.png', sx: 0, resOffsetX: '-4', clip: [0, 0, -1, 2] },
    { rid: 2, name: 'bush', url: 'map/1/2.png', sy: 0.5 },
  ];
  adaptMapResource({ data: { resources: { id: 7, items } } }, resources);
  const [tree, bush] = resources.getValues();
  expect([tree.key, tree.scaleX, tree.offsetX, tree.offsetY]).toEqual(['7_1', 1, -4, 0]);
  expect(tree.clips?.map(({ x, y, z }) => [x, y, z])).toEqual([
    [0, 0, 1],
    [-1, 2, 1],
  ]);
  expect([bush.scaleY, bush.clips]).toEqual([0.5, undefined]);
});

test('the scene keeps its own copies of the placed items', () => {
  const item = (id: number) => ({ id, clone: () => item(id) });
  const config = new MapConfig<ReturnType<typeof item>>();
  config.layers = [item(1), item(2)];
  expect(config.getMapTofts()).toBe(config.getMapTofts());
  expect(config.getMapTofts()[1]).not.toBe(config.layers[1]);
  expect(config.getMapToftElementConfigs([1, 5]).map(({ id }) => id)).toEqual([2]);
});
