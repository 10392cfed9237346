// Beds on which arrangements earn league points.
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { com_btn_1 } from '../common';
import { component, decor, FREE, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button, helpButton } from '../kit/buttons';
import { DIALOG, dialog, listDialog, longList, stall } from '../kit/frames';
import { counter, emptyNote, icon, SOFT } from '../kit/marks';
import { recordRow } from '../kit/people';
import { card, SCREEN } from '../kit/surfaces';
import { bagIke } from '../main/bag';

const MID = 375;

export const guildMatchFlowerItem = component(
  { status: ['my own', 'not mine'], show: ['free', 'runs'] },
  {
    ...decor(
      card(0, 0, 662, 182),
      image(art.wellFace).box(16, 14, 150, 150),
      icon('hourglass', 34).at(204, 62).on('show', 1),
    ),
    ike_show: use(bagIke)
      .with({ scale: [1.8, 1.8], pivot: [0.5, 0.5] })
      .at(91, 82),
    timeLab: text('label', '', undefined, LEFT).at(230, 62, 180).on('show', 1),
    iconImg: loader(42).at(206, 116).on('show', 1),
    countLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' })
      .box(192, 66, 230, 48)
      .on('show', { xy: [null, [234, 92]] }),
    rect: use(component({}, {}, { width: 440, height: 176 })).box(0, 0),
    btn_up: use(com_btn_1).box(452, 50),
    btn_down: use(com_btn_1).box(452, 50),
  },
  { width: 662, height: 186 },
);
export const guildMatchFlowerView = component(
  {},
  stall(
    { theme: guild, hue: 'lilac', full: true },
    key('CN_929'),
    { list: longList(guildMatchFlowerItem, 240) },
    {
      ...counter(50, 160, 'iconImg', 'countLab', 'trophy', true, 190),
      desLab: text('label', '', SOFT).at(470, 184, 420),
      btn_help: helpButton().at(62, 62),
      btn_record: button('L', 'cream', key('CN_931'), 280).at(MID, 1262),
    },
  ),
  SCREEN,
);

const flower = () => loader(230, 270).at(MID, 470);
export const guildMatchFlowerInfoView = component(
  {},
  {
    ...dialog({ top: 240, height: 860 }, '', { title: 'nameLab' }),
    ...decor(image(art.wellFace).box(210, 316, 330, 300)),
    vaseImg: flower(),
    flowerImg3: flower(),
    flowerImg2: flower(),
    flowerImg1: flower(),
    countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(MID, 646, 400),
    ...decor(card(110, 680, 530, 230)),
    timeDes: text('label', key('CN_736'), SOFT, LEFT).at(140, 722, 200),
    timeLab: text('head', '', undefined, LEFT).at(350, 722, 250),
    desLab: text('label', key('CN_933'), SOFT, LEFT).at(140, 784, 300),
    reward_bg: image(art.groove(64)).box(130, 820, 490, 64),
    rewardIcon1: loader(48).at(170, 852),
    rewardLab1: rich('name', '', undefined, { ...FREE, lines: 1 }).box(200, 836),
    rewardIcon2: loader(48).at(390, 852),
    rewardLab2: rich('name', '', undefined, { ...FREE, lines: 1 }).box(420, 836),
    btn_go: button('L', 'honey', key('CN_934'), 230).at(246, 1000),
    btn_do: button('L', 'leaf', key('CN_173'), 230).at(504, 1000),
  },
  SCREEN,
);

const row = recordRow();
export const guildMatchFlowerRecordItem = component(
  {},
  {
    des_bg: image(art.card).box(0, 0, 530, 64).keep('height'),
    desLab: rich('small', '', undefined, { ...LEFT, lines: 1, autoSize: 'height', valign: 'top', leading: 8 }).box(
      22,
      16,
      486,
      28,
    ),
  },
  { width: row.width, height: row.height },
);
export const guildMatchFlowerRecordView = component(
  {},
  listDialog(DIALOG.high, key('CN_941'), {
    desLab: text('small', key('CN_942'), SOFT).at(MID, 300, 500),
    list: list(guildMatchFlowerRecordItem, 'column', { selection: 'none' }).box(110, 330, 530, 750),
    list_empty: emptyNote('花台上还没有发生什么').at(MID, 640).hidden(),
  }),
  SCREEN,
);
