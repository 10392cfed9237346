/*
 * Plays breeding, its shop and the research through a test game and a bare client, and checks the
 * answers, the refusal codes and what is left in the bag. Each test starts from playAt, which
 * gives player 1001 the experience of a level, gold and diamonds. The tests move the clock
 * themselves, by game.pass or by setting game.now, so times can be compared exactly.
 */
import { expect, it } from 'vitest';
import { item } from '../../../../content/tables/rows';
import { FixedItemId } from '../../../../src/core/config/ids';
import { BareClient, TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';

const { Gold, Diamond, Exp } = FixedItemId;
const [DEW, POLLEN, LEAF_MOULD] = [20020001, 20020002, 20020003];
const ROSE = 40011004;
const ROSE_SEED = 42011004;
const MINUTE = 60_000;

function playAt(level: number) {
  const game = new TestGame();
  const client = game.play(1001);
  client.change(({ bag }) => {
    bag.add(Exp, game.server.tables.row('UserLevel', level)!.exp);
    bag.give({ [Gold]: 10_000, [Diamond]: 500 });
  });
  return { game, client, bag: () => client.player.bag };
}

it('breeds a flower from its card, once', () => {
  const { game, client, bag } = playAt(4);
  // Leaves one DEW of the five that the flower costs, so planting is refused for want of items and
  // the repair has four to sell.
  client.change(({ bag }) => bag.take(DEW, bag.count(DEW) - 1));
  expect(client.refusal('C_CULTIVATE_PLANT', { itemId: ROSE })).toBe(Code.items);
  const diamonds = bag().count(Diamond);
  const needed = 5;
  expect([...client.ask('C_CULTIVATE_REPAIR', { flowerId: ROSE, itemId: DEW }).items]).toEqual([[DEW, needed]]);
  // Four pieces were missing and cost four diamonds, one each; the answer above names the full
  // five, not the four that were bought.
  expect(bag().count(Diamond)).toBe(diamonds - (needed - 1));

  const plant = client.ask('C_CULTIVATE_PLANT', { itemId: ROSE });
  expect(plant).toMatchObject({ itemId: ROSE, harvestTime: game.now + 3 * MINUTE, status: 1 });
  expect(bag().count(DEW)).toBe(0);
  expect(client.refusal('C_CULTIVATE_PLANT', { itemId: ROSE })).toBe(Code.taken);
  expect(client.refusal('C_CULTIVATE_HARVEST', {})).toBe(Code.early);

  // It grows on while nobody looks.
  game.pass(3 * MINUTE);
  const { cultivateInfo } = new BareClient(game, 1001).ask('C_GAME_INFO');
  expect(cultivateInfo).toMatchObject({ itemId: ROSE, harvestTime: game.now });
  const again = game.play(1001);
  expect(again.ask('C_CULTIVATE_HARVEST').status).toBe(true);
  expect(bag().count(ROSE_SEED)).toBe(1);
  again.ask('C_PLANT', { itemId: ROSE, decorIds: [1] });
  // The harvest set flowerId back to 0, so this isn't refused as taken; the card is no longer
  // unlocked, and that gives locked.
  expect(again.refusal('C_CULTIVATE_PLANT', { itemId: ROSE })).toBe(Code.locked);
});

it('lets a slow flower ripen sooner by diamonds, videos and friends', () => {
  const { game, client, bag } = playAt(11);
  const slow = 40012011;
  client.change(({ bag }) => bag.give([DEW, POLLEN, LEAF_MOULD].map((id) => item(id, 10))));
  const { harvestTime } = client.ask('C_CULTIVATE_PLANT', { itemId: slow });
  expect(harvestTime).toBe(game.now + 3 * MINUTE);

  const friend = game.play(1002);
  // C_SHARE_TOUCH reads the first two parts, the sharer 1001 and the kind 2. The time at the end
  // isn't read, so the same link works again for the next flower.
  const share = { shareId: `1001-2-${game.now}` };
  expect([friend.ask('C_SHARE_TOUCH', share).status, friend.ask('C_SHARE_TOUCH', share).status]).toEqual([true, false]);
  // Whoever waits for it sees it at once.
  const [name, info] = client.heard.at(-1)!;
  expect([name, info.allShareCount, info.userInfo.length]).toEqual(['S_CULTIVATE_INFO', 1, 1]);
  // One help takes off more than the three minutes, so the ripe time falls before now and the
  // harvest below needs no waiting.
  expect(info.cultivateInfo.harvestTime).toBeLessThan(game.now);
  expect(client.ask('C_SHARE_TOUCH', share).status).toBe(false);
  // The push already named the friend and emptied the news, so the list is empty when asked for
  // again, though the helper still counts.
  expect(client.ask('C_CULTIVATE_INFO').userInfo).toEqual([]);
  client.ask('C_CULTIVATE_HARVEST');

  client.change(({ bag }) => bag.give([DEW, POLLEN, LEAF_MOULD].map((id) => item(id, 10))));
  client.ask('C_CULTIVATE_PLANT', { itemId: 40012012 });
  game.pass(MINUTE);
  const before = bag().count(Diamond);
  expect(client.ask('C_CULTIVATE_SPEEDUP')).toMatchObject({ num: 1, plant: { harvestTime: game.now } });
  expect(bag().count(Diamond)).toBe(before - 1);
  // The speedup left the ripe time at now, so these videos shorten nothing, yet each still counts
  // towards the flower's limit of three.
  for (const _ of [1, 2, 3]) client.ask('C_VIDEO_REWARD', { videoId: 10002 });
  expect(client.refusal('C_VIDEO_REWARD', { videoId: 10002 })).toBe(Code.spent);
  // Who is away hears of it later.
  game.server.leave(client.connection);
  // Planting cleared the helpers, so the same friend counts again. The sharer has left, so nothing
  // is pushed and the name waits for his next C_CULTIVATE_INFO.
  friend.ask('C_SHARE_TOUCH', share);
  expect(game.play(1001).ask('C_CULTIVATE_INFO').userInfo).toHaveLength(1);
});

it('sells materials until the offers change', () => {
  const { game, client, bag } = playAt(3);
  const { list, refreshTime, refreshCount } = client.ask('C_CULTIVATE_SHOP');
  const [{ pos, rewardItems, costItems }] = list;
  const [[goods, count]] = rewardItems;
  const [[currency, price]] = costItems;
  const [owned, money] = [bag().count(goods), bag().count(currency)];
  client.ask('C_CULTIVATE_SHOP_BUY', { pos });
  expect([bag().count(goods), bag().count(currency)]).toEqual([owned + count, money - price]);
  expect(client.refusal('C_CULTIVATE_SHOP_BUY', { pos })).toBe(Code.taken);
  expect([refreshCount, client.ask('C_CULTIVATE_SHOP').list[0].status]).toEqual([0, 1]);

  const diamonds = bag().count(Diamond);
  // These are sums paid so far, not single prices: two refreshes are free, the third costs 5 and
  // the fourth 10, which makes 15.
  const paid = [1, 2, 3, 4].map(() => {
    client.ask('C_CULTIVATE_SHOP_REFRESH');
    return diamonds - bag().count(Diamond);
  });
  expect(paid).toEqual([0, 0, 5, 15]);
  // Whoever still looks at them then gets what he sees, for the price he sees.
  const offers = client.ask('C_CULTIVATE_SHOP').list;
  // Asking for the shop from here on would draw new offers, so the loop only buys.
  game.now = refreshTime;
  const sold = offers.map((offer) => {
    const before = bag().count(Gold);
    client.ask('C_CULTIVATE_SHOP_BUY', { pos: offer.pos });
    return before - bag().count(Gold);
  });
  expect(sold).toEqual(offers.map((offer) => offer.costItems.get(Gold) ?? 0));
});

it('turns flowers into others', () => {
  const { game, client, bag } = playAt(16);
  const { itemId: target, refreshTime } = client.ask('C_CULTIVATE_RESEARCH_INFO').data!;
  client.change(({ bag }) => bag.add(target, 40));
  // What lies on the plates is taken, also when its time is over.
  game.now = refreshTime;
  // No quantity row fits 7, and need without a code of its own gives trouble.
  expect(client.refusal('C_CULTIVATE_RESEARCH_START', { num: 7 })).toBe(Code.trouble);
  const { data, num } = client.ask('C_CULTIVATE_RESEARCH_START', { num: 20 });
  expect([num, bag().count(target), data!.status, data!.luckNum]).toEqual([20, 20, 0, 10]);
  expect(data!.flowerNum).toBeGreaterThanOrEqual(16);
  expect(client.refusal('C_CULTIVATE_RESEARCH_REWARD', {})).toBe(Code.early);
  expect(client.refusal('C_CULTIVATE_RESEARCH_START', { num: 20 })).toBe(Code.taken);

  game.now = data!.researchTime;
  expect(client.ask('C_CULTIVATE_RESEARCH_INFO').data!.status).toBe(1);
  const owned = bag().count(data!.flowerId);
  const next = client.ask('C_CULTIVATE_RESEARCH_REWARD').data!;
  expect([next.status, next.flowerId, next.itemId > 0]).toEqual([0, 0, true]);
  expect(bag().count(data!.flowerId)).toBe(owned + data!.flowerNum);
  // Whoever pays for another target just before it comes by itself gets it for nothing.
  game.now = next.refreshTime;
  const diamonds = bag().count(Diamond);
  const other = client.ask('C_CULTIVATE_RESEARCH_CLEAR_CD').data!;
  expect([other.itemId === next.itemId, bag().count(Diamond)]).toEqual([false, diamonds]);
});
