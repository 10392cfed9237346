import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import type { GLoader } from '../../../engine/toolkit/loader';
import { showAmount } from '../../../widgets/amounts';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { type Label, timeLeft } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { ChrisComposeMediator, ChrisSpeedMediator } from './compose';
import { ChrisRecordMediator, ChrisVisitMediator } from './friends';
import { ChrisMediator } from './hub';
import { ChrisShowMediator } from './invitation';
import { ChrisRewardAlertMediator } from './rewards';

const F = ActAndFunType;

/** How much the player has of the things that are spent here. */
const purse =
  <Icon extends string, Count extends string>(
    ...parts: [icon: Icon, count: Count, item: 'pointId1' | 'pointId2'][]
  ): Dress<Record<Icon, GLoader> & Record<Count, Label>> =>
  (page, ui) => {
    for (const [icon, count, item] of parts) {
      renderLoader(page.textureMgr, ui[icon], Config.ChrisCfg[item], false);
      showAmount(page, ui[count], Config.ChrisCfg[item]);
    }
  };
const shopPurse = purse(['iconLoader1', 'countLab1', 'pointId1'], ['iconLoader2', 'countLab2', 'pointId2']);
const openShop: typeof shopPurse = (page, ui, activity) => {
  Mgr.local.addTodayOpen(TodayOpenType.CHRIS_SHOP);
  page.dispatch(MainCmd.REDPOINT_CHRIS);
  shopPurse(page, ui, activity);
};

const tellTime: Dress<{ timeLab: Label }> = (page, ui) => page.showTime(ui.timeLab, timeLeft);

const screen = screensIn({ package: 'christmas' });

const screens = [
  screen(ModuleId.ChrisModule, 'christmasView', ChrisMediator, { animation: 'none' }),
  screen(ModuleId.ChrisRewardAlertModule, 'chrisRewardAlertView', ChrisRewardAlertMediator, {
    title: 'title_chris1',
    autoDispose: true,
  }),
  screen(ModuleId.ChrisRewardModule, 'chrisRewardView', spendingPage(F.ACT_Reward, tellTime), {
    title: 'title_chris2',
  }),
  screen(ModuleId.ChrisTaskModule, 'chrisTaskView', taskPage(F.Chris), { title: 'title_chris3' }),
  screen(ModuleId.ChrisShopModule, 'chrisShopView', exchangePage(F.Chris, openShop), { title: 'title_chris4' }),
  screen(
    ModuleId.ChrisGiftModule,
    'chrisGiftView',
    giftPage(F.Chris, RechargePage.CHRIS, purse(['iconLoader', 'countLab', 'pointId2'])),
    { title: 'title_chris5' },
  ),
  screen(ModuleId.ChrisRecordModule, 'chrisRecordView', ChrisRecordMediator, { title: 'title_chris6' }),
  screen(ModuleId.ChrisVisitModule, 'chrisVisitView', ChrisVisitMediator, { title: 'title_chris7' }),
  screen(ModuleId.ChrisShowModule, 'chrisShowView', ChrisShowMediator, {
    title: 'title_chris8',
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  screen(ModuleId.ChrisComposeModule, 'chrisComposeView', ChrisComposeMediator, { title: 'title_chris9' }),
  screen(ModuleId.ChrisSpeedModule, 'chirsSpeedView', ChrisSpeedMediator),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
