import { opensItsScreens } from '../../../../test/openScreens';
import { LimitGiftType } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.GiftOneModule]: () => [1001, 1],
  [ModuleId.WaterGiftModule]() {
    Mgr.data.Main.Gift.setLimitGift(LimitGiftType.Water, { id: 4002, endTime: serverTime() + 600_000 });
  },
});
