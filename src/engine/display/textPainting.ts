import { type Color, colorText } from './color';
import { CanvasSource, PixiTexture } from './pixi';
import { fontText, lineHeight, type TextStyle } from './textLayout';

export interface PaintedLine {
  text: string;
  x: number;
  y: number;
  width: number;
}

export interface PaintStyle extends TextStyle {
  color: Color;
  underline: boolean;
  stroke: number;
  strokeColor: Color;
}

/** The baseline lies this far (in font sizes) below the middle of a line. */
const BASELINE = 0.37;
/** Sizes of canvases are rounded up to this, so that a changing number seldom needs another one. */
const GRAIN = 32;

/** Canvases of texts that are gone, for the next ones: to make one takes longer than to paint on it. */
const spare: CanvasRenderingContext2D[] = [];
const MOST_SPARE = 100;

// Kept in memory, not on the graphics card: it is read back for every upload.
const newCanvas = () => document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

/** Colours that texts name, and the tones of the game that they are painted in. */
let tones: Readonly<Record<string, string>> = {};
export function setTextTones(own: Readonly<Record<string, string>>): void {
  tones = own;
}

/** The letters of one text field on a canvas of their own. */
export class TextPainting {
  texture: PixiTexture = PixiTexture.EMPTY;
  private readonly context = spare.pop() ?? newCanvas();
  private readonly canvas = this.context.canvas;

  /** Returns the rectangle, in the field's space, that the texture covers. */
  paint(lines: PaintedLine[], style: PaintStyle, scale: number, cut: { width: number; height: number } | null) {
    const { context } = this;
    const height = lineHeight(style);
    const margin = Math.ceil(style.stroke / 2 + style.fontSize * 0.2);
    const left = Math.floor((cut ? 0 : Math.min(...lines.map((line) => line.x))) - margin);
    const top = Math.floor((cut ? 0 : lines[0].y) - margin);
    const right = (cut ? cut.width : Math.max(...lines.map((line) => line.x + line.width))) + margin;
    const bottom = (cut ? cut.height : lines[lines.length - 1].y + height) + margin;
    this.fit((right - left) * scale, (bottom - top) * scale);

    context.setTransform(scale, 0, 0, scale, -left * scale, -top * scale);
    context.save();
    if (cut) {
      context.beginPath();
      context.rect(0, 0, cut.width, cut.height);
      context.clip();
    }
    context.font = fontText(style);
    context.textBaseline = 'alphabetic';
    context.lineJoin = 'round';
    context.lineWidth = style.stroke;
    context.strokeStyle = colorText(style.strokeColor);
    const color = colorText(style.color);
    context.fillStyle = tones[color] ?? color;
    const baseline = height / 2 + style.fontSize * BASELINE;
    if (style.stroke > 0) {
      for (const line of lines) this.letters(line, baseline, style, (text, x, y) => context.strokeText(text, x, y));
    }
    for (const line of lines) {
      this.letters(line, baseline, style, (text, x, y) => context.fillText(text, x, y));
      const thick = Math.max(1, style.fontSize / 16);
      if (style.underline) context.fillRect(line.x, line.y + baseline + thick * 1.5, line.width, thick);
    }
    context.restore();
    this.texture.source.update();
    return { x: left, y: top, width: this.canvas.width / scale, height: this.canvas.height / scale };
  }

  private letters(
    line: PaintedLine,
    baseline: number,
    style: PaintStyle,
    draw: (text: string, x: number, y: number) => void,
  ): void {
    const y = line.y + baseline;
    if (!style.letterSpacing) {
      draw(line.text, line.x, y);
      return;
    }
    let { x } = line;
    for (const letter of line.text) {
      draw(letter, x, y);
      x += this.context.measureText(letter).width + style.letterSpacing;
    }
  }

  /** Clears the canvas, and gives it another size if it is too small or much too large. */
  private fit(width: number, height: number): void {
    const w = Math.ceil(width / GRAIN) * GRAIN;
    const h = Math.ceil(height / GRAIN) * GRAIN;
    if (this.texture !== PixiTexture.EMPTY && w === this.canvas.width && h === this.canvas.height) {
      this.context.setTransform(1, 0, 0, 1, 0, 0);
      this.context.clearRect(0, 0, w, h);
      return;
    }
    this.dropTexture();
    this.canvas.width = w;
    this.canvas.height = h;
    this.texture = new PixiTexture({
      source: new CanvasSource({ resource: this.canvas, alphaMode: 'premultiply-alpha-on-upload' }),
    });
  }

  destroy(): void {
    this.dropTexture();
    if (spare.length >= MOST_SPARE) return;
    this.canvas.width = this.canvas.height = 0;
    spare.push(this.context);
  }

  private dropTexture(): void {
    if (this.texture !== PixiTexture.EMPTY) this.texture.destroy(true);
    this.texture = PixiTexture.EMPTY;
  }
}
