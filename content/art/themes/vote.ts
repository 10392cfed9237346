import { C } from '../colours';
import { hi, lo } from '../softShapes';
import { at, bothSides, oval, type Shapes, shape } from '../svg';
import { theme } from '../theme';

/** A bow with two ends. */
const bow = (tone: string, alpha = 1): Shapes => [
  bothSides((s) => [
    shape(`M${s * 2} 4L${s * 15} 24L${s * 6} 22L${s * 2} 30L${s * -3} 6Z`, lo(tone, 0.08), alpha),
    shape(`M0 0C${s * 8} -16 ${s * 26} -16 ${s * 25} 0C${s * 26} 13 ${s * 8} 12 0 0Z`, tone, alpha),
  ]),
  oval(0, 0, 6, 6.5, hi(tone, 0.5), alpha),
];
export const vote = theme('vote', {
  stripes: ['#F788AC', '#B9A0EE'],
  charm: (i) => at(0, -3, bow(i % 2 ? '#FFF3DC' : C.honey), 0.62),
  beam: ['粉颊', '紫雾', '粉云', '紫烟'],
  tint: ['#FFF3F6', '#F8DCEA'],
  mark: (i) => bow(i % 2 ? '#FFFFFF' : '#F6BFD6', i % 2 ? 0.8 : 0.5),
});
