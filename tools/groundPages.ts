import { range } from '../content/art/softShapes';
import { svg } from '../content/art/svg';
import { ground } from '../content/garden/ground';
import { SEEN } from '../content/garden/land';
import { hashOf } from './files';
import type { MapPage } from './mapPages';
import { type Pixels, renew } from './pictureFiles';
import { cut, paint } from './pictures';

/** The ground is cut into pieces, of which up to four lie on a page. */
const PIECE = { width: 512, height: 480 };
const SIDE = 2;
const COLUMNS = Math.ceil(SEEN.width / PIECE.width);
const ROWS = Math.ceil(SEEN.height / PIECE.height);

/** The pieces of the ground, row by row. */
export const groundPieces = range(COLUMNS * ROWS, (i) => ({
  column: i % COLUMNS,
  row: Math.floor(i / COLUMNS),
  name: `${String(i + 1).padStart(2, '0')}.jpg`,
}));

/** The pages of the ground. A piece has the same neighbours there as on the map, so that no seam can show. */
export async function buildGround(folder: string): Promise<MapPage[]> {
  const text = svg(COLUMNS * PIECE.width, ROWS * PIECE.height, ground());
  let painted: Promise<Pixels> | undefined;
  const first = groundPieces.filter(({ column, row }) => column % SIDE === 0 && row % SIDE === 0);
  const pages = await Promise.all(
    first.map(async (corner, i) => {
      const file = `map/pages/ground${i + 1}.jpg`;
      const [left, top] = [corner.column * PIECE.width, corner.row * PIECE.height];
      const width = Math.min(SIDE, COLUMNS - corner.column) * PIECE.width;
      const height = Math.min(SIDE, ROWS - corner.row) * PIECE.height;
      const frames: MapPage['frames'] = {};
      for (const { column, row, name } of groundPieces) {
        const [x, y] = [column * PIECE.width - left, row * PIECE.height - top];
        if (x < 0 || y < 0 || x >= width || y >= height) continue;
        frames[folder + name] = { x, y, w: PIECE.width, h: PIECE.height };
      }
      await renew(file, hashOf(text), async () => {
        painted ??= paint(text);
        return cut(await painted, left, top, width, height);
      });
      return { file, frames, offMiddle: Math.abs(left + width / 2 - SEEN.width / 2) };
    }),
  );
  // The garden opens with a view of its middle: that comes first.
  return pages.sort((a, b) => a.offMiddle - b.offMiddle).map(({ file, frames }) => ({ file, frames }));
}
