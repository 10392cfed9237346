import { TaskType, VideoEnum } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import { FarmFightBoxMediator } from './cart';
import { FarmFightMediator } from './field';
import { FarmFightShopMediator } from './goods';
import { FarmFightLogMediator } from './log';
import { FarmFightListMediator } from './neighbours';
import { FarmFightFreshMediator } from './refresh';
import { farmFightReplies } from './replies';
import { farmFightRequests } from './requests';
import { FarmFightTipMediator } from './tip';
import { FarmFightInfoMediator } from './yard';

const screen = screensIn({ package: 'farmfight', autoDispose: true });

const screens = [
  screen(ModuleId.FarmFightModule, 'farmFightView', FarmFightMediator, { animation: 'none' }),
  screen(ModuleId.FarmFightInfoModule, 'farmFightInfoView', FarmFightInfoMediator, { title: 'title_ff2' }),
  screen(ModuleId.FarmFightLogModule, 'farmFightRecordView', FarmFightLogMediator, { title: 'title_ff3' }),
  screen(ModuleId.FarmFightShopModule, 'farmFightShopView', FarmFightShopMediator, { title: 'title_ff5' }),
  screen(ModuleId.FarmFightListModule, 'farmFightListView', FarmFightListMediator, { title: 'title_ff4' }),
  screen(ModuleId.FarmFightFreshModule, 'farmFightFreshView', FarmFightFreshMediator, { title: 'title_ff1' }),
  screen(ModuleId.FarmFightBoxModule, 'farmFightBoxInfoView', FarmFightBoxMediator),
  screen(ModuleId.FarmFightTipModule, 'farmFightTipView', FarmFightTipMediator, { title: 'title_ff1' }),
];

export const later: Feature = {
  requests: { CommonActivityController: farmFightRequests },
  replies: { CommonActivityController: farmFightReplies },
  videos: {
    [VideoEnum.cartRefresh]() {
      controllers.offers.getFarmFightInfo();
      Mgr.task.addTaskValue(TaskType.cartsRefreshed, 1);
    },
  },
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
