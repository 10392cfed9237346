import { bush } from '../../garden/scenery';
import { C } from '../colours';
import { plump, posy } from '../softShapes';
import { at, each, line, oval, type Shapes, shape } from '../svg';
import { grown, theme } from '../theme';

const sprig = (tone: string): Shapes => [
  line('M0 20Q2 4 0 -8', tone, 3.5),
  each([-48, 0, 48], (turn) => at(0, turn ? 6 : -4, shape('M0 0C-9 -7 -7 -19 0 -24C7 -19 9 -7 0 0Z', tone), 1, turn)),
];
const flag = (tone: string): Shapes => [
  line('M0 0V-92', '#C08E5E', 6),
  plump('M3 -90Q26 -98 52 -86L40 -70L52 -54Q26 -64 3 -56Z', tone, 4),
  at(22, -74, posy(7, C.white)),
];

/** All pages of the guild and its league. Their awnings say what each is for. */
export const guild = theme('guild', {
  stripes: ['#6FBB5F', '#FFF6E2'],
  beam: ['粉颊', '晴天', '蓝铃', '初雪'],
  tint: ['#F7FBEA', '#DFF0C8'],
  mark: (i) => sprig(i % 2 ? '#FFFFFF' : '#CDE6B0'),
  foot: () => [
    oval(349, 180, 470, 60, '#B4E08A'),
    each([196, 502], (x, i) => at(x, 144, flag(i ? C.honey : C.petal), 1, 0, i ? -1 : 1)),
    each([30, 132, 560, 668], (x, i) => at(x, 146, bush('#93D07C', [C.petal, C.honey, C.white, C.lilac][i], 36))),
    grown(['晴天', '粉颊', '蓝铃', '初雪'], [78, 252, 300, 349, 398, 446, 618], 28, 44, 148),
    shape('M0 146H698V150H0Z', '#9FD27C'),
  ],
});
