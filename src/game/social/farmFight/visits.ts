import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** Leads to another player's field, and back to a screen if there is one to return to. */
export function goToField(screen: BaseRender, ownerId: number, returnsTo = 0): void {
  const { FarmFighting } = Mgr.data.CommonActivity;
  FarmFighting.returnsTo = returnsTo;
  // Whoever closes the carts during a visit finds that screen in the garden.
  if (!FarmFighting.isInFarm) Mgr.module.openModule(ModuleId.FarmFightModule);
  if (FarmFighting.visitId === ownerId) screen.closeMe();
  else controllers.offers.getFramFightPlayerInfo(ownerId);
}

/** How a player is called on his field. */
export const fieldName = (ownerId: number): string => Mgr.data.Main.getPlayer(ownerId)?.name ?? '';
