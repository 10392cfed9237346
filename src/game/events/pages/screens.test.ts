import { opensItsScreens } from '../../../../test/openScreens';
import { ActAndFunType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const activity = () => Mgr.way.firstActivity(ActAndFunType.FLOWER_GOD) ?? Mgr.way.firstActivity(ActAndFunType.MAGIC);
opensItsScreens(
  later.screens!,
  {
    [ModuleId.NewFlowerGetModule]: () => activity()?.activityId,
    [ModuleId.RankRewardModule]: activity,
  },
  { scenario: 'all' },
);
