import { MapUnit } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import { sceneParts } from '../units/sceneParts';
import type { MapPopup } from '../units/unitKinds';

/** What lies over the map and moves with it. */
export class MapPopups {
  readonly plantView = sceneParts.plantView();
  readonly reapView = sceneParts.reapView();
  readonly handlerView = sceneParts.handlerView();
  readonly soldView = sceneParts.soldView();
  readonly rabbitTip = sceneParts.rabbitTip();
}

const showButtons = () => Mgr.startModule.mainView?.showButtons();

/** In the order in which a tap closes them. Two of them push the buttons of the main screen aside. */
const popups = [
  { name: 'reapView' },
  { name: 'plantView', closed: showButtons },
  { name: 'handlerView', closed: showButtons },
  { name: 'soldView' },
] as const;

/** Shows a pop-up at a point of the map. */
export function showAt<Shown extends unknown[]>(
  popup: MapPopup<Shown>,
  { x, y }: { x: number; y: number },
  ...data: Shown
): void {
  popup.showView(...data);
  popup.posX = x;
  popup.posY = y;
}

/** Closes the first pop-up that is open; false when there is none. */
export function closePopup(): boolean {
  const open = popups.find(({ name }) => Mgr.sceneView.popups[name].isShown);
  if (!open) return false;
  Mgr.sceneView.popups[open.name].hideView();
  if ('closed' in open) open.closed();
  return true;
}

export function hideMagicIcons(): void {
  Mgr.sceneView.getNpc(MapUnit.MagicHouse)?.hideIcons?.();
}

export function hideSceneUI(): void {
  for (const { name } of popups) if (Mgr.sceneView.popups[name].isShown) Mgr.sceneView.popups[name].hideView();
  hideMagicIcons();
}
