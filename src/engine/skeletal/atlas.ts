import { subTexture, type Texture } from '../display/texture';

export type Regions = ReadonlyMap<string, Texture>;

/** Where a region lies on its page. */
interface Place {
  readonly page: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}
export type Atlas = ReadonlyMap<string, Place>;

const PAGE = /(?<=\n)[^\n]+\.png(?=\n)/g;
const REGION = /^(.+) (\d+) (\d+) (\d+) (\d+)$/;

/** The names of the pages that an atlas text lists. The text begins with an empty line. */
export const pagesOf = (text: string): string[] => text.match(PAGE) ?? [];

/** Reads the regions: after the name of a page, lines of "name x y width height". */
export function readAtlas(text: string): Atlas {
  const pages = new Set(pagesOf(text));
  const atlas = new Map<string, Place>();
  let page: string | undefined;
  for (const line of text.split('\n')) {
    const region = REGION.exec(line);
    if (pages.has(line)) page = line;
    else if (region && page) {
      const [x, y, width, height] = region.slice(2).map(Number);
      atlas.set(region[1], { page, x, y, width, height });
    }
  }
  return atlas;
}

export const cutRegions = (atlas: Atlas, pages: ReadonlyMap<string, Texture>): Regions =>
  new Map(
    [...atlas].map(([name, { page, x, y, width, height }]) => [
      name,
      subTexture(pages.get(page)!, x, y, width, height),
    ]),
  );
