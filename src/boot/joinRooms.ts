import { App } from '../core/platform/login/app';
import { busyFlags } from '../core/platform/login/services';
import { features } from '../core/session/features';
import { Busy } from '../core/session/requests/busy';
import { EntryAfterLogin } from '../core/session/start/entryAfterLogin';
import { GameTimer } from '../core/session/start/gameTimer';
import { ModuleMgr } from '../core/ui/screen/moduleMgr';
import { afterGarden } from './afterGarden';
import { allFeatures } from './features';

/** Tells each room of what the others bring. The only place that knows them all. */
export function joinRooms(): void {
  App.me.gameEntry = new EntryAfterLogin();
  Object.assign(busyFlags, {
    clearAll: Busy.clearAll,
    answered(requestId: number, isRefused: boolean) {
      GameTimer.me.onAnswer();
      Busy.answered(requestId, isRefused);
    },
  });
  features.splice(0, Number.POSITIVE_INFINITY, ...allFeatures, afterGarden);
  for (const { join, screens = [] } of allFeatures) {
    join?.();
    ModuleMgr.me.register(screens);
  }
}
