import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, graph, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button, faces, onFace } from '../kit/buttons';
import { DIALOG, dialog, listDialog } from '../kit/frames';
import { infoButton, poolEntry, poolLink, poolPage } from '../kit/pool';
import { slot } from '../kit/slots';
import { SCREEN } from '../kit/surfaces';

const MID = 375;

// ---- the pools
const TAB = { width: 168, height: 62 };
/** Which pool it is shows in its word: `type` goes by the pools' own numbers. */
export const cardTab = buttonOf(
  { status: ['beside', 'shown'], type: 4 },
  {
    ...decor(
      image(art.filterFace(false)).box(0, 0, TAB.width, 56).on('status', 0),
      image(art.filterFace(true)).box(0, 0, TAB.width, 56).on('status', 1),
      text('label', '')
        .at(TAB.width / 2, 26, TAB.width - 24)
        .with({ stroke: [5, '#FFFDF6'] })
        .on('type', { text: ([1, 1, 2, 3] as const).map((pool) => key(`cardTab_${pool}`)) })
        .on('status', { color: [null, '#FFFFFF'], stroke: [null, '#2F7A4B'] }),
    ),
  },
  TAB,
);
export const cardBtn = poolEntry();
export const cardShowBtn = poolLink('story', key('CN_2239'));
export const cardInfoBtn = infoButton();
const parts = { info: cardInfoBtn, story: cardShowBtn, entry: cardBtn };

const common = [
  'bgLoader',
  'aniShow',
  'aniShow2',
  'btn_info',
  'btn_flower',
  'btn_help',
  'timeBg',
  'nameLoader',
  'btn_1',
  'btn_2',
  'btn_show',
  'btn_shop',
  'costIcon1',
  'costIcon2',
  'iconLoader',
  'countLab',
  'timeLab',
  'luckLab',
  'luckDesLab',
  'costLab1',
  'costLab2',
  'desLab',
  'luckRect',
  'rect',
] as const;
const page = poolPage(
  [
    ...common,
    'btn_close',
    'btn_call',
    'img_new',
    'btn_book',
    'btn_exchange',
    'btn_gift',
    'btn_left',
    'btn_right',
    'btn_add',
  ],
  parts,
);
const { rect, ...pool } = page;
export const cardView = component(
  {},
  {
    ...pool,
    tabList: list(cardTab, 'row', { align: 'center', selection: 'none', columnGap: 10 }).box(100, 178, 550, 64),
    rect,
  },
  SCREEN,
);
export const cardView2 = component({}, poolPage([...common, 'closeBtn'], parts), SCREEN);

// ---- their stories
export const cardDes = component(
  {},
  {
    desLab: rich('body', '', undefined, { align: 'left', autoSize: 'height', valign: 'top', lines: 2 }).box(
      0,
      0,
      500,
      60,
    ),
  },
  { width: 500, height: 424, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);
const { top } = DIALOG.middle;
export const cardShowView = component(
  { status: ['open', 'claimed'] },
  {
    ...dialog(DIALOG.middle),
    des: use(cardDes).box(MID - 250, top + 80),
    btn_sure: button('L', 'cream', key('CN_119'), 240)
      .at(MID, top + 562)
      .on('status', 1),
    btn_get: button('L', 'honey', key('CN_334'), 240)
      .at(MID, top + 562)
      .on('status', 0),
  },
  SCREEN,
);

// ---- what a pool holds
const INFO = { width: 140, height: 196 };
const showsCount = { showCount: ['no', 'yes'], showStorage: ['no', 'yes'] } as const;
export const cardInfoItem = component(
  { ...showsCount, showOwn: ['no', 'yes'] },
  {
    ...slot(124, ['qualityImg', 'iconLoader'], { x: 8 }),
    countLab: slot(124, ['countLab'], { x: 8 }).countLab.on('showCount', 1),
    storageLab: text('tiny', '', 'leaf').at(70, 104, 116).on('showStorage', 1),
    img_own: loader(112, 36).at(70, 108).on('showOwn', 1),
    rateLab: text('label', '', '#A9641B').at(70, 152, 130),
  },
  INFO,
);
export const cardInfoLine = component(
  {},
  // Only a line under the words, so that nothing here looks like the button at its end.
  {
    desLab: text('head', '', undefined, LEFT).at(12, 30, 300),
    ...decor(graph(562, 4, '#EBD9B4').with({ radius: 2 }).box(8, 62)),
  },
  { width: 570, height: 66 },
);
export const cardRecordBtn = buttonOf(
  {},
  { ...faces('S', 'sky', 150), desLab: onFace(text('name', '', 'sky').at(75, 24, 126)) },
  { width: 150, height: 56 },
);
const { top: infoTop } = DIALOG.high;
export const cardInfoView = component(
  {},
  listDialog({ ...DIALOG.high, width: 650 }, key('CN_2011'), {
    itemPanel: use(
      component(
        {},
        {},
        { width: 580, height: 770, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
      ),
    ).box(MID - 290, infoTop + 80),
  }),
  SCREEN,
);
