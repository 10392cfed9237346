// What rewards and ranks need beside the plain widgets: stamps, medals, the steps of a podium, a chest that stands open.
import { C, HUE, type Hue } from './colours';
import { icon } from './icons';
import { type Picture, shared } from './picture';
import { plump, star } from './softShapes';
import { card, fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, each, lettering, oval, rect, type Shapes, shape } from './svg';

/** Words that are stamped over what is done: taken, sold, reached. */
export function stamp(words: string, hue: Hue = 'leaf'): Picture {
  const { rim, edge } = HUE[hue];
  const width = [...words].length * 28 + 40;
  return shared(
    `stamp_${words}_${hue}`,
    width,
    64,
    () =>
      at(
        width / 2,
        32,
        [
          rect(-width / 2 + 6, -24, width - 12, 48, 16, C.paper, 0.9),
          shape(frame(width - 12, 48, 16) + frame(width - 22, 38, 11), edge || C.off, 'fill-rule="evenodd"'),
          lettering(0, 10, 28, words, rim || C.off),
        ],
        1,
        -6,
      ),
    { room: [4, 8, 4, 8] },
  );
}
const frame = (w: number, h: number, r: number) =>
  `M${r - w / 2} ${-h / 2}h${w - 2 * r}q${r} 0 ${r} ${r}v${h - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - w}q${-r} 0 ${-r} ${-r}v${2 * r - h}q0 ${-r} ${r} ${-r}Z`;

// ---- places
type Metal = { light: string; face: string; edge: string; rim: string };
const METALS: Metal[] = [
  HUE.honey,
  { light: '#F3F7FC', face: '#C3D3E6', edge: '#8FA5C0', rim: '#5F7694' },
  { light: '#F9C9A0', face: '#E39A66', edge: '#B56B3C', rim: '#8A4B24' },
];
const RIBBONS: Hue[] = ['petal', 'sky', 'leaf'];

/** Gold, silver or bronze with its number. */
export const medal = (place: 1 | 2 | 3, size = 72) =>
  shared(`medal_${place}_${size}`, size, size, () => {
    const { light, face, edge, rim } = METALS[place - 1];
    const ribbon = HUE[RIBBONS[place - 1]];
    return at(
      size / 2,
      size / 2,
      [
        bothSides((s) => shape(`M${s * 4} 4L${s * 30} 38L${s * 18} 37L${s * 12} 48L${s * -6} 14Z`, ribbon.edge)),
        bothSides((s) => shape(`M${s * 4} 2L${s * 28} 34L${s * 17} 34L${s * 11} 44L${s * -6} 12Z`, ribbon.face)),
        oval(0, -5, 35, 35, edge),
        oval(0, -9, 35, 35, fade(light, face)),
        oval(0, -9, 26, 26, edge, 0.35),
        oval(0, -8, 25, 25, fade(face, light)),
        lettering(
          0,
          5,
          38,
          `${place}`,
          C.white,
          `stroke="${rim}" stroke-width="9" stroke-linejoin="round" paint-order="stroke"`,
        ),
        at(-16, -30, oval(0, 0, 9, 4, C.white, 0.75), 1, -35),
      ],
      size / 100,
    );
  });

/** One step of the podium. */
export const podiumStep = (place: 1 | 2 | 3, width: number, height: number): Picture =>
  shared(`podium_${place}_${width}_${height}`, width, height, () => {
    const { light, face, edge } = METALS[place - 1];
    return [
      rect(0, 10, width, height - 10, 18, edge),
      rect(0, 0, width, height - 10, 18, fade(light, face)),
      rect(10, 8, width - 20, 14, 7, C.white, 0.5),
    ];
  });

/** The player's own row among the others. */
export const ownRow = shared('card_own', 68, 72, () => card(0, 0, 68, 72, 28, '#EEF9DA', '#B3D98C'), {
  grid: [32, 32, 32, 36],
  room: [10, 4, 10, 16],
});

/** What was won lies in it until it opens. */
export const budPicture = (hue: Hue, size = 116) =>
  shared(
    `won_bud_${hue}_${size}`,
    size,
    size,
    () =>
      at(
        size / 2,
        size / 2,
        [
          shadow(oval(0, 40, 34, 9, C.ink), 5, 0.25),
          bothSides((s) => plump(`M0 40Q${s * 56} 30 ${s * 44} -18Q${s * 20} -4 0 40Z`, C.leaf, 4)),
          bothSides((s) => plump(`M0 38Q${s * 50} 22 ${s * 30} -30Q${s * 4} -34 0 38Z`, HUE[hue].face, 5)),
          plump('M0 38Q-34 6 0 -46Q34 6 0 38Z', HUE[hue].light, 5),
          plump('M-24 40Q0 22 24 40Q12 50 0 50Q-12 50 -24 40Z', C.leaf, 3),
          oval(-7, -8, 4, 14, C.white, 0.7),
        ],
        size / 112,
      ),
    { room: [8, 8, 8, 8] },
  );

// ---- boxes over a bar of points
/** Closed, shining, or open and empty. */
export const rewardBox = (state: 'closed' | 'ready' | 'taken', size = 88) =>
  shared(`reward_box_${state}_${size}`, size, size, () => at(size / 2, size / 2, boxes[state](), size / 100), {
    room: [14, 14, 14, 14],
  });
const boxes: Record<'closed' | 'ready' | 'taken', () => Shapes> = {
  closed: () => icon('chest'),
  ready: () => [
    oval(0, 0, 62, 62, glow('#FFE27A', 0.95)),
    icon('chest'),
    each(3, (i) => at([-40, 38, 30][i], [-26, -34, 26][i], star(0, 0, [9, 12, 7][i], '#FFF3B8'))),
  ],
  taken: () => [
    shadow(rect(-36, 8, 72, 32, 12, C.ink), 4, 0.16),
    shape('M-42 -4L-36 -34Q0 -46 36 -34L42 -4Z', '#8A6B45'),
    shape('M-36 -6L-31 -28Q0 -38 31 -28L36 -6Z', '#B99A70'),
    rect(-40, 0, 80, 38, 10, '#B08B5E'),
    rect(-40, -4, 80, 36, 10, fade('#E2CBA6', '#CDB084')),
    rect(-34, -4, 68, 10, 5, '#7E6141'),
    bothSides((s) => rect(s * 26 - 5, 4, 10, 28, 4, '#E8D5AE')),
    rect(-40, -4, 80, 12, 6, veil(0.25, 0)),
  ],
};
