import { ProfileType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { setServices } from '../../../core/ui/services';
import { GuideData } from './guideData';
import { GuideMgr } from './guideMgr';

/** What teaches new players by hand. */
export const guide: Feature = {
  services: { guide: () => GuideMgr.me },
  hubs: { GuideData: () => new GuideData('GuideData') },
  profile: (records) => Mgr.data.guide.setPB(records.list(ProfileType.USER_INFO_TYPE_GUIDE)),
  start: () => setServices({ guide: Mgr.guide }),
  onSecond: { others: () => Mgr.data.guide.report() },
};
