// The own guild's house in the league: helpers, history and ranking; boxes, results and the season's reward.
import { HUE } from '../../content/art/colours';
import { goldCard } from '../../content/art/leaguePictures';
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { costBtn4, costBtn6 } from '../common';
import { buttonOf, component, decor, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button, helpButton } from '../kit/buttons';
import { clock, tabs } from '../kit/controls';
import { DIALOG, dialog, listDialog, longList, stall } from '../kit/frames';
import { counter, emptyNote, holder, SOFT } from '../kit/marks';
import { bubble, card, SCREEN } from '../kit/surfaces';

const MID = 375;
const [FREE_ONE, RUNS] = [0, 1];

// ---- helpers
export const guild_match_switch = component(
  { status: ['off', 'on'] },
  {
    ...decor(
      image(art.switchFace(false)).box(0, 0).on('status', 0),
      image(art.switchFace(true)).box(0, 0).on('status', 1),
    ),
    showLab: text('tiny', '', SOFT, LEFT).at(104, 14, 60),
    desLab: text('tiny', '', SOFT, LEFT).at(104, 40, 130),
  },
  { width: 230, height: 54 },
);
export const guild_match_switch2 = component(
  { status: ['no', 'chosen'] },
  {
    ...decor(
      image(art.filterFace(false)).box(0, 0, 110, 50).on('status', 0),
      image(art.filterFace(true)).box(0, 0, 110, 50).on('status', 1),
    ),
    desLab: text('name')
      .at(55, 23, 96)
      .on('status', { color: [null, '#FFFFFF'], stroke: [null, HUE.leaf.rim] }),
  },
  { width: 110, height: 54 },
);
export const guildMatchShopOrderBtn = component(
  {},
  {
    btn: button('M', 'honey', '', 190).box(0, 0),
    costIcon: loader(34).at(70, 94),
    costLab: text('name', '', undefined, LEFT).at(92, 94, 90),
  },
  { width: 190, height: 114 },
);
export const guildMatchShopItem = component(
  { status: ['free', 'works for the guild'] },
  {
    ...decor(card(0, 0, 662, 250)),
    iconLoader: loader(120, 128).box(20, 18),
    nameLab: text('head', '', undefined, LEFT).at(160, 40, 250),
    rewardIcon: loader(38).at(178, 88),
    rewardLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(202, 88, 200),
    autoSwitch: use(guild_match_switch).box(408, 22),
    timeLab1: text('label', '', SOFT, LEFT).at(160, 136, 250).on('status', FREE_ONE),
    box1: use(guild_match_switch2).box(156, 164),
    box2: use(guild_match_switch2).box(280, 164),
    btn_get: use(guildMatchShopOrderBtn).box(446, 104).on('status', FREE_ONE),
    time_bg: image(art.notice).box(424, 150, 214, 44).on('status', RUNS),
    timeLab2: text('tiny', '', '#FFFFFF').at(531, 172, 200).on('status', RUNS),
    desLab: text('label', '', SOFT, LEFT).at(160, 136, 250).on('status', RUNS),
  },
  { width: 662, height: 254 },
);
/** A tier, and how often the guild was in it. */
export const guildMatchShopHistoryItem = component(
  {},
  {
    bgLoader: loader(300, 264).box(0, 0),
    iconLoader: loader(120).at(150, 92),
    desLab: text('label', '', 'honey').at(150, 172, 260),
    countLab: text('head', '', 'moss').at(150, 214, 200),
  },
  { width: 300, height: 264 },
);
export const guildMatchShopRankItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 142)),
    rankLoader: loader(72).at(54, 66),
    houseLoader: loader(120).at(150, 66),
    nameLab: text('label', '', undefined, LEFT).at(222, 44, 270),
    pointLoader: loader(40).at(240, 94),
    countLab: text('label', '', undefined, LEFT).at(266, 94, 180),
    head1: loader(72, 77).at(528, 68),
    head2: loader(72, 77).at(610, 68),
  },
  { width: 662, height: 146 },
);
export const guildMatchShopView = component(
  { status: ['helpers', 'history', 'ranking'] },
  stall(
    { theme: guild, hue: 'sky' },
    key('CN_947'),
    {
      list_shop: longList(guildMatchShopItem, 320).on('status', 0),
      list_history: list(guildMatchShopHistoryItem, 'flowRow', { selection: 'none', lineGap: 20, columnGap: 24 })
        .box(63, 260, 634, 920)
        .on('status', 1),
      list_rank: longList(guildMatchShopRankItem, 254).on('status', 2),
      list_history_empty: emptyNote('第一个赛季结束后，这里会有战绩').at(MID, 640).on('status', 1).hidden(),
      list_rank_empty: emptyNote('赛季开始后，这里会有排名').at(MID, 640).on('status', 2).hidden(),
    },
    {
      ...tabs(158, { tab_1: '', tab_2: '', tab_3: '' }),
      desLab: text('label', '', SOFT, { align: 'right' }).at(330, 276, 240).on('status', 0),
      iconImg: loader(42).at(360, 276).on('status', 0),
      countLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' })
        .at(388, 276, 260)
        .on('status', 0),
      btn_help: helpButton().at(62, 62),
    },
  ),
  SCREEN,
);

// ---- boxes
export const guildMatchBoxItem = component(
  { status: ["another tier's", 'the own tier'] },
  {
    bgLoader: loader(268, 236).box(0, 0),
    ...decor(image(art.softLight).at(134, 100, 200, 200).on('status', 1)),
    iconLoader: loader(116).at(134, 106),
    nameLab: text('name', '', 'honey').at(134, 28, 230),
    rect: use(component({}, {}, { width: 268, height: 170 })).box(0, 0),
    btn_cost: use(costBtn4).at(134, 196),
  },
  { width: 268, height: 236 },
);
export const guildMatchBoxShowItem = component(
  {},
  { iconLoader: loader(60).at(48, 34), countLab: text('tiny').at(48, 78, 96) },
  { width: 96, height: 96 },
);
export const guildMatchBoxShow = component(
  {},
  {
    ...bubble(0, 0, 300, 226),
    list: list(guildMatchBoxShowItem, 'flowRow', {
      selection: 'none',
      lineGap: 4,
      columnGap: 0,
      align: 'center',
      valign: 'middle',
      scroll: null,
    }).box(6, 10, 288, 204),
  },
  { width: 300, height: 250, pivot: [0.5, 1, true] },
);
export const guildMatchBoxView = component(
  {},
  {
    ...dialog({ top: 150, height: 1060, width: 660 }, key('CN_967')),
    ...counter(106, 214, 'iconImg1', 'countLab1', 'medalLeaf', true, 220),
    ...counter(424, 214, 'iconImg2', 'countLab2', 'keyGold', true, 220),
    ...decor(
      image(goldCard).box(80, 290, 590, 318),
      image(art.softLight).at(MID, 420, 260, 260),
      image(art.iconPicture('chest', 150)).at(MID, 410),
    ),
    desLoader: loader(420, 44).at(MID, 326),
    btn_one: use(costBtn6)
      .with({ scale: [0.9, 0.9] })
      .at(224, 536),
    btn_ten: use(costBtn6)
      .with({ scale: [0.9, 0.9] })
      .at(526, 536),
    ...decor(text('tiny', '打开1个', SOFT).at(224, 478, 200), text('tiny', '打开10个', SOFT).at(526, 478, 200)),
    list: list(guildMatchBoxItem, 'flowRow', {
      selection: 'none',
      lineGap: 24,
      columnGap: 28,
      scroll: null,
    }).box(93, 640, 566, 520),
    rect: use(component({}, {}, { width: 10, height: 10 })).box(0, 0),
    show: use(guildMatchBoxShow).box(234, 690),
  },
  SCREEN,
);

// ---- between two battles
export const guildMatchHistoryView = component(
  {},
  listDialog({ top: 220, height: 760, width: 710 }, key('CN_957'), {
    list: list(guildMatchShopHistoryItem, 'flowRow', { selection: 'none', lineGap: 20, columnGap: 24 }).box(
      63,
      320,
      634,
      600,
    ),
  }),
  SCREEN,
);
export const guildMatchResultItem = buttonOf(
  {},
  {
    ...decor(image(art.card).box(0, 0, 230, 226)),
    iconLoader: loader(120).at(115, 92),
    nameLab: text('head', '', 'moss').at(115, 184, 200),
  },
  { width: 230, height: 230 },
);
export const guildMatchResultView = component(
  {},
  {
    ...dialog({ top: 380, height: 540 }, key('CN_971')),
    btn_help: helpButton().at(112, 440),
    ...clock(MID, 496, ['timeLab'], 420),
    desLab: text('label', key('CN_984'), SOFT, { autoSize: 'both' }).at(MID, 550, 400),
    list: list(guildMatchResultItem, 'row', { selection: 'none', columnGap: 30, align: 'center', scroll: null }).box(
      110,
      594,
      530,
      250,
    ),
  },
  SCREEN,
);
export const guildMatchRewardView = component(
  {},
  {
    ...dialog(DIALOG.middle, '赛季奖励'),
    desLab1: text('head', key('CN_969')).at(MID, 458, 500),
    ...decor(image(art.softLight).at(MID, 610, 300, 300), image(art.headFrame).at(MID, 610, 162, 162)),
    frameImg: loader(186).at(MID, 610),
    frameAni: holder(MID, 610),
    desLab2: rich('label', '', undefined, { lines: 2, valign: 'middle' }).at(MID, 772, 500),
    btn_get: button('L', 'leaf', key('CN_334'), 280).at(MID, 890),
  },
  SCREEN,
);
