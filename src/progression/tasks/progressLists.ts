import { ActAndFunType } from '../../config/ids';
import { Mgr } from '../../session/locator/mgr';
import { RedPointType } from '../../session/models/redPointData';
import { MainCmd } from '../../ui/notify/names';

/** What a row says about what its task counts. */
export interface Counted {
  readonly taskType: number;
  readonly itemId: number;
}

export interface ProgressList {
  readonly functionId: number;
  row(taskId: number): Counted | undefined;
  /** A banner tells of each task that is done. */
  readonly hasBanner?: boolean;
  /** The red point of the list, and who is told. */
  readonly red?: readonly [point: number, notification: string];
  /** Tasks of later days are done in silence. */
  isShown?(taskId: number): boolean;
  /** Its tasks can be done again and again: every report of their kind is told on, and nothing else. */
  readonly told?: string;
}

const F = ActAndFunType;
const task = (id: number) => Mgr.cfg.getTaskCfg(id);

/** The activities whose tasks advance with what the player does, in the order in which they do. */
export const progressLists: readonly ProgressList[] = [
  {
    functionId: F.Daily_Task,
    row: (id) => Mgr.cfg.getDailyTaskCfg(id),
    hasBanner: true,
    red: [RedPointType.DAILY_TASK, MainCmd.REDPOINT_MENU],
  },
  { functionId: F.Road_Grown, row: task, hasBanner: true, red: [RedPointType.ROAD, MainCmd.REDPOINT_MENU] },
  {
    functionId: F.Seven_Day_Task,
    row: (id) => Mgr.cfg.getSevenTaskCfg(id),
    hasBanner: true,
    red: [RedPointType.SEVENDAY_TASK, MainCmd.REDPOINT_SEVENDAY],
    isShown: (id) => (Mgr.cfg.getSevenTaskCfg(id)?.day ?? 0) <= Mgr.data.CommonActivity.SevenDay.Day,
  },
  { functionId: F.Big_MonthCard, row: (id) => Mgr.cfg.getBigMonthCardTaskCfg(id), hasBanner: true },
  { functionId: F.ACT_GAME, row: task, red: [RedPointType.AG_TASK, MainCmd.REDPOINT_AG] },
  { functionId: F.Happy_Game, row: task, told: MainCmd.HAPPY_GAME_TASK_UPDATE },
  { functionId: F.ETERNAL_FLOWER, row: task, red: [RedPointType.EF_TASK, MainCmd.REDPOINT_EF] },
  { functionId: F.FLOWER_GOD, row: task, red: [RedPointType.FG_TASK, MainCmd.REDPOINT_FLOWERGOD] },
];
