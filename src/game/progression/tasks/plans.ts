import { ActAndFunType, TaskType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

const ACTIVITY_POINTS = 20030001;
const TARGET_POINTS = 20030005;

export const dailyTasks: EventPlan = {
  functionId: ActAndFunType.Daily_Task,
  items: [ACTIVITY_POINTS],
  tasks: {
    table: 'DailyTask',
    isDaily: true,
    hasBanner: true,
    source: 'DAILY',
    work: TaskType.dailyDone,
    dot: { point: 'DAILY_TASK', told: 'REDPOINT_MENU', server: [1, 2] },
  },
};

export const growthRoad: EventPlan = {
  functionId: ActAndFunType.Road_Grown,
  tasks: {
    table: 'Task',
    hasBanner: true,
    source: 'LORD',
    dot: { point: 'ROAD', told: 'REDPOINT_MENU', server: [3] },
  },
};

/** The targets of a new player's first seven days. */
export const sevenDays: EventPlan = {
  functionId: ActAndFunType.Seven_Day_Task,
  items: [TARGET_POINTS],
  tasks: {
    table: 'SevenTargetTask',
    hasBanner: true,
    source: 'SEVEN_DAY',
    work: TaskType.weekDone,
    dot: { point: 'SEVENDAY_TASK', told: 'REDPOINT_SEVENDAY', server: [6, 7] },
  },
};
