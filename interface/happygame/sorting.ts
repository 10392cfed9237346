// Cups of flowers that are poured onto their like.
import { CUP, cupBack, cupFront, cupLight, cupVase } from '../../content/art/park/sorting';
import * as art from '../../content/art/widgets';
import { btn_video_common2 } from '../common';
import { buttonOf, component, decor, image, loader, series, text, use } from '../dsl';
import { SCREEN } from '../kit/surfaces';
import { background, clockBox, exit, getReady, goal } from './parts';

const MID = 375;
const [OPEN, FINISHED] = [0, 1];
/** Where a flower lies; the first is at the bottom. */
const FIRST = { x: CUP.width / 2, y: 302, step: 43 };
export const hg_cItem = buttonOf(
  { status: ['open', 'finished'], choose: ['no', 'yes'] },
  {
    ...decor(
      image(cupLight)
        .at(CUP.width / 2, CUP.height / 2)
        .on('choose', 1),
      image(cupBack).box(0, 0).on('status', OPEN),
    ),
    ...series('flower', 1, 7, (i) => loader(64).at(FIRST.x, FIRST.y - i * FIRST.step)),
    ...decor(image(cupFront).box(0, 0).on('status', OPEN)),
    flower: loader(190, 210).at(CUP.width / 2, 116),
    ...decor(image(cupVase).box(0, 0).on('status', FINISHED)),
  },
  { ...CUP, button: { downScale: 1 } },
);

const ROUNDS = [0, 1, 2];
const LEVELS = 4;
/** Rounds that are won have their light; on the last page the number of the level stands there. */
export const happyGameComposeView = component(
  { status: ['first', 'second', 'third', 'won', 'level'] },
  {
    bgLoader: background(),
    ...exit,
    ...clockBox(),
    ...goal('parkGoal_cups', 380),
    ...decor(
      image(art.notice).at(120, 76, 160, 52),
      ...ROUNDS.flatMap((round) => [
        image(art.pip(false))
          .at(76 + round * 44, 76, 26, 26)
          .on(
            'status',
            [0, 1, 2, 3].filter((page) => page <= round),
          ),
        image(art.pip(true, '#FFC857'))
          .at(76 + round * 44, 76, 26, 26)
          .on(
            'status',
            [1, 2, 3].filter((page) => page > round),
          ),
      ]),
    ),
    levelLab: text('middle', '', '#FFFFFF').at(120, 76, 140).on('status', LEVELS),
    itemView: use(component({}, {}, { width: 750, height: 960 }))
      .with({ scale: [1.1, 1.1], pivot: [0.5, 0.5] })
      .box(0, 222),
    btn_video: use(btn_video_common2).at(MID, 1210),
    ...getReady,
  },
  SCREEN,
);
