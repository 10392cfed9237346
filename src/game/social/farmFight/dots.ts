import type { Feature } from '../../../core/session/feature';
import { RedPointType } from '../../../core/session/models/redPointData';
import { MainCmd } from '../../../core/ui/notify/names';

const { FF_BOX_REWARD, FF_LOG } = RedPointType;

/** What the server tells at the login. */
export const farmFightDots: Feature['redDots'] = {
  17: [FF_BOX_REWARD, MainCmd.REDPOINT_FF],
  18: [FF_LOG, MainCmd.REDPOINT_FF],
};
