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
    return [Technology.askTime, Technology.canShow];
  };
  expect(next({})).toEqual([TimeUtil.maxTime, false]);
  Object.assign(Mgr, { way: { ...way, checkOpen: () => true } });
  Object.assign(Mgr, { actor: { ...actor, known: { ...actor.known, isUnlock: () => true } } });
  expect(next({ status: 1 })).toEqual([TimeUtil.maxTime, false]);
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
  Cultivate.totalShareTimes = 4;
  Cultivate.parseData(record('S_CULTIVATE_PLANT', { itemId: 7, status: 3 }));
  expect([Cultivate.videoTimes, Bag.getSeeds().length]).toEqual([2, 1]);
  Cultivate.clearCurrentState();
  expect(Cultivate).toMatchObject({ flowerId: 0, totalShareTimes: 4 });
  expect([Bag.isCultivated(7), Bag.getSeeds().length]).toEqual([true, 0]);
});
