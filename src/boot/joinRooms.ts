import { App } from '../platform/login/app';
import { busyFlags } from '../platform/login/services';
import { createScene } from '../scene/feature';
import { features } from '../session/features';
import { Busy } from '../session/requests/busy';
import { EntryAfterLogin } from '../session/start/entryAfterLogin';
import { ModuleMgr } from '../ui/screen/moduleMgr';
import { allFeatures } from './features';

/** Tells each room of what the others bring. The only place that knows them all. */
export function joinRooms(): void {
  App.me.gameEntry = new EntryAfterLogin();
  EntryAfterLogin.createScene = createScene;
  Object.assign(busyFlags, { clearAll: Busy.clearAll, answered: Busy.answered });
  features.splice(0, Number.POSITIVE_INFINITY, ...allFeatures);
  for (const { join, screens = [] } of allFeatures) {
    join?.();
    ModuleMgr.me.register(screens);
  }
}
