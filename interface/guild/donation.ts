// What the members give to their guild, and who gave what.
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { btn_video_common, com_btn_1, costBtn1, head } from '../common';
import { component, decor, graph, group, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { DIALOG, listDialog, stall } from '../kit/frames';
import { emptyNote, icon, SOFT } from '../kit/marks';
import { card, SCREEN } from '../kit/surfaces';

const WIDTH = 662;
const BUTTON = WIDTH - 22 - costBtn1.width;

export const guildDonateRewardItem = component(
  {},
  { iconImg: loader(48).at(26, 26), countLab: text('label', '', undefined, LEFT).at(58, 27, 80) },
  { width: 140, height: 52 },
);
/** A button with its price above it. */
export const btn_guild_video = component(
  {},
  {
    btn: use(com_btn_1).box(0, 44),
    costIcon: icon('video', 36).at(70, 20),
    costLab: text('label', '', undefined, LEFT).at(94, 20, 90),
  },
  { width: 190, height: 120 },
);

/** What the guild gets, and below it what the player does. */
const rewards = (x: number, y: number) => {
  const slot = (column: number, row: number) => use(guildDonateRewardItem).box(x + 112 + column * 146, y + row * 56);
  return {
    desLab1: text('small', '', SOFT, LEFT).at(x, y + 26, 110),
    bigReward1: slot(0, 0),
    bigReward2: slot(1, 0),
    desLab2: text('small', '', SOFT, LEFT).at(x, y + 82, 110),
    myReward1: slot(0, 1),
    myReward2: slot(1, 1),
  };
};

export const guildDonateItem = component(
  {},
  {
    ...decor(card(0, 0, WIDTH, 178)),
    nameLab: text('head', '', undefined, LEFT).at(24, 34, 380),
    ...rewards(24, 56),
    btn_cost: use(costBtn1).box(BUTTON, 56),
  },
  { width: WIDTH, height: 182 },
);

const TOP = 220;
const VIDEO = 698;
const videoBox = {
  video_card: card(44, VIDEO, WIDTH, 196),
  video_sign: icon('video', 64).at(102, VIDEO + 44),
  nameLab: rich('head', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(146, VIDEO + 44, 360),
  ...rewards(68, VIDEO + 74),
  btn_video: use(btn_video_common).box(44 + BUTTON, VIDEO + 66),
};
export const guildDonateView = component(
  {},
  {
    list_bg: graph(WIDTH, 376).box(44, TOP + 92),
    ...stall(
      { theme: guild, hue: 'honey', y: 130, foot: 930, full: true },
      key('CN_416'),
      {
        desLab: text('small', key('CN_427'), SOFT).at(375, TOP + 66, 600),
        list: list(guildDonateItem, 'column', { selection: 'none', scroll: undefined }).box(44, TOP + 92, WIDTH, 376),
        ...videoBox,
        video_box: group(Object.keys(videoBox)),
      },
      {
        btn_record: button('M', 'cream', '记录', 150).at(606, 1004),
        ...decor(image(art.counterPlate(true)).box(68, 974, 330, 56)),
        countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(233, 1001, 310),
      },
    ),
  },
  SCREEN,
);

const ROW = 606;
/** Gold, diamonds and videos. */
const sum = (n: 1 | 2 | 3, sign: 'coin' | 'gem' | 'video') => ({
  [`icon${n}`]: icon(sign, 34).at(220 + (n - 1) * 134, 84),
  [`countLab${n}`]: text('small', '', undefined, LEFT).at(244 + (n - 1) * 134, 84, 90),
});
export const guildDonateRecordItem = component(
  {},
  {
    ...decor(card(0, 0, ROW, 114)),
    rankLab: text('head').at(44, 54, 64),
    head: use(head, { scale: [0.8, 0.8] }).box(84, 10),
    nameLab: text('label', '', undefined, LEFT).at(200, 38, 380),
    ...(sum(1, 'coin') as Sum<1>),
    ...(sum(2, 'gem') as Sum<2>),
    ...(sum(3, 'video') as Sum<3>),
  },
  { width: ROW, height: 118 },
);
type Sum<N extends number> = Record<`icon${N}`, ReturnType<typeof icon>> &
  Record<`countLab${N}`, ReturnType<typeof text>>;
export const guildDonateRecordView = component(
  {},
  listDialog({ ...DIALOG.high, width: 670 }, key('CN_431'), {
    desLab: text('small', key('CN_542'), SOFT).at(375, DIALOG.high.top + 84, 560),
    list: list(guildDonateRecordItem, 'column', { selection: 'none' }).box(72, DIALOG.high.top + 116, ROW, 750),
    list_empty: emptyNote('还没有人捐献').at(375, 660).hidden(),
  }),
  SCREEN,
);
