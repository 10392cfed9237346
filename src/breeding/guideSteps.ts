import { jsonList } from '../framework/text/json';
import { Mgr } from '../session/locator/mgr';
import { whole } from '../session/records/numbers';

/** Moves the guide on when its step waits for this child, or this row of a list. */
export function guideOn(target: string, row?: number): void {
  const step = Mgr.guide.isRunning ? Mgr.data.guide.currentCfg : undefined;
  if (!step || jsonList<string>(step.targetName)[0] !== target) return;
  if (row === undefined || whole(step.targetParms) === row) Mgr.guide.next();
}
