import { type Align, roomBefore, type VerticalAlign } from '../display/align';
import { type RichStyle, type Run, tokenize } from './richTextReader';

/** A piece of one run on one line. */
export interface Block {
  text: string;
  style: RichStyle;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Line {
  blocks: Block[];
  width: number;
  height: number;
}

export interface Box {
  width: number;
  /** 0 = as high as the text. */
  height: number;
  /** Without it, all lines follow each other on one row. */
  wordWrap: boolean;
  align: Align;
  valign: VerticalAlign;
}

export type Measure = (text: string, style: RichStyle) => number;

export interface RichLayout {
  blocks: Block[];
  textWidth: number;
  textHeight: number;
}

/** Breaks runs into lines and places them in the box. */
export function layOutRuns(runs: Run[], box: Box, measure: Measure): RichLayout {
  return placeLines(breakRuns(runs, box.width, measure), box);
}

function breakRuns(runs: Run[], room: number, measure: Measure): Line[] {
  const lines: Line[] = [];
  let line: Line;
  const openLine = (height: number) => {
    line = { blocks: [], width: 0, height };
    lines.push(line);
  };
  for (const { text, style } of runs) {
    const height = style.leading + style.fontSize;
    const full = text ? measure(text, style) : 0;
    if (!lines.length) openLine(height);
    tokenize(text).forEach((piece, index) => {
      if (index > 0) openLine(height);
      let rest = piece;
      while (rest) {
        const whole = rest === text && line.width + full <= room;
        const count = whole ? rest.length : fitting(rest, style, line, room, full / text.length, measure);
        const part = rest.slice(0, count);
        if (part) {
          const width = whole ? full : measure(part, style);
          line.blocks.push({ text: part, style, x: 0, y: 0, width, height });
          line.width += width;
          line.height = Math.max(line.height, height);
        }
        rest = rest.slice(count);
        if (rest) openLine(height);
      }
    });
  }
  return lines;
}

/** Characters of a text that fit on the line, searched from an estimate. An empty line takes at least one. */
function fitting(text: string, style: RichStyle, line: Line, room: number, average: number, measure: Measure): number {
  const fits = (count: number) => line.width + measure(text.slice(0, count), style) <= room;
  let count = Math.min(text.length, Math.max(0, Math.floor((room - line.width) / (average || 1))));
  while (count > 0 && !fits(count)) count--;
  while (count < text.length && fits(count + 1)) count++;
  // The two halves of an emoji stay together.
  if (count > 0 && count < text.length && /[\ud800-\udbff]/.test(text[count - 1])) count--;
  if (count === 0 && !line.blocks.length) return String.fromCodePoint(text.codePointAt(0)!).length;
  return count;
}

function placeLines(lines: Line[], box: Box): RichLayout {
  const { width, wordWrap } = box;
  const heights = lines.map((line) => line.height);
  const height = wordWrap ? heights.reduce((sum, one) => sum + one, 0) : Math.max(0, ...heights);
  const top = box.height ? (box.height - height) * roomBefore[box.valign] : 0;
  let x = 0;
  let y = top;
  let textWidth = 0;
  for (const line of lines) {
    // The room may be endless.
    let at = box.align === 'left' ? x : x + (width - line.width) * roomBefore[box.align];
    for (const block of line.blocks) {
      block.x = at;
      block.y = y + (line.height - block.height) * roomBefore[box.valign];
      at += block.width;
    }
    textWidth = Math.max(textWidth, at);
    if (wordWrap) y += line.height;
    else x = at;
  }
  return { blocks: lines.flatMap((line) => line.blocks), textWidth, textHeight: wordWrap ? y : height };
}
