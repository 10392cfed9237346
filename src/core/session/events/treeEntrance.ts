import { ActAndFunType } from '../../config/ids';
import { PlatformConfig } from '../../platform/platformConfig';
import { ModuleId } from '../../ui/screen/moduleId';
import { controllers } from '../controller/controllers';
import { Mgr } from '../locator/mgr';

const { Tree } = ActAndFunType;

/** The screen of the tree as it stands: what it asks for, or what it gives once it is grown. */
export function treeScreen(): number {
  if (!Mgr.data.Main.Tree.isComplete) return ModuleId.VishTreeTaskModule;
  return PlatformConfig.isOpenGM ? ModuleId.TreeModule : ModuleId.VishTreeModule;
}

/** The first form of the tree belongs to an activity; undefined while none takes place. The second needs none. */
export const treeActivity = (): number | undefined =>
  Mgr.way.getActivityData(Tree)[0]?.activityId ?? (PlatformConfig.isOpenGM ? 0 : undefined);

/** Asks how the tree stands. Answers false when there is nothing to ask. */
export function askForTree(): boolean {
  const activityId = treeActivity();
  if (activityId === undefined || !Mgr.way.checkOpen(Tree)) return false;
  controllers.main.getTreeTaskInfo(activityId);
  return true;
}
