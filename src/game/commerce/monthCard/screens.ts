import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { BigMonthCardFlowerMediator } from './cardFlowers';
import { BigMonthCardBuyMediator, BigMonthCardExpMediator } from './cardSales';
import { CardView } from './cardView';
import { BigMonthCardMediator } from './monthCard';

const card = { package: 'bigmonthcard', autoDispose: true } as const;

const screens = [
  defineScreen({
    id: ModuleId.BigMonthCardModule,
    ...card,
    component: 'bigMonthCardView',
    animation: 'none' as const,
    view: CardView,
    mediator: BigMonthCardMediator,
  }),
  defineScreen({
    id: ModuleId.BigMonthCardBuyModule,
    ...card,
    component: 'bigMonthCardBuyView',
    mediator: BigMonthCardBuyMediator,
  }),
  defineScreen({
    id: ModuleId.BigMonthCardExpModule,
    ...card,
    component: 'bigMonthCardExpView',
    mediator: BigMonthCardExpMediator,
  }),
  defineScreen({
    id: ModuleId.BigMonthCardFlowerModule,
    ...card,
    component: 'bigMonthCardFlowerView',
    mediator: BigMonthCardFlowerMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
