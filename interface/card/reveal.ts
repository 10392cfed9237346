import { CARD, CARD_HUES, cardBack, cardFront } from '../../content/art/cardPictures';
import { budPicture } from '../../content/art/rewards';
import * as art from '../../content/art/widgets';
import { winSigns } from '../../content/art/winSigns';
import { component, decor, image, key, loader, series, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { burstOf, cheerTitle, cheerWith } from '../kit/cheer';
import { holder } from '../kit/marks';
import { slot } from '../kit/slots';
import { SCREEN, titleImage } from '../kit/surfaces';

const MID = 375;
const [FACE, BACK] = [0, 1];

// ---- cards that turn over
/** It turns round its middle. */
const turning = (size: number) => {
  const [width, height] = [Math.round(CARD.width * size), Math.round(CARD.height * size)];
  const middle = width / 2;
  const at = (share: number) => Math.round(height * share);
  const amount = (page: number) =>
    text('label', '', CARD_HUES[page], { size: Math.round(30 * size + 4) })
      .at(width * 0.74, at(0.57), width * 0.46)
      .on('color', page)
      .on('isBack', FACE);
  return component(
    { color: ['best', 'good', 'plain'], isBack: ['face', 'back'] },
    {
      ...decor(
        ...CARD_HUES.map((hue, page) => image(cardFront(hue, size)).box(0, 0).on('color', page).on('isBack', FACE)),
      ),
      desLab: text('name', '', 'honey', { size: Math.round(22 * size + 4) })
        .at(middle, at(0.1), width - 40)
        .on('color', { stroke: ['#A9641B', '#5E4499', '#2F7A4B'] })
        .on('isBack', FACE),
      iconLoader: loader(Math.round(width * 0.62))
        .at(middle, at(0.38))
        .on('isBack', FACE),
      countLab1: amount(0),
      countLab2: amount(1),
      countLab3: amount(2),
      nameLab: text('name', '', 'honey', { size: Math.round(18 * size + 5) })
        .at(middle, at(0.714), width * 0.66)
        .on('color', { stroke: ['#A9641B', '#5E4499', '#2F7A4B'] })
        .on('isBack', FACE),
      replaceLoader: loader(Math.round(128 * size), Math.round(48 * size))
        .at(middle, at(0.84))
        .on('isBack', FACE),
      replaceLab: text('tiny', '', '#9A8570', { size: Math.round(15 * size + 4) })
        .at(middle, at(0.93), width - 36)
        .on('isBack', FACE),
      ...decor(image(cardBack(size)).box(0, 0).on('isBack', BACK)),
    },
    { width, height },
  );
};
const SMALL = 171 / CARD.width;
export const cardItemBigCard = turning(1);
export const carditemSmallCard = turning(SMALL);
const place = <D extends typeof cardItemBigCard>(of: D) =>
  component(
    {},
    {
      aniShow: holder(of.width / 2, of.height / 2),
      card: use(of)
        .with({ pivot: [0.5, 0.5] })
        .box(0, 0),
    },
    { width: of.width, height: of.height },
  );
export const cardItemBig = place(cardItemBigCard);
export const cardItemSmall = place(carditemSmallCard);

/** Three, four, three. */
const TEN = [3, 4, 3].flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => [MID + (i - (count - 1) / 2) * 181, 378 + row * 264] as const),
);
export const cardShowAlertView = component(
  { isTen: ['one', 'ten'] },
  {
    img_title: titleImage(60).hidden(),
    ...decor(burstOf('night', 0.5)),
    effectContainer: holder(MID, 610).with({ scale: [1.7, 1.7] }),
    ...decor(image(art.ribbon).at(MID, 150)),
    titleLab: cheerTitle(key('CN_734')).at(MID, 150, 400),
    card100: use(cardItemBig)
      .with({ scale: [1.5, 1.5], pivot: [0.5, 0.5] })
      .at(MID, 610)
      .on('isTen', 0),
    ...series('card', 1, 10, (i) =>
      use(cardItemSmall)
        .at(...TEN[i])
        .on('isTen', 1),
    ),
    btn_get: button('L', 'honey', '', 300).at(MID, 1150),
  },
  SCREEN,
);

// ---- all at once
/** Each event shines in its own light, under its own sign. */
const LIGHTS = ['lilac', 'petal', 'wood'] as const;
const SIGNS = [winSigns.kept, winSigns.kites, winSigns.tools];
export const cardAlertCard = component(
  { showCount: ['no', 'yes'], showStorage: ['no', 'yes'] },
  {
    ...slot(116, ['qualityImg', 'iconLoader']),
    countLab: slot(116, ['countLab']).countLab.on('showCount', 1),
    storageLab: text('tiny', '', 'leaf').at(58, 98, 108).on('showStorage', 1),
    ownLab: text('sign', '', 'petal').at(58, 4, 112),
  },
  { width: 116, height: 122 },
);
/** The colours of a bud, by the rarity of what is in it. */
const BUDS = ['honey', 'lilac', 'sky'] as const;
const bud = component(
  { rarity: ['best', 'good', 'plain'] },
  decor(...BUDS.map((hue, page) => image(budPicture(hue)).box(0, 0).on('rarity', page))),
  { width: 116, height: 116 },
);
export const cardAlertItem = component(
  {},
  {
    card: use(cardAlertCard)
      .with({ pivot: [0.5, 0.5] })
      .box(0, 0),
    cover: use(bud)
      .with({ pivot: [0.5, 0.5] })
      .box(0, 0)
      .untouchable(),
  },
  { width: 122, height: 126 },
);
export const cardAlertView = component(
  { state: ['one', 'several'], light: LIGHTS },
  {
    img_title: titleImage(490).hidden(),
    ...cheerWith(
      LIGHTS.map((light, page) => burstOf(light, 0.5).on('light', page)),
      SIGNS.map((sign, page) => image(sign).at(MID, 334).on('light', page)),
    ),
    name_title: cheerTitle(key('CN_734')),
    reward: use(cardAlertItem)
      .with({ scale: [1.4, 1.4], pivot: [0.5, 0.5] })
      .at(MID, 690)
      .on('state', 0),
    rewards: use(
      component(
        {},
        {},
        // The words on top of a cell stand out over the first row.
        { width: 530, height: 440, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true, above: 14 } },
      ),
    )
      .box(MID - 263, 590)
      .on('state', 1),
    btn_ok: button('L', 'honey', key('CN_119'), 300)
      .at(MID, 1110)
      .on('state', { xy: [[MID - 150, 850], null] }),
  },
  SCREEN,
);
