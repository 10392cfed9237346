import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { dragonBoatPlan } from './plan';
import { later } from './screens';

const id = () => Mgr.way.firstActivity(dragonBoatPlan.functionId)!.activityId;
const FACE = 3;
const STORY = 1;

opensItsScreens(
  later.screens!,
  {
    [ModuleId.DragonBoatRollModule]: () => FACE,
    [ModuleId.DragonBoatGameModule]: id,
    [ModuleId.DragonBoatChatModule]: () => [id(), STORY],
    [ModuleId.DragonBoatExchangeModule]: () => [id(), Mgr.cfg.getExchangeShopCfgByActivityId(id(), true)[0]],
  },
  { scenario: 'one:DRAGON_BOAT' },
);
