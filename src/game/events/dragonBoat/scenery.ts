import { type AvatarKind, BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Config } from '../../../core/config/constants';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { coverWindow } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { times } from '../../../widgets/rewards';
import { Track } from './board';
import { INGREDIENTS } from './plan';

/** Something that moves on a screen as long as it is open. */
export function moving(
  screen: BaseRender,
  holder: GComponent,
  name: string,
  action = 'animation',
  kind: AvatarKind = 'effect',
): BaseAnimation {
  const one = holder.addSprite(BaseAnimation.create('skel'));
  screen.onRelease(() => one.recover());
  one.play(action, -1);
  one.load(name, kind);
  return one;
}

/** The item that a throw takes. */
export const diceItem = (): number => Number(Config.DFW.costItems[0]?.entityID ?? 0);

export const trackOf = (mapType: number) => new Track(Mgr.cfg.rowsBy('Monopoly', 'type', mapType));

type Numbered = { [N in 0 | 1 | 2 | 3 | 4 as `iconLoader${N}`]: GLoader } & {
  [N in 0 | 1 | 2 | 3 | 4 as `countLab${N}`]: GObject;
};
const PLACES = [0, 1, 2, 3, 4] as const;

/** Shows how many of each ingredient there are, until the player taps somewhere. */
export function ingredientPanel(
  screen: BaseRender,
  ui: Numbered & { rect: GObject },
  turn: (isShown: boolean) => void,
): () => void {
  for (const i of PLACES) renderLoader(screen.textureMgr, ui[`iconLoader${i}`], INGREDIENTS[i]);
  coverWindow(ui.rect, screen.ui);
  const show = (isShown: boolean) => {
    ui.rect.visible = isShown;
    turn(isShown);
  };
  screen.addClickEvent(ui.rect, () => show(false), false);
  show(false);
  return () => {
    for (const i of PLACES) ui[`countLab${i}`].text = times(Mgr.data.getItemCount(INGREDIENTS[i]));
    show(true);
  };
}
