import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import { BigMonthCardFlowerMediator } from './cardFlowers';
import { BigMonthCardBuyMediator, BigMonthCardExpMediator } from './cardSales';
import { CardView } from './cardView';
import { BigMonthCardMediator } from './monthCard';

const screen = screensIn({ package: 'bigmonthcard', autoDispose: true });

const screens = [
  screen(ModuleId.BigMonthCardModule, 'bigMonthCardView', BigMonthCardMediator, {
    animation: 'none' as const,
    view: CardView,
  }),
  screen(ModuleId.BigMonthCardBuyModule, 'bigMonthCardBuyView', BigMonthCardBuyMediator),
  screen(ModuleId.BigMonthCardExpModule, 'bigMonthCardExpView', BigMonthCardExpMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.BigMonthCardFlowerModule, 'bigMonthCardFlowerView', BigMonthCardFlowerMediator, {
    title: 'title_yellow',
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
