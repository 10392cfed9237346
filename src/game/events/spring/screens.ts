import { ActAndFunType } from '../../../core/config/ids';
import { Words } from '../../../core/framework/text/words';
import type { Feature } from '../../../core/session/feature';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { type Label, type Purse, purse, tellMidnight, untilMidnight } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { SpringCollectMediator } from './album';
import { SpringCardMediator } from './draw';
import { SpringMediator } from './hub';
import { SpringCollectDetailMediator } from './page';
import { SpringItem } from './plan';

const { SPRING, ACT_Reward } = ActAndFunType;

const gifts: Dress<Purse & { desLab: Label }> = (page, ui, activity) => {
  purse(SpringItem.kite, TodayOpenType.SPRING_GIFT, 'REDPOINT_SPRING')(page, ui, activity);
  untilMidnight(page, ui.desLab, Words.CN_2030);
};
const shop = purse(SpringItem.blossom, TodayOpenType.SPRING_SHOP, 'REDPOINT_SPRING');

const inSpring = { package: 'spring', autoDispose: true } as const;

const screens = [
  defineScreen({ ...inSpring, id: ModuleId.SpringModule, component: 'springView', mediator: SpringMediator }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringCardModule,
    component: 'springCardView',
    mediator: SpringCardMediator,
  }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringCollectModule,
    component: 'springCollectView',
    mediator: SpringCollectMediator,
  }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringCollectDetailModule,
    component: 'springCollectDetailView',
    mediator: SpringCollectDetailMediator,
  }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringGiftModule,
    component: 'springGiftView',
    mediator: giftPage(SPRING, RechargePage.ETERNAL_FLOWER, gifts),
  }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringShopModule,
    component: 'springShopView',
    mediator: exchangePage(SPRING, shop),
  }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringTaskModule,
    component: 'springTaskView',
    mediator: taskPage(SPRING, tellMidnight),
  }),
  defineScreen({
    ...inSpring,
    id: ModuleId.SpringRewardModule,
    component: 'springRewardView',
    mediator: spendingPage(ACT_Reward),
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
