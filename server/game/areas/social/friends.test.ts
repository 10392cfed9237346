/*
 * Plays whole games through the requests a client can send, and judges the friends area by the
 * answers and by what each client has heard. Most cases start with gardeners, who have enough
 * experience to be met, and then let one client apply and another deal with the application. Later
 * cases add the town and let hours or days pass, so that the townspeople act by themselves. Each
 * case makes its own game, so no circle carries over to the next.
 */
import { expect, it } from 'vitest';
import { FixedItemId } from '../../../../src/core/config/ids';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';
import { withTown } from '../../town/town';
import { areas } from '../all';

const MINUTE = 60_000;
/**
 * Has to equal APPLICATION_DOT in friends.ts, which isn't exported.
 */
const FRIEND_DOT = 11;
const WEEKLY_FRAME = 70010002;

/** Players who have come as far as others can meet them. */
function gardeners(game: TestGame, ...ids: number[]): BareClient[] {
  return ids.map((id) => {
    const client = game.play(id);
    // Experience is added as an item, in the amount that the table names for level 6.
    // Recommendations and greetings pass over whoever hasn't reached the Friend feature.
    client.change(({ bag }) => bag.add(FixedItemId.Exp, game.server.tables.row('UserLevel', 6)!.exp));
    return client;
  });
}
const friendsOf = (client: BareClient) => client.ask('C_FRIEND_V2').data.map(({ userId }) => userId);

it('makes friends of two players when both want it, and parts them again', () => {
  const game = new TestGame();
  const [one, two, three] = gardeners(game, 1001, 1002, 1003);
  // One good id is enough for a true status: 1002 gets the application, while the player himself
  // and the unknown 99 are passed over. With only those two left, the next request yields false.
  expect(one.ask('C_FRIEND_APPLY', { friendIds: [1002, 1001, 99] }).status).toBe(true);
  expect(one.ask('C_FRIEND_APPLY', { friendIds: [1001, 99] }).status).toBe(false);
  // Applying pushes only the list of applications; the dot is heard after time has passed.
  for (let i = 0; i < 2; i++) game.pass(1000);
  expect(two.heard.at(-1)).toMatchObject(['S_WS_DATA_RED_BOT', { redDotList: [FRIEND_DOT] }]);
  two.ask('C_FRIEND_DEAL', { type: 1, friendIds: [1001] });
  // The one who applied is told by a push, as he has sent no request that could be answered.
  expect(one.heard.at(-1)).toMatchObject(['S_FRIEND_V2', { data: [{ userId: 1002 }] }]);
  expect([friendsOf(one), friendsOf(two), two.ask('C_FRIEND_APPLICATION').data]).toEqual([[1002], [1001], []]);

  three.ask('C_FRIEND_APPLY', { friendIds: [1001] });
  one.ask('C_FRIEND_DEAL', { type: 2, friendIds: [1003] });
  expect([friendsOf(one), one.ask('C_FRIEND_APPLICATION').data]).toEqual([[1002], []]);
  // Whoever asks the one who asks him has answered.
  one.ask('C_FRIEND_APPLY', { friendIds: [1003] });
  // Player 1003 still has the application of 1001, so this request makes them friends at once,
  // without a deal. The new friend goes to the end of the list, hence 1002 before 1003.
  three.ask('C_FRIEND_APPLY', { friendIds: [1001] });
  expect([friendsOf(one), friendsOf(three)]).toEqual([[1002, 1003], [1001]]);

  one.ask('C_FRIEND_MARKING', { friendId: 1003 });
  expect(one.ask('C_FRIEND_V2').data.map(({ isMarking }) => isMarking)).toEqual([0, 1]);
  // Here 1002 ends the friendship, and 1001 must hear first who has gone and then the list that is
  // left.
  two.ask('C_FRIEND_DELETE', { friendId: 1001 });
  expect(one.heard.slice(-2)).toMatchObject([
    ['S_FRIEND_DELETE', { friendId: 1002 }],
    ['S_FRIEND_V2', { data: [{ userId: 1003 }] }],
  ]);
  expect([friendsOf(one), friendsOf(two)]).toEqual([[1003], []]);
});

it('leaves those out whose circle is full', () => {
  // With a limit of one friend, the first acceptance fills the circle and the second finds no
  // room.
  const game = new TestGame({ CommonConfig: [{ id: 1005, param: '1' }] });
  const [one, two, three] = gardeners(game, 1001, 1002, 1003);
  for (const client of [two, three]) client.ask('C_FRIEND_APPLY', { friendIds: [1001] });
  expect(one.ask('C_FRIEND_DEAL', { type: 1, friendIds: [1002, 1003] }).friendIds).toEqual([1002]);
  // The application of 1003 must have survived the failed attempt. Had it been dropped, this
  // request would count as done instead of being refused.
  expect(one.refusal('C_FRIEND_DEAL', { type: 1, friendIds: [1003] })).toBe(Code.friends);
});

it('tells of each friend what this player can pick and help there', () => {
  const game = new TestGame();
  const [one, two] = gardeners(game, 1001, 1002);
  one.ask('C_FRIEND_APPLY', { friendIds: [1002] });
  two.ask('C_FRIEND_DEAL', { type: 1, friendIds: [1001] });
  // Asks anew at each call, so the signs follow what has happened in between.
  const signs = () => one.ask('C_FRIEND_V2').data.map(({ isSteal, isHelp }) => [isSteal, isHelp])[0];
  expect(signs()).toEqual([1, false]);
  two.ask('C_GILDING_HELP_OPEN');
  expect(signs()).toEqual([1, true]);
  one.ask('C_GILDING_HELP', { friendId: 1002 });
  for (const { decorId, harvestTime, status } of one.ask('C_VISIT_INIT', { friendId: 1002 }).plantList) {
    // One theft from each ripe plant uses up what this player may take, which turns isSteal from 1
    // to 0.
    if (status && harvestTime < game.now) one.ask('C_PLANT_STEAL_V2', { decorId, friendId: 1002 });
  }
  expect(signs()).toEqual([0, false]);
});

it('shows a friend in the frame that is still his, and when he was there last', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  const [one, two] = gardeners(game, 1001, 1002);
  one.ask('C_FRIEND_APPLY', { friendIds: [1002] });
  two.ask('C_FRIEND_DEAL', { type: 1, friendIds: [1001] });
  const friend = () => one.ask('C_FRIEND_V2').data.find(({ userId }) => userId === 1002)!;
  two.change(({ bag }) => bag.add(WEEKLY_FRAME, 1));
  two.ask('C_USER_EDIT', { type: 2, value: String(WEEKLY_FRAME) });
  for (let i = 0; i < 60; i++) game.pass(MINUTE);
  game.server.leave(two.connection);
  expect(friend().headFrame).toBe(WEEKLY_FRAME);
  expect(game.now - friend().time).toBeLessThan(3 * MINUTE);
  game.pass(8 * 24 * 60 * MINUTE);
  // The friend's view is read first, while 1002 is still away: the frame has to end without his
  // coming back.
  expect([friend().headFrame, game.play(1002).ask('C_GAME_INFO').userInfo?.headFrame]).toEqual([0, 0]);
});

it('has each neighbour ask only once whoever wants to be alone', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  const [me] = gardeners(game, 1001);
  const asked: number[] = [];
  for (let i = 0; i < 12 * 60; i++) {
    game.pass(MINUTE);
    const friendIds = me.ask('C_FRIEND_APPLICATION').data.map(({ userId }) => userId);
    // Turning everybody down keeps the circle empty, so there is always room for another neighbour
    // to ask. An empty list isn't sent, as it would be refused.
    if (friendIds.length > 0) me.ask('C_FRIEND_DEAL', { type: 2, friendIds });
    asked.push(...friendIds);
  }
  expect(asked.length).toBeGreaterThan(3);
  // Someone who asked twice would appear twice in the list but once in the set.
  expect(new Set(asked).size).toBe(asked.length);
});

it('brings a newcomer together with the town, which has been there by the next day', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  game.pass(0);
  const [me] = gardeners(game, 1001);
  const recommended = me.ask('C_FRIEND_RECOMMEND').data.map(({ userId }) => userId);
  expect(recommended.length).toBeGreaterThan(3);
  me.ask('C_FRIEND_APPLY', { friendIds: recommended.slice(0, 2) });
  for (let time = 0; time < 15 * MINUTE; time += 1000) game.pass(1000);
  const known = () => [...friendsOf(me), ...me.ask('C_FRIEND_APPLICATION').data.map(({ userId }) => userId)];
  // Two were asked, so a third name proves that somebody got in touch by himself.
  expect(known().length).toBeGreaterThan(2);
  expect(friendsOf(me).length).toBeGreaterThan(0);

  game.server.leave(me.connection);
  // Twenty hours pass in one step with the player away, and the thefts of that time must be
  // waiting for him.
  game.pass(20 * 60 * MINUTE);
  const back = game.play(1001);
  const { messageList, userList } = back.ask('C_SOCIAL_MESSAGE', { type: 'STEAL' });
  expect(messageList.length).toBeGreaterThan(0);
  expect(userList.map(({ userId }) => userId)).toContain(messageList[0].uid);
  expect(game.logged).toEqual([]);
});
