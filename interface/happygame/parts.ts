// What the games of the park have in common. A game's screen is
//
//   export const happyGameCardView = gameView({ ...exit, ...clockBox(), itemPanel: …, desLab: … });
//
// with its own parts between the picture behind them and the count-down over them.
import * as art from '../../content/art/widgets';
import { type Children, component, decor, graph, group, image, key, loader, text } from '../dsl';
import { roundButton } from '../kit/buttons';
import { icon } from '../kit/marks';
import { SCREEN, scenery } from '../kit/surfaces';

const MID = 375;
/** Things that shrink, grow or turn do it round their middle. */
export const MIDDLE = { pivot: [0.5, 0.5] };

const word = (words: string) =>
  image(art.wordPicture(words, 'petal', 200))
    .with(MIDDLE)
    .at(MID, 600)
    .hidden();
/** Three, two, one: it lies over all that could be pressed. */
export const getReady = {
  blackRect: graph(SCREEN.width, SCREEN.height, '#2B2118', 0.45).box(0, 0).hidden(),
  img_begin: loader(560, 200).with(MIDDLE).at(MID, 600).hidden(),
  img_3: word('3'),
  img_2: word('2'),
  img_1: word('1'),
  timeBox: group(['img_begin', 'img_3', 'img_2', 'img_1']).hidden(),
};

/** Leaves the game. */
export const exitButton = () => roundButton(76, 'petal', 'cross').at(688, 76);
export const exit = { btn_exit: exitButton() };

const clockParts = (cx: number, cy: number) => ({
  timeBg: image(art.notice).at(cx, cy, 220, 52),
  timeSign: icon('clock', 40).at(cx - 78, cy),
  timeLab: text('middle', '00:00:00', '#FFFFFF').at(cx + 18, cy, 150),
});
/** The time that is left. */
export const clock = (cx = MID, cy = 76) => clockParts(cx, cy);
/** The same for games that hide it. */
export const clockBox = (cx = MID, cy = 76) => ({
  ...clockParts(cx, cy),
  limitBox: group(['timeBg', 'timeSign', 'timeLab']),
});

/** What the player is to do, in one short line under the clock. */
export const goal = (words: Parameters<typeof key>[0], width: number) =>
  decor(image(art.notice).at(MID, 142, width, 40), text('sign', key(words), '#FFFFFF').at(MID, 142, width - 24));

/** Where the game puts the picture behind all. */
export const background = () => scenery();
export const gameView = <P extends Children>(parts: P) =>
  component({}, { bgLoader: background(), ...parts, ...getReady }, SCREEN);
