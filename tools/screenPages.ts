import { at, svg } from '../content/art/svg';
import { PICTURES } from '../content/pictures';
import { SMALL } from '../src/core/framework/assets/paths';
import type { MapPicture } from './mapPages';
import type { LoosePicture } from './pictures';
import { raster } from './raster';

/** Pictures that a screen shows side by side: they come as one file. A young garden has flowers of the first kinds alone. */
const TOGETHER: Record<string, RegExp> = {
  flowers1: /^(main\/q\d|flower\/icon\/40011)/,
  flowers2: /^flower\/icon\/40012/,
  flowers3: /^flower\/icon\/40013/,
  flowers4: /^flower\/icon\/4001[4-9]/,
  book: /^handbook\/card\//,
  guild: /^(guild\/guild_(man|bg_|level)|item\/guild|wordImg\/\w+\/guild_btn_(close|notice))/,
};
/** Lists show these in about that size (px), and have copies of their own. */
const SMALLER: Record<string, [pictures: RegExp, size: number]> = {
  book: [/^handbook\/flower\//, 176],
  seeds: [/^item\/4001\d+\.png$/, 64],
};

async function draw(path: string, page: string, { width, height, room = [0, 0, 0, 0], draw }: LoosePicture, scale = 1) {
  const [left, top, right, bottom] = room;
  const [wide, high] = [(width + left + right) * scale, (height + top + bottom) * scale];
  const drawn = await raster(svg(wide, high, at(left * scale, top * scale, draw(), scale)));
  return { path, page, drawn, left: 0, top: 0, width: wide, height: high } satisfies MapPicture;
}

/** The pictures of screens that share pages. Each is a file of its own as well: it may be asked for before the pages are known. */
export function drawScreenPictures(): Promise<MapPicture[]> {
  const drawn = Object.entries(PICTURES).flatMap(([path, picture]) => [
    ...Object.entries(TOGETHER).flatMap(([page, paths]) => (paths.test(path) ? draw(path, page, picture) : [])),
    ...Object.entries(SMALLER).flatMap(([page, [paths, size]]) =>
      paths.test(path) ? draw(SMALL + path, page, picture, size / picture.width) : [],
    ),
  ]);
  return Promise.all(drawn);
}
