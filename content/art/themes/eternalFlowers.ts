import { C } from '../colours';
import { kept } from '../eternalFlowerPictures';
import { ITEMS } from '../items';
import { plump, posy, range, star } from '../softShapes';
import { fade, glow } from '../surfaces';
import { at, each, oval, rect } from '../svg';
import { STRIP, theme } from '../theme';

export const eternalFlowers = theme('eternalFlowers', {
  stripes: ['#A488E4', '#FFF7F2'],
  charm: (i) => [plump('M0 -12L8 0L0 14L-8 0Z', i % 2 ? '#CFE9FB' : '#FFD3E2', 3), oval(-2.5, -3, 2, 3, C.white, 0.9)],
  beam: ['紫雾', '粉云', '碧落', '星语'],
  tint: ['#F8F2FF', '#E2D4F8'],
  mark: (i) => posy(i % 2 ? 10 : 14, i % 2 ? '#F3EAFE' : '#D9C6F4', C.white),
  view: {
    sky: ['#7A70CC', '#F9CBD3'],
    scene: () => [
      oval(349, 110, 250, 120, glow('#FFF3DC', 0.8)),
      range(30, (i) => star((i * 137) % STRIP.width, 52 + ((i * 47) % 86), 2.6 + (i % 3) * 1.4, '#FFF6D0')),
      each(['紫雾', '粉云', '晚霞', '碧落', '粉颊', '星河'], (name, i) =>
        at(
          [58, 152, 242, 452, 542, 638][i],
          [146, 148, 152, 160, 162, 158][i],
          kept(name, [0.5, 0.45, 0.41, 0.41, 0.45, 0.5][i]),
        ),
      ),
    ],
    ground: {
      tones: ['#FFFFFF', '#E9DCFB'],
      waves: 16,
      depth: 13,
      edge: (i) => [
        oval(0, 2, 4, 4, '#CDB7F0'),
        i === 7 && [at(6, -40, ITEMS.brush(), 0.86), at(62, -24, ITEMS.petals(), 0.5)],
      ],
    },
  },
  foot: () => [
    rect(0, 128, STRIP.width, 30, 0, fade('#E9C39A', '#C8925F')),
    rect(0, 126, STRIP.width, 6, 3, '#F7E3C8'),
    each(['粉颊', '蓝铃', '秋樱', '紫雾', '绯霞', '初雪'], (name, i) =>
      at(62 + i * 115, 132, kept(name, 0.56 + (i % 2) * 0.06)),
    ),
  ],
});
