// The league of the guilds: the map's tiles and signs, the tiers, the boxes, the helpers.
import { guildHouse, valleyTiles } from '../garden/leagueMap';
import { C, HUE, type Hue } from './colours';
import { icon } from './icons';
import { itemPictures } from './itemPictures';
import { disc } from './items';
import { type Picture, shared } from './picture';
import { medal } from './rewards';
import { FACES } from './rolePictures';
import { plump, posy, star, upright } from './softShapes';
import { card, cell, cushion, fade, glow, shadow } from './surfaces';
import { at, bothSides, each, lettering, line, oval, rect, type Shapes, shape } from './svg';
import { iconPicture, wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'part' | 'draw'>;

/** Bronze, silver, gold and diamond. */
export const TIERS: readonly { hue: Hue; light: string; face: string; edge: string }[] = [
  { hue: 'wood', light: '#F9C9A0', face: '#E39A66', edge: '#B56B3C' },
  { hue: 'sky', light: '#F4F8FD', face: '#BFD2E8', edge: '#8AA3C4' },
  { hue: 'honey', light: '#FFE79B', face: '#FFC247', edge: '#D9902B' },
  { hue: 'lilac', light: '#DFF6FF', face: '#8FDCF2', edge: '#4FA9D6' },
];

// ---- signs of the map
const SIGN = { grid: [32, 32, 32, 36] as const, room: [10, 4, 10, 16] as const };
/** The plate under a guild's name. */
export const zone = (hue: 'cream' | 'honey'): Picture =>
  shared(
    `league_name_${hue}`,
    250,
    62,
    () => (hue === 'cream' ? card(0, 0, 250, 62, 28) : card(0, 0, 250, 62, 28, '#FFF1C4', '#E9B94E')),
    { room: [...SIGN.room] },
  );
const arrow = (isUp: boolean) =>
  shared(`league_${isUp ? 'up' : 'down'}`, 40, 44, () => {
    const t = HUE[isUp ? 'leaf' : 'petal'];
    const d = 'M0 -20L19 2H9V19H-9V2H-19Z';
    return at(20, 22, [plump(d, t.edge, 8), plump(d, t.face, 3)], 0.9, isUp ? 0 : 180);
  });
export const risingSign = arrow(true);
export const sinkingSign = arrow(false);
/** Hangs at the house of the own guild. */
export const wayIn = shared(
  'league_way_in',
  120,
  52,
  () => [
    cushion(0, 0, 120, 46, 23, 'leaf', { edge: 5 }),
    at(24, 21, icon('guild'), 0.3),
    rimmed(72, 30, 24, '进入', 'leaf'),
  ],
  { room: [8, 4, 8, 14] },
);

const rimmed = (x: number, y: number, size: number, words: string, hue: Hue) =>
  lettering(
    x,
    y,
    size,
    words,
    C.white,
    `stroke="${HUE[hue].rim}" stroke-width="${size * 0.18}" stroke-linejoin="round" paint-order="stroke"`,
  );

// ---- the task board
/** The card of a golden task. */
export const goldCard = shared('league_card_gold', 68, 72, () => card(0, 0, 68, 72, 28, '#FFF1C4', '#E9B94E'), {
  grid: [32, 32, 32, 36],
  room: [10, 4, 10, 16],
});
/** Lies over the card that is chosen. */
export const chosenFrame = shared(
  'league_card_chosen',
  68,
  72,
  () => line('M28 3H40A25 25 0 0 1 65 28V42A25 25 0 0 1 40 67H28A25 25 0 0 1 3 42V28A25 25 0 0 1 28 3Z', C.leaf, 7),
  { grid: [32, 32, 32, 36], room: [4, 4, 4, 4] },
);

// ---- tiers
/** A shield with a flower, the finer the higher the tier. */
const badge = (tier: number): Shapes => {
  const { light, face, edge } = TIERS[tier - 1];
  const shield = 'M0 -44C16 -34 30 -32 40 -32C42 4 30 32 0 46C-30 32 -42 4 -40 -32C-30 -32 -16 -34 0 -44Z';
  return [
    tier > 2 && oval(0, 0, 60, 60, glow('#FFF0B0', 0.8)),
    tier > 1 &&
      bothSides((side) =>
        each(4, (i) =>
          at(
            side * (36 + i * 3 - (i > 2 ? 7 : 0)),
            30 - i * 17,
            oval(0, 0, 6, 12, i % 2 ? C.leaf : C.deepLeaf),
            1,
            side * (60 - i * 22),
          ),
        ),
      ),
    at(0, 4, shape(shield, edge)),
    shape(shield, fade(light, face)),
    at(0, -1, line(shield, C.white, 3, 'opacity=".7"'), 0.82),
    at(0, -2, posy(20, tier === 4 ? '#5AB6E6' : edge, light)),
    tier === 4 && each([-24, 0, 24], (x, i) => at(x, [-44, -54, -44][i], star(0, 0, i === 1 ? 12 : 9, C.honey))),
  ];
};
/** The back of a row about a tier. */
const tierRow = (tier: number): Shapes => {
  const { light, face, edge } = TIERS[tier - 1];
  return [
    shadow(rect(4, 8, 292, 252, 30, C.ink), 5, 0.16),
    rect(0, 6, 300, 254, 30, edge),
    rect(0, 0, 300, 254, 30, fade(light, face)),
    rect(10, 10, 280, 234, 24, C.white, 0.35),
    each(5, (i) => at(34 + i * 58, 226 - (i % 2) * 8, posy(9, C.white, light))),
  ];
};
/** A chest in the colours of a tier. */
const chest = (tier: number): Shapes => {
  const { light, face, edge } = TIERS[tier - 1];
  return [
    tier > 2 && oval(0, 0, 60, 58, glow('#FFF0B0', 0.9)),
    oval(0, 38, 46, 8, C.ink, 0.14),
    plump('M-44-8C-44-36-30-42 0-42S44-36 44-8Z', face, 4),
    rect(-44, -10, 88, 48, 10, edge),
    rect(-44, -10, 88, 42, 10, fade(light, face)),
    bothSides((side) => rect(side * 28 - 6, -36, 12, 68, 4, edge, 0.7)),
    rect(-46, -14, 92, 10, 5, light),
    plump(upright(0, 14, 26, 30, 8), C.honey, 3),
    oval(0, -2, 4, 5, C.bark),
    rect(-2, -2, 4, 9, 2, C.bark),
  ];
};

// ---- the helpers whom a guild can hire
const HELPERS = { helper_1: ['npc_04', 'leaf'], helper_2: ['npc_05', 'petal'] } as const;

const centred = (size: number, draw: () => Shapes, scale = size / 100): Drawing => ({
  width: size,
  height: size,
  draw: () => at(size / 2, size / 2, draw(), scale),
});
const named = <T>(list: readonly T[], draw: (one: T) => [path: string, drawing: Drawing]) =>
  Object.fromEntries(list.map(draw));
const four = [1, 2, 3, 4] as const;
const number = (place: number): Drawing =>
  place <= 3
    ? medal(place as 1 | 2 | 3, 72)
    : centred(72, () => [
        shape(disc(0, 3, 30), HUE.wood.edge),
        shape(disc(0, -2, 30), fade(HUE.wood.light, HUE.wood.face)),
        rimmed(0, 13, 40, `${place}`, 'wood'),
      ]);

export const leaguePictures: Record<string, Drawing> = {
  ...Object.fromEntries(valleyTiles.map((tile, i) => [`guild/map_${i + 1}.jpg`, tile])),
  ...named([1, 2, 3, 4, 5], (place) => [`guild/${place}.png`, number(place)]),
  ...named([1, 2, 3, 4, 5], (place) => [
    `guild/house${place}.png`,
    { width: 130, height: 130, draw: () => at(62, 98, guildHouse(place - 1), 0.45) },
  ]),
  ...named(four, (tier) => [`guild/guild_level_icon${tier}.png`, centred(120, () => badge(tier), 1.05)]),
  ...named(four, (tier) => [
    `guild/guild_rank_top_bg${tier}.png`,
    { width: 300, height: 264, draw: () => tierRow(tier) },
  ]),
  ...named(four, (tier) => [`guild/box_${tier}.png`, centred(120, () => chest(tier), 1.1)]),
  ...named(Object.entries(HELPERS), ([name, [who, hue]]) => [
    `guild/${name}.png`,
    { width: 120, height: 128, draw: () => [cell(60, 60, 112, hue), at(60, 56, FACES[who], 0.86)] },
  ]),
  'wordImg/cn/guild_match_flower.png': iconPicture('stall', 100),
  'wordImg/cn/guild_match_task.png': iconPicture('task', 100),
  'wordImg/cn/guild_match_reward.png': iconPicture('chest', 100),
  'wordImg/cn/guild_match_result.png': iconPicture('trophy', 100),
  'wordImg/cn/guild_match_jj.png': wordPicture('晋级', 'leaf', 34),
  'wordImg/cn/guild_match_dj.png': wordPicture('降级', 'petal', 34),
  'wordImg/cn/guild_reward_des.png': wordPicture('打开宝箱，赢取珍贵奖励', 'honey', 28),
  'paneltitle/title_guild2.png': itemPictures['paneltitle/title_guild1.png'],
};
