import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { MessageID } from '../../net/messages';
import { Busy } from './busy';

it('keeps a request busy until its answer, for three seconds at most', () => {
  const session = new TestSession();
  Busy.clearAll();
  const sent = () => Busy.sent('C_LOTTERY').map(({ num }) => num);
  const begin = (num: number) => Busy.begin('C_LOTTERY', { activityId: 7, num });
  expect([begin(1), begin(1), sent(), Busy.isWorking('C_PLANT')]).toEqual([true, false, [1], false]);
  session.now += 2999;
  expect([begin(1), begin(10), sent()]).toEqual([false, true, [1, 10]]);
  session.now += 1;
  expect([sent(), begin(1), sent()]).toEqual([[10], true, [10, 1]]);
  Busy.answered(MessageID.C_LOTTERY);
  expect(sent()).toEqual([1]);
  Busy.clearAll();
  expect(Busy.isWorking('C_LOTTERY')).toBe(false);
});

it('asks anew what may be answered as it was before', () => {
  const session = new TestSession();
  Busy.clearAll();
  const midnight = new Date(session.now).setHours(24, 0, 0, 0);
  const begin = (isQuestion: boolean) =>
    Busy.begin('C_TASK_INFO', { activityId: Number(isQuestion) }, undefined, isQuestion);
  session.now = midnight - 1000;
  const before = [begin(true), begin(false), begin(true)];
  session.now = midnight + 1;
  expect([before, begin(true), begin(false)]).toEqual([[true, true, false], true, false]);
  // So it is when something has come about by another way.
  Busy.outdateQuestions();
  expect([begin(true), begin(true), begin(false)]).toEqual([true, false, false]);
  // Nor is it the last answer that comes, once something else has been asked after it.
  const look = (friendId: number) => Busy.begin('C_FLOWER_HALL_FRIEND', { friendId }, undefined, true);
  expect([look(1), look(2), look(2), look(1)]).toEqual([true, true, false, true]);
});
