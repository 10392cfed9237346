import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { FOOD, flowerGodPlan } from './plan';
import { later } from './screens';

const gift = (giftType: number) => Mgr.cfg.rows('FlowerGodGift').find((one) => one.giftType === giftType)!.indexId;

opensItsScreens(
  later.screens!,
  {
    [ModuleId.FlowerGodUseModule]: () => [Mgr.way.firstActivity(flowerGodPlan.functionId), FOOD[0]],
    [ModuleId.FlowerGodGiftModule]: () => gift(1),
    [ModuleId.FlowerGodFlowerGiftModule]: () => gift(2),
  },
  { scenario: 'all' },
);
