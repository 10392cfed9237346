import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { RankRewardMediator } from '../pages/rankRewards';
import { HalloweenMediator } from './main';
import { HalloweenMakeMediator } from './recipes';
import { HalloweenShootResultMediator } from './shootResult';
import { HalloweenShootMediator } from './shootScreen';
import { HalloweenShootRankMediator, HalloweenShootRewardMediator } from './shootSides';

const M = ModuleId;
const look = { package: 'halloween', autoDispose: true } as const;

const screens = [
  defineScreen({ ...look, id: M.HalloweenModule, component: 'halloweenView', mediator: HalloweenMediator }),
  defineScreen({
    ...look,
    id: M.HalloweenRankInfoModule,
    component: 'halloweenRankInfoView',
    mediator: RankRewardMediator,
  }),
  defineScreen({
    ...look,
    id: M.HalloweenMakeModule,
    component: 'halloweenMakeView',
    mediator: HalloweenMakeMediator,
  }),
  defineScreen({
    ...look,
    id: M.HalloweenShootModule,
    component: 'halloweenShootView',
    mediator: HalloweenShootMediator,
  }),
  defineScreen({
    ...look,
    id: M.HalloweenShootRankModule,
    component: 'halloweenShootRankView',
    mediator: HalloweenShootRankMediator,
  }),
  defineScreen({
    ...look,
    id: M.HalloweenShootRewardModule,
    component: 'halloweenShootRewardView',
    mediator: HalloweenShootRewardMediator,
  }),
  defineScreen({
    ...look,
    id: M.HalloweenShootResultModule,
    component: 'halloweenShootResultView',
    mediator: HalloweenShootResultMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
