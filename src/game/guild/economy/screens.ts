import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { guildScreen, Title } from '../area';
import { GuildBuildMediator } from './buildings';
import { GuildBuyShowMediator } from './buying/ask';
import { GuildBuyMediator } from './buying/board';
import { GuildBuySettingMediator } from './buying/cells';
import { GuildBuyChooseMediator } from './buying/flowerChoice';
import { GuildBuyCommitMediator } from './buying/give';
import { GuildBuyDownMediator } from './buying/takeDown';
import { GuildDonateMediator } from './donation/donate';
import { GuildDonateRecordMediator } from './donation/record';
import { GuildOrderMediator } from './orders/board';
import { GuildOrderAlertMediator } from './orders/lacking';
import { GuildOrderLogMediator } from './orders/ranking';
import { GuildOrderResultMediator } from './orders/result';
import { GuildPlantingMediator } from './pots/board';
import { GuildPlantingUpMediator } from './pots/upgrade';
import { GuildShareMediator } from './sharing/boxes';
import { GuildShareSettingMediator } from './sharing/fillBox';
import { GuildShareLogMediator } from './sharing/log';
import { GuildShareVideoMediator } from './sharing/moreTimes';
import { GuildShareInfoMediator } from './sharing/putUp';
import { GuildExchangeMediator } from './shop/exchange';
import { GuildShopMediator } from './shop/shop';
import { GuildStorageMediator } from './storage/fillOrders';
import { GuildStorageMediator2 } from './storage/storage';

/** The houses of the guild. */
export const economyScreens = [
  guildScreen(ModuleId.GuildBuildModule, 'guildBuildView', GuildBuildMediator, Title.screen),
  guildScreen(ModuleId.GuildDonateModule, 'guildDonateView', GuildDonateMediator, Title.screen),
  guildScreen(ModuleId.GuildDonateRecordModule, 'guildDonateRecordView', GuildDonateRecordMediator, Title.dialog),
  guildScreen(ModuleId.GuildOrderModule, 'guildOrderView', GuildOrderMediator, Title.screen),
  guildScreen(ModuleId.GuildOrderAlertModule, 'guildOrderCommitAlertView', GuildOrderAlertMediator, Title.dialog),
  guildScreen(ModuleId.GuildOrderLogModule, 'guildOrderLogView', GuildOrderLogMediator, Title.screen),
  guildScreen(ModuleId.GuildOrderResultModule, 'guildOrderResultView', GuildOrderResultMediator, Title.dialog),
  guildScreen(ModuleId.GuildPlantingModule, 'guildPlantView', GuildPlantingMediator, Title.screen),
  guildScreen(ModuleId.GuildPlantingUpModule, 'guildPlantingUpgradeView', GuildPlantingUpMediator),
  guildScreen(ModuleId.GuildShareModule, 'guildFlowerShareView', GuildShareMediator, Title.screen),
  guildScreen(ModuleId.GuildShareSettingModule, 'guildFlowerShareSettingView', GuildShareSettingMediator, Title.dialog),
  guildScreen(ModuleId.GuildShareInfoModule, 'guildFlowerShareInfoView', GuildShareInfoMediator),
  guildScreen(ModuleId.GuildShareVideoModule, 'guildFlowerShareSpeedView', GuildShareVideoMediator),
  guildScreen(ModuleId.GuildShareLogModule, 'guildFlowerShareLogView', GuildShareLogMediator, Title.dialog),
  guildScreen(ModuleId.GuildBuyModule, 'guildBuyView', GuildBuyMediator, Title.screen),
  guildScreen(ModuleId.GuildBuySettingModule, 'guildBuySettingView', GuildBuySettingMediator, Title.dialog),
  guildScreen(ModuleId.GuildBuyCommitModule, 'guildBuyCommitView', GuildBuyCommitMediator, Title.dialog),
  guildScreen(ModuleId.GuildBuyChooseModule, 'guildBuyChooseView', GuildBuyChooseMediator, Title.dialog),
  guildScreen(ModuleId.GuildBuyDownModule, 'guildBuyDownView', GuildBuyDownMediator),
  guildScreen(ModuleId.GuildBuyShowModule, 'guildBuyShowView', GuildBuyShowMediator),
  guildScreen(ModuleId.GuildStorageModule, 'guildStorageView', GuildStorageMediator, Title.dialog),
  guildScreen(ModuleId.GuildStorageModule2, 'guildStorageView2', GuildStorageMediator2, { title: 'title_guild3' }),
  guildScreen(ModuleId.GuildShopModule, 'guildShopView', GuildShopMediator, Title.screen),
  defineScreen({
    id: ModuleId.GuildExchangeModule,
    package: 'common',
    component: 'comBuyView',
    autoDispose: true,
    mediator: GuildExchangeMediator,
  }),
];

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof economyScreens> {}
}
