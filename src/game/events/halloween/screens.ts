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
const look = (id: number, component: string) => ({ id, package: 'halloween', component, autoDispose: true });

export const later: Feature = {
  screens: [
    defineScreen({ ...look(M.HalloweenModule, 'halloweenView'), mediator: HalloweenMediator }),
    defineScreen({ ...look(M.HalloweenRankInfoModule, 'halloweenRankInfoView'), mediator: RankRewardMediator }),
    defineScreen({ ...look(M.HalloweenMakeModule, 'halloweenMakeView'), mediator: HalloweenMakeMediator }),
    defineScreen({ ...look(M.HalloweenShootModule, 'halloweenShootView'), mediator: HalloweenShootMediator }),
    defineScreen({
      ...look(M.HalloweenShootRankModule, 'halloweenShootRankView'),
      mediator: HalloweenShootRankMediator,
    }),
    defineScreen({
      ...look(M.HalloweenShootRewardModule, 'halloweenShootRewardView'),
      mediator: HalloweenShootRewardMediator,
    }),
    defineScreen({
      ...look(M.HalloweenShootResultModule, 'halloweenShootResultView'),
      mediator: HalloweenShootResultMediator,
    }),
  ],
};
