import { App } from '../platform/login/app';
import { busyFlags } from '../platform/login/services';
import { MainController } from '../session/controller/mainController';
import { ControllerCenter } from '../session/locator/controllerCenter';
import { Mgr } from '../session/locator/mgr';
import { sessionServices } from '../session/locator/sessionServices';
import { Busy } from '../session/requests/busy';
import { EntryAfterLogin } from '../session/start/entryAfterLogin';

/** Tells each room of what the others bring. The only place that knows them all. */
export function joinRooms(): void {
  App.me.gameEntry = new EntryAfterLogin();
  busyFlags.clearAll = Busy.clearAll;
  Mgr.register(sessionServices);
  ControllerCenter.register({ MainController });
}
