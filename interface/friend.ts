// Friends, those who might become some, and those who ask.
import { C, HUE } from '../content/art/colours';
import * as art from '../content/art/widgets';
import { com_btn_1, head } from './common';
import {
  buttonOf,
  component,
  decor,
  FACE,
  graph,
  group,
  image,
  input,
  key,
  LEFT,
  list,
  loader,
  onPages,
  text,
  use,
} from './dsl';
import { button, closeButton, iconButton, roundButton } from './kit/buttons';
import { clock } from './kit/controls';
import { stall } from './kit/frames';
import { field, icon, redPoint, SOFT } from './kit/marks';
import { card, panel, plate, SCREEN } from './kit/surfaces';

const MID = 375;
const PAGES = ['friends', 'recommended', 'applications'] as const;
const [FRIENDS, RECOMMENDED, APPLICATIONS] = [0, 1, 2];

// ---- one of them
/** The star of those whom the player keeps on top. */
export const friend_axState = component(
  {},
  { noImg: icon('noStar', 40).box(0, 0), yesImg: icon('star', 40).box(0, 0) },
  { width: 40, height: 40 },
);
const small = (x: number, y: number, width: number, words = '') => text('small', words, SOFT, LEFT).at(x, y, width);
const name = (width: number) => text('sign', '', undefined, LEFT).at(140, 34, width);
const press = (x: number) =>
  use(com_btn_1)
    .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
    .at(x, 64);
export const friendListItem = component(
  { status: PAGES },
  {
    ...decor(card(0, 0, 662, 132)),
    head: use(head).box(16, 10),
    f_nameLab: name(220).on('status', FRIENDS),
    // It ends before the first button.
    a_nameLab: name(186).on('status', [RECOMMENDED, APPLICATIONS]),
    f_chLab: small(140, 68, 220),
    f_stateLab: small(140, 98, 92),
    f_timeLab: small(234, 98, 98),
    f_axState: use(friend_axState).box(2, 0).on('status', FRIENDS),
    f_hand: icon('basket', 46).at(356, 62).on('status', FRIENDS),
    f_help: icon('heart', 42).at(404, 62).on('status', FRIENDS),
    f_joinBtn: press(510).on('status', FRIENDS),
    f_setBtn: iconButton('gear', 46).at(620, 62).on('status', FRIENDS),
    a_applyBtn: press(556).on('status', RECOMMENDED),
    a_leftBtn: press(408).on('status', APPLICATIONS),
    a_rightBtn: press(570).on('status', APPLICATIONS),
  },
  { width: 662, height: 136 },
);

// ---- pieces of the screen
/** Its right edge lies at the finger. */
export const friendSetting = component(
  {},
  {
    ...decor(panel(0, 0, 240, 200)),
    btn_left: button('M', 'petal', key('CN_150'), 190).at(120, 58),
    btn_right: button('M', 'cream', '', 190).at(120, 142),
  },
  { width: 240, height: 200 },
);
const signButton = (width: number) => [image(art.filterFace(false)).box(0, 0, width, 57)] as const;
const sign = (width: number) => loader(width, 34, undefined, { fill: 'none' }).at(width / 2, 26);
export const friendSortBtn = buttonOf(
  {},
  { ...decor(...signButton(120)), state_top: sign(120), state_down: sign(120) },
  { width: 120, height: 57 },
);
export const friendCopy = buttonOf(
  {},
  { ...decor(...signButton(96)), iconLoader: sign(96) },
  { width: 96, height: 57 },
);

/** The first one also counts the friends, in a second line. */
const tab = buttonOf(
  {},
  {
    ...decor(image(art.tabFace).box(0, 0, 216, 76).on('button', FACE.pressed)),
    title: text('name', '', undefined, { singleLine: false, leading: 2 })
      .box(10, 2, 196, 66)
      .with({ color: C.dull, stroke: [5, '#EBD9B4'] })
      .on('button', { color: [null, C.white, null, C.white], stroke: [null, HUE.leaf.rim, null, HUE.leaf.rim] }),
  },
  { width: 216, height: 76, button: { mode: 'radio' } },
);
const tabAt = (i: number, words = '') => use(tab, words).box(50 + 217 * i, 147);

export const friendApplyView = component(
  {},
  {
    rect: graph(SCREEN.width, SCREEN.height, '#000000', 0.5).box(0, 0),
    bg: panel(70, 440, 610, 380),
    ...plate(MID, 440, 280),
    ...decor(text('title', key('CN_145'), 'leaf').at(MID, 437, 220)),
    noticeLab: text('body', key('CN_155')).at(MID, 536, 520),
    ...field(165, 576, 420),
    input: input(key('CN_149'), { maxLength: 12 }).box(191, 590, 370, 44),
    cancelBtn: button('L', 'cream', key('CN_120')).at(235, 738),
    sureBtn: button('L', 'leaf', key('CN_119')).at(515, 738),
    closeBtn: closeButton().at(664, 456),
  },
  SCREEN,
);

export const friendView = component(
  { show: PAGES },
  stall(
    { hue: 'sky' },
    key('CN_143'),
    {
      ...decor(image(art.tabTrack).box(44, 142, 662, 88)),
      tab1: tabAt(0, key('CN_143')),
      tab2: tabAt(1, key('CN_152')),
      tab3: tabAt(2, key('CN_153')),
      redPoint3: redPoint().box(672, 134),
      // Those who ask wait below the tabs at once; the other pages have a line above their list.
      firendList: list(friendListItem, 'column', { selection: 'none' })
        .box(44, 322, 662, 860)
        .on('show', { xy: [null, null, [44, 246]], size: [null, null, [662, 936]] }),
      nofriendImg: icon('friends', 200).at(MID, 640),
      nofriendLab: text('label', '', SOFT).at(MID, 780, 600),
      nofriendBox: group(['nofriendImg', 'nofriendLab']),
      searchBg: image(art.fieldFace()).box(44, 244, 360, 66).on('show', FRIENDS),
      nameInput: input('按名字找好友', { maxLength: 14 }).box(70, 255, 310, 44).on('show', FRIENDS),
      btn_search: roundButton(60, 'leaf', 'find').at(446, 276).on('show', FRIENDS),
      sortBtn: use(friendSortBtn).box(586, 248).on('show', FRIENDS),
      ...onPages('show', RECOMMENDED, clock(MID, 276, ['timeBg', 'img_time', 'timeLab'], 340)),
    },
    {
      myidLab: text('name', '', 'honey', LEFT).at(36, 1264, 220),
      copyBtn: use(friendCopy).box(258, 1236),
      idBox: group(['myidLab', 'copyBtn']),
      leftBtn: button('M', 'cream', '', 172).at(450, 1264),
      rightBtn: button('M', 'leaf', '', 172).at(632, 1264),
      settingRect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
      settingBox: use(friendSetting, { pivot: [1, 0.5, true] })
        .box(600, 500)
        .hidden(),
      friendApplyBox: use(friendApplyView).box(0, 0).hidden(),
    },
  ),
  SCREEN,
);
