import { ActAndFunType } from '../../../core/config/ids';
import { Words } from '../../../core/framework/text/words';
import type { Feature } from '../../../core/session/feature';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { purse, untilMidnight } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { SpringCollectMediator } from './album';
import { SpringCardMediator } from './draw';
import { SpringMediator } from './hub';
import { SpringCollectDetailMediator } from './page';
import { SpringItem } from './plan';

const { SPRING, ACT_Reward } = ActAndFunType;

const gifts: Dress = (page, ui, activity) => {
  purse(SpringItem.kite, TodayOpenType.SPRING_GIFT, 'REDPOINT_SPRING')(page, ui, activity);
  untilMidnight(page, ui.desLab, Words.CN_2030);
};
const shop = purse(SpringItem.blossom, TodayOpenType.SPRING_SHOP, 'REDPOINT_SPRING');

const of = (id: number, component: string) => ({ id, package: 'spring', component, autoDispose: true });

export const later: Feature = {
  screens: [
    defineScreen({ ...of(ModuleId.SpringModule, 'springView'), mediator: SpringMediator }),
    defineScreen({ ...of(ModuleId.SpringCardModule, 'springCardView'), mediator: SpringCardMediator }),
    defineScreen({
      ...of(ModuleId.SpringCollectModule, 'springCollectView'),
      mediator: SpringCollectMediator,
    }),
    defineScreen({
      ...of(ModuleId.SpringCollectDetailModule, 'springCollectDetailView'),
      mediator: SpringCollectDetailMediator,
    }),
    defineScreen({
      ...of(ModuleId.SpringGiftModule, 'springGiftView'),
      mediator: giftPage(SPRING, RechargePage.ETERNAL_FLOWER, gifts),
    }),
    defineScreen({ ...of(ModuleId.SpringShopModule, 'springShopView'), mediator: exchangePage(SPRING, shop) }),
    defineScreen({
      ...of(ModuleId.SpringTaskModule, 'springTaskView'),
      mediator: taskPage(SPRING, (page, ui) => untilMidnight(page, ui.desLab)),
    }),
    defineScreen({ ...of(ModuleId.SpringRewardModule, 'springRewardView'), mediator: spendingPage(ACT_Reward) }),
  ],
};
