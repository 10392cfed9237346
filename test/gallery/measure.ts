import type { GObject } from '../../src/engine/toolkit/object';

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}
interface Shown {
  path: string;
  words: string;
  size: number;
  box: Box;
  /** What the box cuts off (px). */
  cut: number;
}

const STAGE: Box = { x: 0, y: 0, width: 750, height: 1334 };
const SMALLEST = 20;
const MARGIN = 4;

/** What is wrong with the texts of an open screen: too small, cut, beyond the window, or over each other. */
export function measure(view: GObject | undefined) {
  const texts: Shown[] = [];
  if (view) collect(view as any, '', STAGE, texts);
  const named = ({ path, words }: Shown) => `${path} "${words}"`;
  return {
    small: texts.filter(({ size }) => size < SMALLEST - 0.5).map((text) => `${text.size} ${named(text)}`),
    cut: texts.filter(({ cut }) => cut > 0).map((text) => `${text.cut} ${named(text)}`),
    beyond: texts.filter(({ box }) => box.x < MARGIN || box.x + box.width > STAGE.width - MARGIN).map(named),
    over: texts.flatMap((a, i) =>
      texts.slice(i + 1).flatMap((b) => (overlap(a, b) ? `${named(a)} / ${named(b)}` : [])),
    ),
  };
}

function collect(object: any, parent: string, clip: Box, texts: Shown[]): void {
  const node = object.displayObject;
  if (!object.visible || !node?.visible || node.alpha === 0 || object.alpha === 0) return;
  const path = parent ? `${parent}.${object.name}` : object.name;
  const words = 'fontSize' in object ? object.text || String(object.htmlText ?? '').replace(/<[^>]*>/g, '') : '';
  if (words.trim() && !('numChildren' in object)) {
    const { x, y, width, height } = node.getBounds();
    const [middleX, middleY] = [x + width / 2, y + height / 2];
    const isSeen =
      middleX > clip.x && middleX < clip.x + clip.width && middleY > clip.y && middleY < clip.y + clip.height;
    const scale = Math.hypot(node.worldTransform.c, node.worldTransform.d);
    const size = Math.round(node.fittedSize * scale * 10) / 10;
    const cut = object.width > 0 ? Math.max(0, Math.round(node.textWidth - object.width - 2)) : 0;
    if (isSeen) texts.push({ path, words: words.trim().slice(0, 24), size, box: { x, y, width, height }, cut });
  }
  if (object.scrollPane) {
    const corner = object.localToGlobal(0, 0);
    const end = object.localToGlobal(object.width, object.height);
    clip = { x: corner.x, y: corner.y, width: end.x - corner.x, height: end.y - corner.y };
  }
  for (let i = 0; i < (object.numChildren ?? 0); i++) collect(object.getChildAt(i), path, clip, texts);
}

function overlap(a: Shown, b: Shown): boolean {
  const shared = (at: 'x' | 'y', size: 'width' | 'height') =>
    Math.min(a.box[at] + a.box[size], b.box[at] + b.box[size]) - Math.max(a.box[at], b.box[at]);
  return a.path !== b.path && shared('x', 'width') > 16 && shared('y', 'height') > 12;
}
