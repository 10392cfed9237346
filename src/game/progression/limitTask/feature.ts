import { MainTask } from '../../../core/config/limits';
import { controllers } from '../../../core/session/controller/controllers';
import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { LimitTaskData } from './limitTaskData';

const requests = {
  getLimitTask: question('C_LIMIT_TASK'),
  getLimitTaskReward: request('C_LIMIT_TASK_REWARD'),
};

/** The visitor goes, and his tasks with him. */
function leave(): void {
  Mgr.actor.sendAway(ActorType.limit_task);
  Mgr.data.Main.LimitTask.clear();
  Mgr.module.closeModule(ModuleId.LimitTaskModule);
}

const replies: Replies<MainController> = {
  S_LIMIT_TASK(reply) {
    const { LimitTask } = Mgr.data.Main;
    // Each visitor sets one set of tasks.
    if (LimitTask.id && reply.limitId !== LimitTask.id) leave();
    if (reply.limitId) LimitTask.parseInfo(reply);
    this.dispatch(MainCmd.LIMIT_TASK_UPDATE);
    LimitTask.updateVisitor();
    Mgr.actor.arrivals.createLimitTask();
  },

  S_LIMIT_TASK_REWARD({ rewardItems, data }) {
    settle({ rewards: rewardItems, show: 'dialog' });
    this.dispatch(MainCmd.LIMIT_TASK_UPDATE);
    leave();
    if (!data?.limitId) return;
    Mgr.data.Main.LimitTask.parseInfo(data);
    this.dispatch(MainCmd.LIMIT_TASK_UPDATE);
    Mgr.actor.arrivals.createLimitTask();
  },
};

/** Tasks that must be done in time, and the visitor who brings them. */
export const limitTask: Feature = {
  models: { LimitTask: () => new LimitTaskData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  firstRequests: [() => controllers.main.getLimitTask()],
  // Whoever has met all visitors of one day meets those of the next.
  onMidnight: { others: () => controllers.main.getLimitTask() },
  onLevel: () => Mgr.task.isPast(MainTask.LimitTasks) && controllers.main.getLimitTask(),
  onWork: (counter, amount, itemId) => Mgr.data.Main.LimitTask.addValue(counter, amount, itemId),
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    LimitTask: LimitTaskData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
