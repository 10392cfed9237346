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
    const gift = Object.assign(new MemberInfo(), { Id: 4002, Time: serverTime() + 600_000 });
    Mgr.data.Main.Recharge.SetLimitGift(LimitGiftType.Water, gift);
  },
});
