import { expect, it } from 'vitest';
import { FixedItemId } from '../../../../src/core/config/ids';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';
import { withTown } from '../../town/town';
import { areas } from '../all';

const { Gold, Diamond, Exp } = FixedItemId;
const SNOW = 40011001;
const DAY = 86_400_000;
const MINUTE = 60_000;

/** Two friends of the level at which stalls open. */
function friends(game = new TestGame()): [BareClient, BareClient] {
  const [seller, buyer] = [1001, 1002].map((id) => game.play(id));
  for (const client of [seller, buyer]) {
    client.change(({ bag }) => {
      bag.add(Exp, game.server.tables.row('UserLevel', 10)!.exp);
      bag.add(SNOW, 40);
      bag.add(Gold, 10_000);
      bag.add(Diamond, 100);
    });
  }
  buyer.ask('C_FRIEND_APPLY', { friendIds: [seller.id] });
  seller.ask('C_FRIEND_DEAL', { type: 1, friendIds: [buyer.id] });
  return [seller, buyer];
}
const amounts = ({ player }: BareClient) => [SNOW, Gold, Diamond].map((id) => player.bag.count(id));
const changes = (client: BareClient, work: () => unknown) => {
  const before = amounts(client);
  work();
  return amounts(client).map((count, i) => count - before[i]);
};

const offer = { pos: 1, itemId: SNOW, num: 5, price: 10 };

it('sells to a friend who knows the password, and tells the seller', () => {
  const [seller, buyer] = friends();
  const listed = changes(seller, () => {
    const { data } = seller.ask('C_TRADEITE_ONSHELF', { ...offer, password: 1234 });
    expect(data).toMatchObject({ ...offer, password: 1234, shelfCount: 4 });
  });
  expect(listed).toEqual([-5, 0, -10]);

  // Nobody but its owner hears more of it than that there is one.
  const shop = buyer.ask('C_TRADEITE_FRIEND_SHOP').list.get(seller.id)!;
  expect(shop.list[0]).toMatchObject({ itemId: SNOW, num: 5, password: 1 });
  const buy = { friendId: seller.id, pos: 1 };
  expect([0, 1, 4321].map((password) => buyer.refusal('C_TRADEITE_TRANSACTION', { ...buy, password }))).toEqual(
    Array(3).fill(Code.password),
  );
  const earned = changes(seller, () => {
    expect(changes(buyer, () => buyer.ask('C_TRADEITE_TRANSACTION', { ...buy, password: 1234 }))).toEqual([5, -50, 0]);
  });
  expect(earned).toEqual([0, 50, 0]);
  expect(buyer.refusal('C_TRADEITE_TRANSACTION', { ...buy, password: 1234 })).toBe(Code.sold);
  expect(seller.names.at(-1)).toBe('S_TRADEITE_INFO');
  const { messageList, userList } = seller.ask('C_SOCIAL_MESSAGE', { type: 'TRADE_ITEM' });
  expect([messageList[0].uid, JSON.parse(messageList[0].costItems), JSON.parse(messageList[0].rewardItems)]).toEqual([
    buyer.id,
    { [SNOW]: 5 },
    { [Gold]: 50 },
  ]);
  expect(userList.map(({ userId }) => userId)).toEqual([buyer.id]);
});

it('lets nobody guess a password', () => {
  const game = new TestGame();
  const [seller, buyer] = friends(game);
  seller.ask('C_TRADEITE_ONSHELF', { ...offer, password: 1234 });
  buyer.ask('C_TRADEITE_FRIEND_SHOP');
  const tried = (password: number) =>
    buyer.refusal('C_TRADEITE_TRANSACTION', { friendId: seller.id, pos: 1, password });
  expect([1, 2, 3, 4, 5, 6, 1234].map(tried)).toEqual([...Array(5).fill(Code.password), Code.early, Code.early]);
  game.pass(60_000);
  expect([7, 1234].map(tried)).toEqual([Code.password, 0]);
});

it('refuses what breaks the rules of the stall, and takes nothing for it', () => {
  const game = new TestGame();
  const [seller, buyer] = friends(game);
  const stranger = game.play(1003);
  const up = (request: object) => () => seller.refusal('C_TRADEITE_ONSHELF', { ...offer, ...request });
  const cases: [work: () => number, code: number][] = [
    [up({ pos: 2 }), Code.locked],
    [up({ num: 21 }), Code.trouble],
    [up({ num: 0 }), Code.trouble],
    [up({ price: 9999 }), Code.trouble],
    [up({ price: 1 }), Code.trouble],
    [up({ password: 10_000 }), Code.trouble],
    [up({ itemId: Gold }), Code.trouble],
    [() => stranger.refusal('C_TRADEITE_ONSHELF', offer), Code.level],
    [() => seller.refusal('C_TRADEITE_OFFSHELF', { pos: 1 }), Code.sold],
    [() => seller.refusal('C_TRADEITE_UNLOCK', { pos: 1 }), Code.taken],
    [() => seller.refusal('C_TRADEITE_UNLOCK', { pos: 3 }), Code.early],
    [() => seller.refusal('C_TRADEITE_BUY_COUNT', { pos: 1 }), Code.early],
    [() => seller.refusal('C_TRADEITE_DUMPING', { itemId: SNOW }), Code.items],
    [() => buyer.refusal('C_TRADEITE_TRANSACTION', { friendId: seller.id, pos: 1 }), Code.sold],
    [() => stranger.refusal('C_TRADEITE_TRANSACTION', { friendId: seller.id, pos: 1 }), Code.nobody],
  ];
  const before = [seller, buyer, stranger].map(amounts);
  for (const [i, [work, code]] of cases.entries()) expect([i, work()]).toEqual([i, code]);
  expect([seller, buyer, stranger].map(amounts)).toEqual(before);
});

it('opens places, and sells more often for a price that rises until the next day', () => {
  const game = new TestGame();
  const [seller] = friends(game);
  expect(changes(seller, () => seller.ask('C_TRADEITE_UNLOCK', { pos: 2 }))).toEqual([0, -1000, 0]);
  for (let i = 0; i < 3; i++) seller.ask('C_VIDEO_REWARD', { videoId: 10014, param: '3' });
  expect(changes(seller, () => seller.ask('C_TRADEITE_UNLOCK', { pos: 3 }))).toEqual([0, 0, 0]);
  const round = () => {
    seller.ask('C_TRADEITE_ONSHELF', offer);
    return seller.ask('C_TRADEITE_OFFSHELF', { pos: 1 }).data!.shelfCount;
  };
  expect(changes(seller, () => expect([1, 2, 3, 4, 5].map(round)).toEqual([4, 3, 2, 1, 0]))).toEqual([0, 0, 0]);
  expect(seller.refusal('C_TRADEITE_ONSHELF', offer)).toBe(Code.spent);
  const more = () => changes(seller, () => seller.ask('C_TRADEITE_BUY_COUNT', { pos: 1 }))[1];
  expect([more(), round(), more(), round()]).toEqual([-500, 0, -1000, 0]);
  game.pass(DAY);
  expect(round()).toBe(4);
});

it('buys a lot of one flower once a day', () => {
  const game = new TestGame();
  const [seller] = friends(game);
  seller.change(({ bag }) => bag.add(SNOW, 20_000));
  const sell = () => seller.refusal('C_TRADEITE_DUMPING', { itemId: SNOW });
  expect(changes(seller, () => expect([sell(), sell()]).toEqual([0, Code.spent]))).toEqual([-5000, 18_000, 0]);
  expect(seller.ask('C_TRADEITE_INFO').dumpStatus).toBe(1);
  game.pass(DAY);
  expect(sell()).toBe(0);
});

it('has neighbours who sell, and buy what is cheap, or dear after a while', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  const client = game.play(1001);
  client.change(({ bag }) => {
    bag.add(Exp, game.server.tables.row('UserLevel', 10)!.exp);
    bag.add(SNOW, 40);
  });
  const people = () => client.ask('C_FRIEND_APPLICATION').data.map(({ userId }) => userId);
  for (let i = 0; i < 60 && people().length === 0; i++) game.pass(MINUTE);
  client.ask('C_FRIEND_DEAL', { type: 1, friendIds: people() });
  const isSold = () => client.ask('C_TRADEITE_INFO').list[0].itemId === 0;
  const { maxPrice } = game.server.tables.row('Flower', SNOW)!;
  for (const [price, hours] of [
    [offer.price, 10],
    [maxPrice, 120],
  ]) {
    client.ask('C_TRADEITE_ONSHELF', { ...offer, price });
    for (let i = 0; i < 60 * hours && !isSold(); i++) game.pass(MINUTE);
    expect(isSold()).toBe(true);
  }
  const shops = [...client.ask('C_TRADEITE_FRIEND_SHOP').list.values()];
  expect(shops.some(({ list }) => list.some(({ itemId }) => itemId > 0))).toBe(true);
  expect(game.logged).toEqual([]);
});
