import type { Feature } from '../../core/session/feature';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { screensIn } from '../../core/ui/screen/screen';
import { LeafyView } from '../book/leafyView';
import { MagicBookInfoMediator } from './book/flowerPage';
import { MagicBookLevelMediator } from './book/levelTable';
import { MagicBookMediator } from './book/magicBook';
import { MagicBookRecordMediator } from './book/openingRecord';
import { MagicFlowerInfoMediator } from './garden/flowerAmount';
import { MagicFriendMediator } from './garden/friendHelp';
import { MagicMediator } from './garden/magicGarden';
import { MagicUnlockMediator } from './popups/cardOffer';
import { MagicReward1Mediator, MagicReward2Mediator, MagicRewardAlertMediator } from './popups/rewards';

const screen = screensIn({ package: 'magic', autoDispose: true });

const screens = [
  screen(ModuleId.MagicModule, 'magicView', MagicMediator, { title: 'title_guild1' }),
  screen(ModuleId.MagicUnlockModule, 'magicUnlockView', MagicUnlockMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.MagicReward1Module, 'magicRewardView', MagicReward1Mediator, { title: 'title_rob2' }),
  screen(ModuleId.MagicReward2Module, 'magicRewardView2', MagicReward2Mediator, { title: 'title_rob2' }),
  screen(ModuleId.MagicFriendModule, 'magicFriendView', MagicFriendMediator, { title: 'title_guild1' }),
  screen(ModuleId.MagicFlowerInfoModule, 'magicFlowerInfoView', MagicFlowerInfoMediator),
  // Nothing opens it, and it only closes.
  screen(ModuleId.MagicExchangeModule, 'magicExchangeView', BaseRender),
  screen(ModuleId.MagicBookModule, 'magicBookView', MagicBookMediator, { animation: 'none', view: LeafyView }),
  screen(ModuleId.MagicBookRecordModule, 'magicBookRecordView', MagicBookRecordMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.MagicBookLevelModule, 'magicBookLevelView', MagicBookLevelMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.MagicBookInfoModule, 'magicBookInfoView', MagicBookInfoMediator),
  screen(ModuleId.MagicRewardAlertModule, 'magicRewardAlertView', MagicRewardAlertMediator, { title: 'title_rob2' }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
