import { expect, it } from 'vitest';
import { FixedItemId } from '../../../../src/core/config/ids';
import { StarBonus } from '../../../../src/game/book/flowerStarInfo';
import { BareClient, TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';
import { stars } from './stars';

const TULIP = 40011003;
const DEW = 20020001;

it('opens stars, and keeps what was drawn last until it is taken', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const { bag } = client.player;
  const star = (pos: number) => ({ itemId: TULIP, pos });
  client.change(({ bag }) => {
    bag.state.flowers[TULIP] = { level: 3, count: 0, seeds: 0, status: 2 };
    bag.state.items[FixedItemId.Diamond] = 20;
    bag.state.items[FixedItemId.Gold] = 6000;
    bag.state.items[DEW] = 10;
  });
  expect([4, 2, 0].map((pos) => client.refusal('C_FLOWER_STAR_ACTIVATION', star(pos)))).toEqual([
    Code.locked,
    Code.locked,
    Code.locked,
  ]);
  const { seedId, cardId } = game.server.tables.row('Flower', TULIP)!;
  for (const itemId of [seedId, cardId]) {
    expect(client.refusal('C_FLOWER_STAR_ACTIVATION', { itemId, pos: 1 })).toBe(Code.locked);
  }
  expect(client.refusal('C_FLOWER_STAR_REFRESH', star(1))).toBe(Code.locked);
  const { first, second } = client.ask('C_FLOWER_STAR_ACTIVATION', star(1)).data!;
  expect([JSON.parse(first).state, second, bag.count(FixedItemId.Diamond)]).toEqual([1, '', 0]);
  expect(client.refusal('C_FLOWER_STAR_ACTIVATION', star(1))).toBe(Code.taken);
  expect(client.refusal('C_FLOWER_STAR_REPLACE', star(1))).toBe(Code.spent);

  client.ask('C_FLOWER_STAR_REFRESH', star(1));
  const { additionType, value } = client.ask('C_FLOWER_STAR_REFRESH', star(1));
  expect([bag.count(FixedItemId.Gold), bag.count(DEW)]).toEqual([0, 8]);
  expect(client.refusal('C_FLOWER_STAR_REFRESH', star(1))).toBe(Code.items);
  expect(JSON.parse(client.ask('C_FLOWER_STAR_REPLACE', star(1)).data!.first)).toEqual({
    state: 1,
    additionType,
    value,
  });
  expect(client.refusal('C_FLOWER_STAR_REPLACE', star(1))).toBe(Code.spent);
  const [kept] = new BareClient(game, 1001).ask('C_GAME_INFO').flowerStarList;
  expect([kept.itemId, JSON.parse(kept.first).value]).toEqual([TULIP, value]);
});

it('gives the stars of a flower three kinds, as only the first of each counts', () => {
  const client = new TestGame().play(1001);
  client.change(({ bag }) => {
    bag.add(FixedItemId.Diamond, 10_000);
    bag.state.flowers[TULIP] = { level: 10, count: 0, seeds: 0, status: 2 };
  });
  for (let round = 0; round < 20; round++) {
    client.change((player) => void delete stars(player).open[TULIP]);
    for (const pos of [1, 2, 3]) client.ask('C_FLOWER_STAR_ACTIVATION', { itemId: TULIP, pos });
    const open = Object.values(stars(client.player).open[TULIP]);
    expect(new Set(open.map(({ additionType }) => additionType)).size).toBe(3);
  }
});

it('pays what the stars promise with each harvest', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const stars = { [StarBonus.crop]: 2, [StarBonus.time]: 20, [StarBonus.harvest]: 3 };
  client.change((player) => {
    player.bag.state.flowers[TULIP] = { level: 3, count: 0, seeds: 0, status: 2 };
    player.bag.state.level = 2;
    const { open } = player.part('stars', () => ({ open: {} as Record<number, object>, drawn: {} }));
    const list = Object.entries(stars).map(([kind, value]) => ({ state: 1, additionType: Number(kind), value }));
    open[TULIP] = Object.fromEntries(list.map((star, i) => [i + 1, star]));
  });
  client.ask('C_PLANT', { itemId: TULIP, decorIds: [1] });
  client.ask('C_PLANT_WATER', { decorIds: [1] });
  game.pass(60_000);
  const { data, rewardItems } = client.ask('C_PLANT_HARVEST_V2', { decorIds: [1] });
  expect([rewardItems.get(TULIP), rewardItems.get(FixedItemId.Exp), data[0].harvestTime - game.now]).toEqual([
    8, 5, 8800,
  ]);
});
