import { ActAndFunType, TaskType } from '../../../core/config/ids';
import { cellsOf } from '../../../core/config/itemInfo';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import type { MainController } from '../../../core/session/controller/mainController';
import { isNewToday } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { openStep } from '../../../core/session/player/popupStep';
import { settingItems } from '../../../core/session/records/setting';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { VIPData } from './vipData';

const GREETING_PAUSE = 1000;

const requests = {
  getVipReward: request('C_VIP_REWARD'),
  getVIPShopInfo: question('C_VIP_SHOP_INFO'),
  vipShopBuy: request('C_VIP_SHOP_BUY', (indexId: number, num: number) => ({ indexId, num })),
};

const replies: Replies<MainController> = {
  S_VIP_REWARD({ status }) {
    if (!status) return;
    Mgr.data.User.isVipReward = true;
    settle({ rewards: cellsOf(settingItems('VipReward')), show: 'fly' });
    Msg.promptText(Words.claimSucceeded);
    Mgr.module.closeModule(ModuleId.VipPrivilegeModule);
  },
  S_VIP_SHOP_INFO(reply) {
    Mgr.data.Main.VIP.parseInfo(reply);
    this.dispatch(MainCmd.VIP_SHOP_INFO);
  },
  S_VIP_SHOP_BUY({ indexId, num }) {
    Mgr.data.Main.VIP.addHasBuy(indexId, num);
    const row = Mgr.cfg.row('VipShop', indexId);
    settle({ costs: row?.costItems, rewards: row?.rewardItems, times: num, show: 'dialog' });
    this.dispatch(MainCmd.VIP_SHOP_UPDATE);
    Mgr.task.addTaskValue(TaskType.vipBought, num, indexId);
  },
};

const hasPresent = () => Mgr.data.User.isVip && !Mgr.data.User.isVipReward && Mgr.plat.isOpenPay();

/** Whoever plays on into a new day gets his present once nothing else is going on. Nobody else would tell of it. */
function greet(): void {
  const { startModule, module, guide, data } = Mgr;
  // A greeting that was left open brings it as it closes.
  if (!hasPresent() || module.isOpen(ModuleId.VipPrivilegeModule)) return;
  const isFree = startModule.isOpenComplete && module.getOpenModules().length === 0 && !guide.isRunning;
  if (isFree && data.Main.Home.isHome) openStep(ModuleId.VipPrivilegeModule, undefined, () => {});
  else TimeMgr.me.setTimeOut(greet, null, GREETING_PAUSE);
}

/** The VIP card and its shop. */
export const vip: Feature = {
  models: { VIP: () => new VIPData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [ActAndFunType.VIP_Shop]: {
      on: [MainCmd.REDPOINT_MENU],
      isDue: () => isNewToday(TodayOpenType.VIP_SHOP) && Mgr.way.checkOpen(ActAndFunType.VIP_Shop),
    },
  },
  greetings: [{ place: 30, module: ModuleId.VipPrivilegeModule, isDue: hasPresent }],
  /** There are other offers, and the old ones can be had again. */
  onMidnight: {
    others() {
      if (Mgr.module.isOpen(ModuleId.VIPShopModule)) controllers.main.getVIPShopInfo();
      greet();
    },
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    VIP: VIPData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
