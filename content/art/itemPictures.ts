// Things, flowers and vases as pictures of their own, by the paths under which the game looks for them.
import { flowerOfKind, vaseId } from '../tables/flowers';
import { TASK_ICONS } from '../tables/tasks';
import { HUE } from './colours';
import { packet } from './flowerForms';
import { FLOWERS } from './flowerKinds';
import { head, stemmed } from './flowers';
import { icon } from './icons';
import { ITEMS } from './items';
import type { Picture } from './picture';
import { cushion, glow, veil } from './surfaces';
import { at, each, oval, type Shapes, shape } from './svg';
import { VASES, vase } from './vases';
import { plateLeaves, qualityFrame } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** Shapes round the middle of a square. */
const square = (size: number, draw: () => Shapes, y = size / 2): Drawing => ({
  width: size,
  height: size,
  draw: () => at(size / 2, y, draw()),
});
const all = <T>(list: readonly T[], draw: (one: T, i: number) => [path: string, picture: Drawing][]) =>
  Object.fromEntries(list.flatMap(draw));

/** Rays that turn slowly behind a new level. */
const rays = () =>
  each(12, (i) => at(0, 0, shape('M0 0L-46 -290H46Z', veil(0, 0.55, HUE.honey.light)), 1, (i * 360) / 12));

/** The leafy plate under the title of a dialog. */
const titlePlate: Drawing = {
  width: 376,
  height: 92,
  room: [8, 8, 8, 16],
  draw: () => [
    at(88, 4, plateLeaves.draw(), 1, 0, -1),
    at(288, 4, plateLeaves.draw()),
    cushion(48, 0, 280, 88, 44, 'leaf'),
  ],
};

export const itemPictures: Record<string, Drawing> = {
  ...all(Object.entries(ITEMS), ([name, draw]) => [[`item/${name}.png`, square(112, draw)]]),
  ...all(FLOWERS, (flower, kind) => {
    const id = flowerOfKind(kind);
    return [
      [`flower/icon/${id}.png`, square(112, () => head(flower, 48))],
      [`handbook/flower/${id}fg.png`, square(200, () => stemmed(flower, { size: 60, length: 118, thick: 6 }), 194)],
      [`item/${id}.png`, square(176, () => packet(flower))],
    ];
  }),
  ...all(VASES, (one, i) => {
    const draw = () => [vase(one).back, vase(one).front];
    return [[`handbook/vase/${vaseId(i)}fs.png`, square(150, draw, 140)]];
  }),
  ...all([1, 2, 3, 4, 5], (quality) => [[`main/q${quality}.png`, qualityFrame(144, quality)]]),
  ...all(TASK_ICONS, (name) => [[`taskIcon/${name}.png`, square(100, () => icon(name))]]),
  ...all(['alert_head', 'title_rob2', 'title_dadAduror2'], (name) => [[`paneltitle/${name}.png`, titlePlate]]),
  'main/title.png': titlePlate,
  'panelbg/levelupGlow.png': square(580, rays),
  'panelbg/Light2.png': square(400, () => oval(0, 0, 200, 200, glow('#FFF6B0', 0.9))),
};
