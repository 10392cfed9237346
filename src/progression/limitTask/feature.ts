/*
 * Joins the timed task to the session: it asks for the task among the first requests, and the
 * answer goes to the `LimitTask` model, then to listeners, then to the actors. The merged
 * declarations at the end let `Mgr.data.Main.LimitTask` and `controllers.main.GetLimitTask` pass
 * the type check.
 */
import { controllers } from '../../session/controller/controllers';
import type { MainController } from '../../session/controller/mainController';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import type { Replies } from '../../session/replies/replies';
import { type RequestMethods, request } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';
import { LimitTaskData } from './limitTaskData';

const requests = {
  GetLimitTask: request('C_LIMIT_TASK'),
  GetLimitTaskReward: request('C_LIMIT_TASK_REWARD'),
};

const replies: Replies<MainController> = {
  S_LIMIT_TASK(reply) {
    // The model gets the reply first, so that listeners to the update and `CreateLimitTask` run
    // after it.
    Mgr.data.Main.LimitTask.parseInfo(reply);
    this.dispatch(MainCmd.LIMIT_TASK_UPDATE);
    Mgr.actor.CreateLimitTask();
  },
};

/** Tasks that must be done in time. */
export const limitTask: Feature = {
  models: { LimitTask: () => new LimitTaskData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  firstRequests: [() => controllers.main.GetLimitTask()],
};

declare module '../../session/models/mainData' {
  interface Models {
    LimitTask: LimitTaskData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
