import type { happyGameResultView } from '../../../../interface/happygame';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { MessageMgr } from '../../../core/ui/prompt/messageMgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';

/** The last taps of a game fall on its result: they don't close it. */
const CALM = 500;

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
  // A hint of the game would cover the reward.
  MessageMgr.me.clear();
  ui.status.selectedIndex = isWon ? 1 : 0;
  ui.light.selectedIndex = isWon ? 1 + (gameId % LIGHTS) : 0;
  screen.textureMgr.addGLoader(ui.titleLoader, Paths.getWordImg(isWon ? 'success' : 'fail'));
  ui.desLab1.text = ui.desLab2.text = clientText(isWon ? Words.challengeWon : Words.challengeLost);
  const buttons = [ui.btn_again, ui.btn_exit];
  for (const button of buttons) {
    button.touchable = false;
    screen.addClickEvent(button, leave);
  }
  const wake = () => {
    for (const button of buttons) button.touchable = true;
  };
  const timer = TimeMgr.me.setTimeOut(wake, screen, CALM);
  screen.onRelease(() => TimeMgr.me.clearTimeOut(timer));
  if (!isWon) return;
  screen.playSoundEffect('Sound_Congratulation_01');
  playBurst(screen, ui.effectContainer, 'tx_gonxihuode_01');
}
