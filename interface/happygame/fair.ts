// What the park has besides its games: how a round went, who plays best, tasks and a shop.
import { medal, ownRow } from '../../content/art/rewards';
import { park } from '../../content/art/themes/park';
import * as art from '../../content/art/widgets';
import { btn_video_common, com_btn_1, head } from '../common';
import { component, decor, graph, image, key, LEFT, list, loader, text, use } from '../dsl';
import { button, roundButton, tab, tabTrack } from '../kit/buttons';
import { burstOf } from '../kit/cheer';
import { longList, shelves, stall } from '../kit/frames';
import { counter, emptyNote, holder, plainBar, SOFT } from '../kit/marks';
import { PLACES } from '../kit/people';
import { goods } from '../kit/rewards';
import { standing } from '../kit/scrolling';
import { GIFT, slot } from '../kit/slots';
import { card, panel, SCREEN } from '../kit/surfaces';

const MID = 375;
const LOOK = { theme: park };

// ---- how a round went
export const happyGameResultItem = component({}, slot(116, ['iconImg', 'countLab']), { width: 116, height: 122 });
const [LOST, WON] = [0, 1];
const [SCORE, ITEMS] = [0, 1];
/** A win shines in the light of its game; a loss has none. */
const LIGHTS = ['honey', 'leaf', 'lilac', 'petal', 'sky'] as const;
const PHOTO = { width: 340, height: 200 };
/** What the game's picture shows beside its name. */
const photo = component(
  { show: ['park', 'event'] },
  {
    bgLoader: loader(662, 204)
      .box(-260, 0)
      .on('show', {
        xy: [null, [0, -9]],
        size: [null, [PHOTO.width, 218]],
      }),
  },
  { ...PHOTO, overflow: 'hidden' },
);
export const happyGameResultView = component(
  { status: ['lost', 'won'], show: ['park', 'event'], showReward: ['score', 'items'], light: ['none', ...LIGHTS] },
  {
    ...decor(...LIGHTS.map((light, i) => burstOf(light, 0.5).on('light', i + 1))),
    /** It reaches out from behind the board. */
    effectContainer: holder(MID, 520).with({ scale: [1.4, 1.4] }),
    ...decor(
      panel(70, 470, 610, 470),
      image(art.flowerHead('晴天', 150)).at(MID, 372).on('status', WON),
      image(art.flowerHead('天青', 130)).with({ alpha: 0.85 }).at(MID, 380).on('status', LOST),
      card(MID - PHOTO.width / 2 - 14, 204, PHOTO.width + 28, PHOTO.height + 36),
    ),
    photo: use(photo).box(MID - PHOTO.width / 2, 218),
    ...decor(
      image(art.flowerHead('秋樱', 115)).at(230, 404).on('status', WON),
      image(art.flowerHead('碧落', 115)).at(520, 404).on('status', WON),
      image(art.ribbon).at(MID, 490),
    ),
    titleLoader: loader(400, 84).at(MID, 480),
    desLab1: text('head').at(MID, 596, 480).on('showReward', ITEMS),
    list: list(happyGameResultItem, 'row', { align: 'center', selection: 'none', columnGap: 24 })
      .box(110, 640, 530, 126)
      .on('showReward', ITEMS),
    desLab2: text('head').at(MID, 610, 480).on('showReward', SCORE),
    rewardLab: text('title', '', 'honey').at(MID, 690, 500).on('showReward', SCORE),
    btn_again: button('L', 'leaf', key('CN_311')).at(508, 850),
    btn_exit: button('L', 'cream', key('CN_314')).at(242, 850),
  },
  SCREEN,
);

// ---- who plays best
const rank = (width: number, y = 0) => ({
  rankLab: text('head')
    .at(56, y + 52, 80)
    .on('rank', 3),
  head: use(head)
    .with({ scale: [0.8, 0.8] })
    .box(104, y + 10),
  nameLab: text('sign', '', undefined, LEFT).at(208, y + 34, 230),
  countLab: text('small', '', SOFT, LEFT).at(208, y + 70, 230),
  iconLoader: loader(64)
    .at(width - 130, y + 50)
    .on('showReward', 1),
  valueLab: text('label', '', undefined, LEFT)
    .at(width - 90, y + 52, 80)
    .on('showReward', 1),
});
const medals = (y = 0) =>
  decor(
    ...([1, 2, 3] as const).map((place) =>
      image(medal(place))
        .at(56, y + 52)
        .on('rank', place - 1),
    ),
  );
const rankPages = { rank: PLACES, showReward: ['none', 'reward'] };
export const happyGameRankItem = component(
  rankPages,
  { ...decor(card(0, 0, 662, 110)), ...medals(), ...rank(662) },
  { width: 662, height: 116 },
);
const OWN = 1068;
const moved = <P extends Record<string, ReturnType<typeof image>>>(parts: P, x: number): P => {
  for (const part of Object.values(parts)) part.move(x, 0);
  return parts;
};
const rankTab = tab('', 130).source as ReturnType<typeof button>['of'];
export const happyGameRankView = component(
  rankPages,
  stall(
    { ...LOOK, bare: true },
    key('funName_32'),
    {
      list: list(happyGameRankItem, 'column', { selection: 'none' }).box(44, 256, 662, OWN - 266),
      list_empty: emptyNote('今天还没有人上榜，快去玩一局吧').at(MID, 640).hidden(),
      ...tabTrack(44, 160, 662),
      tabList: list(rankTab, 'row', { align: 'center', selection: 'none', columnGap: 0 }).box(50, 165, 650, 68),
      ...standing(LOOK, OWN - 12),
      ...decor(image(ownRow).box(44, OWN, 662, 106)),
      ...moved(medals(OWN) as Record<string, ReturnType<typeof image>>, 44),
      ...(moved(rank(662, OWN) as unknown as Record<string, ReturnType<typeof image>>, 44) as unknown as ReturnType<
        typeof rank
      >),
    },
    {
      ...decor(image(art.notice).at(MID, 1262, 520, 44)),
      desLab: text('sign', key('CN_2061'), '#FFFFFF').at(MID, 1262, 480),
    },
  ),
  SCREEN,
);

/** What a page stands in. */
const room = () => graph(SCREEN.width, SCREEN.height).box(0, 0);

// ---- the shop
export const happyGameShopItem = component(
  { sold: ['open', 'sold'] },
  goods(['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'limitLab', 'btn_buy', 'img_word'], 'sold'),
);
const purse = (x: number, y: number) => ({
  ...counter(x, y, 'iconLoader', 'countLab', 'ticketLilac', true, 190),
  btn_add: roundButton(40, 'leaf', 'plus').at(x + 204, y + 24),
});
export const happyGameShopView = component(
  {},
  {
    bg: room(),
    ...stall(
      { ...LOOK, full: true },
      key('CN_2054'),
      { list: shelves(happyGameShopItem) },
      {
        ...purse(44, 1238),
        ...decor(image(art.notice).at(510, 1262, 380, 44)),
        desLab: text('sign', '', '#FFFFFF').at(510, 1262, 350),
      },
    ),
  },
  SCREEN,
);

// ---- the tasks
export const happyGameTaskRewardItem = component({}, slot(GIFT, ['iconImg', 'countLab']));
const TASK = { width: 662, height: 160 };
export const happyGameTaskItem = component(
  {},
  {
    ...decor(card(0, 0, TASK.width, TASK.height)),
    nameLab: text('head', '', undefined, LEFT).at(132, 38, 330),
    countLab: text('small', '', SOFT, { align: 'right' }).at(636, 38, 150),
    reward: use(happyGameTaskRewardItem).box(20, 24),
    desLab: text('small', '', SOFT, LEFT).at(132, 76, 300),
    pb: plainBar(290, 30, 'leaf').box(132, 104),
    pbLab: text('tiny', '', 'leaf').at(277, 118, 270),
    btn_get: use(com_btn_1).at(542, 104),
    btn_video: use(btn_video_common).at(542, 104),
  },
  { width: TASK.width, height: TASK.height + 4 },
);
export const happyGameTaskView = component(
  {},
  {
    bg: room(),
    ...stall(
      LOOK,
      '乐园任务',
      { list: longList(happyGameTaskItem) },
      { ...decor(image(art.notice).at(MID, 1262, 420, 44)), desLab: text('sign', '', '#FFFFFF').at(MID, 1262, 390) },
    ),
  },
  SCREEN,
);
