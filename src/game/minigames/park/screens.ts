import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { games } from '../games/all';
import { parkScreen } from '../run/parkScreen';
import { HappyGameMediator } from './hub';
import { HappyGameLevelMediator } from './levels';
import { HappyGameRankMediator } from './rank';
import { HappyGameResultMediator } from './result';
import { HappyGameShopMediator } from './shop';
import { HappyGameTaskMediator } from './tasks';

const screens = [
  parkScreen(ModuleId.HappyGameModule, 'happyGameView', HappyGameMediator, { title: 'title_guild2' }),
  parkScreen(ModuleId.HappyGameLevelModule, 'happyGameLevelView', HappyGameLevelMediator, { title: 'title_pink' }),
  parkScreen(ModuleId.HappyGameTaskModule, 'happyGameTaskView', HappyGameTaskMediator, { title: 'title_dadAduror2' }),
  parkScreen(ModuleId.HappyGameShopModule, 'happyGameShopView', HappyGameShopMediator, { title: 'title_dadAduror2' }),
  parkScreen(ModuleId.HappyGameRankModule, 'happyGameRankView', HappyGameRankMediator, { title: 'title_red1' }),
  parkScreen(ModuleId.HappyGameResultModule, 'happyGameResultView', HappyGameResultMediator),
  ...games,
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
