import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';

/** Everybody has these frames; the others are things with names of their own. */
const FREE = 1;

/** The title that comes with a player's head frame. */
export function headTitle(frameId: number): string {
  const row = Mgr.cfg.row('HeadFrame', Mgr.data.User.getHeadFrame(frameId));
  if (!row) return '';
  return row.headFrameType === FREE ? clientText(row.headFrameName) : Mgr.cfg.getItemName(row.headFrameId);
}
