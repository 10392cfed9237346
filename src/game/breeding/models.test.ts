import { expect, it } from 'vitest';
import { actor, way } from '../../../test/testServices';
import { record, TestSession } from '../../../test/testSession';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { Mgr } from '../../core/session/locator/mgr';

it('asks how the research stands when there is something to hear', () => {
  const session = new TestSession();
  const { Technology } = Mgr.data.Main;
  const { now } = session;
  const next = (research: object) => {
    Technology.parseData(record('CultivateResearch', research));
    return [Technology.NextUpdateTime, Technology.canShow];
  };
  expect(next({})).toEqual([TimeUtil.Max_Time, false]);
  Object.assign(Mgr, { way: { ...way, CheckOpen: () => true } });
  Object.assign(Mgr, { actor: { ...actor, IsUnlock: () => true } });
  expect(next({ status: 1 })).toEqual([TimeUtil.Max_Time, false]);
  expect(next({ researchTime: now + 5 })).toEqual([0, false]);
  expect(next({ itemId: 7, researchTime: now + 5, refreshTime: 9 })).toEqual([now + 5, false]);
  expect(next({ itemId: 7, researchTime: now, refreshTime: 9 })).toEqual([9, true]);
  Object.assign(Mgr, { way, actor });
});

it('ends a cultivation with a known flower', () => {
  new TestSession({ Item: [{ itemId: 7, type: 4001 }] });
  const { Cultivate, Bag } = Mgr.data.Main;
  Cultivate.clearCurrentState();
  Bag.addFlowerCard(7);
  Cultivate.TotalShareTimes = 4;
  Cultivate.parseData(record('S_CULTIVATE_PLANT', { itemId: 7, status: 3 }));
  expect([Cultivate.VideoTimes, Bag.GetSeeds().length]).toEqual([2, 1]);
  Cultivate.clearCurrentState();
  expect(Cultivate).toMatchObject({ FlowerId: 0, TotalShareTimes: 4 });
  expect([Bag.isFlowerCulitivated(7), Bag.GetSeeds().length]).toEqual([true, 0]);
});
