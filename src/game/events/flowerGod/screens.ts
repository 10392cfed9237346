import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { giftPage, rankPage, taskPage } from '../pages/lists';
import { FlowerGodRewardAllMediator, FlowerGodRewardMediator } from './boxes';
import { FlowerGodTimesMediator, FlowerGodUseMediator } from './feeding';
import { FlowerGodMediator } from './hub';
import { FlowerGodTipMediator } from './invitation';
import { FlowerGodFlowerGiftMediator, FlowerGodGiftMediator } from './packs';
import { flowerGodPlan } from './plan';
import { FlowerGodDailyMediator } from './wishes';

const { functionId } = flowerGodPlan;
const screen = screensIn({ package: 'flowergod' });

const rankTarget = (_page: unknown, { desLab2 }: { desLab2: { text: string } }, { activityId }: Cfg<'Activity'>) => {
  desLab2.text = clientText(Words.blessingsForRank, Mgr.cfg.getRankActivityPoint(activityId));
};

const screens = [
  screen(ModuleId.FlowerGodModule, 'flowerGodView', FlowerGodMediator, { autoDispose: true }),
  screen(ModuleId.FlowerGodTipModule, 'fgTipView', FlowerGodTipMediator, {
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  screen(ModuleId.FlowerGodUseModule, 'fgUsedView', FlowerGodUseMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.FlowerGodTimesModule, 'fgTimesView', FlowerGodTimesMediator, {
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  screen(ModuleId.FlowerGodDailyModule, 'fgDailyView', FlowerGodDailyMediator),
  screen(ModuleId.FlowerGodRewardModule, 'fgRewardView', FlowerGodRewardMediator, { title: 'title_fg3' }),
  screen(ModuleId.FlowerGodRewardAllModule, 'fgRewardAllView', FlowerGodRewardAllMediator, { title: 'title_fg1' }),
  screen(ModuleId.FlowerGodGiftModule, 'fgGiftView', FlowerGodGiftMediator),
  defineScreen({
    id: ModuleId.FlowerGodFlowerGiftModule,
    package: 'giftbag',
    component: 'giftOneView',
    mediator: FlowerGodFlowerGiftMediator,
  }),
  screen(ModuleId.FlowerGodTaskModule, 'fgTaskView', taskPage(functionId), { title: 'title_fg2' }),
  screen(ModuleId.FlowerGodShopModule, 'fgShopView', giftPage(functionId, RechargePage.FLOWER_GOD), {
    title: 'title_fg2',
  }),
  screen(ModuleId.FlowerGodRankModule, 'fgRankView', rankPage(functionId, rankTarget), { title: 'title_fg2' }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
