import { colorText } from '../display/color';
import type { TextField } from '../display/text';
import { GObject } from './object';
import type { InputChild, TextChild, TextStyleData } from './packageData';
import { itemByURL, type PackageInfo } from './packageItem';
import { PictureText } from './pictureText';
import { RichTextField } from './richText';
import { ubbToHtml, withoutUbb } from './ubb';

type AutoSize = NonNullable<TextStyleData['autoSize']>;

const VARIABLE = /\{([^{}=]+)(?:=([^{}]*))?\}/g;

/** A label: plain text, marked-up text (`htmlText`) or text in a font of pictures. */
export class GTextField extends GObject {
  declare readonly displayObject: TextField;
  /** Reads "[color=#ff0000]…[/color]" and its like. */
  ubbEnabled = false;
  protected _autoSize: AutoSize = 'both';
  protected _singleLine = false;
  private _text = '';
  private _html = '';
  private _font = '';
  private _fontSize = 0;
  private _variables: Record<string, string> | null = null;
  private _pictures: PictureText | null = null;

  constructor(display: TextField = new RichTextField()) {
    super(display);
    display.onFont = () => this.fit();
  }

  override setup(data: TextChild | InputChild, owner: PackageInfo): void {
    const field = this.displayObject;
    this._autoSize = data.autoSize ?? 'both';
    this._singleLine = data.singleLine ?? false;
    this.ubbEnabled = data.ubb ?? false;
    if (data.vars) this._variables = {};
    if (data.font) this.font = data.font;
    this._fontSize = data.size ?? 0;
    if (data.size) field.fontSize = data.size;
    if (data.color) field.color = data.color;
    if (data.stroke) [field.stroke, field.strokeColor] = data.stroke;
    field.align = data.align ?? 'left';
    field.valign = data.valign ?? 'top';
    field.bold = data.bold ?? false;
    field.italic = data.italic ?? false;
    field.underline = data.underline ?? false;
    field.leading = data.leading ?? 0;
    field.letterSpacing = data.letterSpacing ?? 0;
    super.setup(data, owner);
    this.text = data.text ?? '';
  }

  override get text(): string {
    return this._text;
  }
  override set text(value: string | number | null | undefined) {
    this._text = String(value ?? '');
    this._html = '';
    this.render();
  }

  get htmlText(): string {
    return this._html;
  }
  /** Marked-up text; the plain one is cleared. */
  set htmlText(value: string | null | undefined) {
    if (this.isDisposed) return;
    this._text = '';
    this._html = String(value ?? '');
    this.render();
  }

  get font(): string {
    return this._font || this.displayObject.font;
  }
  /** A font's name, or the "ui://" address of a font of pictures. */
  set font(value: string) {
    this._font = value;
    const item = value.startsWith('ui://') ? itemByURL(value) : null;
    if (item?.type === 'font') {
      this._pictures ??= this.displayObject.addChild(new PictureText());
      this._pictures.setFont(item);
    } else {
      this._pictures?.destroy();
      this._pictures = null;
      if (!value.startsWith('ui://')) this.displayObject.font = value;
    }
    this.render();
  }

  get fontSize(): number {
    return this.displayObject.fontSize;
  }
  set fontSize(value: number) {
    this._fontSize = value;
    this.displayObject.fontSize = value;
    this.render();
  }

  get color(): string {
    return colorText(this.displayObject.color);
  }
  set color(value: string | number) {
    this.displayObject.color = value;
  }

  get strokeColor(): string {
    return colorText(this.displayObject.strokeColor);
  }
  set strokeColor(value: string | number) {
    this.displayObject.strokeColor = value;
  }

  get stroke(): number {
    return this.displayObject.stroke;
  }
  set stroke(value: number) {
    this.displayObject.stroke = value;
  }

  get bold(): boolean {
    return this.displayObject.bold;
  }
  set bold(value: boolean) {
    this.displayObject.bold = value;
    this.fit();
  }

  get align(): TextField['align'] {
    return this.displayObject.align;
  }
  set align(value: TextField['align']) {
    this.displayObject.align = value;
    this.render();
  }

  get verticalAlign(): TextField['valign'] {
    return this.displayObject.valign;
  }
  set verticalAlign(value: TextField['valign']) {
    this.displayObject.valign = value;
    this.render();
  }

  get autoSize(): AutoSize {
    return this._autoSize;
  }
  set autoSize(value: AutoSize) {
    this._autoSize = value;
    this.resized();
    this.render();
  }

  get singleLine(): boolean {
    return this._singleLine;
  }
  set singleLine(value: boolean) {
    this._singleLine = value;
    this.render();
  }

  get textWidth(): number {
    return this._pictures?.textWidth ?? this.displayObject.textWidth;
  }

  get textHeight(): number {
    return this._pictures?.textHeight ?? this.displayObject.textHeight;
  }

  /** Fills "{name}" in the text. */
  setVar(name: string, value: string | number): this {
    this._variables = { ...this._variables, [name]: String(value) };
    this.render();
    return this;
  }

  /** The room for the text; a side that follows the text stays unset, and so is measured. */
  private get room(): [width: number, height: number] {
    const mode = this._autoSize;
    return [mode === 'both' ? 0 : this._width, mode === 'both' || mode === 'height' ? 0 : this._height];
  }

  protected override resized(): void {
    this.displayObject.size(...this.room);
    this.renderPictures();
  }

  protected render(): void {
    // Only the typed texts have another field, and they draw themselves.
    const field = this.displayObject as RichTextField;
    const marked = !!this._html || this.ubbEnabled;
    field.overflow = this._autoSize === 'shrink' ? 'shrink' : 'visible';
    // Plain text that shrinks into its box stays on one line; marked-up text needs the flag for its line breaks.
    field.wordWrap = !this._singleLine && (marked || this._autoSize !== 'shrink');
    const text = this.fillIn(this._html || this._text);
    if (this._pictures || !marked) {
      // A text that is written again as it is must not be painted again.
      if (field.htmlText) field.htmlText = '';
      field.text = this._pictures ? '' : text;
    } else if (this._html) field.htmlText = this.ubbEnabled ? withoutUbb(text) : text;
    else field.htmlText = ubbToHtml(text);
    this.renderPictures();
    this.fit();
  }

  private renderPictures(): void {
    if (!this._pictures) return;
    const { letterSpacing, align, valign } = this.displayObject;
    this._pictures.updateText(this.fillIn(this._text), ...this.room, this._fontSize, letterSpacing, align, valign);
  }

  private fillIn(text: string): string {
    const known = this._variables;
    return known ? text.replace(VARIABLE, (_all, name, other = '') => known[name] ?? other) : text;
  }

  /** The box follows the text where it is told to. */
  private fit(): void {
    if (this._autoSize === 'both') this.setSize(this.textWidth, this.textHeight);
    else if (this._autoSize === 'height') this.setSize(this._width, this.textHeight);
  }
}

/** A text that is always read as marked-up. */
export class GRichTextField extends GTextField {
  override get text(): string {
    return this.ubbEnabled ? super.text : this.htmlText;
  }
  override set text(value: string | number | null | undefined) {
    if (this.ubbEnabled) super.text = value;
    else this.htmlText = String(value ?? '');
  }
}
