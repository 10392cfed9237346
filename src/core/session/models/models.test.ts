import { expect, it, vi } from 'vitest';
import { task } from '../../../../test/testServices';
import { TestSession } from '../../../../test/testSession';
import { Edispatch } from '../../ui/notify/edispatch';
import { Mgr } from '../locator/mgr';
import { dayOfPlayer } from '../player/rules';
import { TaskInfo } from '../records/taskInfo';
import { RedPointType } from './redPointData';

const at = (year: number, month: number, day: number) => new Date(year, month - 1, day, 12).getTime();

it.each([
  [at(2025, 3, 10), at(2025, 3, 10), 1],
  [at(2025, 3, 10), at(2025, 3, 20), 11],
  [at(2024, 2, 28), at(2024, 3, 2), 4],
  [at(2024, 12, 30), at(2025, 1, 2), 4],
  [at(2024, 3, 10), at(2025, 3, 12), 7],
  [at(2025, 1, 31), at(2025, 3, 1), 7],
])('counts the days of a player', (registered, now, day) => {
  expect(dayOfPlayer(registered, now)).toBe(day);
});

it('opens buildings by level and by task', () => {
  new TestSession({
    Buildding: [
      { indexId: 1, type: 0, unlockLevel: 5 },
      { indexId: 2, type: 1, unlockLevel: 5, param: '12' },
      { indexId: 3, type: 2, unlockLevel: 5 },
    ],
  });
  const { data } = Mgr;
  const can = (level: number, taskId: number) => {
    data.User.level = level;
    Object.assign(Mgr, { task: { ...task, mainTask: Object.assign(new TaskInfo(), { id: taskId }) } });
    return [1, 2, 3, 4].map((id) => data.Main.canBuildingUnlock(id));
  };
  expect([can(4, 13), can(5, 12), can(5, 13)]).toEqual([
    [false, false, false, false],
    [true, false, false, false],
    [true, true, false, false],
  ]);
  Object.assign(Mgr, { task });
});

it('turns the server’s red dots into red points', () => {
  new TestSession();
  const { RedPoint } = Mgr.data.Main;
  const dispatch = vi.spyOn(Edispatch.me, 'dispatch');
  RedPoint.parseReds([8, 10, 16, 12, 4]);
  expect(dispatch.mock.calls).toEqual([['REDPOINT_GUILD'], ['REDPOINT_MENU']]);
  RedPoint.setRedPoint(RedPointType.MAIL, false);
  expect([RedPoint.isRedPoint(RedPointType.GUILD_APPLY), RedPoint.isRedPoint(RedPointType.MAIL)]).toEqual([
    true,
    false,
  ]);
  dispatch.mockRestore();
});
