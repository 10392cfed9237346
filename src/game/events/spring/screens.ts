import { ActAndFunType } from '../../../core/config/ids';
import { Words } from '../../../core/framework/text/words';
import type { Feature } from '../../../core/session/feature';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import { type Label, type Purse, purse, tellMidnight, untilMidnight } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { SpringCollectMediator } from './album';
import { SpringCollectDetailMediator } from './albumSets';
import { SpringCardMediator } from './draw';
import { SpringMediator } from './hub';
import { SpringItem } from './plan';

const { SPRING, ACT_Reward } = ActAndFunType;

const gifts: Dress<Purse & { desLab: Label }> = (page, ui, activity) => {
  purse(SpringItem.kite, TodayOpenType.SPRING_GIFT, 'REDPOINT_SPRING')(page, ui, activity);
  untilMidnight(page, ui.desLab, Words.newPacksIn);
};
const shop = purse(SpringItem.blossom, TodayOpenType.SPRING_SHOP, 'REDPOINT_SPRING');

const screen = screensIn({ package: 'spring', autoDispose: true });

const screens = [
  screen(ModuleId.SpringModule, 'springView', SpringMediator),
  screen(ModuleId.SpringCardModule, 'springCardView', SpringCardMediator),
  screen(ModuleId.SpringCollectModule, 'springCollectView', SpringCollectMediator, { title: 'spring_title2' }),
  screen(ModuleId.SpringCollectDetailModule, 'springCollectDetailView', SpringCollectDetailMediator),
  screen(ModuleId.SpringGiftModule, 'springGiftView', giftPage(SPRING, RechargePage.ETERNAL_FLOWER, gifts), {
    title: 'spring_title1',
  }),
  screen(ModuleId.SpringShopModule, 'springShopView', exchangePage(SPRING, shop), { title: 'spring_title1' }),
  screen(ModuleId.SpringTaskModule, 'springTaskView', taskPage(SPRING, tellMidnight), { title: 'spring_title1' }),
  screen(ModuleId.SpringRewardModule, 'springRewardView', spendingPage(ACT_Reward), { title: 'spring_title1' }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
