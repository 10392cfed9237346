import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { GiftCircleMediator } from '../tourGift/giftCircle';
import { GiftLevelMediator, GiftOneMediator } from './giftAlone';
import { GiftAllMediator, GiftAllMediator2 } from './giftCarousel';
import { WaterGiftMediator } from './waterGift';

const look = { package: 'giftbag', autoDispose: true } as const;
const screen = screensIn(look);
const one = { ...look, component: 'giftOneView' } as const;

const screens = [
  screen(ModuleId.GiftAllModule, 'giftAllView', GiftAllMediator),
  screen(ModuleId.GiftAllModule2, 'giftAllView2', GiftAllMediator2),
  defineScreen({ id: ModuleId.GiftOneModule, ...one, mediator: GiftOneMediator }),
  // It may have come with a new level, whose other screens follow.
  defineScreen({
    id: ModuleId.GiftLevelModule,
    ...one,
    mediator: GiftLevelMediator,
    onClosed: () => Mgr.data.User.levelUp.showWheel(),
  }),
  screen(ModuleId.WaterGiftModule, 'waterGiftView', WaterGiftMediator),
  screen(ModuleId.FlowerBuyModule, 'flowerBuyView', BaseRender, { title: 'title_rob2' }),
  screen(ModuleId.GiftCircleModule, 'giftCircleView', GiftCircleMediator),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
