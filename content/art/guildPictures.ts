// The house of the guild: what one sees there, the signs of its rooms, and the marks of the ranking.
import { guildHouse } from '../garden/leagueMap';
import { bench, bush, lamp, tree } from '../garden/scenery';
import { C, HUE } from './colours';
import { head, type IconName, icon } from './icons';
import type { Picture } from './picture';
import { medal } from './rewards';
import { cloud, contact, lo, plump, posy, random } from './softShapes';
import { card, fade, glow } from './surfaces';
import { at, clip, each, line, oval, rect, type Shapes, shape } from './svg';
import { roundFace, wordPicture } from './widgets';

/**
 * Each table entry gives a size, a draw function and, where needed, margins in room. Because draw
 * is a function, a picture's shapes are put together when it is called, not while the table is
 * built.
 */
type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- the house in its garden
const GARDEN = { width: 710, height: 1114 };
/**
 * Hills, trees, meadow and tufts are measured from this height and move with it. The house, the
 * way, the bench and the flags have fixed heights, so they must be moved by hand if this changes.
 */
const HORIZON = 560;
const tufts = (): Shapes => {
  // A fresh generator for each call. Every tuft takes two values from it, x and then y, so one
  // more call to next() in the loop would move all the tufts after it.
  const next = random(11);
  return each(46, (i) => {
    const [x, y] = [next() * GARDEN.width, HORIZON + 60 + next() * 480];
    // Two of three are blades of grass; every third is a flower. The flowers go through the three
    // colours in turn: i = 3 gives honey, 6 petal and 9 cream again.
    return i % 3
      ? line(`M${x} ${y}q3-10 7-2q3-8 6 1`, i % 2 ? '#86C46F' : '#D3F0B8', 3)
      : at(x, y, posy(6, [C.cream, C.honey, C.petal][i % 9 ? ((i / 3) % 3) | 0 : 0]));
  });
};
const flags = () => [
  line('M0 330Q355 420 710 330', C.wood, 5),
  each(19, (i) => {
    const x = 20 + i * 37;
    // The rope is a quadratic curve with its control point 90 below the ends, which gives 330 +
    // 180t(1 - t) at t = x / 710. The flags use the same sum, one lower: at x = 353 the flag hangs
    // from about 376. Change the rope and this line together.
    const y = 331 + 180 * (x / 710) * (1 - x / 710);
    return plump(`M${x - 12} ${y}H${x + 12}L${x} ${y + 28}Z`, [C.petal, C.cream, C.sky, C.honey][i % 4], 3);
  }),
];
/**
 * Painted from back to front: sky, hills, meadow, trees, way, tufts, house. What comes later
 * covers what came before, so the tufts may grow on the way but not over the house.
 */
const garden = (): Shapes => [
  rect(0, 0, GARDEN.width, GARDEN.height, 0, fade('#BFE6FB', '#FFF6DE')),
  oval(355, 470, 380, 260, glow('#FFFBE0', 0.95)),
  each(4, (i) => shape(cloud([90, 590, 380, 240][i], [360, 400, 330, 440][i], 74, 24, 8), C.white, 0.8)),
  oval(130, HORIZON + 60, 330, 120, fade('#CDEBB0', '#B3DE95')),
  oval(610, HORIZON + 70, 330, 140, fade('#CDEBB0', '#B3DE95')),
  rect(0, HORIZON + 30, GARDEN.width, 600, 0, fade('#B9E59E', '#93D07F')),
  oval(355, HORIZON + 40, 460, 70, '#B9E59E'),
  each(8, (i) =>
    at(
      [40, 128, 214, 500, 590, 676, 90, 640][i],
      HORIZON + [30, 12, 4, 2, 14, 32, 66, 70][i],
      tree(i % 2 ? 'round' : 'twin', ['#8FD07A', '#FFC0D2', '#A8DD8A', '#7CC36A'][i % 4]),
      1.1,
    ),
  ),
  // The way to the door widens towards the counter.
  shape('M330 700C300 770 240 850 170 1114H560C500 850 430 770 420 700Z', fade('#F7E6C2', '#EBD2A2')),
  each(9, (i) => oval(350 + ((i * 53) % 90) - 45, 760 + i * 36, 14 + i, 6 + i / 2, '#DFC391', 0.6)),
  tufts(),
  at(366, 712, guildHouse(0), 1.32),
  at(120, 760, bush('#8FD07A', C.petal, 44)),
  at(612, 764, bush('#9AD88A', C.honey, 44)),
  at(560, 826, bench()),
  at(646, 824, lamp()),
  flags(),
];

// ---- who sits at the counter
const keeper = (): Shapes => [
  contact(150, 312, 110, 12),
  // The head comes with its shoulders: the rest of the coat goes on below them.
  shape('M53 258H247C251 280 252 300 252 320H48C48 300 49 280 53 258Z', HUE.leaf.face),
  at(150, 130, head({ hair: 'bun', tone: '#A8673F', dark: '#7F4A2C', coat: 'leaf' }), 2.1),
  at(98, 262, posy(15, C.petal)),
  at(196, 66, posy(22, C.honey, C.coral)),
];
const counter = (): Shapes => [
  rect(0, 34, 710, 216, 0, fade('#E8B67A', '#C98C50')),
  each(6, (i) => line(`M${70 + i * 116} 60V250`, lo(C.wood, 0.12), 4)),
  rect(0, 14, 710, 34, 12, '#A56A35'),
  rect(0, 4, 710, 34, 12, fade('#F9D9A6', '#E9BB80')),
];

// ---- the card at the top
const CARD = { width: 662, height: 300, room: [10, 4, 10, 16] as [number, number, number, number] };
const ownCard = (): Shapes => [card(0, 0, 662, 294), rect(16, 120, 630, 104, 20, '#FBF1DA')];
/**
 * The hill reaches down to 320, so the clip cuts it, and the sky's corners, to the window that
 * ends at 228.
 */
const emptyCard = (): Shapes => [
  card(0, 0, 662, 294),
  clip(
    '<rect x="12" y="12" width="638" height="216" rx="22"/>',
    rect(12, 12, 638, 216, 0, fade('#D5EEFC', '#FFF8E4')),
    oval(331, 250, 420, 70, '#B9E59E'),
    each(3, (i) => at([150, 331, 512][i], 206, guildHouse([2, 1, 3][i]), [0.62, 0.74, 0.62][i])),
  ),
];

// ---- signs
const SETTINGS: IconName[] = ['mail', 'book', 'horn', 'star', 'crown', 'diary', 'guide'];
const sign = (name: IconName): Drawing => ({ width: 100, height: 100, draw: () => at(50, 50, icon(name)) });
/**
 * Takes over just these three fields, so any other field of the medal, its margins included, stays
 * out of the table.
 */
const place = (n: 1 | 2 | 3): Drawing => {
  const { width, height, draw } = medal(n);
  return { width, height, draw };
};
/**
 * Face and edge of each card. The order counts: the first pair becomes rank_bg1, the last
 * rank_bg3.
 */
const PLACE_TONES = [
  ['#FFF3C9', '#E9BE5A'],
  ['#EAF3FB', '#A9C3DC'],
  ['#FCE7D2', '#D9A06E'],
];

/**
 * The keys are the paths of the pictures. Numbered names come from positions in their lists, so
 * putting a new sign before 'mail' would shift every guild_icon number by one.
 */
export const guildPictures: Record<string, Drawing> = {
  'panelbg/longguild.jpg': { ...GARDEN, draw: garden },
  'guild/guild_man.png': { width: 300, height: 320, draw: keeper },
  'guild/guild_bg_table.png': { width: 710, height: 250, draw: counter },
  'guild/guild_bg_guild.png': { ...CARD, draw: ownCard },
  'guild/guild_bg_noguild.png': { ...CARD, draw: emptyCard },
  ...Object.fromEntries(SETTINGS.map((name, i) => [`guild/guild_icon_${i + 1}.png`, sign(name)])),
  ...Object.fromEntries(([1, 2, 3] as const).map((n) => [`main/rank_icon${n}.png`, place(n)])),
  ...Object.fromEntries(
    PLACE_TONES.map(([tone, edge], i) => [
      `main/rank_bg${i + 1}.png`,
      { width: 662, height: 128, room: CARD.room, draw: () => card(0, 0, 662, 128, 28, tone, edge) },
    ]),
  ),
  'wordImg/cn/guild_btn_close.png': roundFace(76, 'petal', 'cross'),
  'wordImg/cn/guild_btn_notice.png': wordPicture('公告', 'cream', 30),
};
