import { type Color, colorText } from './color';
import { device } from './device';
import { Point } from './geometry';
import { hasPage } from './headless';
import { stage } from './stage';
import { TextField } from './text';
import { fontText } from './textLayout';
import { timers } from './timers';
import type { TouchKind } from './touch';
import { Touch } from './touch';

const KEYBOARD_CLOSED = 500;

/**
 * A text that the player types. While it has the focus, a field of the page lies over it, so that every input method
 * works. Tells "input", "focus", "blur" and "enter".
 */
export class InputField extends TextField {
  promptColor: Color = '#999999';
  /** 0 is without limit. */
  maxChars = 0;
  editable = true;
  private hint = '';
  private allowed: RegExp | null = null;
  private allowedText = '';
  private hidden = false;
  private severalLines = false;
  private hasFocus = false;
  private composing = false;
  private element: HTMLInputElement | HTMLTextAreaElement | null = null;
  /** The window's, when the typing began. */
  private windowWidth = 0;

  constructor(text = '') {
    super(text);
    this.touchThrough = false;
    this.overflow = 'hidden';
    this.on(Touch.CLICK, this.focus, this);
  }

  /** Shown while the field is empty and has no focus. */
  get prompt(): string {
    return this.hint;
  }

  set prompt(text: string) {
    this.hint = text;
    this.changed();
  }

  get password(): boolean {
    return this.hidden;
  }

  set password(value: boolean) {
    this.hidden = value;
    this.changed();
  }

  get multiline(): boolean {
    return this.severalLines;
  }

  set multiline(value: boolean) {
    this.severalLines = value;
    this.wordWrap = value;
  }

  /** The characters that may be typed, as in the brackets of a regular expression: "0-9a-z". */
  get restrict(): string {
    return this.allowedText;
  }

  set restrict(characters: string) {
    this.allowedText = characters;
    this.allowed = characters ? new RegExp(`[${characters}]`, 'u') : null;
  }

  get focused(): boolean {
    return this.hasFocus;
  }

  protected override get shownText(): string {
    if (!this.text) return this.hasFocus ? '' : this.hint;
    return this.hidden ? '•'.repeat([...this.text].length) : this.text;
  }

  protected override get shownColor(): Color {
    return this.text ? this.color : this.promptColor;
  }

  /** What the game writes while the player types, as when a message is sent, stands in the page's field as well. */
  override changed(): void {
    super.changed();
    if (this.element && this.element.value !== this.text) this.element.value = this.text;
  }

  focus(): void {
    if (this.hasFocus || !this.editable || !this.stage) return;
    this.hasFocus = true;
    stage.textInput = true;
    this.windowWidth = device.width;
    stage.on('resize', this.onResize, this);
    stage.on('touch', this.onTouch, this);
    // The page's field would lie over the new screen too.
    stage.on('cover', this.blur, this);
    if (hasPage) this.openElement();
    this.changed();
    this.event('focus');
  }

  blur(): void {
    if (!this.hasFocus) return;
    this.hasFocus = false;
    stage.textInput = false;
    stage.off('resize', this.onResize, this);
    stage.off('touch', this.onTouch, this);
    stage.off('cover', this.blur, this);
    // The device may have been turned; the soft keyboard gives its part of the window back soon.
    timers.once(KEYBOARD_CLOSED, () => stage.event('resize'));
    const element = this.element;
    this.element = null;
    if (element) {
      this.take(element.value);
      element.remove();
    }
    this.renderable = true;
    this.changed();
    this.event('blur');
  }

  /** Types as the player would: what isn't allowed is left out. */
  type(text: string): void {
    this.take(this.text + text);
  }

  private take(value: string): void {
    let letters = [...value];
    if (this.allowed) letters = letters.filter((letter) => this.allowed!.test(letter));
    if (this.maxChars > 0) letters = letters.slice(0, this.maxChars);
    const text = letters.join('');
    if (text === this.text) return;
    this.text = text;
    this.event('input');
  }

  override onRemoveFromStage(): void {
    this.blur();
    super.onRemoveFromStage();
  }

  private openElement(): void {
    const element = document.createElement(this.severalLines ? 'textarea' : 'input');
    if (element instanceof HTMLInputElement) element.type = this.hidden ? 'password' : 'text';
    if (this.isNumber) element.inputMode = 'numeric';
    element.value = this.text;
    this.element = element;
    this.placeElement();
    element.addEventListener('compositionstart', () => {
      this.composing = true;
    });
    element.addEventListener('compositionend', () => {
      this.composing = false;
      this.takeTyped(element);
    });
    element.addEventListener('input', () => {
      // Half-typed Chinese isn't text yet.
      if (!this.composing) this.takeTyped(element);
    });
    element.addEventListener('keydown', (event) => {
      if ((event as KeyboardEvent).key !== 'Enter' || this.composing || this.severalLines) return;
      this.event('enter');
      this.blur();
    });
    element.addEventListener('blur', () => this.blur());
    this.renderable = false;
    (stage.renderer?.canvas.parentElement ?? document.body).appendChild(element);
    element.focus();
    if (this.isNumber) element.select();
  }

  /** Whoever types a number means a new one, not more digits for the old one. */
  private get isNumber(): boolean {
    return this.allowedText === '0-9';
  }

  private takeTyped(element: HTMLInputElement | HTMLTextAreaElement): void {
    const isEmpty = !element.value;
    this.take(element.value);
    if (element.value !== this.text) element.value = this.text;
    // Whoever asks for a number has put one there again.
    if (isEmpty && this.text && this.isNumber) element.select();
  }

  /** Phones hold the last word back until the field is left, and a tapped button hears of its tap before that. */
  private onTouch(kind: TouchKind): void {
    if (kind === 'down' && this.element) this.take(this.element.value);
  }

  /** The soft keyboard takes some of the height, and moves the canvas. Who turns the device ends the typing. */
  private onResize(): void {
    if (device.width === this.windowWidth) this.placeElement();
    else this.blur();
  }

  private placeElement(): void {
    if (this.element) Object.assign(this.element.style, this.elementStyle());
  }

  /** Puts the page's field exactly over this one. */
  private elementStyle(): Partial<CSSStyleDeclaration> {
    const start = this.localToGlobal(new Point(0, 0));
    const end = this.localToGlobal(new Point(this.width, this.height));
    const ratio = device.pixelRatio;
    const canvas = stage.renderer?.canvas;
    const scale = (end.x - start.x) / (this.width || 1) / ratio;
    return {
      position: 'absolute',
      left: `${start.x / ratio + (canvas?.offsetLeft ?? 0)}px`,
      top: `${start.y / ratio + (canvas?.offsetTop ?? 0)}px`,
      width: `${(end.x - start.x) / ratio}px`,
      height: `${(end.y - start.y) / ratio}px`,
      font: fontText({ ...this.fields, fontSize: this.fontSize * scale }),
      color: colorText(this.color),
      textAlign: this.align,
      padding: '0',
      margin: '0',
      border: '0',
      outline: 'none',
      resize: 'none',
      background: 'transparent',
      boxSizing: 'border-box',
    };
  }
}
