import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { timeLeft } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { ChrisComposeMediator, ChrisSpeedMediator } from './compose';
import { ChrisRecordMediator, ChrisVisitMediator } from './friends';
import { ChrisMediator } from './main';
import { ChrisRewardAlertMediator, ChrisShowMediator } from './rewards';

const F = ActAndFunType;

/** How much the player has of the things that are spent here. */
const purse =
  (...parts: [icon: string, count: string, item: 'pointId1' | 'pointId2'][]): Dress =>
  (page, ui) => {
    const draw = () => {
      for (const [icon, count, item] of parts) {
        renderLoader(page.textureMgr, ui[icon], Config.ChrisCfg[item], false);
        ui[count].text = String(Mgr.data.getItemCount(Config.ChrisCfg[item]));
      }
    };
    page.listen(ActivityCmd.CHRIS_UPDATE, draw);
    draw();
  };
const shopPurse = purse(['iconLoader1', 'countLab1', 'pointId1'], ['iconLoader2', 'countLab2', 'pointId2']);
const openShop: Dress = (page, ui, activity) => {
  Mgr.local.addTodayOpen(TodayOpenType.CHRIS_SHOP);
  page.dispatch(MainCmd.REDPOINT_CHRIS);
  shopPurse(page, ui, activity);
};

const tellTime: Dress = (page, ui) => page.showTime(ui.timeLab, timeLeft);

const of = (id: number, component: string) => ({ id, package: 'christmas', component });

export const later: Feature = {
  screens: [
    defineScreen({ ...of(ModuleId.ChrisModule, 'christmasView'), animation: 'none', mediator: ChrisMediator }),
    defineScreen({
      ...of(ModuleId.ChrisRewardAlertModule, 'chrisRewardAlertView'),
      autoDispose: true,
      openSound: 'Sound_Congratulation_01',
      mediator: ChrisRewardAlertMediator,
    }),
    defineScreen({
      ...of(ModuleId.ChrisRewardModule, 'chrisRewardView'),
      mediator: spendingPage(F.ACT_Reward, tellTime),
    }),
    defineScreen({ ...of(ModuleId.ChrisTaskModule, 'chrisTaskView'), mediator: taskPage(F.Chris) }),
    defineScreen({
      ...of(ModuleId.ChrisShopModule, 'chrisShopView'),
      mediator: exchangePage(F.Chris, openShop),
    }),
    defineScreen({
      ...of(ModuleId.ChrisGiftModule, 'chrisGiftView'),
      mediator: giftPage(F.Chris, RechargePage.CHRIS, purse(['iconLoader', 'countLab', 'pointId2'])),
    }),
    defineScreen({
      ...of(ModuleId.ChrisRecordModule, 'chrisRecordView'),
      mediator: ChrisRecordMediator,
    }),
    defineScreen({ ...of(ModuleId.ChrisVisitModule, 'chrisVisitView'), mediator: ChrisVisitMediator }),
    defineScreen({
      ...of(ModuleId.ChrisShowModule, 'chrisShowView'),
      mediator: ChrisShowMediator,
      onClosed: () => Mgr.startModule.checkNext(),
    }),
    defineScreen({
      ...of(ModuleId.ChrisComposeModule, 'chrisComposeView'),
      mediator: ChrisComposeMediator,
    }),
    defineScreen({ ...of(ModuleId.ChrisSpeedModule, 'chirsSpeedView'), mediator: ChrisSpeedMediator }),
  ],
};
