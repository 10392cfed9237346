import * as art from '../content/art/widgets';
import type { TransitionData } from '../src/engine/toolkit/packageData';
import { buttonOf, component, decor, graph, image, key, LEFT, loader, rich, text, use } from './dsl';
import { SCREEN } from './kit/surfaces';

export const btn_skip_guide = buttonOf(
  {},
  {
    ...decor(image(art.notice).box(0, 0, 140, 44).keep('width')),
    desLab: text('name', key('CN_472'), '#FFFFFF').box(0, 0, 140, 44).keep('center-center'),
  },
  { width: 140, height: 44 },
);

const blink = (target: string): Omit<TransitionData, 'name'> => ({
  items: [{ target, ways: { alpha: [1, 0.4] }, ms: 400, ease: 'linear' }],
});

export const circle = component(
  {},
  { _ring: image(art.spotRing).at(70, 70) },
  { width: 140, height: 140, transitions: { bounce: blink('_ring') } },
);

export const comn_guide_dialog = component(
  { state: ['speech', 'hint'], arrowFlip: ['left', 'right'] },
  {
    ...decor(
      image(art.card).box(0, 20, 690, 226),
      image(art.plateFace())
        .box(36, -18, 220, 88)
        .on('arrowFlip', {
          xy: [
            [36, -18],
            [434, -18],
          ],
        }),
    ),
    txt_name: text('head', '', 'leaf')
      .at(146, 22, 180)
      .on('arrowFlip', { xy: [null, [454, 0]] }),
    txt_dialog: rich('body', '', undefined, { ...LEFT, lines: 3, valign: 'top' }).box(40, 84, 610, 120),
    desLab: text('tiny', '', '#9A8570', { align: 'left', autoSize: 'both' }).box(530, 202, 100, 26),
    // The hint stands beside it, towards the middle.
    btn: image(art.markSign('down', 28, '#6FBB5F'))
      .box(634, 200)
      .on('arrowFlip', { xy: [null, [40, 200]] }),
  },
  { width: 690, height: 250, transitions: { bounce: blink('btn') } },
);
export const guideDialog = component(
  { status: ['left', 'right'] },
  {
    bg: graph(750, 1384, '#000000', 0.35).box(0, 0).keep('size'),
    rect: graph(750, 1384).box(0, 0),
    headImg: loader(320, 380, undefined, { valign: 'bottom' })
      .box(30, 700)
      .with({ pivot: [0.5, 0.5] })
      .on('status', { xy: [null, [400, 700]] })
      .keep('center-center', 'middle-middle'),
    dialog: use(comn_guide_dialog).box(30, 1040).keep('center-center', 'middle-middle'),
    btn_skip: use(btn_skip_guide).box(600, 180),
  },
  { width: 750, height: 1384 },
);

/** Panels around a hole take all taps but those into it. They are larger than any window. */
const FAR = 3000;
const wall = (x: number, y: number, width: number, height: number) =>
  graph(width, height, '#000000', 1).box(x, y).with({ alpha: 0 });
export const guideModal = component(
  {},
  {
    left: wall(300 - FAR, -FAR, FAR, FAR * 3).keepTo('ctrl', 'right-left'),
    right: wall(450, -FAR, FAR, FAR * 3).keepTo('ctrl', 'left-right'),
    top: wall(300, 600 - FAR, 150, FAR).keepTo('ctrl', 'left-left', 'width', 'bottom-top'),
    bottom: wall(300, 750, 150, FAR).keepTo('ctrl', 'left-left', 'width', 'top-bottom'),
    ctrl: graph(150, 150).box(300, 600).untouchable(),
    circle: use(circle).box(305, 605),
    hand: image(art.pointer).box(380, 690),
    btn_skip: use(btn_skip_guide).box(600, 180),
  },
  { ...SCREEN, opaque: false },
);

export const guide_handMove = component(
  {},
  { arrow: image(art.pointer).box(0, 0) },
  {
    width: 90,
    height: 100,
    transitions: {
      handAnime: { items: [{ target: 'arrow', ways: { x: [0, -20], y: [0, -20] }, ms: 300, ease: 'quadOut' }] },
    },
  },
);
export const guide_circle_mask = component(
  {},
  // It reaches beyond the lower edge, down to that of the window.
  { cicleMask: image(art.spotlight).box(0, 0, 2000, 2550).keep('size') },
  { width: 2000, height: 2500 },
);
export const guide_scene_dialog = component(
  {},
  { dialog: use(comn_guide_dialog).box(0, 0), hand: use(guide_handMove).box(560, 230) },
  { width: 690, height: 330 },
);
