import type { UserInfo } from '../core/session/records/userInfo';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { UI_head } from './render/heads';
import { clearHeads, renderHead } from './render/heads';
import { whileOpen } from './whileOpen';

/** Animated frames run until the screen closes. */
const framesOf = whileOpen((screen) => screen.onRelease(() => clearHeads(screen.moduleId)) ?? true);

/** A player's picture with frame and level; without a player, nothing. */
export function showHead(screen: BaseRender, head: UI_head, user: UserInfo | null | undefined): void {
  framesOf(screen);
  renderHead(screen.moduleId, screen.textureMgr, head, user);
}

/** The same for heads on which nobody could read a level. */
export function showSmallHead(screen: BaseRender, head: UI_head, user: UserInfo | null | undefined): void {
  showHead(screen, head, user);
  head.levelLab.visible = false;
}
