// How the UI packages are written: a component is its controllers, its children from back to front, and a few options.
import type { TextKeys } from '../build/texts';
import type { Hue } from '../content/art/colours';
import { HUE } from '../content/art/colours';
import type { Picture } from '../content/art/picture';
import { sampleRows } from '../content/tables/all';
import type {
  ChildData,
  ComponentData,
  ComponentKind,
  GearData,
  RelationData,
  RelationKind,
  ScrollData,
  TextChild,
  TransitionData,
} from '../src/engine/toolkit/packageData';

export type PartKind = ChildData['kind'];
/** The properties of a kind of child, without what the helpers fill in. */
type DataOf<K extends PartKind> = K extends 'text' | 'rich' ? TextChild : Extract<ChildData, { kind: K }>;
type Look<K extends PartKind> = Partial<Omit<DataOf<K>, 'kind' | 'src' | 'item' | 'name'>>;
export type Gear = Omit<GearData, 'controller'>;
/** Where the x of `at` lies on a child. */
type Side = 'left' | 'center' | 'right';

/** A child of a component. What it is stands in its type, so that the client has its fields typed. */
export class Part<K extends PartKind = PartKind, Of = unknown> {
  /** Types only. */
  declare readonly is: K;
  declare readonly of: Of;
  readonly gears: GearData[] = [];
  readonly relations: RelationData[] = [];
  x = 0;
  y = 0;

  constructor(
    readonly kind: PartKind,
    readonly look: Record<string, any>,
    public width: number,
    public height: number,
    /** A picture or a component that it shows. */
    readonly source?: Picture | Component,
    public side: Side = 'center',
  ) {}

  /** Puts its middle there; a text that is set left or right begins or ends there. */
  at(x: number, y: number, width = this.width, height = this.height): this {
    const before = { left: 0, center: width / 2, right: width }[this.side];
    return this.box(x - before, y - height / 2, width, height);
  }
  /** Puts its left upper corner there. */
  box(x: number, y: number, width = this.width, height = this.height): this {
    Object.assign(this, { x, y, width, height });
    return this;
  }
  move(x: number, y: number): this {
    return this.box(this.x + x, this.y + y);
  }
  /** Is there on these pages of a controller only, or takes other values on them. */
  on(controller: string, gear: number | number[] | Gear): this {
    const data = typeof gear === 'object' && !Array.isArray(gear) ? gear : { visible: [gear].flat() };
    this.gears.push({ controller, ...data });
    return this;
  }
  /** Keeps its distance or size while the parent, or the named sibling, changes. */
  keep(...kinds: RelationKind[]): this {
    for (const kind of kinds) this.relations.push({ kind });
    return this;
  }
  keepTo(target: string, ...kinds: RelationKind[]): this {
    for (const kind of kinds) this.relations.push({ target, kind });
    return this;
  }
  with(look: Record<string, unknown>): this {
    Object.assign(this.look, look);
    return this;
  }
  hidden(): this {
    return this.with({ visible: false });
  }
  /** Lets taps through. */
  untouchable(): this {
    return this.with({ touchable: false });
  }
}

// ---- components
export type Controllers = Record<string, readonly string[] | number>;
export type Children = Record<string, Part<any, any>>;
/** Parts whose names the caller chose. */
export type ByName<N extends string, P> = { [Name in N as Name]: P };
export interface Options extends Partial<Omit<ComponentData, 'controllers' | 'children' | 'transitions' | 'kind'>> {
  /** As large as what lies in it, when absent. */
  width?: number;
  height?: number;
  transitions?: Record<string, Omit<TransitionData, 'name'>>;
}
export interface Component<
  C extends Controllers = Controllers,
  P extends Children = Children,
  K extends ComponentKind = ComponentKind,
> {
  readonly kind: K;
  readonly controllers: C;
  readonly children: P;
  readonly options: Options;
  readonly width: number;
  readonly height: number;
}

function make<C extends Controllers, P extends Children, K extends ComponentKind>(
  kind: K,
  controllers: C,
  children: P,
  options: Options,
): Component<C, P, K> {
  const parts = Object.values(children);
  const width = options.width ?? Math.ceil(Math.max(1, ...parts.map((part) => part.x + part.width)));
  const height = options.height ?? Math.ceil(Math.max(1, ...parts.map((part) => part.y + part.height)));
  return { kind, controllers, children, options, width, height };
}

export const component = <C extends Controllers, P extends Children>(
  controllers: C,
  children: P,
  options: Options = {},
) => make('component', controllers, children, options);

const STATES = ['up', 'down', 'over', 'selectedOver', 'disabled', 'selectedDisabled'] as const;
/** Pages of a button's own controller on which a face shows. */
export const FACE = { normal: [0, 2], pressed: [1, 3], disabled: [4, 5], free: [0, 1, 2, 3] };
/** Whether something in a button looks otherwise while it is off. */
const showsOff = (children: Children): boolean =>
  Object.values(children).some(({ gears }) =>
    gears.some(
      ({ controller, visible, ...looks }) =>
        controller === 'button' &&
        (visible?.includes(FACE.disabled[0]) !== visible?.includes(FACE.normal[0]) ||
          Object.values(looks).some((look) => Array.isArray(look) && (look[FACE.disabled[0]] ?? null) !== null)),
    ),
  );
/**
 * A component that is pressed. It shrinks a little, and its controller `button` follows the finger. Without a look of its
 * own for when it is off, it loses its colours.
 */
export const buttonOf = <C extends Controllers, P extends Children>(
  controllers: C,
  children: P,
  options: Options = {},
) => {
  const button = showsOff(children) ? STATES : STATES.slice(0, FACE.disabled[0]);
  return make('button', { ...controllers, button } as C, children, { button: { downScale: 0.9 }, ...options });
};
export const progressOf = <C extends Controllers, P extends Children>(
  controllers: C,
  children: P,
  options: Options = {},
) => make('progress', controllers, children, options);
export const sliderOf = <C extends Controllers, P extends Children>(
  controllers: C,
  children: P,
  options: Options = {},
) => make('slider', controllers, children, options);

let unnamed = 0;
/** Parts that the client never asks for. */
export function decor(...parts: (Part | false | undefined)[]): {} {
  return Object.fromEntries(parts.flatMap((part) => (part ? [[`_${unnamed++}`, part]] : [])));
}
/** Those of the parts that a component has, and all that are only seen, from back to front. */
export const only = <P extends Children, N extends keyof P>(parts: P, names: readonly N[]) =>
  Object.fromEntries(
    Object.entries(parts).filter(([name]) => name.startsWith('_') || names.includes(name as N)),
  ) as Pick<P, N>;
/** Parts that are there on some pages of a controller only. */
export function onPages<P extends Children>(controller: string, pages: number | number[], parts: P): P {
  for (const part of Object.values(parts)) part.on(controller, pages);
  return parts;
}

// ---- words
const clientTexts = new Map(sampleRows.flatMap(({ ClientCn = [] }) => ClientCn.map(({ id, value }) => [id, value])));
/** Words that never change, by their key of the client texts. What the game fills or exchanges stays with the screen. */
export const key = (name: keyof TextKeys): string => clientTexts.get(name) ?? name;

// ---- children
type Words = Look<'text'> & { lines?: number };
/** Size and weight of a text by its use. */
export const TYPE = {
  reward: [54, true],
  title: [42, true],
  big: [36, true],
  middle: [30, true],
  head: [28, true],
  body: [28, false],
  label: [26, true],
  name: [24, true],
  small: [22, false],
  sign: [22, true],
  tiny: [20, true],
} as const;
export type Role = keyof typeof TYPE;
/** A colour; the name of a hue means white with a rim in its darkest tone. */
export type Tone = Hue | 'moss' | `#${string}`;

function letters(role: Role, words: string, tone: Tone | undefined, look: Words) {
  const [size, bold] = TYPE[role];
  const data: Record<string, unknown> = {
    size,
    color: '#5B4636',
    autoSize: 'shrink',
    valign: 'middle',
    align: 'center',
  };
  if (words) data.text = words;
  if (bold) data.bold = true;
  if (tone?.startsWith('#')) data.color = tone;
  else if (tone) {
    const rim = tone === 'moss' ? '#2F6B4A' : HUE[tone as Hue].rim;
    if (rim) Object.assign(data, { color: '#FFFFFF', stroke: [Math.max(5, +(size * 0.17).toFixed(1)), rim] });
  }
  const { lines = 1, ...more } = look;
  const leading = size >= 26 ? 16 : 12;
  if (lines > 1) Object.assign(data, { autoSize: 'none', leading });
  const free = look.autoSize === 'both';
  const height = free ? size + 6 : lines * (size + leading) + (lines > 1 ? 0 : 2);
  const width = Math.max(240, [...words].length * size);
  return { data: { ...data, ...more }, width, height };
}
function words<K extends 'text' | 'rich' | 'input'>(
  kind: K,
  role: Role,
  text: string,
  tone: Tone | undefined,
  look: Words,
) {
  const { data, width, height } = letters(role, text, tone, look);
  return new Part<K>(kind, data, width, height, undefined, data.align as Side);
}
/** A text in a box that it never leaves: longer words get smaller, several lines are broken. */
export const text = (role: Role = 'label', value = '', tone?: Tone, look: Words = {}) =>
  words('text', role, value, tone, look);
/** The same with marked-up text. */
export const rich = (role: Role = 'body', value = '', tone?: Tone, look: Words = {}) =>
  words('rich', role, value, tone, { lines: 2, ...look });
/** What is typed; `prompt` shows while it is empty. */
export const input = (prompt = '', look: Look<'input'> = {}) =>
  words('input', 'label', '', undefined, {
    align: 'left',
    bold: false,
    autoSize: 'none',
    singleLine: true,
    prompt,
    promptColor: '#B8A586',
    ...look,
  } as Words);
/** Set from its left or right end. */
export const LEFT = { align: 'left' } as const;
export const RIGHT = { align: 'right' } as const;
/** As wide as its words, from its left end: for labels that the game places by their width. */
export const FREE = { align: 'left', autoSize: 'both' } as const;

/** A place for a picture that the game chooses. */
export const loader = (width = 100, height = width, source?: Picture, look: Look<'loader'> = {}) =>
  new Part<'loader'>('loader', { fill: 'scale', align: 'center', valign: 'middle', ...look }, width, height, source);
export const image = (source: Picture, look: Look<'image'> = {}) =>
  new Part<'image'>('image', look, source.width, source.height, source);
export const graph = (width = 100, height = width, color = '', alpha = 1) =>
  new Part<'graph'>('graph', color ? { shape: 'rect', color, fillAlpha: alpha } : { shape: 'none' }, width, height);
/** Members lie in a group by name; it moves and hides them together. */
export const group = (members: string[], look: Look<'group'> = {}) =>
  new Part<'group'>('group', { members, ...look }, 0, 0);

type Use = Omit<Look<'component'>, 'icon'> & { icon?: Picture };
/** Words alone are its title, if it has one. */
export const use = <D extends Component<any, any, any>>(
  source: D,
  look: Use | (D['children'] extends { title: unknown } ? string : never) = {},
) =>
  new Part<'component', D>(
    'component',
    typeof look === 'string' ? { title: look } : look,
    source.width,
    source.height,
    source,
  );

const SCROLL: Record<string, ScrollData> = {
  column: { direction: 'vertical', bounce: true },
  flowRow: { direction: 'vertical', bounce: true },
  row: { direction: 'horizontal', bounce: true },
  flowColumn: { direction: 'horizontal', bounce: true },
  page: { direction: 'horizontal', bounce: true, paged: true },
};
/** Many of one component. It scrolls along its layout unless told otherwise. */
export const list = <D extends Component<any, any, any>>(
  item: D,
  layout: Look<'list'>['layout'] = 'column',
  look: Look<'list'> = {},
) =>
  new Part<'list', D>('list', { layout, scroll: SCROLL[layout], lineGap: 12, columnGap: 12, ...look }, 100, 100, item);

// ---- layout
/** Children side by side from a left upper corner. */
export function row<P extends Children>(x: number, y: number, gap: number, children: P): P {
  for (const part of Object.values(children)) {
    part.box(x, y);
    x += part.width + gap;
  }
  return children;
}
export function column<P extends Children>(x: number, y: number, gap: number, children: P): P {
  for (const part of Object.values(children)) {
    part.box(x, y);
    y += part.height + gap;
  }
  return children;
}
/** Rows of as many children as told. */
export function grid<P extends Children>(x: number, y: number, columns: number, gap: number, children: P): P {
  Object.values(children).forEach((part, i) => {
    part.box(x + (i % columns) * (part.width + gap), y + Math.floor(i / columns) * (part.height + gap));
  });
  return children;
}
/** A list as long as the number, and the numbers from F on, C of them. */
type Many<C extends number, L extends 0[] = []> = L['length'] extends C ? L : Many<C, [...L, 0]>;
type Numbers<L extends 0[], Left extends 0[]> = Left extends [0, ...infer Rest extends 0[]]
  ? L['length'] | Numbers<[...L, 0], Rest>
  : never;
/** Children with the same name and a number, as "item0", "item1" ... Without a fixed count the client may ask for any. */
export const series = <N extends string, F extends number, C extends number, P extends Part<any, any>>(
  name: N,
  from: F,
  count: C,
  draw: (i: number) => P,
) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [name + (i + from), draw(i)])) as {
    [I in number extends C ? number : Numbers<Many<F>, Many<C>> as `${N}${I}`]: P;
  };
