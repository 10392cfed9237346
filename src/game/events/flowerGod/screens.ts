import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { giftPage, rankPage, taskPage } from '../pages/lists';
import { FlowerGodRewardAllMediator, FlowerGodRewardMediator } from './boxes';
import { FlowerGodTimesMediator, FlowerGodUseMediator } from './feeding';
import { FlowerGodFlowerGiftMediator, FlowerGodGiftMediator } from './packs';
import { FlowerGodMediator } from './page';
import { flowerGodPlan } from './plan';
import { FlowerGodTipMediator } from './tip';
import { FlowerGodDailyMediator } from './wishes';

const { functionId } = flowerGodPlan;
const of = (id: number, component: string) => ({ id, package: 'flowergod', component });

const rankTarget = (_page: unknown, { desLab2 }: { desLab2: { text: string } }, { activityId }: Cfg<'Activity'>) => {
  desLab2.text = clientText('god_rankFrom', Mgr.cfg.getRankActivityPoint(activityId));
};

export const later: Feature = {
  screens: [
    defineScreen({ ...of(ModuleId.FlowerGodModule, 'flowerGodView'), autoDispose: true, mediator: FlowerGodMediator }),
    defineScreen({
      ...of(ModuleId.FlowerGodTipModule, 'fgTipView'),
      mediator: FlowerGodTipMediator,
      onClosed: () => Mgr.startModule.checkNext(),
    }),
    defineScreen({ ...of(ModuleId.FlowerGodUseModule, 'fgUsedView'), mediator: FlowerGodUseMediator }),
    defineScreen({
      ...of(ModuleId.FlowerGodTimesModule, 'fgTimesView'),
      mediator: FlowerGodTimesMediator,
      onClosed: () => Mgr.startModule.checkNext(),
    }),
    defineScreen({ ...of(ModuleId.FlowerGodDailyModule, 'fgDailyView'), mediator: FlowerGodDailyMediator }),
    defineScreen({ ...of(ModuleId.FlowerGodRewardModule, 'fgRewardView'), mediator: FlowerGodRewardMediator }),
    defineScreen({ ...of(ModuleId.FlowerGodRewardAllModule, 'fgRewardAllView'), mediator: FlowerGodRewardAllMediator }),
    defineScreen({ ...of(ModuleId.FlowerGodGiftModule, 'fgGiftView'), mediator: FlowerGodGiftMediator }),
    defineScreen({
      id: ModuleId.FlowerGodFlowerGiftModule,
      package: 'giftbag',
      component: 'giftOneView',
      mediator: FlowerGodFlowerGiftMediator,
    }),
    defineScreen({ ...of(ModuleId.FlowerGodTaskModule, 'fgTaskView'), mediator: taskPage(functionId) }),
    defineScreen({
      ...of(ModuleId.FlowerGodShopModule, 'fgShopView'),
      mediator: giftPage(functionId, RechargePage.FLOWER_GOD),
    }),
    defineScreen({ ...of(ModuleId.FlowerGodRankModule, 'fgRankView'), mediator: rankPage(functionId, rankTarget) }),
  ],
};
