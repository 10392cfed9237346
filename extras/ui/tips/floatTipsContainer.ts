import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { Sprite } from '../../../src/engine/display/sprite';
import { TextField } from '../../../src/engine/display/text';
import { Tween } from '../../framework/tween/tween';

const RISE = 30;
const FADE = 200;

export interface TipStyle {
  /** 0xRRGGBB */
  color: number;
  /** Milliseconds on screen; 0 stays until another tip comes. */
  duration: number;
  fontSize: number;
  stroke: number;
  strokeColor?: string;
}

/** One tip in the upper third of the screen. It is used again for the next. */
export class FloatTipsContainer extends Sprite {
  static readonly DEFAULT_TXT_SIZE = 20;
  /** It has faded and can go. */
  isExpire = false;
  private leftTime = 0;
  private readonly words = new TextField();
  private background: Sprite | null = null;

  constructor() {
    super();
    Object.assign(this.words, { align: 'center', valign: 'middle', bold: true });
    this.addChild(this.words);
  }

  reset(text: string, { color, duration, fontSize, stroke, strokeColor = '#000000' }: TipStyle): void {
    const { logicWidth, logicHeight } = LayerManager.instance;
    this.pos(Math.floor(logicWidth / 2), Math.floor(logicHeight / 3));
    Object.assign(this.words, { text, color, fontSize, stroke, strokeColor });
    this.words.pos(Math.floor(-this.words.textWidth / 2), Math.floor(-this.words.textHeight / 2));
    this.leftTime = duration;
    this.isExpire = false;
  }

  /** With a maker, a background that is there stays. */
  setBackground(make: (() => Sprite) | null): void {
    if (make && this.background) return;
    this.background?.destroy();
    this.background = make?.() ?? null;
    if (!this.background) return;
    const { width, height } = this.background;
    this.addChildAt(this.background.pos(-width / 2, -height / 2), 0);
  }

  appear(): void {
    this.alpha = 0;
    this.y += RISE;
    Tween.get(this).to({ y: this.y - RISE, alpha: 1 }, FADE);
  }

  countDown(elapsed: number): void {
    if (this.leftTime <= 0) return;
    this.leftTime -= elapsed;
    if (this.leftTime > 0) return;
    Tween.get(this)
      .to({ y: this.y - RISE, alpha: 0 }, FADE)
      .call(() => {
        this.isExpire = true;
      });
  }

  /** Leaves the screen at once. */
  free(): void {
    Tween.removeTweens(this);
    this.removeSelf();
  }
}
