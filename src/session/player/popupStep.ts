import { TimeMgr } from '../../framework/time/timeMgr';
import { services } from '../../ui/services';
import { Mgr } from '../locator/mgr';

const CHECK_MS = 1000;

/**
 * Opens a screen whose closing leads to the next one. While the connection is down it waits for it; when there is no such
 * screen, `next` goes on in its place.
 */
export function openStep(moduleId: number, data: unknown, next: () => void): void {
  const opened = Mgr.module.openModule(moduleId, data);
  if (opened === undefined) whenConnected(() => openStep(moduleId, data, next));
  else if (!opened) next();
}

function whenConnected(go: () => void): void {
  TimeMgr.me.setTimeOut(() => (services.connection.isConnected ? go() : whenConnected(go)), null, CHECK_MS);
}
