import { type Align, roomBefore, type VerticalAlign } from './align';
import type { Color } from './color';
import { hasPage } from './headless';
import { Quad } from './quad';
import type { Sprite } from './sprite';
import { breakLines, defaultFont, lineHeight, lineWidth, type TextStyle } from './textLayout';
import { TextPainting } from './textPainting';

const DEFAULTS = {
  text: '',
  font: '',
  fontSize: 24,
  color: '#000000' as Color,
  bold: false,
  italic: false,
  underline: false,
  align: 'left' as Align,
  valign: 'top' as VerticalAlign,
  wordWrap: false,
  /** Between two lines. */
  leading: 0,
  /** Width of the line around the letters, drawn behind them. */
  stroke: 0,
  strokeColor: '#000000' as Color,
  letterSpacing: 0,
  /** What happens to text that is larger than the field: shown all the same, cut off, or made smaller. */
  overflow: 'visible' as 'visible' | 'hidden' | 'shrink',
};

type Fields = typeof DEFAULTS;

/** Text fields on the stage: they are painted anew when the scale or a font changes. */
const shown = new Set<TextField>();
const unpainted = new Set<TextField>();
let paintedScales = '';
/** Counts the fonts that have arrived. */
let fonts = 0;

/** A text. Width and height are those of the text until they are set. */
export class TextField extends Quad {
  declare text: string;
  declare font: string;
  declare fontSize: number;
  declare color: Color;
  declare bold: boolean;
  declare italic: boolean;
  declare underline: boolean;
  declare align: Fields['align'];
  declare valign: Fields['valign'];
  declare wordWrap: boolean;
  declare leading: number;
  declare stroke: number;
  declare strokeColor: Color;
  declare letterSpacing: number;
  declare overflow: Fields['overflow'];

  readonly fields: Fields = { ...DEFAULTS, font: defaultFont() };
  /** The letters have another width with a font that has just come: for an owner whose box follows the text. */
  onFont: (() => void) | null = null;
  private painting: TextPainting | null = null;
  private fits = false;
  private laidOut: string[] = [];
  private widths: number[] = [];
  private fitted = 0;
  private knownFonts = fonts;

  constructor(text = '') {
    super();
    this.fields.text = text;
  }

  /** The lines as they are shown. */
  get lines(): string[] {
    return this.layOut().laidOut;
  }

  get textWidth(): number {
    return Math.ceil(Math.max(0, ...this.layOut().widths));
  }

  get textHeight(): number {
    const count = Math.max(1, this.lines.length);
    return count * lineHeight(this.fittedStyle) + (count - 1) * this.fields.leading;
  }

  /** The font size that the text is shown in: what shrinks into its box has smaller letters. */
  get fittedSize(): number {
    return this.layOut().fitted;
  }

  /** The style with this size. */
  private get fittedStyle(): TextStyle {
    return { ...this.fields, fontSize: this.fitted };
  }

  protected override measureWidth(): number {
    return this.textWidth;
  }

  protected override measureHeight(): number {
    return this.textHeight;
  }

  protected override sizeChanged(): void {
    this.changed();
  }

  /** What is drawn: an input field shows dots or its prompt instead of its text. */
  protected get shownText(): string {
    return this.fields.text;
  }

  protected get shownColor(): Color {
    return this.fields.color;
  }

  /** Something that the picture depends on is different now. */
  changed(): void {
    this.fits = false;
    this._boundsDirty = true;
    this._didViewChangeTick++;
    if (this.stage) unpainted.add(this);
  }

  private layOut(): this {
    if (this.fits) return this;
    this.fits = true;
    this.fitted = this.fields.fontSize;
    this.breakAt(this.fitted);
    if (this.fields.overflow !== 'shrink') return this;
    while (this.fitted > 8 && !this.isInside()) this.breakAt(--this.fitted);
    return this;
  }

  private isInside(): boolean {
    const { layoutWidth, layoutHeight } = this;
    return (!layoutWidth || this.textWidth <= layoutWidth) && (!layoutHeight || this.textHeight <= layoutHeight);
  }

  private breakAt(fontSize: number): void {
    const { wordWrap } = this.fields;
    const style = { ...this.fields, fontSize };
    const text = this.shownText;
    const breaks = this.layoutWidth > 0 && wordWrap;
    this.laidOut = breaks
      ? breakLines(text, this.layoutWidth, (part) => lineWidth(part, style))
      : text.split(/\r\n|\n|\r/);
    this.widths = this.laidOut.map((line) => lineWidth(line, style));
  }

  protected override updateBounds(): void {
    const { width, height } = this;
    this._bounds.set(0, 0, width, height);
  }

  override onAddToStage(): void {
    shown.add(this);
    unpainted.add(this);
  }

  override onRemoveFromStage(): void {
    shown.delete(this);
    unpainted.delete(this);
    this.drawWith('');
    this.painting?.destroy();
    this.painting = null;
  }

  /** What was measured before a font came is measured anew. */
  meetFonts(): void {
    if (this.knownFonts === fonts) return;
    this.knownFonts = fonts;
    this.changed();
    this.onFont?.();
  }

  /** Draws the letters at the resolution that they have on the screen. */
  paint(scale: number): void {
    const { align, valign, leading, overflow } = this.fields;
    const text = this.shownText;
    if (!text.trim() && !this.fields.underline) {
      this.drawWith('');
      return;
    }
    this.layOut();
    const style = this.fittedStyle;
    const step = lineHeight(style) + leading;
    const room = this.layoutHeight ? this.layoutHeight - this.textHeight : 0;
    const top = room * roomBefore[valign];
    const lines = this.laidOut.map((line, i) => ({
      text: line,
      x: (this.width - this.widths[i]) * roomBefore[align],
      y: top + i * step,
      width: this.widths[i],
    }));
    const cut = overflow === 'hidden' && this.layoutWidth && this.layoutHeight;
    this.painting ??= new TextPainting();
    const box = this.painting.paint(
      lines,
      { ...this.fields, ...style, color: this.shownColor },
      scale,
      cut ? { width: this.layoutWidth, height: this.layoutHeight } : null,
    );
    this._texture = this.painting.texture;
    this.placeQuad(box.x, box.y, box.width, box.height);
    this.drawWith('sprite');
    this.onViewUpdate();
  }
}

// Each of them lays the text out anew when it changes.
for (const name of Object.keys(DEFAULTS) as (keyof Fields)[]) {
  Object.defineProperty(TextField.prototype, name, {
    get(this: TextField) {
      return this.fields[name];
    },
    set(this: TextField, value: any) {
      if (name === 'text') value = String(value ?? '');
      if (this.fields[name] === value) return;
      (this.fields as any)[name] = value;
      this.changed();
    },
  });
}

/** A font has arrived: what is shown is laid out and painted anew, and everything else when it shows. */
export function repaintTexts(): void {
  fonts++;
  for (const field of shown) unpainted.add(field);
}

function isVisible(node: Sprite | null): boolean {
  for (let at = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}

/** Paints the texts of a subtree that is drawn without being on the stage. */
export function paintTextsIn(node: Sprite): void {
  if (node instanceof TextField && !node.stage) {
    node.meetFonts();
    node.paint(1);
  }
  for (const child of node.children) paintTextsIn(child);
}

/** Paints the changed texts just before a frame is drawn; hidden ones wait until they show. */
export function paintTexts(stage: Sprite): void {
  if (!hasPage) {
    unpainted.clear();
    return;
  }
  // Only the fit of the layers to the screen counts: what moves and scales inside of them keeps its sharp letters.
  const scales = stage.children.map((layer) => layer.scaleX).join();
  if (scales !== paintedScales) for (const field of shown) unpainted.add(field);
  paintedScales = scales;
  for (const field of unpainted) {
    if (!isVisible(field)) continue;
    field.meetFonts();
    unpainted.delete(field);
    let layer: Sprite = field;
    while (layer.parent && layer.parent !== stage) layer = layer.parent;
    field.paint(Math.max(0.25, Math.abs(layer.scaleX)));
  }
}
