import { expect, it } from 'vitest';
import { townspeople } from '../../../../content/tables/people';
import { FixedItemId } from '../../../../src/core/config/ids';
import { TestGame } from '../../../../test/bareClient';
import { Code } from '../../refusal';
import { withTown } from '../../town/town';
import { areas } from '../all';

it('has a neighbour for each player who is invited by him, and whose own code is worth a gift', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  // One more than there are neighbours.
  const clients = [0, ...townspeople].map((_, i) => game.play(1001 + i));
  const { exp } = game.server.tables.row('UserLevel', 5)!;
  for (const client of clients) client.change(({ bag }) => bag.add(FixedItemId.Exp, exp));
  for (let i = 0; i < 12 * 60; i++) game.pass(60_000);
  for (const client of clients) {
    const { inviteFriends, inviteLv } = client.ask('C_INVITE_FRIEND');
    expect([inviteFriends.length, inviteLv > 0]).toEqual([1, true]);
  }
  const [client] = clients;
  const words = client.ask('C_MAIL').mailList.map(({ content }) => content);
  const [, inviteCode] = words.flatMap((text) => /我的是 (\w+)/.exec(text) ?? []);
  expect(client.ask('C_BE_INVITED', { inviteCode }).inviteBe).toBe(inviteCode);
  expect(client.ask('C_RECEIVE_BE_INVITE_REWARD').status).toBe(true);
});

it('gives whoever has brought friends the best gift of the day that they are worth, every day', () => {
  const game = new TestGame();
  const [host, guest] = [1001, 1002].map((id) => game.play(id));
  guest.change(({ bag }) => bag.add(FixedItemId.Exp, game.server.tables.row('UserLevel', 60)!.exp));
  const gifts = game.server.tables.rows('InviteFriendsReward').slice(-3);
  const take = () => gifts.map(({ indexId }) => host.refusal('C_RECEIVE_INVITE_DAY_REWARD', { indexId }));
  expect(take()).toEqual([Code.level, Code.level, Code.level]);
  guest.ask('C_BE_INVITED', { inviteCode: host.ask('C_INVITE_FRIEND').inviteCode });
  const today = take();
  expect([today.filter((code) => code === 0).length, take().includes(0)]).toEqual([1, false]);
  game.pass(86_400_000);
  expect(take()).toEqual(today);
});

it('gives whoever was invited his gift also when the other one has left the game', () => {
  const game = new TestGame();
  const [host, guest] = [1001, 1002].map((id) => game.play(id));
  const { inviteCode } = host.ask('C_INVITE_FRIEND');
  guest.ask('C_BE_INVITED', { inviteCode });
  host.change((player) => game.server.forget(player));
  // Without a code the page asks for one first.
  expect(guest.ask('C_INVITE_FRIEND').inviteBe).toBe(inviteCode);
  expect(guest.ask('C_RECEIVE_BE_INVITE_REWARD').status).toBe(true);
});
