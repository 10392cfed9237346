import type { sevenDay_dayItem, sevenDay_taskItem } from '../../../../interface/sevenday';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { BoxBar, type Burst } from '../../../widgets/boxBar';
import { Claim, claimOrder, drawClaim } from '../../../widgets/claims';
import { claimOfTask } from '../../../widgets/tasks';
import { ShownBy } from '../../progression/tasks/taskRequests';
import type { SevenDayMediator } from './sevenDay';
import { DAYS, LAST_DAY } from './sevenDayData';
import { showWaiting } from './waiting';

const BURST: Burst = { name: 'lihe1', action: 'animation2', above: -25 };
const Face = { there: 0, chosen: 1, later: 2 } as const;

/** What a new player should reach on each day of his first week. */
export class DayTargets {
  private readonly activityId = Mgr.way.firstActivity(ActAndFunType.Seven_Day_Task)?.activityId ?? 0;
  private readonly boxes: BoxBar;
  private readonly days: ItemListRender<number>;
  private readonly tasks: ItemListRender<TaskInfo>;
  private readonly steps: readonly Cfg<'TaskProgressReward'>[];
  private day = 0;

  constructor(private readonly screen: SevenDayMediator) {
    const { ui } = screen;
    this.steps = [...Mgr.cfg.rowsBy('TaskProgressReward', 'activityId', this.activityId)].sort(
      (a, b) => a.target - b.target,
    );
    const parts = { pb: ui.taskPb, blackRect: ui.rect, rewardInfo: ui.rewardBox };
    this.boxes = new BoxBar(
      screen,
      parts,
      [ui.taskBox1, ui.taskBox2, ui.taskBox3, ui.taskBox4],
      this.steps.map(({ indexId, target, rewardItems }) => ({
        target,
        rewards: rewardItems,
        burst: BURST,
        isShownLater: true,
        isTaken: () => Mgr.task.isGetPReward(indexId),
        take: () => controllers.main.getTaskPReward(indexId, ShownBy.dialog),
      })),
    );
    this.days = screen.list(
      ui.dayList,
      (cell: Bound<typeof sevenDay_dayItem>, day: number) => this.drawDay(cell, day),
      (_cell, day: number) => this.choose(day),
    );
    this.tasks = screen.list(ui.taskList, (cell: Bound<typeof sevenDay_taskItem>, task: TaskInfo) =>
      this.drawTask(cell, task),
    );
  }

  open(): void {
    if (this.day) this.update();
    else controllers.main.getTaskInfo(this.activityId);
  }

  update(): void {
    this.day ||= Math.min(Mgr.data.CommonActivity.SevenDay.day, LAST_DAY);
    this.draw();
    const points = Mgr.data.getItemCount(this.steps[0]?.itemId ?? 0);
    this.screen.ui.taskLv.text = String(points);
    this.boxes.show(points);
  }

  private tasksOf(day: number): TaskInfo[] {
    return Mgr.task.getTasks(this.activityId).filter(({ id }) => Mgr.cfg.row('SevenTargetTask', id)?.day === day);
  }

  private draw(): void {
    this.tasks.render(claimOrder(this.tasksOf(this.day), claimOfTask));
    this.days.render(DAYS, true, false);
  }

  private choose(day: number): void {
    if (day === this.day || day > Mgr.data.CommonActivity.SevenDay.day) return;
    this.screen.playSoundEffect('Sound_Common_03');
    this.day = day;
    this.draw();
  }

  private drawDay({ status, dayLab, redPoint, timeBox }: Bound<typeof sevenDay_dayItem>, day: number): void {
    const { day: today } = Mgr.data.CommonActivity.SevenDay;
    const isThere = day <= today;
    dayLab.text = clientText(Words.dayNumber, day);
    status.selectedIndex = !isThere ? Face.later : day === this.day ? Face.chosen : Face.there;
    redPoint.visible =
      isThere && day !== this.day && this.tasksOf(day).some((task) => claimOfTask(task) === Claim.ready);
    showWaiting(this.screen, timeBox, day === today + 1);
  }

  private drawTask(cell: Bound<typeof sevenDay_taskItem>, task: TaskInfo): void {
    const row = Mgr.cfg.row('SevenTargetTask', task.id);
    const { iconLoader, desLab, btn_do, btn_go } = cell;
    const parts = {
      iconLoader,
      desLab,
      btn_do,
      btn_go,
      reward0: { rewardIcon: cell.rewardIcon1, rewardLab: cell.rewardLab1 },
      reward1: { rewardIcon: cell.rewardIcon2, rewardLab: cell.rewardLab2, cell: cell.cell2 },
    };
    const wayId = row?.wayId ?? 0;
    drawClaim(this.screen, parts, {
      icon: row && Paths.getTaskIcon(row.iconId),
      words: clientText(row?.taskDes ?? '', HtmlUtil.getNumText(task.finishCount, task.count)),
      rewards: row?.rewardItems ?? [],
      claim: claimOfTask(task),
      take: () => controllers.main.getTaskReward(this.activityId, task.id),
      go: () => void (wayId > 0 && Mgr.way.goto(wayId) && this.screen.closeMe()),
    });
  }
}
