import type { happyGameFarmView } from '../../../../interface/happygame';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { Bound } from '../../../engine/toolkit/bound';
import { GameScreen, type GameView } from './gameScreen';

type Button = Bound<typeof happyGameFarmView>['btn_compose'];

const TOOLS = {
  gather: { look: 0, name: Words.mergeAutomatically, question: Words.askMergeByVideo },
  shuffle: { look: 1, name: Words.rearrange, question: Words.askRearrangeByVideo },
} as const;

/** The base of games in which flowers are moved by hand. Two buttons help for a video, a few times a round. */
export abstract class FlowerGame<UI extends GameView> extends GameScreen<UI> {
  /** Flowers are on their way: no help now. */
  protected abstract readonly isBusy: boolean;
  /** Brings three of a kind together. */
  protected abstract gather(): void;
  protected abstract shuffle(): void;

  /** `place` is what reports call the help. */
  protected offer(tool: keyof typeof TOOLS, button: Button, videoId: number, place: string, times: number): void {
    const { look, name, question } = TOOLS[tool];
    let left = times;
    button.status.selectedIndex = look;
    button.nameLab.text = clientText(name);
    button.grayed = left <= 0;
    this.reportOffer(videoId, place);
    this.addClickEvent(button, () => {
      if (this.isBusy || left <= 0) return;
      this.offerHelp(videoId, clientText(question), place, () => {
        button.grayed = --left <= 0;
        this[tool]();
      });
    });
  }
}
