import { expect, it } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { FriendInfo } from './friendInfo';

it('finds the last summary of a player, and always the present one of the own', () => {
  new TestSession();
  Mgr.data.User.userId = 1;
  Mgr.data.User.userName = 'me';
  const friend = new FriendInfo();
  friend.setData(record('Friend', { userId: 5, name: 'old', isHelp: true }));
  expect(friend).toMatchObject({ canSteal: false, canHelp: true });
  new FriendInfo().setData(record('Friend', { userId: 5, name: 'new' }));
  expect(friend.user?.name).toBe('new');
  friend.setData(record('Friend', { userId: 1, name: 'a copy' }));
  expect(friend.user?.name).toBe('me');
});
