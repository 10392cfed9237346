import type { MainCmd } from '../../ui/notify/names';
import type { ModuleId } from '../../ui/screen/moduleId';
import type { RedPointType } from '../models/redPointData';
import type { TaskSource } from '../records/taskInfo';
import type { NotShowTodayType } from '../settings/names';

/**
 * An event is one declaration that client and server share, and its rows in the tables. The smallest one:
 *
 *     // src/game/events/lanterns/plan.ts: data only, the server reads it as well
 *     export const lanterns: EventPlan = {
 *       functionId: 199,
 *       tasks: { table: 'Task', isDaily: true, isOnIcon: true },
 *       points: 20070021,
 *     };
 *     export const LanternScreen = { house: 1101, tasks: 1102, shop: 1103 } as const;
 *
 *     // src/game/events/lanterns/feature.ts
 *     const ask = (activityId: number) => controllers.events.getWorkerInfo(activityId);
 *     export const lanternFeature = eventFeature([{ plan: lanterns, ask }], { later: () => import('./screens') });
 *
 *     // src/game/events/lanterns/screens.ts: most pages are a line from `pages/lists.ts`, others extend `EventPage`
 *     const { functionId } = lanterns;
 *     const screen = screensIn({ package: 'lanterns' });
 *     const screens = [
 *       screen(LanternScreen.tasks, 'taskView', taskPage(functionId)),
 *       screen(LanternScreen.shop, 'shopView', exchangePage(functionId)),
 *     ];
 *     export const later: Feature = { screens };   // and what each is opened with: see `OpenData`
 *
 *     // interface/lanterns.ts: frame and rows come from interface/kit/, the look of all its pages from content/art/themes/
 *     export const taskView = component({}, stall({ theme: lanterns }, '灯会任务', { list: longList(task) }), SCREEN);
 *
 *     // server/game/areas/all.ts, or the `events` of an area that does more
 *     { events: [lanterns] },
 *
 * docs/code.md has the whole list of what belongs to a feature.
 *
 * Its row in content/tables/functions.ts says from which level it opens, its icon, and the screen behind it. The tables say
 * what it has; each of these rows names its activity, and client and server do the rest:
 *
 *     Activity                  when it takes place; the next row begins with nothing of the last
 *     Task, DailyTask, …        what is to do, and how often: `need`
 *     TaskProgressReward        boxes that open with an item that the tasks give
 *     ActivityProgressReward    the ladder: rungs that open with all that was ever gained of the points. All events have
 *                               the screen `NewFlowerGetModule` for it, which is opened with the activity
 *     ActivitySignIn(Other)     a reward for each day, and what a missed day costs
 *     RankActivity              who has gained most of an item
 *     Collect                   rewards for things that are all owned
 *     Cumulative                rewards for money that is spent meanwhile
 *     ContractReward            the tiers of a month card
 *
 * On the client `Mgr.task` has the tasks and `Mgr.data.Activity` the rest, by the id of the activity; what can be asked
 * stands in `eventRequests`. `ask` tells the points and the rungs that were taken; an event with a message of its own
 * asks for that instead, and hands it to `parsePoints`. From then on points count there whenever they come or go.
 *
 * Requests of its own that only read are declared as a `question`. Of all others test/payments.test.ts sees to it that none
 * pays twice, and has a row for each that needs more than the activity and the first of its places.
 */
export interface EventPlan {
  readonly functionId: number;
  /** It takes place only where something can be bought. */
  readonly isPaid?: boolean;
  readonly tasks?: TaskPlan;
  /** The item that counts as its points. */
  readonly points?: number;
  /** The one that counts the most points of a single round, where ranks go by that. */
  readonly best?: number;
  /** Other things that are worth something only here: the server forgets them with the activity, as it does the points. */
  readonly items?: readonly number[];
  /** Rungs of the ladder that name this number count the days that were signed. */
  readonly days?: number;
  /** What its steps give is shown in its own light, under its own sign: the pictures `win_…` of this name. */
  readonly sign?: string;
  readonly intro?: EventIntro;
}

export interface TaskPlan {
  readonly table: TaskTable;
  /** Tasks, boxes and what opens the boxes begin anew at midnight. */
  readonly isDaily?: boolean;
  /** A finished task gives its reward by itself. */
  readonly isGiven?: boolean;
  /** Only the server counts: the client waits to be told. */
  readonly isTold?: boolean;
  /** A banner tells of each task that is done. */
  readonly hasBanner?: boolean;
  /** Taking a reward is work that other tasks count, of this kind. */
  readonly work?: number;
  /** Whoever draws the tasks hears of each report about them; nothing else tells of these. */
  readonly told?: keyof typeof MainCmd;
  /** The red dot of the list, where it has one of its own. Others are `isRed(functionId)`, told by `REDPOINT_MENU`. */
  readonly dot?: EventDot;
  /** The icon of the event has the same red dot. One that has more to tell says so itself, in `iconDots`. */
  readonly isOnIcon?: boolean;
  /** What records of its tasks are called, where they have a name of their own. */
  readonly source?: keyof typeof TaskSource;
}

export type TaskTable = 'Task' | 'DailyTask' | 'SevenTargetTask' | 'ContractTask' | 'RankTask';

export interface EventDot {
  readonly point: keyof typeof RedPointType;
  /** Announces that it may have changed. */
  readonly told: keyof typeof MainCmd;
  /** The server's numbers of it. */
  readonly server?: readonly number[];
}

/** The screen that tells of the event when the game begins, until the player has had enough of it. */
export interface EventIntro {
  /** See `Greeting`. */
  readonly place: number;
  readonly module: keyof typeof ModuleId;
  readonly flag: keyof typeof NotShowTodayType;
}
