import { opensItsScreens } from '../../../test/openScreens';
import { ActAndFunType } from '../../config/ids';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { albumOf } from '../kit/album';
import { later } from './screens';

const page = () => {
  const activity = Mgr.way.firstActivity(ActAndFunType.SPRING)!;
  return [activity, albumOf(Mgr.cfg.GetCollectById(activity.activityId)).series[0], 1];
};
opensItsScreens(later.screens!, { [ModuleId.SpringCollectDetailModule]: page }, { scenario: 'all' });
