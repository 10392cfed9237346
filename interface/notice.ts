// The board with the news of the garden.
import { buttonOf, component, decor, key, LEFT, list, loader, rich, text, use } from './dsl';
import { closeButton, pageArrows } from './kit/buttons';
import { icon, SOFT } from './kit/marks';
import { panel, plate, SCREEN } from './kit/surfaces';

export const packageId = 'n0t1ceb7';

export const noticeDes = component(
  {},
  {
    iconImg: icon('cosmos', 30).box(0, 4),
    desLab: rich('body', '', undefined, { ...LEFT, lines: 1, leading: 14, autoSize: 'height', valign: 'top' }).box(
      42,
      0,
      478,
      40,
    ),
  },
  { width: 520, height: 48 },
);
export const noticeView = component(
  {},
  {
    // The board comes a little later than the words.
    ...decor(panel(70, 254, 610, 880)),
    img_bg: loader(710, 1010, undefined, { fill: 'none' }).box(20, 160),
    ...plate(375, 232, 300),
    btn_close: closeButton().at(676, 236),
    titleLab: text('title', key('CN_349'), 'leaf').at(375, 229, 240),
    timeLab: text('head').at(375, 340, 380),
    countLab: text('small', '', SOFT).at(375, 384, 100),
    ...pageArrows(245, 346),
    noticeList: list(noticeDes, 'column', { lineGap: 8, selection: 'none' }).box(115, 424, 520, 486),
    qqTxt: text('small', '', SOFT).at(375, 934, 500),
    addLab: text('small', key('CN_350'), SOFT).at(375, 934, 500),
    noticeLoader: loader(520, 150)
      .box(115, 958)
      .with({ pivot: [0.5, 0.5] }),
    noticeClick: use(buttonOf({}, {}, { width: 520, height: 150 })).box(115, 958),
  },
  SCREEN,
);
