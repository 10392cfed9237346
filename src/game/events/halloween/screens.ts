import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import { RankRewardMediator } from '../pages/rankRewards';
import { HalloweenMediator } from './hub';
import { HalloweenMakeMediator } from './recipes';
import { HalloweenShootResultMediator } from './shootResult';
import { HalloweenShootMediator } from './shootScreen';
import { HalloweenShootRankMediator, HalloweenShootRewardMediator } from './shootSides';

const M = ModuleId;
const screen = screensIn({ package: 'halloween', title: 'title_dadAduror2', autoDispose: true });

const screens = [
  screen(M.HalloweenModule, 'halloweenView', HalloweenMediator, { title: 'title_halloween' }),
  screen(M.HalloweenRankInfoModule, 'halloweenRankInfoView', RankRewardMediator),
  screen(M.HalloweenMakeModule, 'halloweenMakeView', HalloweenMakeMediator),
  screen(M.HalloweenShootModule, 'halloweenShootView', HalloweenShootMediator),
  screen(M.HalloweenShootRankModule, 'halloweenShootRankView', HalloweenShootRankMediator),
  screen(M.HalloweenShootRewardModule, 'halloweenShootRewardView', HalloweenShootRewardMediator),
  screen(M.HalloweenShootResultModule, 'halloweenShootResultView', HalloweenShootResultMediator),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
