// The song of the rowers with its words, and the stories that are told on the river.
import { songSign } from '../../content/art/dragonBoatRiver';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, graph, image, key, LEFT, list, loader, RIGHT, series, text, use } from '../dsl';
import { button, faces, onFace, roundButton } from '../kit/buttons';
import { cell, holder, icon, plainBar } from '../kit/marks';
import { boxInfo } from '../kit/rewards';
import { panel, SCREEN, scenery } from '../kit/surfaces';
import { dBrewardView, dbLoginBox } from './parts';

const MID = 375;

// ---- the song
export const musicWordItem = component(
  {},
  { txt_lyric: text('head', '', '#FFFFFF', { stroke: [6, '#2B6C9E'] }).at(290, 30, 570) },
  { width: 580, height: 62 },
);
export const btn_shareReward = buttonOf(
  {},
  { ...decor(icon('gift4', 92).at(90, 40)), nameLoader: loader(150, 44).at(90, 104) },
  { width: 180, height: 126 },
);
const gift = (x: number, y: number, icons: string, count: string, by: string) => ({
  ...decor(
    cell(76, 'honey').at(x, y).on(by, 1),
    image(art.redPoint)
      .at(x + 34, y - 36)
      .on(by, 1),
  ),
  [icons]: loader(52)
    .at(x, y - 4)
    .on(by, 1),
  [count]: text('tiny', '', '#FFFFFF', { stroke: [5, '#6E5140'] })
    .at(x + 8, y + 26, 66)
    .on(by, 1),
});
const BAR = { x: 133, width: 483, y: 216 };
/** The game puts their middle where their count lies on the bar. */
const onBar = { pivot: [0.5, 0.5, true] };
const DAYS = { y: BAR.y + 78, width: 60 };
/** The number and its word meet a little left of there, so that both together stand under their box. */
const meets = (end: number) => ({ pivot: [end / DAYS.width, 0.5, true] });
export const dBPlayMusicView = component(
  { showShareReward: ['taken', 'open'], showPlayReward: ['taken', 'open'] },
  {
    bgLoader: scenery(),
    effC: holder(MID, 560),
    btn_back: roundButton(76, 'petal', 'cross').at(688, 76),
    txt_des2: text('title', key('CN_2407'), 'petal').at(MID, 76, 360),
    ...decor(panel(36, 126, 678, 220)),
    txt_des: text('small', key('CN_2405')).at(MID, 160, 600),
    totalRewardBar: plainBar(BAR.width, 26, 'honey').box(BAR.x, BAR.y),
    ...series('img_', 0, 3, () =>
      image(art.pip(true))
        .with(onBar)
        .box(BAR.x, BAR.y + 13),
    ),
    ...series('box', 0, 3, () =>
      use(dbLoginBox)
        .with({ ...onBar, scale: [0.8, 0.8] })
        .box(BAR.x, BAR.y + 14),
    ),
    ...series('txt_value', 0, 3, () =>
      text('name', '', undefined, RIGHT)
        .with(meets(DAYS.width + 5))
        .box(BAR.x, DAYS.y, DAYS.width),
    ),
    ...series('txt_desc', 0, 3, () => text('name', '', undefined, LEFT).with(meets(3)).box(BAR.x, DAYS.y, DAYS.width)),
    lyricList: list(musicWordItem, 'column', { selection: 'none', lineGap: 4, scroll: null }).box(85, 362, 580, 330),
    ...decor(panel(36, 866, 678, 350)),
    txt_currTime: text('name').at(130, 966, 90),
    txt_endTime: text('name').at(622, 966, 90),
    proBar: plainBar(512, 20, 'sky').box(119, 912),
    proIcon: image(art.sliderGrip).at(119, 922),
    btn_play: playButton(false).at(MID, 1116),
    btn_stop: playButton(true).at(MID, 1116),
    ...(gift(MID, 988, 'playIcon', 'playLab', 'showPlayReward') as Record<'playIcon', ReturnType<typeof loader>> &
      Record<'playLab', ReturnType<typeof text>>),
    btn_share: button('M', 'leaf', key('CN_655'), 150).at(140, 1136),
    ...(gift(140, 1040, 'shareIcon', 'shareLab', 'showShareReward') as Record<'shareIcon', ReturnType<typeof loader>> &
      Record<'shareLab', ReturnType<typeof text>>),
    btn_shareReward: use(btn_shareReward).at(608, 1110),
    ...boxInfo(dBrewardView),
  },
  SCREEN,
);
function playButton(isPlaying: boolean) {
  const face = image(art.roundFace(140, 'petal', '', 'normal')).box(0, 0);
  return use(buttonOf({}, decor(face, image(songSign(isPlaying)).at(70, 66, 92, 92)), { width: 140, height: 148 }));
}

// ---- a story
const WORDS = { x: 30, y: 890, width: 690, height: 300 };
const [FIRST, SECOND] = [1, 2];
const speaker = (x: number, page: number) =>
  loader(380, 460)
    .with({ pivot: [0.5, 0.5] })
    .at(x, 680)
    .on('type', page);
const NAME = { width: 210, height: 64 };
const name = (x: number, page: number) =>
  text('middle', '', 'petal')
    .at(x, WORDS.y - 2, NAME.width - 40)
    .on('type', page);
const namePlate = (x: number, page: number) =>
  image(art.plateFace('petal')).at(x, WORDS.y, NAME.width, NAME.height).on('type', page);
const [LEFT_NAME, RIGHT_NAME] = [164, 586];
export const dBChatItem = buttonOf(
  {},
  { ...faces('L', 'cream', 520), nameLab: onFace(text('middle').at(260, 44, 470)) },
  { width: 520, height: 100 },
);
export const dBChatView = component(
  { type: ['nobody', 'first', 'second'] },
  {
    role_1: speaker(220, FIRST),
    role_2: speaker(530, SECOND),
    ...decor(image(art.bubble).box(WORDS.x, WORDS.y, WORDS.width, WORDS.height)),
    ...decor(namePlate(LEFT_NAME, FIRST), namePlate(RIGHT_NAME, SECOND)),
    nameLab1: name(LEFT_NAME, FIRST),
    nameLab2: name(RIGHT_NAME, SECOND),
    desLab: text('body', '', undefined, { ...LEFT, lines: 4, valign: 'top' }).box(76, WORDS.y + 70, 600, 190),
    ...decor(icon('nextStar', 34).at(676, WORDS.y + 262)),
    btn_chat: use(component({}, {}, SCREEN)).box(0, 0),
    rect: graph(SCREEN.width, SCREEN.height, '#2B2118', 0.35).box(0, 0).hidden(),
    list: list(dBChatItem, 'column', { lineGap: 18, scroll: null }).box(115, 430, 520, 380),
  },
  SCREEN,
);
