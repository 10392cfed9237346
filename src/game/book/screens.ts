import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { screensIn } from '../../core/ui/screen/screen';
import { FlowerTypeHelpMediator, FlowerTypeMediator, VaseHelpMediator } from './flowerKind';
import { VFlowerShowMediator } from './flowerShow';
import { LeafyView } from './leafyView';
import { VaseStarInfoMediator } from './starRefresh';
import { VasebookMediator } from './vasebook';
import { VaseShowMediator } from './vaseShow';

const screen = screensIn({ package: 'vasebook', autoDispose: true });

/** The guide waits until the player has looked. */
const guideOn = () => Mgr.guide.next();

const screens = [
  screen(ModuleId.VaseBookModule, 'vaseBookView', VasebookMediator, {
    animation: 'none',
    view: LeafyView,
    onClosed: guideOn,
  }),
  screen(ModuleId.VFlowerShowModule, 'vaseflowerShowView', VFlowerShowMediator, {
    animation: 'none',
    onClosed: guideOn,
  }),
  screen(ModuleId.VaseShowModule, 'vaseShowView', VaseShowMediator, { animation: 'none' }),
  screen(ModuleId.VaseHelpModule, 'vaseHelpView', VaseHelpMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.VaseStarInfoModule, 'vaseStarFreshView', VaseStarInfoMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.FlowerTypeModule, 'flowerTypeView', FlowerTypeMediator),
  screen(ModuleId.FlowerTypeHelpModule, 'flowerTypeHelpView', FlowerTypeHelpMediator, { title: 'title_dadAduror2' }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
