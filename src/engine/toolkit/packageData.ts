import type { Align, VerticalAlign } from '../display/align';
import type { Ease } from '../display/ease';

/** The content of a UI package file: what the builder writes and the toolkit reads. Lengths are design pixels. */
export interface PackageData {
  /** Eight characters, first half of every "ui://" address. */
  id: string;
  name: string;
  /** Pages of the atlas, in order: "atlas0.png", "atlas1.png" ... */
  atlases: string[];
  /** So many pages come with the package, all when absent; the others come later, or with the packages that borrow from it. */
  ownPages?: number;
  /** So many of the others are wanted first. */
  nextPages?: number;
  /** The package that has more of the pictures that are shown here. */
  borrowsFrom?: string;
  items: ItemData[];
}

export type ItemData = ImageItem | ClipItem | FontItem | ComponentItem;

interface ItemBase {
  /** Unique in its package, second half of the "ui://" address. */
  id: string;
  name: string;
  width: number;
  height: number;
}

/** Where a picture lies in an atlas, and how much was trimmed around it. */
export interface SpriteData {
  atlas: number;
  x: number;
  y: number;
  width: number;
  height: number;
  offsetX?: number;
  offsetY?: number;
}

type Margins = [left: number, top: number, right: number, bottom: number];

export interface ImageItem extends ItemBase {
  type: 'image';
  sprite: SpriteData;
  /** Nine-slice margins. */
  grid?: Margins;
  /** What its shadow takes of each side, when it is stretched with the picture. */
  room?: Margins;
  tiled?: boolean;
}

export interface ClipItem extends ItemBase {
  type: 'clip';
  /** Milliseconds a frame. */
  interval: number;
  swing?: boolean;
  repeatDelay?: number;
  frames: { sprite?: SpriteData; addDelay?: number }[];
}

/** A font of pictures: amounts and titles drawn by hand. */
export interface FontItem extends ItemBase {
  type: 'font';
  size: number;
  lineHeight: number;
  glyphs: { char: string; sprite?: SpriteData; offsetX?: number; offsetY?: number; advance: number }[];
}

export interface ComponentItem extends ItemBase, ComponentData {
  type: 'component';
}

export type ComponentKind = 'component' | 'button' | 'progress' | 'slider';

export interface ComponentData {
  kind?: ComponentKind;
  controllers?: ControllerData[];
  /** Bottom to top. */
  children: ChildData[];
  transitions?: TransitionData[];
  overflow?: 'visible' | 'hidden' | 'scroll';
  scroll?: ScrollData;
  /** Name of the child whose shape masks the others. */
  mask?: string;
  /** Default true. False: taps between the children go through to what lies behind. */
  opaque?: boolean;
  pivot?: PivotData;
  button?: { mode?: 'common' | 'check' | 'radio'; downScale?: number };
}

export type PivotData = [x: number, y: number, asAnchor?: boolean];

export interface ControllerData {
  name: string;
  pages: string[];
  selected?: number;
}

export interface ScrollData {
  direction: 'horizontal' | 'vertical' | 'both';
  bounce?: boolean;
  /** Comes to rest on whole view widths or heights. */
  paged?: boolean;
  /** What has scrolled out still shows so far above and below the area, until it is behind something. */
  above?: number;
  below?: number;
}

/** Keeps a side or size at its distance from another object's while that one changes. */
export interface RelationData {
  /** Name of a sibling; the parent when absent. */
  target?: string;
  kind: RelationKind;
}

export type RelationKind =
  | 'left-left'
  | 'left-right'
  | 'center-center'
  | 'right-left'
  | 'right-right'
  | 'top-top'
  | 'top-bottom'
  | 'middle-middle'
  | 'bottom-top'
  | 'bottom-bottom'
  | 'width'
  | 'height'
  | 'size';

/** What a child shows on each page of a controller. Values are listed by page; a missing one is the child's own. */
export interface GearData {
  controller: string;
  /** Pages on which the child is there at all. */
  visible?: number[];
  xy?: ([number, number] | null)[];
  size?: ([number, number] | null)[];
  look?: ({ alpha?: number; rotation?: number; grayed?: boolean } | null)[];
  color?: (string | null)[];
  /** Colour of a text's rim. */
  stroke?: (string | null)[];
  text?: (string | null)[];
}

interface ChildBase {
  name: string;
  x: number;
  y: number;
  width?: number;
  height?: number;
  scale?: [number, number];
  rotation?: number;
  pivot?: PivotData;
  alpha?: number;
  visible?: boolean;
  touchable?: boolean;
  grayed?: boolean;
  gears?: GearData[];
  relations?: RelationData[];
  /** Name of the group it belongs to. */
  group?: string;
}

export type ChildData =
  ImageChild | GraphChild | TextChild | InputChild | LoaderChild | ClipChild | GroupChild | ComponentChild | ListChild;

export interface ImageChild extends ChildBase {
  kind: 'image';
  /** Item id of this package, or a whole "ui://" address. */
  src: string;
  color?: string;
}

export interface GraphChild extends ChildBase {
  kind: 'graph';
  shape: 'rect' | 'ellipse' | 'none';
  color?: string;
  fillAlpha?: number;
  line?: [width: number, color: string];
  radius?: number;
}

export interface TextStyleData {
  text?: string;
  font?: string;
  size?: number;
  color?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  align?: Align;
  valign?: VerticalAlign;
  leading?: number;
  letterSpacing?: number;
  stroke?: [width: number, color: string];
  /** both: the box follows the text. height: width is fixed, lines wrap. none: the box is fixed. shrink: the text shrinks into it. */
  autoSize?: 'both' | 'height' | 'none' | 'shrink';
  singleLine?: boolean;
  ubb?: boolean;
  /** Fills "{name=default}" in the text. */
  vars?: boolean;
}

export interface TextChild extends ChildBase, TextStyleData {
  kind: 'text' | 'rich';
}

export interface InputChild extends ChildBase, TextStyleData {
  kind: 'input';
  prompt?: string;
  promptColor?: string;
  maxLength?: number;
  restrict?: string;
  password?: boolean;
}

export interface LoaderChild extends ChildBase {
  kind: 'loader';
  url?: string;
  autoSize?: boolean;
  fill?: 'none' | 'scale' | 'scaleMatchHeight' | 'scaleMatchWidth' | 'scaleFree' | 'scaleNoBorder' | 'reflected';
  shrinkOnly?: boolean;
  align?: Align;
  valign?: VerticalAlign;
  color?: string;
}

export interface ClipChild extends ChildBase {
  kind: 'clip';
  src: string;
  playing?: boolean;
  frame?: number;
  color?: string;
}

export interface GroupChild extends ChildBase {
  kind: 'group';
}

export interface ComponentChild extends ChildBase {
  kind: 'component';
  src: string;
  /** Start values of the parts that the component's kind knows. */
  title?: string;
  icon?: string;
  selected?: boolean;
  value?: number;
  max?: number;
  /** Controllers of the component set to a page for this use. */
  pages?: Record<string, number>;
  /** The button turns a controller of the parent to a page. */
  turns?: { controller: string; page: number };
}

export interface ListChild extends ChildBase {
  kind: 'list';
  item?: string;
  layout: 'column' | 'row' | 'flowRow' | 'flowColumn' | 'page';
  lineGap?: number;
  columnGap?: number;
  /** Items a line (flowRow, page) and lines a column (flowColumn, page); as many as fit when absent. */
  columns?: number;
  lines?: number;
  align?: Align;
  valign?: VerticalAlign;
  scroll?: ScrollData | null;
  selection?: 'single' | 'none';
  /** Items that the list shows from the start. */
  items?: { url?: string; title?: string; icon?: string }[];
}

/** A small animation of named children, without end while the component is shown. */
export interface TransitionData {
  name: string;
  items: TransitionItem[];
}

export interface TransitionItem {
  target: string;
  /** Between these values it goes to and fro. */
  ways: Partial<Record<'x' | 'y' | 'alpha', [number, number]>>;
  /** Time of one way. */
  ms: number;
  ease: keyof typeof Ease;
}
