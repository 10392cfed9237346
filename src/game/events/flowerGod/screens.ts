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
const inShrine = { package: 'flowergod' } as const;

const rankTarget = (_page: unknown, { desLab2 }: { desLab2: { text: string } }, { activityId }: Cfg<'Activity'>) => {
  desLab2.text = clientText('god_rankFrom', Mgr.cfg.getRankActivityPoint(activityId));
};

const screens = [
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodModule,
    component: 'flowerGodView',
    autoDispose: true,
    mediator: FlowerGodMediator,
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodTipModule,
    component: 'fgTipView',
    mediator: FlowerGodTipMediator,
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodUseModule,
    component: 'fgUsedView',
    mediator: FlowerGodUseMediator,
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodTimesModule,
    component: 'fgTimesView',
    mediator: FlowerGodTimesMediator,
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodDailyModule,
    component: 'fgDailyView',
    mediator: FlowerGodDailyMediator,
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodRewardModule,
    component: 'fgRewardView',
    mediator: FlowerGodRewardMediator,
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodRewardAllModule,
    component: 'fgRewardAllView',
    mediator: FlowerGodRewardAllMediator,
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodGiftModule,
    component: 'fgGiftView',
    mediator: FlowerGodGiftMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerGodFlowerGiftModule,
    package: 'giftbag',
    component: 'giftOneView',
    mediator: FlowerGodFlowerGiftMediator,
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodTaskModule,
    component: 'fgTaskView',
    mediator: taskPage(functionId),
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodShopModule,
    component: 'fgShopView',
    mediator: giftPage(functionId, RechargePage.FLOWER_GOD),
  }),
  defineScreen({
    ...inShrine,
    id: ModuleId.FlowerGodRankModule,
    component: 'fgRankView',
    mediator: rankPage(functionId, rankTarget),
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
