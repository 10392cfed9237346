import { expect, it } from 'vitest';
import { FRAMES } from '../../../../content/tables/profile';
import { gold, item } from '../../../../content/tables/rows';
import { FixedItemId } from '../../../../src/core/config/ids';
import { TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';

const { Gold, SpeedUp } = FixedItemId;
const [DEW, POLLEN, LEAF_MOULD] = [20020001, 20020002, 20020003];
const [SNOW, SUN, PINK] = [40011001, 40011002, 40011003];

it('unlocks the flower hall row by row, and shows each flower once', () => {
  const client = new TestGame().play(1001);
  const hall = () => client.ask('C_FLOWER_HALL').list.map(({ itemId }) => itemId);
  const save = (...entries: [number, number][]) => ({ list: new Map(entries) });
  expect(hall()).toEqual([]);
  expect(client.refusal('C_FLOWER_HALL_SAVE', save([1, SNOW]))).not.toBe(0);
  expect(client.refusal('C_FLOWER_HALL_UNLOCK', { indexId: 2 })).toBe(Code.taken);
  expect(client.ask('C_FLOWER_HALL_UNLOCK', { indexId: 1 }).indexId).toBe(1);
  expect([hall(), client.totals]).toEqual([[0, 0, 0, 0], { [Gold]: 400 }]);
  expect(client.refusal('C_FLOWER_HALL_UNLOCK', { indexId: 1 })).toBe(Code.taken);
  expect(client.refusal('C_FLOWER_HALL_UNLOCK', { indexId: 2 })).toBe(Code.items);

  expect(client.ask('C_FLOWER_HALL_SAVE', save([2, SNOW], [3, SUN])).status).toBe(true);
  expect(client.refusal('C_FLOWER_HALL_SAVE', save([1, SNOW]))).toBe(Code.taken);
  expect(client.refusal('C_FLOWER_HALL_SAVE', save([5, SNOW]))).toBe(Code.locked);
  expect(client.refusal('C_FLOWER_HALL_SAVE', save([1, PINK]))).toBe(Code.locked);
  expect(hall()).toEqual([0, SNOW, SUN, 0]);
  client.ask('C_FLOWER_HALL_SAVE', save([2, 0], [1, SNOW]));
  expect(hall()).toEqual([SNOW, 0, SUN, 0]);
});

it('makes things for their materials and names what it took', () => {
  const client = new TestGame().play(1001);
  client.change(({ bag }) => bag.add(LEAF_MOULD, 20));
  const reply = client.ask('C_ITEM_COMPOSE', { itemId: SpeedUp, composeId: LEAF_MOULD, num: 2 });
  expect([...reply.rewardItems]).toEqual([[SpeedUp, 2]]);
  expect(Object.fromEntries(reply.costItems)).toEqual({ [Gold]: 200, [LEAF_MOULD]: 8 });
  expect(client.totals).toEqual({ [Gold]: 300, [LEAF_MOULD]: 15, [SpeedUp]: 7 });
  const cases: [itemId: number, composeId: number, num: number, code: number][] = [
    [SpeedUp, DEW, 1, Code.trouble],
    [SNOW, DEW, 1, Code.trouble],
    [SpeedUp, LEAF_MOULD, 0, Code.trouble],
    [SpeedUp, LEAF_MOULD, 100, Code.trouble],
    [SpeedUp, POLLEN, 1, Code.items],
  ];
  for (const [itemId, composeId, num, code] of cases) {
    expect(client.refusal('C_ITEM_COMPOSE', { itemId, composeId, num })).toBe(code);
  }
  // One frame is enough, as long as it lasts.
  client.change(({ bag }) => bag.give([gold(900), item(POLLEN, 40)]));
  const [, , cosmos] = FRAMES;
  const makeFrame = (num: number) => client.refusal('C_ITEM_COMPOSE', { itemId: cosmos.id, composeId: POLLEN, num });
  expect([makeFrame(2), makeFrame(1), makeFrame(1)]).toEqual([Code.taken, 0, Code.taken]);
});

it('lets everybody wear the free head frames, and the others while they last', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const [plain, leaf, cosmos] = FRAMES.map(({ id }) => String(id));
  const wear = (value: string) => client.refusal('C_USER_EDIT', { type: 2, value });
  expect([wear(leaf), wear(plain), wear(cosmos), wear('5')]).toEqual([0, 0, Code.locked, Code.locked]);
  client.change(({ bag }) => bag.add(Number(cosmos), 1));
  expect(wear(cosmos)).toBe(0);
  game.pass(8 * 86_400_000);
  expect(wear(cosmos)).toBe(Code.locked);
});
