/** Whatever a drawing is put together from: text of shapes, lists of them, and what fell out of a condition. */
export type Shapes = string | number | boolean | null | undefined | Shapes[];

export const join = (...parts: Shapes[]): string =>
  parts
    .flat(9 as 1)
    .filter((part) => part && part !== true)
    .join('');

export const r = (x: number) => Math.round(x * 10) / 10;

/** Draws something for each entry of a list, or n times. */
export function each<T>(list: readonly T[], draw: (one: T, i: number) => Shapes): string;
export function each(n: number, draw: (one: number, i: number) => Shapes): string;
export function each(list: number | readonly any[], draw: (one: any, i: number) => Shapes): string {
  const all = typeof list === 'number' ? Array.from({ length: list }, (_, i) => i) : list;
  return join(all.map(draw));
}
export const bothSides = (draw: (side: number) => Shapes) => join(draw(-1), draw(1));

// Gradients, filters and clips are written once, under a name that stands for their text.
const definitions = new Map<string, string>();
const texts: string[] = [];

/** Takes the text of a definition whose id is "@" and answers how a shape refers to it. */
export function define(markup: string): string {
  let id = definitions.get(markup);
  if (!id) {
    id = `d${texts.length}`;
    definitions.set(markup, id);
    texts.push(markup);
  }
  return `url(#${id})`;
}

/** A whole picture with the definitions it uses, numbered by their place in it: equal pictures have equal text. */
export function svg(width: number, height: number, ...parts: Shapes[]): string {
  const used = new Map<string, string>();
  const defs: string[] = [];
  // A definition may use others.
  const named = (text: string): string =>
    text.replace(/url\(#d(\d+)\)/g, (_, index: string) => {
      let id = used.get(index);
      if (!id) {
        id = `u${used.size}`;
        used.set(index, id);
        defs.push(named(texts[+index].replace('@', id)));
      }
      return `url(#${id})`;
    });
  const body = named(join(parts));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs.join('')}</defs>${body}</svg>`;
}

// ---- shapes. The last argument is an opacity or further attributes.
const rest = (more: number | string) => (typeof more === 'string' ? ` ${more}` : more < 1 ? ` opacity="${more}"` : '');
export const shape = (d: string, fill: string, more: number | string = '') =>
  `<path d="${d}" fill="${fill}"${rest(more)}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more: number | string = '') =>
  `<ellipse cx="${r(x)}" cy="${r(y)}" rx="${r(rx)}" ry="${r(ry)}" fill="${fill}"${rest(more)}/>`;
export const rect = (
  x: number,
  y: number,
  w: number,
  h: number,
  round: number,
  fill: string,
  more: number | string = '',
) =>
  `<rect x="${r(x)}" y="${r(y)}" width="${r(w)}" height="${r(h)}" rx="${r(Math.min(round, w / 2, h / 2))}" fill="${fill}"${rest(more)}/>`;
export const line = (d: string, tone: string, width: number, more: number | string = '', fill = 'none') =>
  `<path d="${d}" fill="${fill}" stroke="${tone}" stroke-width="${r(width)}" stroke-linecap="round" stroke-linejoin="round"${rest(more)}/>`;
/** A polygon with round corners. */
export const plump = (d: string, fill: string, round: number) => line(d, fill, round, '', fill);
export function at(x: number, y: number, body: Shapes, scale = 1, turn = 0, flip = 1): string {
  const turned = turn ? ` rotate(${r(turn)})` : '';
  const scaled = scale === 1 && flip === 1 ? '' : ` scale(${+(scale * flip).toFixed(3)} ${+scale.toFixed(3)})`;
  return `<g transform="translate(${r(x)} ${r(y)})${turned}${scaled}">${join(body)}</g>`;
}
export const clip = (outline: string, ...body: Shapes[]) =>
  `<g clip-path="${define(`<clipPath id="@">${outline}</clipPath>`)}">${join(body)}</g>`;

/** Words in a picture, with their middle at (x, y) of the baseline. Only packets, signs and titles have any. */
export const lettering = (x: number, y: number, size: number, words: string, fill: string, more = '') =>
  `<text x="${r(x)}" y="${r(y)}" font-family="Noto Sans SC" font-weight="700" font-size="${size}" text-anchor="middle" fill="${fill}" ${more}>${words}</text>`;
