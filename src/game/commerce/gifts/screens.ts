import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { GiftLevelMediator, GiftOneMediator } from './giftAlone';
import { GiftAllMediator, GiftAllMediator2 } from './giftCarousel';
import { GiftCircleMediator } from './giftCircle';
import { WaterGiftMediator } from './waterGift';

const look = { package: 'giftbag', autoDispose: true } as const;
const one = { ...look, component: 'giftOneView' } as const;

const screens = [
  defineScreen({ id: ModuleId.GiftAllModule, ...look, component: 'giftAllView', mediator: GiftAllMediator }),
  defineScreen({ id: ModuleId.GiftAllModule2, ...look, component: 'giftAllView2', mediator: GiftAllMediator2 }),
  defineScreen({ id: ModuleId.GiftOneModule, ...one, mediator: GiftOneMediator }),
  // It may have come with a new level, whose other screens follow.
  defineScreen({
    id: ModuleId.GiftLevelModule,
    ...one,
    mediator: GiftLevelMediator,
    onClosed: () => Mgr.data.User.checkHP(),
  }),
  defineScreen({ id: ModuleId.WaterGiftModule, ...look, component: 'waterGiftView', mediator: WaterGiftMediator }),
  defineScreen({ id: ModuleId.FlowerBuyModule, ...look, component: 'flowerBuyView', mediator: BaseRender }),
  defineScreen({ id: ModuleId.GiftCircleModule, ...look, component: 'giftCircleView', mediator: GiftCircleMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
