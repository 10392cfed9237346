import { expect, it } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';

it('offers what can still be exchanged', () => {
  new TestSession({
    Item: [{ itemId: 8, type: 4002 }],
    ExchangeShop: [
      { id: 1, limit: 2, rewardItems: [] },
      { id: 2, limit: -1, rewardItems: [] },
      { id: 3, limit: -1, rewardItems: [{ entityID: 8, value: 1 }] },
    ],
  });
  const { Exchange } = Mgr.data.Main;
  Mgr.data.addItem(8, 1);
  const can = () => [1, 2, 3, 4].map((id) => Exchange.canExchange(id));
  expect(can()).toEqual([true, true, false, false]);
  for (const indexId of [1, 2]) Exchange.parseExchange(record('S_EXCHANGE', { indexId, num: 2 }));
  Exchange.parseExchange(record('S_EXCHANGE', { indexId: 2 }));
  expect([can(), Exchange.count(2)]).toEqual([[false, true, false, false], 2]);
});
