/*
 * Registers the guide's service and data with the session, then passes the guide to the
 * interface's services at the start.
 */
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import { setServices } from '../../ui/services';
import { GuideData } from './guideData';
import { GuideMgr } from './guideMgr';

/** What teaches new players by hand. */
export const guide: Feature = {
  services: { guide: () => GuideMgr.me },
  hubs: { GuideData: () => new GuideData('GuideData') },
  // Read only when started, through the locator.
  start: () => setServices({ guide: Mgr.guide }),
  onSecond: () => Mgr.data.guide.report(),
};
