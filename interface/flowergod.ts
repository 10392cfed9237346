// The flower god's feast: her page, what one brings her, the wishes of the little spirit, and what all events have.
import { godPicture, type OFFERINGS, offering, throneFrontPicture } from '../content/art/flowerGod';
import { flowerGod } from '../content/art/themes/flowerGod';
import * as art from '../content/art/widgets';
import { FOOD } from '../src/game/events/flowerGod/plan';
import { btn_recharge2, btn_recharge3, costBtn4 } from './common';
import {
  buttonOf,
  component,
  decor,
  graph,
  image,
  key,
  LEFT,
  list,
  loader,
  onPages,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, helpButton } from './kit/buttons';
import { clock, picker } from './kit/controls';
import { DIALOG, dialog, eventPage, longList, stall, tickLine } from './kit/frames';
import { cell, emptyNote, holder, icon, plainBar, redPoint, SOFT } from './kit/marks';
import { PLACES, rankRow } from './kit/people';
import { rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { card, panel, SCREEN } from './kit/surfaces';

export * from './flowergod/boxes';

/**
 * Describes the screens of one event: a main page with a goddess, a tray of offerings and doors to
 * the rest, then dialogs for using things, wishes and packs, and the shop, tasks, ranking and
 * invitation. Item components stand before the views that list or embed them, because those
 * constants must exist when a view is built. Looks that change, such as an open tray or a resting
 * wish, are pages of a controller, and parts name the page numbers they belong to. The order of
 * those page names therefore must not change alone.
 */
export const packageId = 'fg0dfeas';

const MID = 375;
/**
 * Shared by the shop, tasks and ranking, so that they wear the same theme; the last two spread it
 * to add full.
 */
const LOOK = { theme: flowerGod };

// ---- what her page leads to
const ENTRY = { width: 120, height: 124 };
/**
 * The card under all three door buttons. It runs from x 8 to 112, so its middle is 60, half of
 * ENTRY's width, and ends at 108 to leave room for the word.
 */
const entry = {
  ...decor(image(art.card).box(8, 0, 104, 108)),
};
/**
 * Starts hidden, so a door shows no dot until the game turns it on. The negative y lets it stick
 * out over the top edge.
 */
const dot = () => redPoint().box(96, -6).hidden();
/**
 * Centred at 106, it lies across the card's lower edge at 108.
 */
const word = () => loader(128, 34).at(60, 106);
/** The blessings that are left. */
export const fg_btn1 = buttonOf(
  {},
  {
    ...entry,
    ...decor(icon('star', 72).at(60, 40)),
    countLab: text('tiny', '', 'honey').at(60, 76, 100),
    nameLab: text('sign', key('CN_2348'), 'moss').at(60, 104, 132),
  },
  ENTRY,
);
/**
 * The position is the page: gift belongs to rungs, task to tasks, stall to shop, cup to ranks and
 * heart to wishes. Keep this in step with the status names of fg_btn2.
 */
const DOORS = ['gift', 'task', 'stall', 'cup', 'heart'] as const;
/**
 * One button serves five doors; its status page picks the icon, while the word is loaded from
 * outside.
 */
export const fg_btn2 = buttonOf(
  { status: ['rungs', 'tasks', 'shop', 'ranks', 'wishes'] },
  {
    ...entry,
    ...decor(...DOORS.map((sign, page) => icon(sign, 80).at(60, 48).on('status', page))),
    nameLoader: word(),
    redPoint: dot(),
  },
  ENTRY,
);
/**
 * Has no pages: whoever uses it must give it an icon, as is done below for btn_gift and
 * btn_flower.
 */
export const fg_btn3 = buttonOf(
  {},
  { ...entry, icon: loader(80).at(60, 48), nameLoader: word(), redPoint: dot() },
  ENTRY,
);

// ---- her page
const FOODS: (keyof typeof OFFERINGS)[] = ['fgNectar', 'fgCake', 'fgWreath', 'fgWine'];
const FOOD_SIZE = { width: 150, height: 172 };
/**
 * The number of pages comes from FOOD, but the pictures come from FOODS by position. Both must
 * have the same length and order, or a page shows the wrong offering or none.
 */
export const fg_item1 = buttonOf(
  { status: FOOD.length },
  {
    ...decor(
      card(0, 0, FOOD_SIZE.width, FOOD_SIZE.height),
      cell(104).box(23, 12),
      ...FOODS.map((name, page) => image(offering(name, 78)).at(75, 62).on('status', page)),
    ),
    countLab: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(120, 100, 84),
    desLab: text('name', '', 'petal').at(75, 142, 130),
  },
  FOOD_SIZE,
);

/**
 * The tray is 194 high and ends at 1040, 4 above the progress panel at 1044.
 */
const TRAY = 846;
/**
 * The background is taken out of the rest so that the view can put it first and the doors later,
 * in front of the goddess and her throne.
 */
const { bgLoader, ...doors } = eventPage(key('funName_94'), {
  btn_gift: fg_btn3,
  btn_reward: fg_btn2,
  btn_task: fg_btn2,
  btn_make: fg_btn1,
  btn_shop: fg_btn2,
  btn_rank: fg_btn2,
  btn_daily: fg_btn2,
  btn_flower: fg_btn3,
});
// The result of with is not kept: the call changes the door itself, so it has to run before
// flowerGodView takes the doors in.
doors.btn_gift.with({ icon: art.iconPicture('bigGift', 80) });
doors.btn_flower.with({ icon: art.iconPicture('cosmos', 80) });
// The list follows the status names of fg_btn2: btn_reward gets page 0, btn_shop page 2, btn_daily
// page 4. A door moved in this list would get another's icon.
for (const [page, name] of (['btn_reward', 'btn_task', 'btn_shop', 'btn_rank', 'btn_daily'] as const).entries()) {
  doors[name].with({ pages: { status: page } });
}
/**
 * Parts are listed from back to front: background, goddess, front of the throne, doors, then the
 * panels. The tray exists on page 1 of showList alone. In it, i counts from 0 although the names
 * start at item1: the last item stands at 56 + 3 * 162 = 542 and ends at 692, inside the tray's
 * edge at 710. The same i picks the offering's page.
 */
export const flowerGodView = component(
  { showList: ['closed', 'open'] },
  {
    bgLoader,
    blessing: holder(MID, 560),
    /** She moves when she is brought something. */
    god: image(godPicture)
      .at(MID, 605)
      .with({ pivot: [0.5, 1] })
      .untouchable(),
    ...decor(image(throneFrontPicture).at(MID, 835).untouchable()),
    ...doors,
    ...decor(panel(45, 1044, 660, 124)),
    ...decor(text('label', key('god_percent'), undefined, LEFT).box(76, 1060, 200, 40)),
    valueLab: text('label', '', 'petal', { align: 'right' }).at(676, 1080, 380),
    pb: plainBar(600, 30, 'petal').box(76, 1110),
    ...onPages('showList', 1, {
      ...decor(panel(40, TRAY, 670, 194)),
      ...series('item', 1, 4, (i) => use(fg_item1, { pages: { status: i } }).box(56 + i * 162, TRAY + 10)),
    }),
    ...decor(panel(45, 1190, 270, 104), image(offering('fgPoint', 60)).at(94, 1240)),
    desLab: text('small', key('CN_2347'), SOFT, LEFT).box(134, 1204, 170, 34),
    countLab: text('head', '', 'petal', LEFT).box(134, 1238, 170, 40),
    countRect: graph(270, 104).box(45, 1190),
    btn_do: button('L', 'petal', key('CN_2342'), 350).at(530, 1242),
    redPoint: redPoint().box(684, 1184),
  },
  SCREEN,
);

// ---- bringing her something
export const fgUsedView = component(
  {},
  {
    ...dialog(DIALOG.middle),
    ...slot(144, ['rewardIcon', 'countLab'], { x: MID - 72, y: 430 }),
    nameLab: text('label', '', 'petal').at(MID, 612, 300),
    ...picker(704, ['btn_sub', 'useLab', 'btn_add', 'btn_max']),
    input: graph(192, 72).box(219, 668),
    desLab: text('label').at(MID, 794, 500),
    btn_use: button('L', 'petal', key('CN_566'), 300).at(MID, 896),
  },
  SCREEN,
);

/**
 * Title and explanation have their words already; countLab is empty and must be set on opening.
 */
export const fgTimesView = component(
  {},
  {
    ...dialog(DIALOG.low, key('CN_2348')),
    countLab: rich('reward', '', undefined, { lines: 1, valign: 'middle' }).at(MID, 580, 420),
    desLab: text('body', key('CN_2349'), undefined, { lines: 2 }).at(MID, 720, 500),
  },
  SCREEN,
);

// ---- the wishes of the little spirit
const wished = () =>
  component({}, slot(104, ['qualityImg', 'iconLoader', 'countLab', 'nameLab'], { x: 23 }), { width: 150, height: 144 });
/**
 * Taller than a reward by 32, because the count stands under the name here. It is rich text, so
 * parts of it can differ in style.
 */
export const fgDailyCostItem = component(
  {},
  {
    ...slot(104, ['qualityImg', 'iconLoader', 'nameLab'], { x: 23 }),
    countLab: rich('name', '', undefined, { lines: 1, valign: 'middle' }).at(75, 156, 140),
  },
  { width: 150, height: 176 },
);
export const fgDailyRewardItem = wished();
const TOP = 200;
/**
 * Page numbers for the status names of fgDailyView, in the same order.
 */
const [DONE, RESTING, OPEN] = [0, 1, 2];
/**
 * The cast only quiets the type checker, as list wants one item type; the item passed in is the
 * one used. The view casts the cost list back, so that its type names the right item.
 */
const wishes = (item: typeof fgDailyRewardItem | typeof fgDailyCostItem, y: number, height: number) =>
  list(item as typeof fgDailyRewardItem, 'row', { align: 'center', selection: 'none', columnGap: 14 })
    .box(105, y, 540, height)
    .on('status', OPEN);
/**
 * The three states share the space between TOP + 440 and the button: open has costs above rewards,
 * resting a clock with a way to speed it up, done a heart. desLab is hidden while resting. The
 * picture, countLab and btn_do are tied to no page and stay in all three.
 */
export const fgDailyView = component(
  { status: ['done', 'resting', 'open'] },
  {
    ...dialog({ top: TOP, height: 960 }, key('CN_2350')),
    btn_help: helpButton().at(108, TOP + 28),
    bgLoader: loader(570, 250, undefined, { fill: 'scaleFree' }).box(90, TOP + 66),
    countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(MID, TOP + 350, 500),
    desLab: text('label', '')
      .at(MID, TOP + 402, 520)
      .on('status', [DONE, OPEN]),
    costList: wishes(fgDailyCostItem, TOP + 440, 190) as unknown as ReturnType<typeof list<typeof fgDailyCostItem>>,
    desLab2: text('label', key('CN_125'))
      .at(MID, TOP + 640, 300)
      .on('status', OPEN),
    rewardList: wishes(fgDailyRewardItem, TOP + 668, 154),
    ...onPages('status', RESTING, {
      desLab3: text('label', key('CN_2353')).at(MID, TOP + 500, 500),
      ...clock(MID, TOP + 560, ['timeLab'], 260),
      desLab4: text('small', key('CN_2355'), SOFT).at(MID, TOP + 640, 400),
      btn_speed: use(costBtn4).at(MID, TOP + 694),
    }),
    ...decor(
      icon('heart', 130)
        .at(MID, TOP + 560)
        .on('status', DONE),
    ),
    btn_do: button('L', 'leaf', key('CN_121'), 280).at(MID, TOP + 878),
  },
  SCREEN,
);

// ---- a pack that is sold once she has come so far
export const fgGiftItem = component({}, slot(120, ['iconLoader', 'countLab', 'nameLab'], { x: 20 }), {
  width: 160,
  height: 160,
});
/**
 * The plate follows the picture in the list to lie on its upper left corner, and zkLab follows the
 * plate. Three items need 3 * 160 + 2 * 20 = 520 of the list's 570.
 */
export const fgGiftView = component(
  {},
  {
    ...dialog({ top: 330, height: 700, width: 650 }),
    bgLoader: loader(602, 300, undefined, { fill: 'scaleFree' }).box(74, 392),
    ...decor(image(art.plateFace('petal')).at(150, 436, 120, 60)),
    zkLab: text('middle', '', 'petal').at(150, 432, 100),
    list: list(fgGiftItem, 'row', { align: 'center', selection: 'none', columnGap: 20 }).box(90, 716, 570, 170),
    btn_buy: use(btn_recharge2).at(MID, 950),
  },
  SCREEN,
);

// ---- what all events have
export const fgShopRewardItem = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
/**
 * The third argument puts a recharge button in the row; the task row leaves it out and takes the
 * row's own.
 */
export const fgShopItem = component(
  {},
  rewardRow(fgShopRewardItem, ['nameLab', 'limitLab', 'reward0', 'reward1', 'reward2', 'btn_buy'], btn_recharge3),
);
export const fgShopView = component({}, stall(LOOK, key('CN_2332'), { list: longList(fgShopItem) }), SCREEN);
export const fgTaskItem = component(
  { show: 1 },
  rewardRow(fgShopRewardItem, ['nameLab', 'limitLab', 'reward0', 'reward1', 'reward2', 'btn_buy']),
);
/**
 * The last argument holds what stands at the foot, below the list.
 */
export const fgTaskView = component(
  {},
  stall(
    { ...LOOK, full: true },
    key('CN_1312'),
    { list: longList(fgTaskItem) },
    { desLab: text('label', key('CN_313'), '#FFFFFF').at(MID, 1262, 640) },
  ),
  SCREEN,
);
/**
 * The value of own names the controller with the pages others and own, so renaming show means
 * changing both.
 */
export const fgRankItem = component(
  { rank: PLACES, show: ['others', 'own'] },
  rankRow(['rankLab', 'head', 'nameLab', 'valueLab'], { own: 'show' }),
);
/**
 * One component serves the rows and the player's own line at the foot. The list ends at 236 + 946
 * = 1182, clear of that line at 1258. list_empty starts hidden and has to be shown when nobody is
 * ranked.
 */
export const fgRankView = component(
  {},
  stall(
    { ...LOOK, full: true },
    key('CN_2333'),
    {
      desLab: text('label', key('god_rank'), undefined, LEFT).box(62, 146, 420, 40),
      desLab2: text('small', '', SOFT, LEFT).box(62, 186, 420, 36),
      btn_info: button('M', 'leaf', key('CN_2045'), 200).at(592, 184),
      list: list(fgRankItem, 'column', { selection: 'none' }).box(44, 236, 662, 946),
      list_empty: emptyNote('还没有人上榜').at(MID, 640).hidden(),
    },
    { myInfo: use(fgRankItem).at(MID, 1258) },
  ),
  SCREEN,
);

// ---- the invitation
const INVITE = { x: 90, y: 212, width: 570, height: 620 };
/**
 * The picture reaches down to 212 + 620 = 832, so the notice at 796 lies on it and must come later
 * in the list. The same holds for wordLoader near the top.
 */
export const fgTipView = component(
  {},
  {
    ...dialog({ top: 150, height: 1040, width: 620 }, key('funName_94')),
    bgLoader: loader(INVITE.width, INVITE.height, undefined, { fill: 'scaleFree' }).box(INVITE.x, INVITE.y),
    wordLoader: loader(380, 84).at(MID, 276),
    ...decor(image(art.notice).at(MID, 796, 300, 36)),
    timeLab: text('sign', key('CN_2338'), '#FFFFFF').at(MID, 796, 270),
    ...decor(text('body', key('god_invite'), undefined, { lines: 2 }).at(MID, 896, 540)),
    btn_go: button('L', 'petal', key('CN_552'), 280).at(MID, 1026),
    ...tickLine(MID, 1130, key('CN_2339')),
  },
  SCREEN,
);
