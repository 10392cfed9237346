import type { dBTaskView } from '../../../interface/dragonboat';
import type { Cfg } from '../../config/tables';
import { taskList } from '../../hud/widgets/tasks';
import { controllers } from '../../session/controller/controllers';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { MainCmd } from '../../ui/notify/names';
import { untilMidnight } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';
import { dragonBoatPlan } from './plan';

const FLIES = 1;

/** What brings dice each day. */
export class DragonBoatTaskMediator extends EventPage<Bound<typeof dBTaskView>> {
  protected readonly functionId = dragonBoatPlan.functionId;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui } = this;
    const tasks = taskList(
      this,
      ui.list,
      (id) => Mgr.cfg.table('RankTask').getValue(id) as Cfg<'RankTask'> | undefined,
      ({ Id }) => controllers.main.GetTaskReward(activityId, Id, FLIES),
    );
    const draw = () => tasks.show(Mgr.task.GetTasks(activityId));
    this.listen(MainCmd.TASK_UPDATE, draw);
    untilMidnight(this, ui.timeLab);
    draw();
    controllers.main.GetTaskInfo(activityId);
  }
}
