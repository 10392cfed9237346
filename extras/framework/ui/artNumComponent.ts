/*
 * Shows a number by choosing a frame for each picture in a row and hiding the pictures it doesn't
 * need. The constructor measures the row once, so the pictures must already stand in their places
 * by then. A new number is stored first and drawn only while the row is visible; otherwise it is
 * drawn when the row appears. The centred ways then lay the visible digits out again from the
 * measured values.
 */
import type { Sprite } from '../../../src/engine/display/sprite';
import { UIUtils } from './uiUtils';

/** A picture whose frames 1 to 10 show the digits 0 to 9. */
export interface DigitImage {
  x: number;
  y: number;
  readonly width: number;
  visible: boolean;
  gotoAndStop(frame: number): void;
}

/** Shows a whole number with a row of pictures, one for each digit. */
export class ArtNumComponent {
  /**
   * The order of these values matters: whatever is at least CENTER gets centred after drawing.
   */
  static readonly NORMAL = 0;
  static readonly NORMAL_WITH_ZERO = 1;
  static readonly LEFT_ALIGN = 2;
  static readonly CENTER = 3;
  /** Centred, with the free room spread between the digits. */
  static readonly CENTER_WITH_BLANK = 4;

  /**
   * -1 means that no number has been set yet.
   */
  private number = -1;
  private isVisible = true;
  /** From one digit to the next. */
  private readonly step: number = 0;
  private readonly left: number = 0;
  private readonly top: number = 0;
  private readonly totalWidth: number = 0;

  constructor(
    private digits: DigitImage[],
    private readonly displayType: number = ArtNumComponent.NORMAL,
    /** Between two digits when they are centred. */
    private readonly interval = 0,
  ) {
    // With no pictures the measures stay 0, and the other methods simply find nothing to do.
    if (digits.length === 0) return;
    const [first, second] = digits;
    // A single picture has no neighbour to measure against, so its own width serves as the step.
    this.step = second ? second.x - first.x : first.width;
    this.top = first.y;
    // The blank way counts one more step of room on the left. Five pictures from x 0, 20 apart and
    // 18 wide, measure 98 from 0; with blanks they measure 120 from -20.
    const withBlank = displayType === ArtNumComponent.CENTER_WITH_BLANK;
    this.left = withBlank ? first.x - this.step : first.x;
    this.totalWidth = withBlank ? this.step * (digits.length + 1) : this.step * (digits.length - 1) + first.width;
  }

  /** Takes the container's children that are named by the prefix and 0, 1, 2…: so many, or all there are. */
  static build(
    container: Sprite,
    prefix: string,
    count = -1,
    displayType?: number,
    interval?: number,
  ): ArtNumComponent {
    const all = UIUtils.getChildList(container, prefix) as unknown as DigitImage[];
    return new ArtNumComponent(count < 0 ? all : all.slice(0, count), displayType, interval);
  }

  get curNum(): number {
    return this.number;
  }

  get images(): readonly DigitImage[] {
    return this.digits;
  }

  /**
   * Fractions are rounded down. A negative number is kept as it is in curNum but drawn as 0.
   */
  setNum(value: number): void {
    const number = Math.floor(value);
    if (number === this.number) return;
    this.number = number;
    if (this.isVisible) this.show();
  }

  get visible(): boolean {
    return this.isVisible;
  }

  set visible(visible: boolean) {
    if (visible === this.isVisible) return;
    this.isVisible = visible;
    // This also turns on pictures that the number leaves blank; the following show hides them
    // again.
    for (const digit of this.digits) digit.visible = visible;
    if (visible && this.number !== -1) this.show();
  }

  get width(): number {
    return this.digits.reduce((sum, digit, i) => sum + (digit.visible ? this.stepAfter(i) : 0), 0);
  }

  get x(): number {
    // The first visible digit stands for the row, and 0 is returned when none is visible.
    return this.shown[0]?.x ?? 0;
  }

  set x(value: number) {
    let x = value;
    this.digits.forEach((digit, i) => {
      if (!digit.visible) return;
      digit.x = x;
      x += this.stepAfter(i);
    });
  }

  get y(): number {
    return this.shown[0]?.y ?? 0;
  }

  set y(value: number) {
    for (const digit of this.shown) digit.y = value;
  }

  /**
   * Only lets go of the pictures; they stay on the screen as they are.
   */
  dispose(): void {
    this.digits = [];
  }

  private get shown(): DigitImage[] {
    return this.digits.filter((digit) => digit.visible);
  }

  /**
   * The last visible digit counts with its own width, the others with the step: three digits of
   * width 18, 20 apart, are 58 wide.
   */
  private stepAfter(index: number): number {
    return this.digits[index + 1]?.visible ? this.step : this.digits[index].width;
  }

  private show(): void {
    const { digits, displayType } = this;
    const text = String(Math.max(this.number, 0));
    const last = displayType === ArtNumComponent.LEFT_ALIGN ? Math.min(text.length, digits.length) : digits.length;
    // The text is filled up from the left and cut to its last places: with five pictures 123
    // becomes two blanks and 123, while 654321 becomes 54321.
    const padded = text.padStart(last, displayType === ArtNumComponent.NORMAL_WITH_ZERO ? '0' : ' ').slice(-last);
    digits.forEach((digit, i) => {
      digit.visible = i < last && padded[i] !== ' ';
      if (digit.visible) digit.gotoAndStop(1 + Number(padded[i]));
    });
    if (displayType >= ArtNumComponent.CENTER) this.centre();
  }

  private centre(): void {
    const { shown, step, interval } = this;
    const count = shown.length;
    // For 123 on five such pictures this is 49 - 30 = 19. An interval moves the start left by one
    // interval for three digits, so the middle one keeps its place.
    let start = Math.trunc(this.left + this.totalWidth / 2 - (count / 2) * step) - Math.floor(count / 2) * interval;
    let gap = step + interval;
    if (this.displayType === ArtNumComponent.CENTER_WITH_BLANK) {
      // The room is split into equal gaps before, between and after the digits: 12 in a room of
      // 120 gets gaps of 40 and stands at 20 and 60. The interval plays no part here.
      gap = this.totalWidth / (count + 1);
      start = this.left + gap;
    }
    shown.forEach((digit, i) => {
      digit.x = start + i * gap;
      digit.y = this.top;
    });
  }
}
