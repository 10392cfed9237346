import { jsonList } from '../../core/framework/text/json';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';

/** Moves the guide on when its step waits for this child, or this row of a list. */
export function guideOn(target: string, row?: number): void {
  const step = Mgr.guide.isRunning ? Mgr.data.guide.currentCfg : undefined;
  if (!step || jsonList<string>(step.targetName)[0] !== target) return;
  if (row === undefined || whole(step.targetParms) === row) Mgr.guide.next();
}
