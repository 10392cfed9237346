/*
 * Plays the life of one guild through real requests: donations, orders, pots, sharing, buying, the
 * shop and leaving. All tests share one game, in which rose leads the guild and lily is a plain
 * member, and money, stock and the clock carry over from test to test, so they depend on their
 * order. A request that has to fail goes through refusal, whose code is 0 if it was accepted after
 * all.
 */
import { expect, it } from 'vitest';
import { item } from '../../../../content/tables/rows';
import { ActAndFunType, FixedItemId } from '../../../../src/core/config/ids';
import { GuildMemberType } from '../../../../src/game/guild/rules/positions';
import { BoxStatus } from '../../../../src/game/guild/rules/sharing';
import { TestGame } from '../../../../test/bareClient';
import { store } from '../../guild/buying';
import { about } from '../../guild/guild';
import { memberOf, membership } from '../../guild/membership';
import { mailsOf } from '../../letters';

const { Exp, Diamond, Gold, GuildCoin, GuildFunds } = FixedItemId;
const DAY = 86_400_000;

const game = new TestGame();
const { tables } = game.server;
const others = tables.row('GuildOthers', 1)!;
const level = tables.row('FunOpen', ActAndFunType.Guild)!.minLevel;
const [rose, lily] = [1001, 1002].map((id) => {
  const client = game.play(id);
  // Both get the experience of the level at which guilds open, and enough money that prices don't
  // get in the way.
  client.change(({ bag }) => bag.give({ [Exp]: tables.row('UserLevel', level)!.exp, [Diamond]: 5000, [Gold]: 50_000 }));
  return client;
});
type Client = typeof rose;
const { guildId } = rose.ask('C_GUILD_CREATE', { name: '晨露' });
// No approval is needed: lily acts as a member from the first test on.
lily.ask('C_GUILD_APPLY', { guildId });
/**
 * Looked up anew at each call, so it gives the guild as the server holds it then.
 */
const guild = () => game.server.guild(guildId)!;
const count = ({ player }: Client, id: number) => player.bag.count(id);
const flower = tables.rows('Flower')[0].flowerId;
/** All that a client was told last of this kind. */
const told = ({ heard }: Client, name: string) => heard.findLast(([one]) => one === name)?.[1];

it('takes donations up to the limit of a day, and tells who gave what', () => {
  const { num } = tables.row('GuildDonate', 1)!;
  const before = count(rose, Gold);
  // Uses up the whole limit of the day, so that the next donation is the first one too many.
  for (let i = 0; i < others.donateNum; i++) rose.ask('C_GUILD_DONATE', { indexId: 1 });
  expect(rose.refusal('C_GUILD_DONATE', { indexId: 1 })).not.toBe(0);
  // Measured after the refusal, which shows that the refused donation took no gold.
  expect(before - count(rose, Gold)).toBe(num * others.donateNum);
  // A video can't be claimed like this.
  expect(lily.refusal('C_GUILD_DONATE', { indexId: 3 })).not.toBe(0);
  lily.ask('C_VIDEO_REWARD', { videoId: 10008 });
  const { list } = lily.ask('C_GUILD_DONATE_LOG');
  expect(list).toMatchObject([
    { userId: rose.id, gold: num * others.donateNum, video: 0 },
    { userId: lily.id, gold: 0, video: 1 },
  ]);
  // Read through lily, yet it holds what both have given: the funds belong to the guild and not to
  // the player who asks.
  expect(count(lily, GuildFunds)).toBe(list[0].num + list[1].num);
  game.pass(DAY);
  expect(rose.ask('C_GUILD_DONATE', { indexId: 1 }).indexId).toBe(1);
});

it('has each order filled once, by everybody up to his limit, and rewards the guild the day after', () => {
  const { list } = rose.ask('C_GUILD_ORDER');
  const [first, ...rest] = list;
  // Bundles a request with the client that sends it; the loop below splits the client off again,
  // so it isn't sent along.
  const fill = (client: Client, { orderId }: { orderId: number }, type = 1) => ({ orderId, type, client });
  const gold = count(rose, Gold);
  rose.change(({ bag }) => bag.add(first.itemId, first.num));
  // Empties what lily has heard, so that told finds a message from this commit and not an older
  // one.
  lily.heard.length = 0;
  const { guildOrderProgress } = rose.ask('C_GUILD_ORDER_COMMIT', { type: 0, orderId: first.orderId });
  // Exactly the flowers of the order were added, so none may be left over.
  expect([guildOrderProgress > 0, count(rose, first.itemId), count(rose, Gold) > gold]).toEqual([true, 0, true]);
  // The others see it at once.
  expect(told(lily, 'S_GUILD_ORDER')).toMatchObject({ guildOrderProgress, commitCount: 0 });
  // Three ways to fail: an order that is already filled, one paid from the guild's stock while
  // that is empty, and one for flowers that lily doesn't have.
  for (const { client, ...request } of [fill(lily, first), fill(lily, rest[0], 2), fill(lily, rest[0], 0)]) {
    expect(client.refusal('C_GUILD_ORDER_COMMIT', request)).not.toBe(0);
  }
  const most = others.orderCommitInit;
  // One commit was used above, so most - 1 more reach the limit: with a limit of 5, four are sent
  // here and the next is refused.
  for (const { orderId } of rest.slice(0, most - 1)) rose.ask('C_GUILD_ORDER_COMMIT', { type: 1, orderId });
  const last = { type: 1, orderId: rest.at(-1)!.orderId };
  expect(rose.refusal('C_GUILD_ORDER_COMMIT', last)).not.toBe(0);
  // Buying lowers the count by one instead of raising the limit, which leaves room for exactly the
  // order refused before.
  expect(rose.ask('C_GUILD_ORDER_BUY_COUNT').commitCount).toBe(most - 1);
  rose.ask('C_GUILD_ORDER_COMMIT', last);

  const { orderCdTime } = lily.ask('C_GUILD_ORDER_FRESHEN');
  // Fresh orders start a pause, during which a second request is refused; the speedup ends it.
  expect([orderCdTime > game.now, lily.refusal('C_GUILD_ORDER_FRESHEN', {}) !== 0]).toEqual([true, true]);
  lily.ask('C_GUILD_ORDER_FRESHEN_SPEEDUP');
  expect(lily.ask('C_GUILD_ORDER').orderCdTime).toBe(0);
  // Lily has filled no order, so she has no rank and rose stands alone in the list.
  expect(lily.ask('C_GUILD_ORDER_RANK', { rankType: '0', page: 1, rows: 9 })).toMatchObject({
    currentRank: -1,
    rank: [{ userId: rose.id }],
  });

  game.pass(DAY);
  const coins = count(lily, GuildCoin);
  const result = lily.ask('C_GUILD_ORDER');
  expect(result.guildOrderLastProgress).toBeGreaterThan(guildOrderProgress);
  // Asking for the orders on the next day pays out the reward itself, so the coins are compared
  // with what the same answer reports.
  expect(count(lily, GuildCoin) - coins).toBe(result.rewardItems.get(GuildCoin));
  // The reward is paid once: a second look brings nothing.
  expect(lily.ask('C_GUILD_ORDER').rewardItems.size).toBe(0);
});

it('grows flowers in pots, as many as they hold', () => {
  // The pot requests take lists of ids, so both are kept as lists: pot 1 is opened below, pot 7
  // stays shut.
  const [one, locked] = [[1], [7]];
  expect(rose.refusal('C_GUILD_PLANT_UNLOCK', { indexId: 7 })).not.toBe(0);
  rose.ask('C_GUILD_PLANT_UNLOCK', { indexId: 1 });
  expect(rose.refusal('C_GUILD_PLANT_REPLACE', { indexId: locked, itemId: flower })).not.toBe(0);
  rose.ask('C_GUILD_PLANT_REPLACE', { indexId: one, itemId: flower });
  game.pass(DAY);
  const before = count(rose, flower);
  rose.ask('C_GUILD_PLANT_HARVEST', { indexId: one });
  // A day is more than the pot needs to fill, so the yield is what it can hold at level 1 and not
  // what grew in the time.
  expect(count(rose, flower) - before).toBe(tables.row('GuildPlantLevel', 1)!.store);
  expect(rose.refusal('C_GUILD_PLANT_HARVEST', { indexId: one })).not.toBe(0);
  rose.change(({ bag }) => bag.add(GuildCoin, 100));
  // The flower stays in the pot through the upgrade.
  expect(rose.ask('C_GUILD_PLANT_UPGRADE', { indexId: 1 }).data).toMatchObject({ level: 2, itemId: flower });
});

it('lets members take shared flowers, and thanks the owner the day after', () => {
  rose.change(({ bag }) => bag.add(flower, 100));
  const shelf = { indexId: 1, itemId: flower, num: 3 };
  // Refused because the box hasn't been opened yet; the same shelf is accepted below.
  expect(rose.refusal('C_GUILD_SHARE_ON_SHELF', shelf)).not.toBe(0);
  expect(lily.refusal('C_GUILD_SHARE_UNLOCK', { indexId: 1 })).not.toBe(0);
  rose.ask('C_GUILD_SHARE_UNLOCK', { indexId: 1 });
  lily.heard.length = 0;
  rose.ask('C_GUILD_SHARE_ON_SHELF', shelf);
  expect(told(lily, 'S_GUILD_SHARE_V2').guildShareList.get(rose.id).data).toMatchObject([{ itemId: flower }]);

  const take = { targetId: rose.id, indexId: 1 };
  const before = count(lily, flower);
  // The owner can't take from her own box.
  expect(rose.refusal('C_GUILD_SHARE_REWARD_V2', take)).not.toBe(0);
  lily.ask('C_GUILD_SHARE_REWARD_V2', take);
  expect(lily.refusal('C_GUILD_SHARE_REWARD_V2', take)).not.toBe(0);
  // Lily's second take was refused until this request gave her another; after it the box reports
  // two takes.
  expect(lily.ask('C_GUILD_SHARE_GET_COUNT_V2').num).toBe(1);
  expect(lily.ask('C_GUILD_SHARE_REWARD_V2', take).data).toMatchObject({ times: 2, status: BoxStatus.onShelf });
  expect(count(lily, flower) - before).toBe(2 * others.shareGetNum);
  // The box is still on the shelf, so the owner has to wait for her reward.
  expect(rose.refusal('C_GUILD_SHARE_BOX_REWARD', { indexId: 1 })).not.toBe(0);

  game.pass(DAY);
  // Nobody took the last portion: it is paid for all the same.
  const { rewardItems } = rose.ask('C_GUILD_SHARE_BOX_REWARD', { indexId: 1 });
  // Three portions are paid for: lily took two, and the third entry in the log, with isNpc 1,
  // stands first because the newest comes first.
  expect(rewardItems.get(GuildCoin)).toBe(3 * tables.row('Item', flower)!.price);
  expect(rose.ask('C_GUILD_SHARE_LOG').list.map(({ isNpc }: { isNpc: number }) => isNpc)).toEqual([1, 0, 0]);
  // Once the reward is fetched, the box can be filled again.
  expect(rose.ask('C_GUILD_SHARE_ON_SHELF', shelf).data).toMatchObject({ status: BoxStatus.onShelf });
});

it('collects flowers that it asks for, and fills orders with them', () => {
  const { acquiringNum, acquiringCommitNum: portion, orderCellCommit } = others;
  // The last portion is larger than what is missing then.
  const asked = 4 * portion - 1;
  const wish = { cellId: 1, itemId: flower, shelfCount: asked };
  const cell = { cellId: 1, itemId: flower };
  // Gives one boolean for each request, so a failed comparison shows which of them was accepted.
  const refused = (client: Client, requests: [Parameters<Client['refusal']>[0], object][]) =>
    requests.map(([name, request]) => client.refusal(name, request as never) !== 0);
  // A plain member lacks the right to open a cell.
  expect(refused(lily, [['C_GUILD_UNLOCK_CELL', cell]])).toEqual([true]);
  rose.change(({ bag }) => bag.add(GuildFunds, 500));
  const funds = count(rose, GuildFunds);
  rose.ask('C_GUILD_UNLOCK_CELL', cell);
  expect(funds - count(rose, GuildFunds)).toBe(tables.row('GuildAcquiringCell', 1)!.costItems[0].value);
  // In turn: the cell is open already, cell 2 is not, the wish is above the maximum, it is below a
  // full portion, and there is no wish yet to give to.
  expect(
    refused(rose, [
      ['C_GUILD_UNLOCK_CELL', cell],
      ['C_GUILD_CELL_ON_SHELF', { ...wish, cellId: 2 }],
      ['C_GUILD_CELL_ON_SHELF', { ...wish, shelfCount: others.acquiringCellMaxNum + 1 }],
      ['C_GUILD_CELL_ON_SHELF', { ...wish, shelfCount: portion / 2 }],
      ['C_GUILD_CELL_COMMIT', cell],
    ]),
  ).toEqual(Array(5).fill(true));

  const gold = count(rose, Gold);
  rose.ask('C_GUILD_CELL_ON_SHELF', wish);
  const price = gold - count(rose, Gold);
  expect(price).toBeGreaterThan(0);
  for (const client of [rose, lily]) client.change(({ bag }) => bag.add(flower, 100));
  const [flowers, coins] = [count(lily, flower), count(lily, GuildCoin)];
  lily.heard.length = 0;
  for (let i = 0; i < acquiringNum; i++) lily.ask('C_GUILD_CELL_COMMIT', cell);
  // Lily gives a full portion each time until her day's limit is reached.
  expect([flowers - count(lily, flower), count(lily, GuildCoin) > coins]).toEqual([acquiringNum * portion, true]);
  rose.ask('C_GUILD_CELL_COMMIT', cell);
  // The number stops at what was asked for, although rose gave a whole portion.
  expect(told(lily, 'S_WS_DATA_GUILD_CELL').data).toMatchObject({ num: asked, shelfCount: asked });
  // One has given all he may, the other finds it full; only a leader ends it, and only what he sees.
  const down = (itemId: number) => ['C_GUILD_CELL_OFF_SHELF', { cellId: 1, itemId }] as const;
  // Lily may neither give more nor take the wish down, and rose can't give to a full wish or end
  // it under another flower's id.
  expect([
    ...refused(lily, [['C_GUILD_CELL_COMMIT', cell], [...down(flower)]]),
    ...refused(rose, [['C_GUILD_CELL_COMMIT', cell], [...down(flower + 1)]]),
  ]).toEqual(Array(4).fill(true));
  rose.ask(...down(flower));
  // The whole price is back, so the gold is what it was before the wish; the cell is empty then,
  // and a second try fails.
  expect([count(rose, Gold), refused(rose, [[...down(flower)]])]).toEqual([gold, [true]]);
  expect(lily.ask('C_GUILD_ITEM').list).toMatchObject([{ itemId: flower, num: asked }]);

  // An order for another flower needs flowers of that kind.
  const { list, commitCount } = lily.ask('C_GUILD_ORDER');
  const orders = list.filter(({ status }: { status: number }) => status === 0);
  const fill = ({ orderId }: { orderId: number }) => ({ type: 2, orderId });
  const other = orders.find(({ itemId }: { itemId: number }) => itemId !== flower)!;
  expect(lily.refusal('C_GUILD_ORDER_COMMIT', fill(other))).not.toBe(0);
  // Put straight into the guild's stock, so that the orders below can't fail for want of flowers.
  for (const { itemId } of orders) store(guild(), itemId, 50);
  const had = orders.map(({ itemId }: { itemId: number }) => count(lily, itemId));
  for (const order of orders.slice(0, orderCellCommit)) lily.ask('C_GUILD_ORDER_COMMIT', fill(order));
  expect(lily.refusal('C_GUILD_ORDER_COMMIT', fill(orders[orderCellCommit]))).not.toBe(0);
  // Type 2 fills an order from the guild's stock, so lily's own flowers stay as they were.
  expect(orders.map(({ itemId }: { itemId: number }) => count(lily, itemId))).toEqual(had);
  // Such orders count twice over: among all her commits of the day and against their own smaller
  // limit.
  expect(lily.ask('C_GUILD_ORDER')).toMatchObject({
    commitCount: commitCount + orderCellCommit,
    guildOrderCellCommitCount: orderCellCommit,
  });
});

it('sells each thing once until there are others', () => {
  rose.change(({ bag }) => bag.add(GuildCoin, 5000));
  const { list, refreshTime } = rose.ask('C_GUILD_SHOP');
  const [id] = [...list.keys()];
  rose.ask('C_GUILD_SHOP_EXCHANGE', { id });
  expect(rose.refusal('C_GUILD_SHOP_EXCHANGE', { id })).not.toBe(0);
  const diamonds = count(rose, Diamond);
  // Both amounts are measured from the same start, so they add up: the first refresh is free, and
  // the second costs the full price.
  const paid = [1, 2].map(() => {
    rose.ask('C_GUILD_SHOP_REFRESH');
    return diamonds - count(rose, Diamond);
  });
  expect(paid).toEqual([0, Number(others.shopRefreshCost[0].value)]);
  // Moves the clock exactly to the announced time, when the count of refreshes starts again and
  // the next time is a day later.
  game.pass(refreshTime - game.now);
  expect(rose.ask('C_GUILD_SHOP')).toMatchObject({ refreshCount: 0, refreshTime: refreshTime + DAY });
});

it('gives a player who has left nothing of the guild', () => {
  expect(memberOf(guild(), lily.id)!.position).toBe(GuildMemberType.Member);
  const funds = count(rose, GuildFunds);
  lily.ask('C_GUILD_QUIT');
  // The orders of yesterday are paid for: her share comes by mail.
  expect(mailsOf(lily.player)[0].letter.items).toContainEqual(item(GuildCoin, 15));
  // Her leaving settles the orders for the whole guild, so its funds grow as well.
  expect(count(rose, GuildFunds)).toBeGreaterThan(funds);
  // A guildId of 0 means no guild; the guild itself lives on with its money.
  expect([membership(lily.player).guildId, about(guild()).money > 0]).toEqual([0, true]);
  const requests = [
    'C_GUILD_ORDER',
    'C_GUILD_PLANT',
    'C_GUILD_SHARE_V2',
    'C_GUILD_SHOP',
    'C_GUILD_DONATE_LOG',
  ] as const;
  // Collects the names of requests that were accepted by mistake, so a failure says which one
  // still answers a player without a guild.
  expect(requests.filter((name) => lily.refusal(name, {}) === 0)).toEqual([]);
});
