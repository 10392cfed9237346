/*
 * Declares the flower book screen, built from the main package and disposed of when it closes, for
 * a feature that brings nothing else.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { FlowerBookMediator } from './flowerBookScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.FlowerBookModule,
      package: 'main',
      component: 'flowerBookView',
      autoDispose: true,
      mediator: FlowerBookMediator,
    }),
  ],
};
