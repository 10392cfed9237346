import { range } from '../content/art/softShapes';
import { covered, extent, hides } from '../content/garden/footprint';
import { RAILS, SEEN, SIZE, START, walkable } from '../content/garden/land';
import { isDecor } from '../content/garden/pieces';
import { LAYERS, lockedBy, SCENERY, type Unit } from '../content/garden/plan';
import { PLACES } from '../content/garden/shop';
import { iso, tileAt } from '../content/garden/solids';
import { AStar2DMap } from '../src/core/framework/map/aStar2DMap';
import { PathFindingUtil } from '../src/core/framework/map/pathFindingUtil';
import { zones } from '../src/game/scene/input/zones';

type Tile = [x: number, y: number];
export interface Road {
  type: number;
  index: number;
  /** x and y of its tiles in turn. */
  paths: string;
}

/** Each stands once. */
const ONCE = [
  'npc_order',
  'npc_trade',
  'npc_cultivation',
  'npc_storage',
  'npc_sold',
  'npc_tree',
  'npc_station',
  'npc_guild',
  'npc_toft',
  'npc_message',
  'npc_balloon',
  'npc_cashier',
  'npc_researcher',
  'npc_park',
  'npc_water',
  'npc_ike',
  'building_order',
  'building_temp1',
  'building_temp2',
  'building_temp3',
  'npc_mushroom',
  'npc_loongn',
];
const NUMBERED: [name: string, first: number, last: number][] = [
  ['farm', 1, 60],
  ['techFarm', 61, 66],
  ['flowerBed', 101, 106],
  ['buildingLock', 1, 9],
];
const TILES = 56;

/** Kinds of roads, as the game counts them. */
const Kind = { visitors: 1, waiting: 2, coming: 3, leaving: 4, rabbits: 6, away: 10, train: 11 };
const QUEUE = [7, 8, 9];
const KINDS = 14;
const HOLES = 6;

const nameOf = ({ name, id }: Unit) => `${name} ${id ?? ''}`.trim();
const same = (a: Tile, b: Tile) => a[0] === b[0] && a[1] === b[1];
const inZone = (zone: keyof typeof zones, [x, y]: number[]) =>
  zones[zone]({ tileX: Math.floor(x), tileY: Math.floor(y) });
/** Points round the middle of a unit, given in pixels. */
const around = ({ x, y }: Unit, corners: Tile[]) => {
  const [left, top] = iso(x, y);
  return corners.map(([dx, dy]) => tileAt(left + dx, top + dy));
};

const units: Unit[] = Object.values(LAYERS).flat();
const all = (name: string) => units.filter((unit) => unit.name === name);
const plots = [...all('farm'), ...all('techFarm')];
const beds = all('flowerBed');
/** Who and what stands in one place and is tapped there. */
const fixed = LAYERS.unit.filter(({ name }) => /^(npc|building)_/.test(name) && name !== 'npc_ike');

// Where people walk
const tiles = walkable();
const walked = new Set(tiles.map(String));
const grid = new AStar2DMap();
grid.setBound(SIZE + 1, SIZE + 1);
for (const [x, y] of tiles) grid.setPosition(x, y, AStar2DMap.ENABLE_POSITION);
const paths = new PathFindingUtil();
paths.setMap(grid);
const way = (from: Tile, to: Tile) =>
  (paths.getPath(...from, ...to) ?? []).map(({ startX, startY }): Tile => [startX, startY]);
const [left, top] = iso(...START);
const seen = ([x, y]: number[]) => {
  const [a, b] = iso(x + 0.5, y + 0.5);
  return a > left - 30 && a < left + SEEN.width + 30 && b > top && b - 110 < top + SEEN.height;
};

type Must = (good: unknown, fault: string) => void;

function checkNumbers(must: Must): void {
  for (const name of ONCE) must(all(name).length === 1, `${name} stands there ${all(name).length} times`);
  for (const name of PLACES) must(all(name).length, `${name} is missing`);
  for (const [name, first, last] of NUMBERED) {
    const wanted = range(last - first + 1, (i) => i + first);
    const found = all(name).map(({ id }) => id!);
    must(found.sort((a, b) => a - b).join() === wanted.join(), `${name} isn't numbered from ${first} to ${last}`);
  }
  must(all('tile').length === TILES, `the shop has ${all('tile').length} floor tiles instead of ${TILES}`);
  for (const layer of [...Object.values(LAYERS), units.filter(({ name }) => isDecor(name))]) {
    const ids = layer.flatMap(({ id }) => id ?? []);
    must(new Set(ids).size === ids.length, 'two things of one layer have the same number');
  }
  for (const unit of units)
    must(Math.min(unit.x, unit.y) > 1 && Math.max(unit.x, unit.y) < SIZE, `${nameOf(unit)} is off the map`);
}

/** A plot is tapped by its diamond of 142 x 74, the rest by what it covers. */
function checkPlots(must: Must): void {
  const diamond: Tile[] = [
    [0, -36],
    [70, 0],
    [0, 36],
    [-70, 0],
  ];
  const blossoms: Tile[] = [
    [0, -57],
    [-38, -44],
    [38, -47],
  ];
  for (const plot of all('farm'))
    must(
      around(plot, blossoms).every((point) => inZone('plots', point)),
      `the blossoms of ${nameOf(plot)} rise out of its zone`,
    );
  plots.forEach((plot, i) => {
    const zone = plot.name === 'farm' ? 'plots' : 'technology';
    must(
      around(plot, diamond).every((point) => inZone(zone, point)),
      `${nameOf(plot)} leaves its zone`,
    );
    for (const other of plots.slice(i + 1)) {
      const [dx, dy] = iso(other.x - plot.x, other.y - plot.y);
      must(Math.abs(dx) / 142 + Math.abs(dy) / 74 > 0.99, `${nameOf(plot)} overlaps ${nameOf(other)}`);
    }
  });
}

function checkShop(must: Must): void {
  const lock = new Set(covered(all('buildingLock').find(({ id }) => lockedBy(id!) === 'shop')!).map(String));
  const bedBox: Tile[] = [
    [-39, -136],
    [39, -136],
    [-39, -6],
    [39, -6],
  ];
  for (const bed of beds) {
    must(
      around(bed, bedBox).every((point) => inZone('shop', point)),
      `${nameOf(bed)} leaves the shop`,
    );
    must(
      lock.has(`${Math.floor(bed.x)},${Math.floor(bed.y)}`),
      `the padlock of the shop doesn't answer for ${nameOf(bed)}`,
    );
  }
  for (const unit of units.filter(({ name }) => isDecor(name))) {
    const zone = unit.name === 'npc_ike' ? 'shop' : 'shopDecorations';
    must(
      covered(unit, 0).every((tile) => inZone(zone, tile)),
      `${nameOf(unit)} leaves the shop`,
    );
  }
}

function checkBuildings(must: Must): void {
  fixed.forEach((unit, i) => {
    const tiles = covered(unit);
    must(
      inZone('shop', [unit.x, unit.y]) || !tiles.some((tile) => inZone('shop', tile)),
      `${nameOf(unit)} covers tiles of the shop`,
    );
    const counter = unit.name === 'npc_cashier' ? [] : all('npc_ike');
    for (const other of [...plots, ...beds, ...counter, ...fixed.slice(i + 1)]) {
      const taken = new Set(covered(other, plots.includes(other) ? 0 : undefined).map(String));
      const shared = tiles.filter((tile) => taken.has(String(tile)));
      must(!shared.length, `${nameOf(unit)} and ${nameOf(other)} take the same taps at ${shared.join(' ')}`);
    }
  });
  for (const unit of LAYERS.unit) {
    const plot = all('farm').find((one) => hides(one, [unit.x, unit.y]));
    must(!plot, `${nameOf(unit)} stands on the flowers of ${plot && nameOf(plot)}`);
  }
}

function checkGround(must: Must): void {
  const tall = [...fixed, ...all('techFarm'), ...LAYERS.unit.filter(({ name }) => name.endsWith('Tree'))];
  for (const tile of tiles) {
    const middle = [tile[0] + 0.5, tile[1] + 0.5];
    const [a, b] = iso(...(middle as Tile));
    const inSight = a > left && a < left + SEEN.width && b > top && b < top + SEEN.height;
    const before = inSight && tall.find((unit) => hides(unit, middle));
    must(!before, `the road at ${tile} is hidden by ${before && nameOf(before)}`);
    const plot = all('farm').find((unit) => hides(unit, middle));
    must(!plot, `the road at ${tile} runs through the flowers of ${plot && nameOf(plot)}`);
  }
}

interface Route {
  type: number;
  index: number;
  points: Tile[];
}
type RoutesOf = (type: number) => Route[];

function checkRoads(routes: readonly Route[], of: RoutesOf, must: Must): void {
  for (const type of range(KINDS, (i) => i + 1)) must(of(type).length, `there is no road of type ${type}`);
  for (const { type, index, points } of routes) {
    if (type === Kind.rabbits) continue;
    const name = `road ${type}/${index}`;
    const [first, last] = [points[0], points.at(-1)!];
    points.forEach((point, i) => {
      must(!point.includes(0) && walked.has(String(point)), `${name} leaves the ground at ${point}`);
      if (!i || type === Kind.away) return;
      must(same(way(points[i - 1], point).at(-1)!, point), `${name} can't be walked to ${point}`);
    });
    const comes = [Kind.visitors, Kind.coming, ...QUEUE, Kind.train].includes(type);
    const goes = [Kind.visitors, Kind.leaving, Kind.away, Kind.train].includes(type);
    must(!comes || !seen(first), `${name} begins in sight`);
    must(!goes || !seen(last), `${name} ends in sight`);
  }
}

/** Who waits must not take the taps of others, and rabbits need free ground. */
function checkPlaces(of: RoutesOf, must: Must): void {
  for (const { index, points } of of(Kind.coming)) {
    const place = points.at(-1)!;
    const others = [of(Kind.waiting)[index]?.points.at(-1), of(Kind.leaving)[index]?.points[0]];
    must(
      others.every((other) => other && same(other, place)),
      `customer ${index} waits in two places`,
    );
  }
  const [train] = of(Kind.train);
  train.points.slice(1).forEach((point, i) => {
    const onRails = way(train.points[i], point).every(([x]) => x === Math.floor(RAILS.x));
    must(onRails, 'the train leaves its rails');
  });

  const waiting = [Kind.waiting, ...QUEUE].flatMap((type) => of(type).map(({ points }) => points.at(-1)!));
  for (const [x, y] of waiting) {
    const [a, b] = iso(x + 0.5, y + 0.5);
    const taken = [...beds, ...all('npc_ike'), ...all('buildingLock'), ...fixed].find((unit) => {
      const [u, v] = iso(unit.x, unit.y);
      const middle = v - extent(unit)[2] / 2;
      return Math.abs(u - a) <= 40 && middle < b && middle > b - 250;
    });
    must(!taken, `who waits at ${x},${y} takes the taps of ${taken && nameOf(taken)}`);
  }
  const holes = of(Kind.rabbits)[0].points;
  must(holes.length >= HOLES, `there are fewer than ${HOLES} rabbit holes`);
  for (const [x, y] of holes) {
    const near = range(9, (i): Tile => [x - 1 + (i % 3), y - 1 + Math.floor(i / 3)]);
    const above = units.some((unit) =>
      [0.5, 1.5].some((d) => hides(unit, [x + d, y + d], plots.includes(unit) ? 50 : undefined)),
    );
    must(!above && !near.some((tile) => walked.has(String(tile))), `the rabbit hole at ${x},${y} isn't free`);
  }
  must(
    SCENERY.every((name) => all(name).length),
    'some scenery is described and stands nowhere',
  );
}

/** Everything that is wrong with the garden's plan and with the roads of its people, a line each. */
export function checkMap(roads: readonly Road[]): string[] {
  const faults: string[] = [];
  const must: Must = (good, fault) => {
    if (!good && faults.length < 50) faults.push(`map: ${fault}`);
  };
  checkNumbers(must);
  if (faults.length) return faults;
  for (const check of [checkPlots, checkShop, checkBuildings, checkGround]) check(must);
  const routes = roads.map(({ type, index, paths: text }) => {
    const flat: number[] = JSON.parse(text);
    return { type, index, points: range(flat.length / 2, (i): Tile => [flat[i * 2], flat[i * 2 + 1]]) };
  });
  const of = (type: number) => routes.filter((route) => route.type === type);
  checkRoads(routes, of, must);
  if (faults.length === 0) checkPlaces(of, must);
  return faults;
}
