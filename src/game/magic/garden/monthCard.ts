import type { magicTaskItem } from '../../../../interface/magic';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { showReward } from '../../../widgets/rewards';
import { CardLadder } from '../../commerce/monthCard/cardLadder';
import type { MagicMediator } from './magicGarden';

/** What the screen of the card's points sells here. */
const MAGIC_POINTS = 2;

/** The rewards of the month card, and the tasks that bring its points. */
export class MonthCard {
  private readonly ladder: CardLadder;
  private readonly tasks: ItemListRender<TaskInfo>;
  private hasAsked = false;

  constructor(
    private readonly screen: MagicMediator,
    private readonly activity: Cfg<'Activity'>,
  ) {
    const { ui } = screen;
    const offer = () => Mgr.module.openModule(ModuleId.MagicUnlockModule, activity);
    this.ladder = new CardLadder(screen, ui.list4, activity.activityId, offer);
    this.tasks = screen.list(ui.list5, (cell: Bound<typeof magicTaskItem>, task: TaskInfo) =>
      this.drawTask(cell, task),
    );
    screen.addClickEvent(ui.btn_unlock, offer);
    screen.addClickEvent(ui.btn_add, () => Mgr.module.openModule(ModuleId.BigMonthCardExpModule, MAGIC_POINTS));
    // The next season has another card, and other goods.
    countDown(screen, ui.timeLab, activity.endTime * 1000, TimeUtil.secondsToWordDHM, () => {
      screen.closeMe();
      Mgr.way.updateActivity();
    });
    // The answers may have been lost with the line.
    screen.questions.push(() => this.hasAsked && this.ask());
  }

  /** The page was chosen. */
  show(): void {
    if (!this.hasAsked) this.ask();
  }

  private ask(): void {
    this.hasAsked = true;
    controllers.offers.getBMCInfo(this.activity.activityId);
    controllers.main.getTaskInfo(this.activity.activityId);
  }

  onCardUpdate(): void {
    const { ui } = this.screen;
    ui.countLab3.text = String(this.ladder.points);
    ui.btn_add.visible = this.ladder.needsPoints;
    ui.btn_unlock.visible = !this.ladder.isOwned;
    this.ladder.show();
  }

  onTaskUpdate(): void {
    this.tasks.render(Mgr.task.getTasks(this.activity.activityId));
  }

  private drawTask(cell: Bound<typeof magicTaskItem>, { id, finishCount, count }: TaskInfo): void {
    const row = Mgr.cfg.row('ContractTask', id);
    if (!row) return;
    cell.desLab.text = clientText(row.desId, HtmlUtil.getNumText(finishCount, count));
    const { iconLoader, countLab } = cell;
    showReward(this.screen, { iconLoader, countLab }, row.rewardItems[0]);
  }
}
