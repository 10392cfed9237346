import { SingletonUtil } from '../../framework/pools/singleton';
import { TimeMgr } from '../../framework/time/timeMgr';
import { services } from '../../ui/services';
import { Mgr } from '../locator/mgr';

const CHECK_MS = 1000;

class Awaited extends Set<number> {}
const awaited = () => SingletonUtil.getSingleton(Awaited);

/** Whether a screen is open, or will be as soon as it can. */
export const isStep = (moduleId: number): boolean => awaited().has(moduleId) || Mgr.module.isOpen(moduleId);

/**
 * Opens a screen whose closing leads to the next one. While the connection is down, a story is told, or its code is still
 * on its way, it waits, and hurries the code; when there is no such screen, `next` goes on in its place. One whose code was
 * late lets the player finish what he has begun.
 */
export function openStep(moduleId: number, data: unknown, next: () => void, wasComing = false): void {
  const { module, scene } = Mgr;
  const isThere = module.exists(moduleId);
  const isComing = !isThere && module.isComing();
  if (isComing) module.askForMore?.();
  const isBusy = wasComing && module.getOpenModules().length > 0;
  if (!services.connection.isConnected || scene.isStoryShowing || isComing || isBusy) {
    awaited().add(moduleId);
    TimeMgr.me.setTimeOut(() => openStep(moduleId, data, next, isComing || wasComing), null, CHECK_MS);
    return;
  }
  awaited().delete(moduleId);
  if (isThere) module.openNextNamed(moduleId, data);
  else next();
}
