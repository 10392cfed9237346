// The weekend's vote: two arrangements side by side, the pool above them, and boxes for the player's own votes below.
import { vote as look } from '../../content/art/themes/vote';
import { barFill, barTrack, fieldFace, notice } from '../../content/art/widgets';
import { component, decor, FREE, graph, image, key, LEFT, list, loader, series, text, use } from '../dsl';
import { button, helpButton, roundButton } from '../kit/buttons';
import { clock } from '../kit/controls';
import { DIALOG, dialog, stall, tickLine } from '../kit/frames';
import { emptyNote, holder, SOFT } from '../kit/marks';
import { recordRow } from '../kit/people';
import { box, boxContent, boxInfo } from '../kit/rewards';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const CARD = { width: 324, height: 540 };
const middle = CARD.width / 2;
/** Beside the button that takes all votes. */
const vote = button('M', 'petal', '', 180).at(middle, 484);
const layer = () => loader(240, 280).at(middle, 170);

export const weenkendItem = component(
  { status: ['left', 'right'], success: ['even', 'won', 'lost'], choose: ['other', 'mine'], put: ['closed', 'open'] },
  {
    ...decor(
      card(0, 0, CARD.width, CARD.height),
      graph(288, 296, '#FFE3EA').with({ radius: 26 }).box(18, 18).on('status', 0),
      graph(288, 296, '#DDF0FB').with({ radius: 26 }).box(18, 18).on('status', 1),
    ),
    vaseImg: layer(),
    flowerImg3: layer(),
    flowerImg2: layer(),
    flowerImg1: layer(),
    nameLab: text('label', '').at(middle, 342, 240),
    nameRect: graph(280, 330, '#FFFFFF', 0).box(22, 18),
    wordLoader: loader(180, 90).at(middle, 262),
    ...decor(
      image(notice).at(middle, 400, 200, 40).on('choose', 1),
      text('sign', key('vote_mine'), '#FFFFFF').at(middle, 400, 190).on('choose', 1),
      image(fieldFace()).box(66, 372, 192, 64).on('put', 1),
    ),
    btn_sub: roundButton(56, 'cream', 'minus').at(40, 404).on('put', 1),
    putLab: text('head', '1').at(middle, 404, 130).on('put', 1),
    btn_add: roundButton(56, 'leaf', 'plus')
      .at(CARD.width - 40, 404)
      .on('put', 1),
    cheers: holder(middle, 166),
    btn_max: button('S', 'cream', key('vote_all'), 90).at(60, 484).on('put', 1),
    btn_do: vote.on('put', { xy: [null, [vote.x + 44, vote.y]] }),
  },
  { ...CARD },
);
export const weekRewardItem = component({}, slot(96, ['iconImg', 'countLab']), {
  width: 96,
  height: 104,
});
export const weekRewardView = { ...boxContent(weekRewardItem) };
export const weekendBox = { ...box() };

const [CARDS, OWN] = [404, 956];
export const weekendPKView = component(
  {},
  stall(
    { theme: look, bare: true },
    key('funName_86'),
    {
      bgLoader1: loader(662, 200).box(44, 126),
      bgLoader2: loader(96, 96).at(MID, CARDS - 38),
      btn_help: helpButton().at(90, 172),
      ...clock(MID, 164, ['img_time', 'timeLab'], 250),
      ...decor(card(210, 188, 330, 100)),
      desLab: text('small', key('CN_2240'), SOFT).at(MID, 210, 300),
      iconLoader2: loader(52).at(316, 248),
      rewardLab: text('head', '', 'honey', LEFT).at(352, 248, 180),
      btn_info: button('S', 'cream', key('CN_2247'), 130).at(628, 284),
      iconLoader: loader(46).at(76, 284),
      countLab: text('label', '', undefined, LEFT).at(104, 284, 60),
      btn_add: roundButton(48, 'leaf', 'plus').at(182, 284),
      ...decor(...[206, 544].map((x) => text('small', key('vote_total'), SOFT).at(x, CARDS - 52, 180))),
      putLab1: text('head', '', 'petal').at(206, CARDS - 24, 240),
      putLab2: text('head', '', 'sky').at(544, CARDS - 24, 240),
      putItem1: use(weenkendItem).box(44, CARDS),
      putItem2: use(weenkendItem).box(382, CARDS),
      ...decor(card(44, OWN, 662, 226), image(barTrack(30)).box(132, OWN + 192, 486, 30)),
      desLab2: text('label', key('CN_2241'), undefined, LEFT).at(72, OWN + 40, 200),
      valueLab: text('label', '', 'petal', FREE).box(216, OWN + 22, 100, 40),
      img_pb: image(barFill(30, 'petal')).box(135, OWN + 195, 480, 24),
      ...series('box', 0, 3, (i) => use(weekendBox).at(295 + 160 * i, OWN + 148)),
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
