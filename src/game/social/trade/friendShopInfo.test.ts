import { expect, it } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { FriendShopInfo } from './friendShopInfo';

it('shows the open stalls of a friend first', () => {
  new TestSession({ TradeIte: [{ id: 1 }, { id: 2 }, { id: 3 }] });
  const shop = new FriendShopInfo();
  shop.setData(record('User'), [record('TradeIte', { pos: 1 }), record('TradeIte', { pos: 3, itemId: 0 })]);
  expect(shop.getShops().map((stall) => stall.index)).toEqual([1, 3, 2]);
  expect(shop.isEmpty()).toBe(true);
});
