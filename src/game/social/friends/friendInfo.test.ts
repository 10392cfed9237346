import { expect, it } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { FriendInfo } from './friendInfo';

it('finds the last summary of a player, and always the present one of the own', () => {
  new TestSession();
  Mgr.data.User.UserId = 1;
  Mgr.data.User.UserName = 'me';
  const friend = new FriendInfo();
  friend.setData(record('Friend', { userId: 5, name: 'old', isHelp: true }));
  expect(friend).toMatchObject({ canSteal: false, canHelp: true });
  new FriendInfo().setData(record('Friend', { userId: 5, name: 'new' }));
  expect(friend.User?.Name).toBe('new');
  friend.setData(record('Friend', { userId: 1, name: 'a copy' }));
  expect(friend.User?.Name).toBe('me');
});
