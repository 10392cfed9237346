import type { GTextField } from '../engine/toolkit/textField';
import { TopEffectPlay } from './topEffectPlay';

const CHEER = 'tx_xiaoyouxi_03';
/** Bright, as such numbers stand on dark signs. */
export const REACHED = '#B9F57A';

/** A number that is on its way to a goal. Once it is there it turns green, and that is celebrated. */
export class GoalNumber {
  private readonly colour: string;
  private isReached = false;

  constructor(private readonly label: GTextField) {
    this.colour = label.color;
  }

  show(text: string, isReached: boolean): void {
    const { label } = this;
    label.text = text;
    if (isReached === this.isReached) return;
    this.isReached = isReached;
    label.color = isReached ? REACHED : this.colour;
    if (isReached) TopEffectPlay.me.playOn(label, CHEER);
  }
}
