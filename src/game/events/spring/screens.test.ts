import { opensItsScreens } from '../../../../test/openScreens';
import { ActAndFunType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { albumOf } from '../pages/album';
import { later } from './screens';

const page = () => {
  const activity = Mgr.way.firstActivity(ActAndFunType.SPRING)!;
  return [activity, albumOf(Mgr.cfg.rowsBy('Collect', 'activityId', activity.activityId)).series[0], 1];
};
opensItsScreens(later.screens!, { [ModuleId.SpringCollectDetailModule]: page }, { scenario: 'all' });
