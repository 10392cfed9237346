import { expect, it } from 'vitest';
import { halloweenRows } from '../../../../content/tables/halloween';
import type { Cfg } from '../../../core/config/tables';
import { firstAround, speedUpPrice } from './rules';
import { aimOf, Height, LANES, LONG_PRESS, mostIn, Shooting } from './shooting';

const rules = {
  scores: [0, 100, 300],
  maxGoast: [2, 3, 4],
  freshTime: [1000, 800, 500],
  itemSpeed: 20,
} as unknown as Cfg<'HalloweenGame'>;
const ghost = { index: 1, level: 1, pos: 2, color: 2, shield: 0, speed: 2, score: 10 };
/** A round in which each ghost that comes is the next of these. */
function round(...kinds: Partial<typeof ghost>[]) {
  let next = 0;
  const game = new Shooting(
    rules,
    kinds.map((kind) => ({ ...ghost, ...kind })),
    () => next++,
  );
  for (const _ of kinds) game.haunt();
  const fire = (lane: number, color: number) => {
    game.fire({ lane, color });
    for (let frame = 0; frame < 60; frame++) {
      const { meetings } = game.step();
      if (meetings.length > 0) return meetings.map(({ result, shield }) => [result, shield]);
    }
    return [];
  };
  return { game, fire };
}

it('mixes the light of two lanterns, in the lane of the second', () => {
  const cases: [from: number, to: number, held: number, aim?: [number, number]][] = [
    [1, 3, LONG_PRESS - 1, [1, 1]],
    [2, 0, 0, [2, 2]],
    [2, 2, LONG_PRESS],
    [2, 0, LONG_PRESS],
    [3, 1, LONG_PRESS, [1, 6]],
    [1, 3, LONG_PRESS, [3, 6]],
    [2, 1, LONG_PRESS, [1, 4]],
    [2, 3, LONG_PRESS, [3, 5]],
  ];
  for (const [from, to, held, aim] of cases) {
    expect(aimOf(from, to, held)).toEqual(aim && { lane: aim[0], color: aim[1] });
  }
});

it('opens a shield first, and lets other light bounce off', () => {
  const { game, fire } = round({ shield: 5 });
  expect([fire(2, 2), fire(1, 5), fire(2, 5), game.score, fire(2, 5), fire(2, 2), game.score]).toEqual([
    [['bounced', 0]],
    [],
    [['opened', 5]],
    0,
    [['bounced', 0]],
    [['caught', 0]],
    10,
  ]);
  expect([game.ghosts.size, game.shots.size]).toEqual([0, 0]);
});

it('meets the first ghost of a lane, also when it has overtaken another', () => {
  const { game, fire } = round({ speed: 1 }, { speed: 4, color: 4 });
  for (let frame = 0; frame < 40; frame++) game.step();
  expect([fire(2, 4), [...game.ghosts].map(({ color }) => color)]).toEqual([[['caught', 0]], [2]]);
});

it('lets light that leaves the field catch somebody at its edge', () => {
  const { game } = round({ speed: 0 });
  game.fire({ lane: 2, color: 2 });
  const [shot] = game.shots;
  shot.y = Height.top + 1;
  const { meetings } = game.step();
  expect([meetings[0].shot, meetings[0].result, game.shots.size, game.score]).toEqual([shot, 'caught', 0, 10]);
});

it('rises by as many levels as the score allows, and no further', () => {
  const { game, fire } = round({ score: 350 });
  fire(2, 2);
  expect([game.level, game.pause]).toEqual([3, 500]);
  game.score = 9999;
  game.haunt();
  expect(game.ghosts.size).toBe(0);
});

it('is lost once, with the score before the last frame', () => {
  const { game } = round({ pos: 1 }, { pos: 3, color: 3 });
  for (const one of game.ghosts) one.y = Height.lanterns - 1;
  game.fire({ lane: 3, color: 3 });
  for (const shot of game.shots) shot.y = Height.lanterns;
  expect([game.step().lostWith, game.score]).toEqual([0, 10]);
  game.clear();
  expect([game.step().lostWith, game.score]).toEqual([undefined, 10]);
});

it('sends only ghosts that can be caught, on every level', () => {
  const row = halloweenRows.flatMap(({ HalloweenGame = [] }) => HalloweenGame)[0];
  const within = (lane: number) => LANES.map((from) => aimOf(from, lane, from === lane ? 0 : LONG_PRESS)!.color);
  const kinds = halloweenRows.flatMap(({ HalloweenShoot = [] }) => HalloweenShoot) as (typeof ghost)[];
  for (const { pos, color, shield } of kinds)
    expect([0, ...within(pos)]).toEqual(expect.arrayContaining([color, shield]));
  const levels = row.scores!.map((_, i) => i + 1);
  expect([...new Set(kinds.map(({ level }) => level))]).toEqual(levels);
  expect([row.maxGoast!.length, row.freshTime!.length]).toEqual([levels.length, levels.length]);
});

it('knows how much can be won in a time, what haste costs, and who stands round a place', () => {
  expect([999, 1000, 1600].map((ms) => mostIn(ms, rules, [ghost, { ...ghost, score: 25 }]))).toEqual([25, 50, 75]);
  const price = (minutes: number) => speedUpPrice({ speedCost: [60, 10] }, minutes * 60_000, 0);
  expect([0, 1 / 60_000, 60, 61].map(price)).toEqual([0, 10, 10, 20]);
  const around = [
    [2, 5],
    [4, 5],
    [0, 5],
    [1, 2],
  ] as const;
  expect(around.map(([own, length]) => firstAround(own, length))).toEqual([1, 2, 0, 0]);
});
