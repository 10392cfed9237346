import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { FlowerTypeHelpMediator, FlowerTypeMediator, VaseHelpMediator } from './flowerKind';
import { VFlowerShowMediator } from './flowerShow';
import { LeafyView } from './leafyView';
import { VaseStarInfoMediator } from './starRefresh';
import { VasebookMediator } from './vasebook';
import { VaseShowMediator } from './vaseShow';

const book = { package: 'vasebook', autoDispose: true } as const;

/** The guide waits until the player has looked. */
const guideOn = () => {
  if (Mgr.guide.isRunning) Mgr.guide.next();
};

const screens = [
  defineScreen({
    id: ModuleId.VaseBookModule,
    ...book,
    component: 'vaseBookView',
    animation: 'none',
    view: LeafyView,
    mediator: VasebookMediator,
    onClosed: guideOn,
  }),
  defineScreen({
    id: ModuleId.VFlowerShowModule,
    ...book,
    component: 'vaseflowerShowView',
    animation: 'none',
    mediator: VFlowerShowMediator,
    onClosed: guideOn,
  }),
  defineScreen({
    id: ModuleId.VaseShowModule,
    ...book,
    component: 'vaseShowView',
    animation: 'none',
    mediator: VaseShowMediator,
  }),
  defineScreen({
    id: ModuleId.VaseHelpModule,
    ...book,
    component: 'vaseHelpView',
    title: 'title_dadAduror2',
    mediator: VaseHelpMediator,
  }),
  defineScreen({
    id: ModuleId.VaseStarInfoModule,
    ...book,
    component: 'vaseStarFreshView',
    title: 'title_dadAduror2',
    mediator: VaseStarInfoMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerTypeModule,
    ...book,
    component: 'flowerTypeView',
    mediator: FlowerTypeMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerTypeHelpModule,
    ...book,
    component: 'flowerTypeHelpView',
    title: 'title_dadAduror2',
    mediator: FlowerTypeHelpMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
