import type { Feature } from '../../../core/session/feature';
import { RedPointType } from '../../../core/session/models/redPointData';
import { MainCmd } from '../../../core/ui/notify/names';

const { CHRIS_REWARD, CHRIS_RECORD } = RedPointType;

/** What the server tells of the trees, from the login on. Their tasks have a dot of their own. */
export const christmasDots: Feature['redDots'] = {
  19: [CHRIS_REWARD, MainCmd.REDPOINT_CHRIS],
  21: [CHRIS_RECORD, MainCmd.REDPOINT_CHRIS],
};
