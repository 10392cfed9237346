import type { happyGameResultView } from '../../../../interface/happygame';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';

/** In how many lights wins shine: the first page of `light` has none. */
const LIGHTS = 5;

/** Tells on a result screen how a round went. Both of its buttons lead back. */
export function showOutcome(
  screen: BaseRender,
  ui: Bound<typeof happyGameResultView>,
  gameId: number,
  isWon: boolean,
  leave: () => void,
): void {
  ui.status.selectedIndex = isWon ? 1 : 0;
  ui.light.selectedIndex = isWon ? 1 + (gameId % LIGHTS) : 0;
  screen.textureMgr.addGLoader(ui.titleLoader, Paths.getWordImg(isWon ? 'success' : 'fail'));
  ui.desLab1.text = ui.desLab2.text = clientText(isWon ? Words.challengeWon : Words.challengeLost);
  for (const button of [ui.btn_again, ui.btn_exit]) screen.addClickEvent(button, leave);
  if (!isWon) return;
  screen.playSoundEffect('Sound_Congratulation_01');
  playBurst(screen, ui.effectContainer, 'tx_gonxihuode_01');
}
