// The daily sign-in: seven days, and boxes for many of them.
import { rewardBox } from '../content/art/rewards';
import * as art from '../content/art/widgets';
import { timeTip } from './common';
import { component, decor, graph, image, key, list, loader, series, text, use } from './dsl';
import { button } from './kit/buttons';
import { stall } from './kit/frames';
import { cell, icon, plainBar, turningLight } from './kit/marks';
import { boxTag } from './kit/rewards';
import { CLAIM, slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

/**
 * Lays out a sign-in screen from parts that are built once, when the module loads. The boxes along
 * the progress bar and the cards of the days change their look by controller page alone, while
 * icons and day labels stay empty for the code that uses the screen. loginRewardView joins them:
 * boxes on the bar, a list of small cards, and one wide card below it.
 */
const MID = 375;
/**
 * Page numbers of status, by which the pictures are picked; they hold only while the pages of
 * CLAIM keep this order.
 */
const [CLOSED, READY, TAKEN] = [0, 1, 2];

/** The last one holds the most. */
export const loginBox = component(
  { level: ['small', 'large'], status: CLAIM },
  {
    img_light: turningLight(50, 44, 130).on('status', READY),
    ...decor(
      image(rewardBox('closed')).box(6, 0).on('status', CLOSED),
      image(rewardBox('ready')).box(6, 0).on('status', READY),
      image(rewardBox('taken')).box(6, 0).on('status', TAKEN),
      icon('crown', 40).at(50, -2).on('level', 1),
    ),
    ...decor(image(art.chip).box(22, 80, 56, 28)),
    dayLab: text('tiny', '', '#FFFFFF').at(50, 94, 52),
  },
  { width: 100, height: 108 },
);

/** What a day looks like: the words on its head, and the tick over what was taken. */
const day = (width: number, height: number) => ({
  ...decor(card(0, 0, width, height), image(art.groove(42, 'honey')).box(12, 12, width - 24, 42)),
  dayLab: text('name', '', 'honey').at(width / 2, 32, width - 40),
});
/**
 * Veil and tick come back untied, because loginItem binds them to status and loginItem_big to
 * isLogin.
 */
const taken = (width: number, height: number) => [
  image(art.soldCard).box(0, 0, width, height).with({ alpha: 0.55 }),
  image(art.tickFace(true)).at(width - 34, height - 36),
];
/**
 * isToday and status work apart: one picks the honey or the plain cell, the other the light and
 * the veil.
 */
export const loginItem = component(
  { isToday: ['no', 'yes'], status: CLAIM },
  {
    ...day(210, 222),
    img_light: turningLight(105, 114, 200).on('status', READY),
    ...decor(cell(112, 'honey').box(49, 62).on('isToday', 1), cell(112).box(49, 62).on('isToday', 0)),
    iconLoader: loader(76).at(105, 114),
    countLab: text('label').at(105, 195, 180),
    ...decor(...taken(210, 222).map((part) => part.on('status', TAKEN))),
    timeBox: use(timeTip).box(40, 50),
  },
  { width: 210, height: 228 },
);
/** The last day has room for two things. */
const prize = (x: number) => decor(turningLight(x, 146, 250), cell(144, 'petal').box(x - 72, 68));
/**
 * With two pages there is no ready state, and the lights behind the prizes show on both.
 */
export const loginItem_big = component(
  { isLogin: ['no', 'yes'] },
  {
    ...day(662, 272),
    ...prize(226),
    ...prize(436),
    iconLoader0: loader(104).at(226, 134),
    countLab0: text('label').at(226, 242, 200),
    iconLoader1: loader(104).at(436, 134),
    countLab1: text('label').at(436, 242, 200),
    ...decor(...taken(662, 272).map((part) => part.on('isLogin', 1))),
    timeBox: use(timeTip).box(516, 224),
  },
  { width: 662, height: 278 },
);

export const login_rewardItem = component({}, slot(96, ['iconImg', 'countLab', 'nameLab']), {
  width: 130,
  height: 134,
});
export const login_showReward = boxTag(login_rewardItem);
/** The calendar tells how many days there were. */
export const img_day = component({}, decor(icon('calendar', 100).box(0, 0)), { width: 100, height: 100 });

/**
 * Three cards of 210 and two gaps of 16 just fill the list's 662, so a wider card breaks the rows.
 * Boxes stand at quarters of the bar, which runs from 180 to 640: box0 at 295, box3 at 640. rect
 * and rewardBox start hidden and have to be shown from outside.
 */
export const loginRewardView = component(
  {},
  stall(
    { hue: 'honey' },
    key('CN_337'),
    {
      bgLoader: loader(662, 250).box(44, 136),
      img_day: use(img_day).box(58, 240),
      timesPb: plainBar(460, 30, 'honey').box(180, 292),
      ...series('box', 0, 4, (i) => use(loginBox).at(295 + 115 * i, 298)),
      list: list(loginItem, 'flowRow', { columns: 3, columnGap: 16, lineGap: 12, selection: 'none' }).box(
        44,
        408,
        662,
        470,
      ),
      item_big: use(loginItem_big).box(44, 888),
    },
    {
      btn_login: button('L', 'leaf', key('CN_336'), 320).at(MID, 1258),
      rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
      rewardBox: use(login_showReward).box(115, 396).hidden(),
    },
  ),
  SCREEN,
);
