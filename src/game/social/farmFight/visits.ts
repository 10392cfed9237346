import type { OfferRender } from '../../../core/session/controller/renders';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** Leads to another player's field. `from` is the `GoType` of the screen, which opens again when he comes home. */
export function goToField(screen: OfferRender, ownerId: number, from: number): void {
  const { FarmFighting } = Mgr.data.CommonActivity;
  FarmFighting.goType = from;
  // Whoever closes the carts during a visit finds that screen in the garden.
  if (!FarmFighting.isInFarm) Mgr.module.openModule(ModuleId.FarmFightModule);
  if (FarmFighting.visitId === ownerId) screen.closeMe();
  else screen.controller.getFramFightPlayerInfo(ownerId);
}

/** How a player is called on his field. */
export const fieldName = (ownerId: number): string => Mgr.data.Main.getPlayer(ownerId)?.name ?? '';
