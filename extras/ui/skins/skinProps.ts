import type { Sprite } from '../../../src/engine/display/sprite';
import { TextField } from '../../../src/engine/display/text';

export type SkinProps = Record<string, any>;

/** Distances from the sides and the middle of the parent. NaN stands for none. */
const PLACES = ['left', 'right', 'top', 'bottom', 'horizontalCenter', 'verticalCenter'] as const;
export type Anchors = Partial<Record<(typeof PLACES)[number], number>>;

/** What a property is again when a view state that changed it is left. */
export const defaultProps: SkinProps = {
  alpha: 1,
  anchorOffsetX: 0,
  anchorOffsetY: 0,
  blendMode: 'normal',
  cacheAsBitmap: false,
  rotation: 0,
  scaleX: 1,
  scaleY: 1,
  skewX: 0,
  skewY: 0,
  touchEnabled: true,
  touchChildren: true,
  visible: true,
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  zIndex: 0,
  ...Object.fromEntries(PLACES.map((place) => [place, Number.NaN])),
  bold: false,
  italic: false,
  multiline: false,
  fontSize: 30,
  stroke: 0,
  strokeColor: '#000000',
  text: '',
  textAlign: 'left',
  verticalAlign: 'top',
  color: '#FFFFFF',
  wordWrap: false,
  maxChars: 0,
  promptColor: '#666666',
  bgColor: '#FFFFFF',
  borderColor: '#000000',
};

const RADIANS = Math.PI / 180;

/** How the names of the skins are written on our nodes, where that isn't the same. */
const writers: Record<string, (node: any, value: any) => void> = {
  id() {},
  skinName() {},
  bgColor() {},
  borderColor() {},
  textAlign: (node, value) => Object.assign(node, { align: value }),
  verticalAlign: (node, value) => Object.assign(node, { valign: value }),
  skewX: (node, value) => Object.assign(node.skew, { x: value * RADIANS }),
  skewY: (node, value) => Object.assign(node.skew, { y: value * RADIANS }),
  // The line is drawn behind the letters, which cover half of it.
  stroke: (node, value) => Object.assign(node, { stroke: node instanceof TextField ? 2 * value : value }),
};

/** Writes the properties onto the node, apart from the distances, which come back. */
export function applyProps(node: Sprite, props: SkinProps): Anchors {
  const anchors: Anchors = {};
  for (const [name, value] of Object.entries(props)) {
    if ((PLACES as readonly string[]).includes(name)) anchors[name as keyof Anchors] = value;
    else if (Object.hasOwn(writers, name)) writers[name](node, value);
    else (node as any)[name] = value;
  }
  return anchors;
}

const isSet = (value?: number): value is number => value !== undefined && !Number.isNaN(value);

/**
 * Puts a node where its distances want it, in a parent of that size. Two opposite ones stretch it. Distances are those of
 * its edges, wherever its own point lies.
 */
export function anchor(node: Sprite, anchors: Anchors, width: number, height: number): void {
  const { left, right, top, bottom, horizontalCenter, verticalCenter } = anchors;
  if (isSet(left) && isSet(right)) node.width = width - left - right;
  if (isSet(top) && isSet(bottom)) node.height = height - top - bottom;
  const { anchorOffsetX, anchorOffsetY } = node;
  if (isSet(left)) node.x = left + anchorOffsetX;
  else if (isSet(right)) node.x = width - right - node.width + anchorOffsetX;
  else if (isSet(horizontalCenter)) node.x = (width - node.width) / 2 + horizontalCenter + anchorOffsetX;
  if (isSet(top)) node.y = top + anchorOffsetY;
  else if (isSet(bottom)) node.y = height - bottom - node.height + anchorOffsetY;
  else if (isSet(verticalCenter)) node.y = (height - node.height) / 2 + verticalCenter + anchorOffsetY;
}
