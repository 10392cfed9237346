import { C, HUE, mix } from './colours';
import { FLOWERS } from './flowerKinds';
import { head, stemmed } from './flowers';
import { awning, fade, glow, ground, leafMark, shadow, veil } from './surfaces';
import { at, each, join, lettering, oval, rect, type Shapes, shape } from './svg';

/** What turns while the game waits. */
export const turningBloom = (): Shapes => at(47.5, 45, head(FLOWERS[9], 42));

const hill = (y: number, height: number, bend: number, top: string, foot: string) =>
  shape(`M0 ${y}C180 ${y - bend} 420 ${y + bend} 750 ${y - bend * 0.4}V${y + height}H0Z`, fade(top, foot));
const cloud = (x: number, y: number, k: number) =>
  at(
    x,
    y,
    [oval(-46, 8, 44, 26, '#FFFFFF', 0.8), oval(0, -8, 52, 38, '#FFFFFF', 0.85), oval(50, 8, 46, 26, '#FFFFFF', 0.8)],
    k,
  );
const tree = (x: number, y: number, k: number, tone: string) =>
  at(
    x,
    y,
    [
      ground(0, 2, 56),
      rect(-9, -60, 18, 62, 7, C.soil),
      oval(0, -104, 62, 66, mix(tone, C.deepLeaf, 0.4)),
      oval(-8, -112, 52, 54, tone),
      oval(-22, -130, 20, 16, C.white, 0.2),
    ],
    k,
  );

/** The shop at the end of the path, with the game's name on its sign. */
const shop = (): Shapes => [
  ground(0, 6, 250, 0.2),
  rect(-190, -250, 380, 254, 18, fade('#FFF8E7', '#F3E0BD')),
  shape('M-236 -238L-150 -372H150L236 -238Z', fade('#9AD4F5', '#6FB9E6')),
  each(5, (i) =>
    shape(
      `M${-196 + i * 10} ${-262 - i * 22}H${196 - i * 10}`,
      'none',
      'stroke="#5AA6D6" stroke-width="5" opacity=".5"',
    ),
  ),
  rect(-46, -150, 92, 154, 40, HUE.wood.edge),
  rect(-38, -142, 76, 146, 34, fade('#F7AE78', '#E58850')),
  oval(22, -62, 6, 6, C.honey),
  each([-126, 126], (x) => [
    rect(x - 46, -146, 92, 84, 16, HUE.wood.edge),
    rect(x - 38, -138, 76, 68, 10, '#BFE6F8'),
    rect(x - 3, -138, 6, 68, 0, HUE.wood.edge),
    rect(x - 54, -66, 108, 26, 10, HUE.wood.face),
    each([-34, 0, 34], (dx) => at(x + dx, -74, head(FLOWERS[(x > 0 ? 3 : 24) + (dx ? 0 : 6)], 20))),
  ]),
  at(0, -226, [at(0, 8, awning(420, 62, 9, '#D9527C', '#DDBC86')), awning(420, 62, 9, HUE.petal.face, '#FFF6E2')]),
];

const bed = (y: number, k: number, from: number) =>
  each(8, (i) =>
    at(16 + i * 102 + (from % 2) * 40, y + ((i * 37) % 22), [
      ground(0, 0, 34 * k),
      stemmed(FLOWERS[(from + i * 5) % 36], { size: 44 * k, length: 78 * k, thick: 5 }),
    ]),
  );

const SUN = 150;
const land = (sun = SUN): Shapes => [
  rect(0, 0, 750, 1700, 0, fade('#9FDCF8', '#FDF6DC')),
  oval(sun, 250, 420, 420, glow('#FFF9CF', 0.9)),
  [cloud(600, 330, 1.2), cloud(160, 470, 0.9), cloud(420, 220, 0.7)],
  hill(760, 500, 60, '#CDEB9E', '#B4DE86'),
  tree(90, 830, 1.2, '#8FD07A'),
  tree(668, 812, 1.35, '#9AD67F'),
  tree(590, 800, 0.8, '#A8DD8A'),
  hill(850, 860, -40, '#BCE48C', '#8CCB6C'),
];
const beds = (): Shapes => [
  each(5, (i) => bed(1200 + i * 112 + i * i * 6, 1.05 + i * 0.18, 3 + i * 7)),
  rect(0, 0, 750, 1700, 0, veil(0.12, 0)),
];

/** The picture behind the start: a morning in the garden. The middle of its height is free for a bar and words. */
export const gardenMorning = (): Shapes =>
  join(
    land(),
    shape(
      'M330 870H420C440 1000 250 1120 330 1300C380 1420 520 1500 560 1700H150C110 1520 130 1420 170 1300C220 1140 300 1010 330 870Z',
      fade('#F8E8C4', '#EBD09C'),
    ),
    at(375, 880, shop(), 0.95),
    at(375, 510, sign()),
    beds(),
  );

/** What lies on both sides of it in a wide window, as its mirror image: the light there comes from the same sun. */
export const gardenBeside = (): Shapes => join(land(-SUN), beds());

function sign(): Shapes {
  const rim = `stroke="${HUE.leaf.rim}" stroke-width="18" stroke-linejoin="round" paint-order="stroke"`;
  return [
    shadow(rect(-250, -60, 500, 140, 60, C.ink), 12, 0.16),
    each([-1, 1], (s) => [leafMark(s * 236, 14, s * 62, 96), leafMark(s * 240, 34, s * 104, 78, '#8FD07A')]),
    rect(-250, -72, 500, 140, 66, HUE.leaf.edge),
    rect(-250, -80, 500, 136, 66, fade(HUE.leaf.light, HUE.leaf.face)),
    rect(-236, -72, 472, 62, 32, veil(0.5, 0.1)),
    lettering(0, 14, 76, 'Bloomwick', C.white, rim),
    at(-214, -72, head(FLOWERS[9], 40)),
    at(236, 52, head(FLOWERS[3], 34)),
    at(200, 66, head(FLOWERS[20], 24)),
  ];
}
