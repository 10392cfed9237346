/*
 * Ties the VIP card and its shop into the session: the model, the requests, the replies to them,
 * an icon dot, a greeting and the midnight refresh. Replies change the player's data first and
 * then dispatch a command or close the screen. The shop's stock is asked for by request, parsed
 * into the VIP model and announced with a command.
 */
import { ActAndFunType, TaskType } from '../../config/ids';
import { Msg } from '../../platform/prompt/msg';
import { controllers } from '../../session/controller/controllers';
import type { MainController } from '../../session/controller/mainController';
import { isNewToday } from '../../session/dots';
import type { Feature } from '../../session/feature';
import { settle } from '../../session/items/settle';
import { Mgr } from '../../session/locator/mgr';
import { settingItems } from '../../session/records/setting';
import type { Replies } from '../../session/replies/replies';
import { paid, type RequestMethods, request } from '../../session/requests/request';
import { TodayOpenType } from '../../session/settings/names';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { VIPData } from './vipData';

const SHOP_ICON = 1128;

const requests = {
  GetVipReward: request('C_VIP_REWARD', undefined, paid),
  GetVIPShopInfo: request('C_VIP_SHOP_INFO'),
  VIPShopBuy: request('C_VIP_SHOP_BUY', (indexId: number, num: number) => ({ indexId, num }), paid),
};

const replies: Replies<MainController> = {
  S_VIP_REWARD({ status }) {
    // Without a status nothing is marked, given or closed, so the reward can still be asked for.
    if (!status) return;
    // From here on the greeting below is no longer due.
    Mgr.data.User.isVipReward = true;
    const reward = settingItems('VipReward');
    Mgr.ani.ShowItemsGet(reward);
    Mgr.data.AddItems(reward);
    Msg.prompLang('CN_757');
    Mgr.module.closeModule(ModuleId.VipPrivilegeModule);
  },
  S_VIP_SHOP_INFO(reply) {
    Mgr.data.Main.VIP.parseInfo(reply);
    this.dispatch(MainCmd.VIP_SHOP_INFO);
  },
  S_VIP_SHOP_BUY({ indexId, num }) {
    Mgr.data.Main.VIP.AddHasBuy(indexId, num);
    // The row may be missing; then `settle` gets neither costs nor rewards, but the purchase is
    // still counted and announced.
    const row = Mgr.cfg.GetVIPShopCfg(indexId);
    // The row's costs and rewards are handed over as they stand, and `times` carries the number
    // bought: for 3 pieces it is 3.
    settle({ costs: row?.costItems, rewards: row?.rewardItems, times: num, show: 'dialog' });
    this.dispatch(MainCmd.VIP_SHOP_UPDATE);
    // The task moves on by the number of pieces, not by one for each purchase.
    Mgr.task.addTaskValue(TaskType.task_20022, num, indexId);
  },
};

/** The VIP card and its shop. */
export const vip: Feature = {
  models: { VIP: () => new VIPData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [SHOP_ICON]: {
      on: [MainCmd.REDPOINT_MENU],
      isDue: () => isNewToday(TodayOpenType.VIP_SHOP) && Mgr.way.CheckOpen(ActAndFunType.VIP_Shop),
    },
  },
  greetings: [
    {
      place: 30,
      module: ModuleId.VipPrivilegeModule,
      // All three must hold: the card is owned, its reward is still to be had, and payment is open
      // on this platform.
      isDue: () => Mgr.data.User.isVip && !Mgr.data.User.isVipReward && Mgr.plat.isOpenPay(),
    },
  ],
  /** There are other offers, and the old ones can be had again. */
  onMidnight() {
    if (Mgr.module.isOpen(ModuleId.VIPShopModule)) controllers.main.GetVIPShopInfo();
  },
  // The screens are imported only when this is called, which keeps them out of the first load.
  later: () => import('./screens'),
};

/**
 * These declarations only widen types, so that `Mgr.data.Main.VIP` and the requests above are
 * known to the compiler.
 */
declare module '../../session/models/mainData' {
  interface Models {
    VIP: VIPData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
