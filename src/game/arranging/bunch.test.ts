import { beforeEach, expect, it } from 'vitest';
import { TestSession } from '../../../test/testSession';
import { Mgr } from '../../core/session/locator/mgr';
import { Bunch } from './bunch';

const VASE = 40020001;
const [A, B, C, D, E, F] = [1, 2, 3, 4, 5, 6].map((i) => 40011000 + i);

const recipe = (id: number, flowers: [id: number | string, need: number][], more = {}) => ({
  id,
  vaseId: VASE,
  goldAdditionRatio: 120,
  flowerCombinationId: flowers.map(([entityID, value]) => ({ entityID, value })),
  ...more,
});

beforeEach(() => {
  new TestSession({
    Ikebana: [
      recipe(1, [
        [A, 2],
        [B, 1],
        [C, 3],
      ]),
      // Another table writes its numbers as text, and a flower can stand in several places.
      recipe(
        2,
        [
          [`${A}`, 9],
          [`${E}`, 1],
          [A, 1],
        ],
        { vaseId: `${VASE}` },
      ),
      recipe(3, [
        [D, 1],
        [E, 1],
        [F, 1],
      ]),
      recipe(
        4,
        [
          [A, 1],
          [B, 1],
          [C, 1],
        ],
        { vaseId: VASE + 1 },
      ),
    ],
    Flower: [A, B, C, D, E, F].map((flowerId, i) => ({ flowerId, gold: 10 + i })),
    Item: [A, B, C, D, E, F].map((itemId) => ({ itemId, type: 4001 })),
  });
});

const own = (...counts: number[]) => {
  for (const [i, count] of counts.entries()) Mgr.data.addItem([A, B, C, D, E, F][i], count);
};
function bunchOf(...flowers: number[]): Bunch {
  const bunch = new Bunch(VASE);
  bunch.chosen = flowers.map((flower, place) => bunch.choices[place].find(({ id }) => id === flower));
  return bunch;
}

it('knows what goes into a vase', () => {
  const { FlowerMaker } = Mgr.data.Main;
  expect([VASE, `${VASE}`, 7].map((id) => FlowerMaker.getFlowerMakerCfg(id).map((row) => row.id))).toEqual([
    [1, 2, 3],
    [1, 2, 3],
    [],
  ]);
  expect([...FlowerMaker.getFlowerConfigById(VASE)!]).toEqual([
    [1, [A, D]],
    [2, [B, E]],
    [3, [C, A, F]],
  ]);
  expect(FlowerMaker.getFlowerConfigById(7)).toBeUndefined();
  // The first recipe with a flower says how many of it one bunch takes.
  expect(new Bunch(VASE).choices[0]).toEqual([
    { id: A, need: 2 },
    { id: D, need: 1 },
  ]);
});

it('prices only what goes together', () => {
  const bunch = bunchOf(A, B, C);
  bunch.count = 3;
  expect([bunch.recipe?.id, bunch.price]).toEqual([1, Math.floor((2 * 10 + 11 + 3 * 12) * 1.2) * 3]);
  expect([bunchOf(A, E, A).recipe?.id, bunchOf(A, E, C).recipe, bunchOf(A, E, C).price]).toEqual([2, undefined, 0]);
});

it('takes no more flowers than there are', () => {
  own(20, 20, 7);
  const bunch = bunchOf(A, B, C);
  bunch.count = 5;
  expect([bunch.most, bunch.canMake(2), bunch.canMake(3)]).toEqual([2, true, false]);
  bunch.limitCount(bunch.most);
  expect(bunch.count).toBe(2);
  bunch.limitCount(0);
  expect(bunch.count).toBe(1);
  expect(new Bunch(VASE).canMake()).toBe(false);
});
