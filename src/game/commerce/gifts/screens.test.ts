import { opensItsScreens } from '../../../../test/openScreens';
import { LimitGiftType } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import { MemberInfo } from '../../../core/session/records/memberInfo';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.GiftOneModule]: () => [1001, 1],
  [ModuleId.WaterGiftModule]() {
    const gift = Object.assign(new MemberInfo(), { id: 4002, time: serverTime() + 600_000 });
    Mgr.data.Main.Recharge.setLimitGift(LimitGiftType.Water, gift);
  },
});
