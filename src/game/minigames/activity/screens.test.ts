import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { GROWING } from './plan';
import { later } from './screens';

const activity = () => Mgr.cfg.row('ActivityGame', GROWING)!.activityId;

opensItsScreens(
  later.screens!,
  {
    ...Object.fromEntries(
      [ModuleId.ActGameRankModule, ModuleId.ActGameTargetModule, ModuleId.ActGameBuyModule].map((id) => [id, activity]),
    ),
    [ModuleId.ActGameDeleteModule]: () => 102,
    [ModuleId.ActGame2048Module]: () => GROWING,
    [ModuleId.ActGameResultModule]: () => [GROWING, true],
  },
  { scenario: 'all' },
);
