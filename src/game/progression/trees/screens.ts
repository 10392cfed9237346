import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { VishTreeMediator } from './activity/grownTree';
import { VishTreeBagMediator } from './activity/seedBag';
import { VishTreeTaskMediator } from './activity/treeTasks';
import { TreeMediator } from './levels/levelledTree';
import { TreeUpMediator } from './levels/nextLevel';
import { TreeGiveMediator, TreeSelectMediator } from './levels/offerings';
import { TreeGetMediator, TreeInfoMediator, TreeReplaceMediator } from './levels/wishes';

const page = { package: 'wishtree', autoDispose: true, title: 'title_rob' } as const;
const screen = screensIn(page);
const dialog = { ...page, title: 'title_dadAduror2' };

const screens = [
  defineScreen({
    id: ModuleId.VishTreeTaskModule,
    ...dialog,
    component: 'wishtreeTaskView',
    mediator: VishTreeTaskMediator,
  }),
  screen(ModuleId.VishTreeModule, 'wishtreeView', VishTreeMediator, { background: 'xuyuanshu.png' }),
  defineScreen({
    id: ModuleId.VishTreeBagModule,
    ...dialog,
    component: 'wishtreeBagView',
    mediator: VishTreeBagMediator,
  }),

  // The tree with levels
  screen(ModuleId.TreeModule, 'treeView', TreeMediator, { background: 'tree_bg.png' }),
  screen(ModuleId.TreeGetModule, 'treeGetView', TreeGetMediator, { title: 'title_rob2' }),
  defineScreen({ id: ModuleId.TreeGiveModule, ...dialog, component: 'treeGiveView', mediator: TreeGiveMediator }),
  defineScreen({ id: ModuleId.TreeInfoModule, ...dialog, component: 'treeInfoView', mediator: TreeInfoMediator }),
  defineScreen({
    id: ModuleId.TreeReplaceModule,
    ...dialog,
    component: 'treeReplaceView',
    mediator: TreeReplaceMediator,
  }),
  defineScreen({
    id: ModuleId.TreeSelectModule,
    ...dialog,
    component: 'treeSelectView',
    mediator: TreeSelectMediator,
  }),
  defineScreen({ id: ModuleId.TreeUpModule, ...dialog, component: 'treeUpView', mediator: TreeUpMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
