import { hasPage } from '../../../engine/display/headless';

/** The page shows the loading picture by itself until the game does. */
export function removePagePicture(): void {
  if (hasPage) document.getElementById('picture')?.remove();
}
