// Tiles of flowers that grow when two equal ones meet, and the table of all that they grow into.
import { stepTiles } from '../../content/art/park/steps';
import { markSign } from '../../content/art/widgets';
import { component, decor, image, key, loader, series, text, use } from '../dsl';
import { dialog } from '../kit/frames';
import { SCREEN } from '../kit/surfaces';

const SIZE = stepTiles[0].width;
const faces = () => decor(...stepTiles.map((tile, step) => image(tile).box(0, 0).on('show', step)));
const tile = () => component({ show: stepTiles.length }, faces(), { width: SIZE, height: SIZE });
export const hg2048Item = tile();
export const hg2048InfoItem = tile();

const TABLE = { top: 330, height: 620, width: 690 };
/** Five to a row, with the way from each to the next. */
const place = (i: number) => [123 + 126 * (i % 5), TABLE.top + 240 + 210 * Math.floor(i / 5)] as const;
export const happyGame2048InfoView = component(
  {},
  {
    ...dialog(TABLE, key('CN_2377')),
    bgLoader: loader(TABLE.width - 40, 440).box(50, TABLE.top + 126),
    ...decor(text('label', key('park_grow')).at(375, TABLE.top + 90, 600)),
    ...decor(
      ...[0, 1, 2, 3, 5, 6, 7, 8].map((i) => image(markSign('right', 30, '#C9AE7C')).at(place(i)[0] + 63, place(i)[1])),
    ),
    ...series('item', 0, 10, (i) =>
      use(hg2048InfoItem)
        .with({ scale: [0.72, 0.72], pivot: [0.5, 0.5] })
        .at(...place(i)),
    ),
  },
  SCREEN,
);
