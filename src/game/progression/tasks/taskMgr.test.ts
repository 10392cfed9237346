import { beforeEach, describe, expect, it } from 'vitest';
import { TestController } from '../../../../test/testController';
import * as standIns from '../../../../test/testServices';
import { TestSession } from '../../../../test/testSession';
import { ActAndFunType as F, TaskType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { type TaskInfo, TaskSource } from '../../../core/session/records/taskInfo';
import { setServices } from '../../../core/ui/services';
import { progression } from '../feature';

const { planted: PLANT, harvested: HARVEST } = TaskType;
const ROSE = 4001;
const NEW_PLAYER = 1;
const DAILY = 2;
const SEVEN = 3;

let session: TestSession;
let banners: [source: number, id: number][];
let guides: number[];

const task = (taskId: number, needProgress: number, progress = 0, status = 0) => ({
  taskId,
  needProgress,
  progress,
  status,
});
const row = (taskId: number, taskType: number, itemId = 0) => ({ taskId, taskType, itemId, completeGuideId: 0 });
const counts = (activityId: number) => Mgr.task.getTasks(activityId).map(({ id, finishCount }) => [id, finishCount]);
const tell = (activityId: number, ...taskList: object[]) =>
  Mgr.task.parseTasks({ activityId, taskList } as Parameters<typeof Mgr.task.parseTasks>[0]);
const main = (info: object | undefined) => ({ info }) as Parameters<typeof Mgr.task.parseMainTask>[0];

beforeEach(() => {
  banners = [];
  guides = [];
  const ani = { ...standIns.ani, addTask: ({ type, id }: TaskInfo) => void banners.push([type, id]) };
  session = new TestSession(
    {
      Activity: [
        [NEW_PLAYER, F.New_Player],
        [DAILY, F.Daily_Task],
        [SEVEN, F.Seven_Day_Task],
      ].map(([activityId, funId]) => ({ activityId, funId, level: 0, timeType: 1, startTime: 0, endTime: 9e9 })),
      FunOpen: [F.Daily_Task, F.Seven_Day_Task].map((funId) => ({ funId, condtions: 1, minLevel: 0 })),
      Training: [{ ...row(6, PLANT), completeGuideId: 30 }, row(7, HARVEST, ROSE)],
      DailyTask: [row(1, HARVEST), row(2, HARVEST, ROSE), row(3, PLANT)],
      TaskProgressReward: [DAILY, SEVEN].map((activityId) => ({ indexId: activityId, activityId, itemId: 8 })),
      SevenTargetTask: [
        { ...row(1, HARVEST), day: 1 },
        { ...row(2, HARVEST), day: 2 },
      ],
    },
    {},
    { ...progression.services, ani: () => ani as unknown as typeof Mgr.ani },
  );
  Mgr.data.User.registerTime = session.now;
  Mgr.data.guide.startTaskGuide = (id) => {
    guides.push(id);
    Mgr.data.guide.guideId = id;
  };
  Mgr.way.updateActivity();
  Mgr.task.startup();
});

it('advances every task that counts what was done, and tells once when one is complete', () => {
  tell(DAILY, task(1, 5), task(2, 5), task(3, 5), task(9, 5));
  Mgr.task.addTaskValue(HARVEST, 3);
  Mgr.task.addTaskValue(HARVEST, 4, ROSE);
  Mgr.task.addTaskValue(HARVEST, 0, ROSE);
  expect(counts(DAILY)).toEqual([
    [1, 7],
    [2, 4],
    [3, 0],
    [9, 0],
  ]);
  expect(banners).toEqual([[TaskSource.DAILY, 1]]);
  expect(Mgr.data.Main.RedPoint.isRedPoint(RedPointType.DAILY_TASK)).toBe(true);
  Mgr.task.addTaskValue(HARVEST, 9, ROSE);
  expect(banners).toHaveLength(2);
});

it('keeps quiet about the targets of later days', () => {
  tell(SEVEN, task(1, 2), task(2, 2));
  Mgr.task.addTaskValue(HARVEST, 2);
  expect([banners, counts(SEVEN)[1]]).toEqual([[[TaskSource.SEVEN_DAY, 1]], [2, 2]]);
});

describe('the main task', () => {
  it('starts its guide when it is complete, and again only after another one', () => {
    Mgr.task.parseMainTask(main(task(6, 2)));
    for (let i = 0; i < 3; i++) Mgr.task.addTaskValue(PLANT, 1);
    expect([guides, banners, Mgr.way.hints.mainTask.time]).toEqual([
      [30],
      [[TaskSource.NEW_PLAYER, 6]],
      session.now + 120_000,
    ]);
    Mgr.data.guide.guideId = 31;
    Mgr.task.addTaskValue(PLANT, 1);
    expect([guides, banners.length]).toEqual([[30, 30], 1]);
  });

  it('is followed by the next one until the line ends', () => {
    expect([Mgr.task.activityId, Mgr.task.isComplete]).toEqual([NEW_PLAYER, false]);
    Mgr.task.parseMainTask(main(task(6, 2)));
    Mgr.task.parseMainTaskReward(main(task(7, 2)));
    Mgr.task.addTaskValue(HARVEST, 1);
    Mgr.task.addTaskValue(HARVEST, 1, ROSE);
    expect([Mgr.task.mainTask?.finishCount, Mgr.task.mainCfg?.taskId]).toEqual([1, 7]);
    expect([6, 7].map((id) => Mgr.task.isPast(id))).toEqual([true, false]);
    Mgr.task.parseMainTaskReward(main(undefined));
    expect([Mgr.task.isComplete, Mgr.task.isPast(7)]).toEqual([true, true]);
    Mgr.task.addTaskValue(HARVEST, 5, ROSE);
    expect(Mgr.task.mainTask?.finishCount).toBe(0);
  });
});

it('keeps the lists as the server tells them, the rewarded tasks last', () => {
  expect([Mgr.task.isAllComplete(DAILY), Mgr.task.getTasks(DAILY)]).toEqual([false, []]);
  tell(DAILY, task(1, 5, 5, 1), task(2, 5), task(3, 5));
  expect(counts(DAILY).map(([id]) => id)).toEqual([2, 3, 1]);
  Mgr.task.parseTaskReward({ activityId: DAILY, taskId: 2 });
  expect(counts(DAILY).map(([id]) => id)).toEqual([3, 2, 1]);
  tell(DAILY, task(1, 9));
  expect(counts(DAILY).map(([id]) => id)).toEqual([1]);
  tell(SEVEN);
  expect(Mgr.task.isAllComplete(SEVEN)).toBe(true);
  Mgr.task.setPoint(8, 5);
  Mgr.task.addPoint(8, 2);
  expect([Mgr.task.pointCount(8), Mgr.task.pointCount(9)]).toEqual([7, 0]);
});

it('asks for the daily tasks anew at midnight, and forgets their points and boxes', () => {
  const line = new TestController();
  for (const id of [DAILY, SEVEN]) Mgr.task.addPReward(id);
  Mgr.task.setPoint(8, 50);
  progression.onMidnight?.others?.(0, 0);
  expect([Mgr.task.pointCount(8), Mgr.task.isGetPReward(DAILY), Mgr.task.isGetPReward(SEVEN)]).toEqual([
    0,
    false,
    true,
  ]);
  expect(line.sent).toEqual([['C_TASK_INFO', { activityId: DAILY }]]);
  setServices();
});
