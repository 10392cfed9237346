import { ActAndFunType, WayId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { Msg } from '../../core/platform/prompt/msg';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { flowerSource } from '../../widgets/render/flowers';
import { BunchFor } from '../arranging/flowerMakerData';
import { shownVases } from './bookLists';

type Flower = Cfg<'Flower'>;

/** Its card doesn't come with a level. */
const NO_LEVEL = -1;

/** Leads to where a flower is got or bred. When there is no way yet, the player is told why, and this is false. */
export function gotoSource(row: Flower): boolean {
  if (Mgr.data.Main.Bag.isFlowerCardUnlock(row.flowerId)) return Mgr.way.goto(WayId.Breeding);
  const { moduleId, wayId, giftId, sourceDes } = flowerSource(row);
  if (row.unlockLv !== NO_LEVEL) Msg.promptText(Words.unlocksAtLevel, row.unlockLv);
  else if (moduleId > 0 && Mgr.way.goto(wayId, giftId)) return true;
  else Msg.promptText(sourceDes);
  return false;
}

/** Leads to the table where the flower is arranged, or to the page of its vase while he has none for it. */
export function arrange(flowerId: number): void {
  if (!Mgr.way.checkOpen(ActAndFunType.Flower_Make, true)) return;
  const recipes = Mgr.cfg
    .rows('Ikebana')
    .filter(({ flowerCombinationId }) => flowerCombinationId.some(({ entityID }) => whole(entityID) === flowerId));
  const hasVase = ({ vaseId }: Cfg<'Ikebana'>) => Mgr.data.Main.Bag.isVaseUnlocked(whole(vaseId));
  const recipe = recipes.findLast(hasVase) ?? recipes.at(-1);
  const vase = recipe && Mgr.cfg.row('FlowerVase', recipe.vaseId);
  if (!vase) return;
  const vaseId = whole(vase.vaseId);
  if (serverTime() < vase.displayTime * 1000) Msg.promptText(Words.vaseNotReleased);
  else if (Mgr.data.Main.Bag.isVaseUnlocked(vaseId)) {
    Mgr.module.openModule(ModuleId.FlowerMakerModule, [BunchFor.book, vaseId, flowerId]);
  } else {
    Msg.promptText(Words.vaseLocked);
    Mgr.module.openModule(ModuleId.VaseShowModule, [vase, shownVases()]);
  }
}
