import type { taskItem2, taskView } from '../../../../interface/task';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { reportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { activityOf, boxesOf } from '../../../core/session/events/taskLists';
import { grownRewards, isGrowing } from '../../../core/session/events/taskRules';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { setting } from '../../../core/session/records/setting';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { BoxBar } from '../../../widgets/boxBar';
import { claimOf, claimOrder, drawClaim } from '../../../widgets/claims';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { follow } from '../../../widgets/follow';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { rewardId } from '../../../widgets/rewards';
import { Tabs } from '../../../widgets/tabs';
import { claimOfTask, taskList } from '../../../widgets/tasks';
import { ShownBy } from './taskRequests';

const { Daily_Task, Road_Grown, WEEKEND_PK } = ActAndFunType;
/** The pages: the tasks of today, and the road that a garden grows along. */
const [DAILY, ROAD] = [0, 1];
const FUNCTIONS = [Daily_Task, Road_Grown];

/** While the weekend's vote runs, each daily task gives a little more. */
function gifts(): readonly CfgItem[] {
  const vote = Mgr.way.firstActivity(WEEKEND_PK);
  const endTime = vote && Mgr.cfg.row('PkDetail', vote.activityId)?.endTime;
  return endTime && serverTime() < endTime * 1000 ? (Mgr.cfg.row('Pk', 1)?.dailyReward ?? []) : [];
}

export class TaskMediator extends BaseRender<Bound<typeof taskView>, number | undefined> {
  /** The activity behind each page, while its function is open. */
  private activities: (number | undefined)[] = [];
  /** Pages whose tasks the server has told since the screen opened. */
  private readonly known = new Set<number>();
  private tabs!: Tabs;
  private boxes!: BoxBar;
  private daily!: ReturnType<typeof taskList>;
  private road!: ItemListRender<TaskInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.known.clear();
    this.activities = FUNCTIONS.map((id) => (Mgr.way.checkOpen(id) ? activityOf(id) : undefined));
    this.addDaily();
    this.road = this.list(ui.loadList, this.drawRoadTask);
    this.listen(MainCmd.TASK_UPDATE, this.onUpdate);
    const dots = [
      [ui.redPoint1, () => isRed(RedPointType.DAILY_TASK)],
      [ui.redPoint2, () => isRed(RedPointType.ROAD)],
    ] as const;
    this.tabs = new Tabs(this, [ui.tab_1, ui.tab_2], (page) => this.show(page), dots);
    reportEvent('Activity', { daily_activity_click: Daily_Task });
    if (this.activities.every((id) => id === undefined)) {
      this.closeMe();
      return;
    }
    this.tabs.select(this.openData ? ROAD : DAILY);
    // Tasks bring more to a VIP, and to everybody while a vote runs.
    follow(this, () => `${Mgr.data.User.isVip} ${gifts().length}`, this.draw);
  }

  private addDaily(): void {
    const { ui } = this;
    const activityId = this.activities[DAILY] ?? 0;
    const boxes = boxesOf(activityId);
    const steps = boxes.map(({ indexId, target, rewardItems }) => ({
      target,
      rewards: rewardItems,
      isTaken: () => Mgr.task.isGetPReward(indexId),
      take: () => controllers.main.getTaskPReward(indexId, ShownBy.dialog),
    }));
    this.boxes = new BoxBar(this, ui, [ui.box0, ui.box1, ui.box2], steps);
    ui.desLab1.text = clientText(Words.ownedAmount, '');
    if (boxes[0]) renderLoader(this.textureMgr, ui.iconImg, boxes[0].itemId);
    this.daily = taskList(
      this,
      ui.taskList,
      (id) => this.dailyRow(id),
      ({ id }) => controllers.main.getTaskReward(activityId, id),
    );
  }

  /** A task of today, with what it gives to this player. */
  private dailyRow(taskId: number): Cfg<'DailyTask'> | undefined {
    const row = Mgr.cfg.table('DailyTask').getValue(taskId);
    const activity = Mgr.way.firstActivity(Daily_Task);
    const task = Mgr.task.getTasks(this.activities[DAILY] ?? 0).find(({ id }) => id === taskId);
    if (!row || !activity || !task) return row;
    const rewards = [...row.rewardItems, ...gifts()];
    if (!isGrowing(activity)) return { ...row, rewardItems: rewards };
    const { User } = Mgr.data;
    const growth = {
      level: Mgr.cfg.row('UserLevel', User.level)?.percentage ?? 100,
      vip: User.isVip ? setting('VipExp') : 0,
    };
    return { ...row, rewardItems: grownRewards(rewards, task.count, growth) };
  }

  private show(page: number): void {
    const activityId = this.activities[page];
    if (activityId === undefined) {
      // It tells when that page opens.
      Mgr.way.checkOpen(FUNCTIONS[page], true);
      this.tabs.select(page === DAILY ? ROAD : DAILY);
      return;
    }
    if (!this.known.has(page)) controllers.main.getTaskInfo(activityId);
    this.draw();
  }

  private onUpdate(): void {
    const { page } = this.tabs;
    if (this.tasksOf(page).length > 0) this.known.add(page);
    this.draw();
    this.tabs.showDots();
  }

  private tasksOf(page: number): readonly TaskInfo[] {
    return Mgr.task.getTasks(this.activities[page] ?? 0);
  }

  private draw(): void {
    if (this.tabs.page === DAILY) this.drawDaily();
    else this.drawRoad();
  }

  private drawDaily(): void {
    const { ui } = this;
    // A day that has ended stays at 0 until the tasks of the next one are there.
    countDown(this, ui.desLab2, TimeUtil.dayZeroTime(), (left) =>
      clientText(Words.newTasksIn, TimeUtil.secondsToHMS(left)),
    );
    this.daily.show(claimOrder(this.tasksOf(DAILY), claimOfTask));
    const points = Mgr.task.pointCount(boxesOf(this.activities[DAILY] ?? 0)[0]?.itemId ?? 0);
    ui.countLab.text = String(points);
    this.boxes.show(points);
  }

  private drawRoad(): void {
    const { ui } = this;
    stopCountDown(this, ui.desLab2);
    ui.desLab2.text = clientText(Words.gardenGrowsSlowly);
    this.road.render(claimOrder(this.tasksOf(ROAD), claimOfTask));
  }

  /** A step of the road is known by what it gives. */
  private drawRoadTask(row: Bound<typeof taskItem2>, task: TaskInfo): void {
    const cfg = Mgr.cfg.table('Task').getValue(task.id);
    const [reward] = cfg?.rewardItems ?? [];
    const { iconImg, nameLab, desLab, valueLab, valueBox, btn_do, ylqImg } = row;
    drawClaim(
      this,
      { reward: { iconImg }, nameLab, desLab, valueLab, valueBox, btn_do, ylqImg },
      {
        title: reward && Mgr.cfg.getItemName(rewardId(reward)),
        words: clientText(cfg?.desId ?? '', HtmlUtil.getColorText(task.count, TextColor.Red)),
        progress: HtmlUtil.getNumText(task.finishCount, task.count, true),
        rewards: cfg?.rewardItems ?? [],
        claim: claimOf(task.isComplete, task.isFinish),
        take: () => controllers.main.getTaskReward(this.activities[ROAD] ?? 0, task.id, ShownBy.dialog),
      },
    );
  }
}
