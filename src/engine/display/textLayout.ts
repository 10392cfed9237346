import { hasPage } from './headless';

export interface TextStyle {
  font?: string;
  fontSize: number;
  bold?: boolean;
  italic?: boolean;
  letterSpacing?: number;
  leading?: number;
}

/** Height of a line in font sizes, without leading. */
const LINE_HEIGHT = 1.2;
const WHITE_SPACE = /[\t \u2000-\u2006\u2008-\u200a\u205f\u3000]/;
const TOKENS = /[\n\r]|[\t \u2000-\u2006\u2008-\u200a\u205f\u3000]|[^\n\r\t \u2000-\u2006\u2008-\u200a\u205f\u3000]+/g;
const FALLBACK = '"Noto Sans SC", "PingFang SC", "Microsoft YaHei", sans-serif';

let family = 'sans-serif';

/** The font of texts that name none; with a name it is changed for later texts. */
export function defaultFont(name?: string): string {
  if (name) family = name;
  return family;
}

export function fontText({ font, fontSize, bold, italic }: TextStyle): string {
  const name = font || family;
  const families = name === 'sans-serif' ? FALLBACK : `"${name}", ${FALLBACK}`;
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${fontSize}px ${families}`;
}

let measuring: CanvasRenderingContext2D | null = null;
let measuringFont = '';

/** Outside of a page every letter is as wide as a usual one: 0.55 of the font size, wide characters 1. */
function plainWidth(text: string, fontSize: number): number {
  let width = 0;
  for (const letter of text) width += letter.codePointAt(0)! >= 0x2e80 ? fontSize : fontSize * 0.55;
  return width;
}

export function lineWidth(text: string, style: TextStyle): number {
  if (!text) return 0;
  const spacing = style.letterSpacing ? style.letterSpacing * [...text].length : 0;
  if (!hasPage) return plainWidth(text, style.fontSize) + spacing;
  measuring ??= document.createElement('canvas').getContext('2d')!;
  const font = fontText(style);
  if (font !== measuringFont) measuring.font = measuringFont = font;
  return measuring.measureText(text).width + spacing;
}

export function lineHeight(style: TextStyle): number {
  return Math.ceil(style.fontSize * LINE_HEIGHT);
}

export function measureText(text: string, style: TextStyle): { width: number; height: number } {
  const lines = text.split(/\r\n|\n|\r/);
  const height = lines.length * lineHeight(style) + (lines.length - 1) * (style.leading ?? 0);
  return { width: Math.max(...lines.map((line) => lineWidth(line, style))), height };
}

/**
 * Breaks a text into lines that fit. Runs without white space stay whole where they fit on a line of their own. White
 * space that a wrapped line would begin with is dropped.
 */
export function breakLines(text: string, width: number, measure: (part: string) => number): string[] {
  const known = new Map<string, number>();
  const widthOf = (part: string) => {
    let found = known.get(part);
    if (found === undefined) known.set(part, (found = measure(part)));
    return found;
  };
  const lines: string[] = [];
  let line = '';
  let used = 0;
  let hardStart = true;
  const end = (hard: boolean) => {
    lines.push(line);
    line = '';
    used = 0;
    hardStart = hard;
  };
  for (const token of text.match(TOKENS) ?? []) {
    if (token === '\n' || token === '\r') {
      end(true);
      continue;
    }
    const tokenWidth = widthOf(token);
    if (tokenWidth > width) {
      if (line) end(false);
      for (const letter of token) {
        if (line && used + widthOf(letter) > width) end(false);
        line += letter;
        used += widthOf(letter);
      }
      continue;
    }
    if (line && used + tokenWidth > width) end(false);
    if (!line && !hardStart && WHITE_SPACE.test(token)) continue;
    line += token;
    used += tokenWidth;
  }
  if (line) lines.push(line);
  return lines;
}
