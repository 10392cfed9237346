import { subTexture, type Texture } from '../engine/texture';

export type Regions = ReadonlyMap<string, Texture>;

const PAGE = /(?<=\n)[^\n]+\.png(?=\n)/g;
const REGION = /^(.+) (\d+) (\d+) (\d+) (\d+)$/;

/** The names of the pages that an atlas text lists. The text begins with an empty line. */
export const pagesOf = (text: string): string[] => text.match(PAGE) ?? [];

/** Cuts the pages into their regions: after the name of a page, lines of "name x y width height". */
export function readAtlas(text: string, pages: ReadonlyMap<string, Texture>): Regions {
  const regions = new Map<string, Texture>();
  let page: Texture | undefined;
  for (const line of text.split('\n')) {
    const region = REGION.exec(line);
    if (pages.has(line)) page = pages.get(line);
    else if (region && page) {
      const [x, y, width, height] = region.slice(2).map(Number);
      regions.set(region[1], subTexture(page, x, y, width, height));
    }
  }
  return regions;
}
