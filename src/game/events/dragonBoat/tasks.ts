import type { dBTaskView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { taskList } from '../../../widgets/tasks';
import { untilMidnight } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';
import { dragonBoatPlan } from './plan';

/** What brings dice each day. */
export class DragonBoatTaskMediator extends EventPage<Bound<typeof dBTaskView>> {
  protected readonly functionId = dragonBoatPlan.functionId;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui } = this;
    const tasks = taskList(
      this,
      ui.list,
      (id) => Mgr.cfg.table('RankTask').getValue(id) as Cfg<'RankTask'> | undefined,
      ({ id }) => controllers.main.getTaskReward(activityId, id),
    );
    const draw = () => tasks.show(Mgr.task.getTasks(activityId));
    this.listen(MainCmd.TASK_UPDATE, draw);
    untilMidnight(this, ui.timeLab);
    draw();
    controllers.main.getTaskInfo(activityId);
  }
}
