// The yard of the gardeners on the day on which nobody has to work.
import { lamp, tree } from '../garden/scenery';
import { C, HUE } from './colours';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { ITEMS } from './items';
import type { Picture } from './picture';
import { bunch, cloud, contact, posy } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

const [WIDTH, HEIGHT] = [1010, 1734];
const MID = WIDTH / 2;

/** Flags on a line between two trees. */
const flags = (): Shapes => [
  line(`M-20 330Q${MID} 560 ${WIDTH + 20} 330`, '#B98A5E', 6),
  each(13, (i) => {
    const t = (i + 0.5) / 13;
    const y = 330 + 460 * t * (1 - t);
    return at(
      -20 + (WIDTH + 40) * t,
      y,
      shape('M-26 0H26L0 58Z', [C.petal, C.honey, C.sky, C.leaf][i % 4]),
      1,
      (0.5 - t) * 34,
    );
  }),
];
/** The shed, whose wide door stands open. */
const shed = (): Shapes => [
  contact(MID, 1050, 330, 50),
  rect(MID - 250, 740, 500, 310, 14, fade('#F7DCB4', '#E6B983')),
  each(7, (i) => rect(MID - 240 + i * 70, 746, 5, 300, 2, '#CF9B63', 0.5)),
  rect(MID - 150, 800, 300, 250, 18, fade('#8A5A3C', '#B27C50')),
  rect(MID - 138, 812, 276, 238, 12, fade('#5E3D2B', '#8A5A3C')),
  oval(MID, 930, 120, 130, glow('#FFE3A0', 0.8)),
  at(MID - 70, 980, ITEMS.can(), 1.25),
  at(MID + 66, 970, ITEMS.basket(), 1.4),
  shadow(shape(`M${MID - 310} 760L${MID} 580L${MID + 310} 760Z`, C.ink), 8, 0.2),
  shape(`M${MID - 310} 752L${MID} 572L${MID + 310} 752Z`, fade('#FF9F86', '#E8705C')),
  each(5, (i) => line(`M${MID - 250 + i * 50} ${752 - i * 30}H${MID + 250 - i * 50}`, '#C9523F', 5, 0.4)),
  at(MID, 690, posy(30, C.cream)),
  bothSides((s) => bunch(MID + s * 236, 1040, 62, s > 0 ? C.petal : C.honey)),
];
const yard = (): Shapes => [
  rect(0, 0, WIDTH, HEIGHT, 0, fade('#A9DDF7', '#FFF6DC')),
  oval(800, 300, 260, 260, glow('#FFF7CC', 0.95)),
  each(4, (i) => shape(cloud([150, 480, 820, 640][i], [430, 250, 520, 640][i], 120, 34, 8), C.white, 0.9)),
  oval(180, 1020, 480, 220, '#CDE9AE'),
  oval(860, 1030, 480, 220, '#BFE39C'),
  each(6, (i) =>
    at([60, 190, 300, 720, 830, 960][i], 930 + (i % 2) * 24, tree('round', ['#A8D98A', '#FFC3D2'][i % 2]), 1.6),
  ),
  rect(0, 1000, WIDTH, HEIGHT, 0, fade('#B3DF8E', '#7FC069')),
  shape(`M${MID - 110} 1040H${MID + 110}L${MID + 330} ${HEIGHT}H${MID - 330}Z`, fade('#F6E3BE', '#E6C794')),
  shed(),
  flags(),
  bothSides((s) => at(MID + s * 330, 1120, lamp(), 1.7)),
  at(MID - 250, 1190, ITEMS.pot(), 1.5),
  at(MID + 250, 1180, ITEMS.shovel(), 1.5, 20),
  oval(MID, 1560, 460, 160, veil(0, 0.3, HUE.leaf.light)),
  each(11, (i) =>
    at(
      70 + i * 87,
      HEIGHT - 180 + ((i * 53) % 40),
      stemmed(flower(['晚霞', '晴天', '红荷', '秋樱'][i % 4]), { size: 56, length: 130, thick: 6 }),
    ),
  ),
];

/** Where the flower that can be won stands. */
const FOOT = 1050;
/** It rides through the kitchen garden in a barrow full of earth. */
const ride = (): Shapes => [
  rect(0, 0, WIDTH, HEIGHT, 0, fade('#9FDCF5', '#FFF3D2')),
  oval(260, 420, 280, 280, glow('#FFF7CC', 0.95)),
  each(4, (i) => shape(cloud([150, 520, 840, 690][i], [520, 330, 470, 640][i], 120, 34, 8), C.white, 0.9)),
  each(15, (i) => [
    shape(`M${i * 72 - 30} 1010V760L${i * 72} 722L${i * 72 + 30} 760V1010Z`, fade('#FFFDF3', '#EADCC0')),
  ]),
  rect(0, 800, WIDTH, 26, 6, '#F3E6CC'),
  rect(0, 920, WIDTH, 26, 6, '#E9D9BA'),
  each(8, (i) =>
    at(
      75 + i * 123,
      1030,
      stemmed(flower(['晴天', '红绒', '泰迪'][i % 3]), { size: 62, length: 230 + (i % 3) * 40, thick: 8 }),
    ),
  ),
  rect(0, 1000, WIDTH, HEIGHT, 0, fade('#B3DF8E', '#7FC069')),
  oval(MID, 1220, 470, 130, '#E9CF9F'),
  contact(MID, 1236, 280, 40),
  bothSides((s) => line(`M${MID + s * 150} 1130L${MID + s * 178} 1226`, HUE.wood.rim, 18)),
  line(`M${MID + 200} 1088L${MID + 326} 1056`, HUE.wood.rim, 20),
  line(`M${MID + 288} 1066L${MID + 328} 1056`, C.berry, 26),
  oval(MID - 236, 1182, 58, 58, HUE.wood.rim),
  oval(MID - 236, 1182, 42, 42, fade(HUE.wood.light, HUE.wood.face)),
  oval(MID - 236, 1182, 12, 12, HUE.wood.rim),
  shape(`M${MID - 262} ${FOOT - 6}H${MID + 262}L${MID + 186} 1168H${MID - 196}Z`, fade('#7CC8F2', '#4292C6')),
  oval(MID, FOOT - 4, 262, 40, '#2B6C9E'),
  oval(MID, FOOT + 2, 240, 32, fade('#9A6A4A', '#7A5138')),
  bothSides((s) => at(MID + s * 170, FOOT + 4, bunch(0, 0, 34, s > 0 ? C.petal : C.honey))),
  each(9, (i) =>
    at(
      66 + i * 110,
      HEIGHT - 190 + ((i * 53) % 40),
      stemmed(flower(['晚霞', '晴天', '红荷', '秋樱'][i % 4]), { size: 56, length: 130, thick: 6 }),
    ),
  ),
];

export const workerPictures: Record<string, Drawing> = {
  'panelbg/bg_worker.jpg': { width: WIDTH, height: HEIGHT, draw: yard },
  'panelbg/worker_draw.jpg': { width: WIDTH, height: HEIGHT, draw: ride },
  'wordImg/cn/logo_event_05.png': wordPicture('园丁节', 'leaf', 62),
};
