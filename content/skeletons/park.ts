import { C, HUE } from '../art/colours';
import { at, lettering } from '../art/svg';
import { type DrawnSkeleton, through } from './drawing';
import { burst, congratulation, effect, petal, shockwave, sparks } from './effects';

/** What equals finds itself: a ring of light, and petals. */
const match = (size: number) => (duration: number) => [
  shockwave(duration, 62 * size, '#FFF3B0'),
  ...burst(duration, 8, 74 * size, (i) => at(0, 0, petal(i), 0.8 * size)),
];
const RING = [0, 1, 2, 3, 4, 5].map((i) => [70 * Math.sin(i), 46 * Math.cos(i * 2), 11 + (i % 3) * 3] as const);
const words = (text: string) =>
  lettering(
    0,
    36,
    104,
    text,
    C.white,
    `stroke="${HUE.petal.rim}" stroke-width="18" stroke-linejoin="round" paint-order="stroke"`,
  );

/** The effects of the games in the happy park. */
export const parkEffects: Record<string, DrawnSkeleton> = {
  tx_Xmas_02: effect(700, match(1.2), 'idle'),
  tx_xiaoyouxi_02: effect(500, match(0.8)),
  tx_xiaoyouxi_03: effect(900, match(1.6)),
  // The next level.
  tx_xiaoyouxi_04cn: effect(1500, (duration) => [
    ...burst(duration, 14, 250, (i) => at(0, 0, petal(i), 1.4)),
    {
      art: words('下一关'),
      scale: through(duration, [0, 0, 0], [0.2, 1.15, 1.15], [0.3, 1, 1], [0.85, 1, 1], [1, 0, 0]),
    },
  ]),
  // They go on as long as a round takes.
  tx_xiaoyouxi_05: effect(1800, (duration) => sparks(duration, RING, '#FFFFFF')),
  tx_xiaoyouxi_07: effect(1800, (duration) => sparks(duration, RING, '#FFF3B0')),
  tx_xiaoyouxi_06: effect(1500, congratulation),
};
