import { defineScreen, type Screen } from '../../../core/ui/screen/screen';

/** A screen of the package that all small games share. */
export const parkScreen = (id: number, component: string, mediator: Screen['mediator'], title?: string): Screen =>
  defineScreen({ id, component, title, mediator, package: 'happygame', autoDispose: true });
