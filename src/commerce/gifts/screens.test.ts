import { opensItsScreens } from '../../../test/openScreens';
import { LimitGiftType } from '../../config/ids';
import { serverTime } from '../../framework/time/serverTime';
import { Mgr } from '../../session/locator/mgr';
import { MemberInfo } from '../../session/records/memberInfo';
import { ModuleId } from '../../ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.GiftOneModule]: () => [1001, 1],
  [ModuleId.WaterGiftModule]() {
    const gift = Object.assign(new MemberInfo(), { Id: 4002, Time: serverTime() + 600_000 });
    Mgr.data.Main.Recharge.SetLimitGift(LimitGiftType.Water, gift);
  },
});
