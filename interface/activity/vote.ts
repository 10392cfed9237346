// The weekend's vote: two arrangements side by side, the pool above them, and boxes for the player's own votes below.
import { vote as look } from '../../content/art/themes/vote';
import { barFill, barTrack, fieldFace, notice } from '../../content/art/widgets';
import { btn_maxAndmin } from '../common';
import { component, decor, FREE, graph, image, input, key, LEFT, list, loader, RIGHT, series, text, use } from '../dsl';
import { button, helpButton, roundButton } from '../kit/buttons';
import { DIALOG, dialog, stall, tickLine } from '../kit/frames';
import { counter, emptyNote, holder, icon, SOFT } from '../kit/marks';
import { recordRow } from '../kit/people';
import { box, boxContent, boxInfo } from '../kit/rewards';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const CARD = { width: 324, height: 576 };
const middle = CARD.width / 2;
/** Beside the button that takes all votes. */
const vote = button('M', 'petal', '', 180).at(middle, 492);
/** How many, or whose side the player took. */
const OWN_CHOICE = 446;
const layer = () => loader(336, 392).at(middle, 184);

export const weenkendItem = component(
  { status: ['left', 'right'], success: ['even', 'won', 'lost'], choose: ['other', 'mine'], put: ['closed', 'open'] },
  {
    ...decor(
      card(0, 0, CARD.width, CARD.height),
      graph(288, 352, '#FFE3EA').with({ radius: 26 }).box(18, 18).on('status', 0),
      graph(288, 352, '#DDF0FB').with({ radius: 26 }).box(18, 18).on('status', 1),
    ),
    vaseImg: layer(),
    flowerImg3: layer(),
    flowerImg2: layer(),
    flowerImg1: layer(),
    nameLab: text('label', '').at(middle, 394, 280),
    wordLoader: loader(180, 90).at(middle, 330),
    nameRect: graph(280, 400, '#FFFFFF', 0).box(22, 18),
    ...decor(
      image(notice).at(middle, 470, 200, 40).on('choose', 1),
      text('sign', key('vote_mine'), '#FFFFFF').at(middle, 470, 190).on('choose', 1),
      image(fieldFace()).at(middle, OWN_CHOICE, 192, 56).on('put', 1),
    ),
    btn_sub: roundButton(56, 'cream', 'minus').at(40, OWN_CHOICE).on('put', 1),
    putLab: input('', { align: 'center', restrict: '0-9', size: 28, bold: true })
      .at(middle, OWN_CHOICE, 130, 44)
      .on('put', 1),
    btn_add: roundButton(56, 'leaf', 'plus')
      .at(CARD.width - 40, OWN_CHOICE)
      .on('put', 1),
    cheers: holder(middle, 200),
    btn_max: use(btn_maxAndmin).at(64, 522).on('put', 1),
    btn_do: vote.on('put', { xy: [null, [vote.x + 46, vote.y + 30]] }),
  },
  { ...CARD },
);
export const weekRewardItem = component({}, slot(96, ['iconImg', 'countLab']), {
  width: 96,
  height: 104,
});
export const weekRewardView = { ...boxContent(weekRewardItem) };
export const weekendBox = { ...box() };

/** On the lower edge of the picture: how long it lasts, and what is in the pool. */
const STRIP = 326;
const [CARDS, OWN] = [380, 972];
export const weekendPKView = component(
  {},
  stall(
    { theme: look, bare: true, foot: 1270 },
    key('funName_86'),
    {
      bgLoader1: loader(662, 200).box(44, 126),
      ...decor(graph(662, 36, '#FFF8EA').box(44, STRIP), card(44, STRIP - 36, 662, 76)),
      bgLoader2: loader(96, 96).at(MID, 224),
      btn_help: helpButton().at(90, 172),
      ...decor(...[204, 546].map((x) => text('small', key('vote_total'), SOFT).at(x, 212, 180))),
      putLab1: text('head', '', 'petal').at(204, 246, 200),
      putLab2: text('head', '', 'sky').at(546, 246, 200),
      img_time: icon('hourglass', 36).at(80, STRIP),
      timeLab: text('label', '', undefined, LEFT).at(106, STRIP, 150),
      desLab: text('small', key('CN_2240'), SOFT, RIGHT).at(364, STRIP, 100),
      iconLoader2: loader(48).at(396, STRIP),
      rewardLab: text('head', '', 'honey', LEFT).at(426, STRIP, 110),
      btn_info: button('S', 'cream', key('CN_2247'), 136).at(624, STRIP),
      putItem1: use(weenkendItem).box(44, CARDS),
      putItem2: use(weenkendItem).box(382, CARDS),
      ...decor(card(44, OWN, 662, 268), image(barTrack(30)).box(132, OWN + 206, 486, 30)),
      desLab2: text('label', key('CN_2241'), undefined, LEFT).at(72, OWN + 46, 200),
      valueLab: text('label', '', 'petal', FREE).box(216, OWN + 28, 100, 40),
      ...counter(464, OWN + 22, 'iconLoader', 'countLab', 'ticket', true, 160),
      btn_add: roundButton(48, 'leaf', 'plus').at(656, OWN + 46),
      img_pb: image(barFill(30, 'petal')).box(135, OWN + 209, 480, 24),
      ...series('box', 0, 3, (i) => use(weekendBox).at(295 + 160 * i, OWN + 150)),
    },
    boxInfo(weekRewardView),
  ),
  SCREEN,
);

// ---- who has made the pool grow
export const weekendRecordItem = { ...recordRow() };
const { top } = DIALOG.high;
export const weekendRecordView = component(
  {},
  {
    ...dialog(DIALOG.high, key('CN_2247')),
    list: list(weekendRecordItem, 'column', { selection: 'none' }).box(MID - 265, top + 60, 530, 740),
    list_empty: emptyNote(key('vote_none'))
      .at(MID, top + 430)
      .hidden(),
    ...tickLine(MID, top + 844, key('CN_2248')),
  },
  SCREEN,
);
