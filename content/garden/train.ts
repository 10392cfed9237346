// The market train, which runs down-left.
import { C } from '../art/colours';
import { box, disc } from '../art/items';
import { bunch, hi, lo, path, plump, posy } from '../art/softShapes';
import { at, each, line, shape } from '../art/svg';
import { block, footShadow, GLASS, iso, slab, wall } from './solids';

const IRON = '#8A6B58';
const sitting = (x: number, y: number, w: number, h: number, round: number) => box(x - w / 2, y - h, w, h, round);

const chassis = (length: number) =>
  footShadow(2, length) +
  slab(block(1.5, length, 0.2), 8, 9, IRON) +
  wall(
    'R',
    0.85,
    (length - 0.3) / 2,
    0,
    each([1, 3, 5], (i) => {
      const x = ((length - 0.3) * 32 * i) / 6;
      return plump(disc(x, -11, 11), '#7A5A48', 2.5) + shape(disc(x, -11, 4.5), C.honey);
    }),
  );

const wagon = (y: number, c: string, colors: string[]) =>
  at(...iso(0, y), [
    chassis(3.9),
    slab(block(1.7, 3.7, 0.3), 17, 26, c, lo(C.soil, 0.1)),
    wall('R', 0.85, 1.85, 17, shape(sitting(59, -9, 112, 5, 2), hi(c, 0.5))),
    each([-1.3, -0.45, 0.45, 1.3], (v, i) => [
      bunch(...iso(-0.3, v, 48), 17, colors[i % 3]),
      bunch(...iso(0.35, v + 0.2, 46), 16, colors[(i + 1) % 3]),
    ]),
  ]);

const engine = () =>
  at(...iso(0, 3.1), [
    chassis(4.6),
    slab(block(1.8, 1.7, 0.25, 0, -1.3), 17, 66, C.petal),
    wall(
      'R',
      0.9,
      -0.75,
      17,
      shape(sitting(24, -24, 32, 30, 7), C.cream),
      plump(sitting(24, -27, 24, 23, 5), GLASS, 2.5),
    ),
    slab(block(2.2, 2.1, 0.3, 0, -1.3), 83, 8, C.honey, hi(C.honey, 0.4)),
    slab(block(1.45, 2.6, 0.5, 0, 0.85), 17, 38, C.coral, hi(C.coral, 0.35)),
    at(...iso(0, 1.4, 54), plump('M-9 2V-22H9V2C4 5-4 5-9 2Z', IRON, 3) + plump(disc(0, -23, 14, 7), C.honey, 2.5)),
    wall('L', -0.72, 2.15, 17, plump(disc(23, -19, 15), C.cream, 2.5), at(23, -19, posy(8, C.petal))),
    slab(block(1.6, 0.5, 0.2, 0, 2.35), 8, 8, C.honey),
  ]);

export const train = () =>
  line(path(iso(0, -8.4, 20), iso(0, 4, 20)), IRON, 7) +
  wagon(-6.1, C.lilac, [C.petal, C.cream, C.honey]) +
  wagon(-1.7, '#8CCB8A', [C.coral, C.lilac, C.cream]) +
  engine();
