// Boxes with gifts: small ones side by side, large ones on a line of their own.
import { HUE, type Hue } from '../../content/art/colours';
import { offering } from '../../content/art/flowerGod';
import { BANNER } from '../../content/art/flowerGodPictures';
import { rewardBox } from '../../content/art/rewards';
import { shine } from '../../content/art/rooms';
import { flowerGod } from '../../content/art/themes/flowerGod';
import * as art from '../../content/art/widgets';
import { component, decor, image, key, LEFT, loader, type Part, series, text, use } from '../dsl';
import { stall } from '../kit/frames';
import { cell, icon, plainBar, redPoint, turningLight } from '../kit/marks';
import { CLAIM } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

/**
 * Builds gift boxes in two sizes for two ladders, goals reached by all and the player's own
 * points, and the two views they belong to. Small helpers make the shared pieces: thing gives
 * frame, icon and amount, which the boxes then take apart to name and bind to pages. Each box is
 * layered in one order: card, contents, lock, veil, then the taken mark. The views hold a banner
 * and an empty scrolling shelf that the game fills with boxes.
 */
const LOOK = { theme: flowerGod };
/**
 * Page numbers for CLAIM, which the boxes use as their status; the two must keep the same order.
 */
const [CLOSED, READY, TAKEN] = [0, 1, 2];

/** What scrolls below the banner with her face; the game fills it. */
const shelf = (height: number) =>
  use(component({}, {}, { width: 662, height, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } }));
/**
 * Both views list it first, so that their labels lie over it.
 */
const banner = () => loader(BANNER.width, BANNER.height, undefined, { fill: 'scaleFree' }).box(44, 126);

/**
 * The text is aligned right, so it grows to the left and stays in its corner. For a thing at 110,
 * 112 of size 96, x is 110 + 40.32 = 150.32, inside the frame's edge at 158.
 */
const amount = (x: number, y: number, width = 90) =>
  text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(x, y, width);
/** An icon in its frame, with its amount in the corner. */
const thing = (x: number, y: number, size = 96) => ({
  frame: cell(size).at(x, y),
  icon: loader(size * 0.68).at(x, y - 4),
  amount: amount(x + size * 0.42, y + size * 0.3, size * 0.8),
});
const taken = (x: number, y: number) => loader(130, 56).at(x, y).on('status', TAKEN);
/**
 * Dims a box that has been taken. It covers the whole box but is untouchable, so it does not catch
 * taps, and the taken mark is listed after it to stay bright.
 */
const veil = (width: number, height: number) =>
  image(art.soldCard).box(0, 0, width, height).with({ alpha: 0.5 }).on('status', TAKEN).untouchable();

// ---- gifts for all, by how far all have come
const HUES: Hue[] = ['honey', 'leaf', 'petal', 'lilac'];
/**
 * The page is the position in HUES, and the boxes' color names are the same array, so a hue added
 * there reaches both.
 */
const colours = (x: number, width: number) =>
  decor(...HUES.map((hue, page) => image(art.badge(HUE[hue].face)).box(x, 4, width, 42).on('color', page)));
const goal = (x: number) => text('name', '', 'wood').at(x, 23, 150);
/**
 * The button's face is mere decoration; what carries the name btn_buy is the text on it.
 */
const price = (x: number, y: number) => ({
  ...decor(
    image(art.buttonFace('S', 'petal', 'normal'))
      .at(x, y, 130, 56)
      .on('type', 0),
  ),
  btn_buy: text('name', '', 'petal')
    .at(x, y - 4, 110)
    .on('type', 0),
});
/**
 * free switches the contents and type the price. Set both to the same page: with free at 1 and
 * type at 0, the free sign and the price would stand on the same spot.
 */
const states = { free: ['paid', 'free'], status: CLAIM, type: ['paid', 'free'], color: HUES } as const;
const lock = (x: number, y: number) => decor(icon('lock', 40).at(x, y).on('status', CLOSED));
/**
 * Turns or grows around its middle, thanks to the pivot.
 */
const ready = (x: number, y: number): Part =>
  image(shine)
    .at(x, y, 190, 190)
    .with({ pivot: [0.5, 0.5] })
    .on('status', READY);

/**
 * The card starts 12 down, so the badge at y 4 rises above its edge.
 */
const S = { width: 316, height: 186 };
const sGift = thing(110, 112);
/**
 * The shine comes before the frame to glow from behind it. A paid box shows one gift picture
 * instead of icon and amount.
 */
export const fg_allItemS = component(
  states,
  {
    ...decor(card(0, 12, S.width, S.height - 18)),
    ...colours(S.width / 2 - 70, 140),
    nameLab: goal(S.width / 2),
    ...decor(ready(110, 110), sGift.frame.on('free', 1)),
    iconImg: sGift.icon.on('free', 1),
    countLab: sGift.amount.on('free', 1),
    giftLoader: loader(128).at(104, 108).on('free', 0),
    img_free: loader(96, 44).at(234, 106).on('free', 1),
    ...price(232, 108),
    ...lock(S.width - 30, 36),
    ...decor(veil(S.width, S.height)),
    img_get: taken(222, 106),
    redPoint: redPoint().box(S.width - 24, 4),
  },
  { ...S },
);

const B = { width: 650, height: 186 };
/** What is in it and what it costs stand together in the middle. */
const left = thing(201, 112);
/**
 * 112 to the right of the other; with frames of 96 that leaves a gap of 16.
 */
const right = thing(313, 112);
/**
 * Price, free sign and taken mark share this x, as they replace or cover one another.
 */
const COST = 446;
/**
 * Mind the order of count: page 0 means two here, but one in fgRewardItemS.
 */
export const fg_allItemB = component(
  { ...states, count: ['two', 'one'] },
  {
    ...decor(card(0, 12, B.width, B.height - 18)),
    ...colours(B.width / 2 - 70, 140),
    nameLab: goal(B.width / 2),
    ...decor(left.frame.on('free', 1), right.frame.on('free', 1)),
    iconImg0: left.icon.on('free', 1),
    countLab0: left.amount.on('free', 1),
    iconImg1: right.icon.on('free', 1),
    countLab1: right.amount.on('free', 1),
    giftLoader: loader(140).at(250, 108).on('free', 0),
    img_free: loader(96, 44).at(COST, 106).on('free', 1),
    ...price(COST, 108),
    ...lock(B.width - 34, 40),
    ...decor(veil(B.width, B.height)),
    img_get: taken(COST, 106),
    redPoint: redPoint().box(B.width - 24, 4),
  },
  { ...B },
);

/**
 * The shelf ends at 330 + 852 = 1182, above the line of text at 1262.
 */
export const fgRewardAllView = component(
  {},
  stall(
    { ...LOOK, bare: true, full: true },
    key('CN_2336'),
    {
      bgLoader: banner(),
      imgLoader: loader(64).at(88, 258),
      pb: plainBar(340, 30, 'petal').box(118, 244),
      valueLab: text('head', '', 'petal', LEFT).box(70, 190, 380, 44),
      panel: shelf(852).box(50, 330),
    },
    { desLab: text('label', key('CN_2337'), 'wood').at(375, 1262, 640) },
  ),
  SCREEN,
);

// ---- rungs of one's own points
const points = (width: number) => ({
  ...decor(image(art.groove(42, 'honey')).box(width / 2 - 70, 8, 140, 42)),
  img: image(offering('fgPoint', 36)).box(width / 2 - 44, 10),
  valueLab: text('name', '', undefined, { align: 'left', autoSize: 'both' }).box(width / 2, 14),
});
/**
 * Seen only while the reward can be claimed; the boxes list it before the frames.
 */
const light = (x: number, y: number) => turningLight(x, y, 210).on('status', READY);

const RS = { width: 206, height: 232 };
const one = thing(RS.width / 2, 132, 112);
/**
 * Frames of 84 run from 14 to 98 and from 108 to 192, which leaves 14 at both edges of the 206
 * wide box and 10 between.
 */
const [first, second] = [thing(56, 128, 84), thing(150, 128, 84)];
/** Page by page: one thing alone, or two side by side. */
const MANY = { count: ['one', 'two'] } as const;
/**
 * Fill the parts that fit count: iconLoader and countLab on page 0, those ending in 0 and 1 on
 * page 1. The others are hidden then.
 */
export const fgRewardItemS = component(
  { status: CLAIM, ...MANY },
  {
    ...decor(card(0, 0, RS.width, RS.height - 6)),
    img_light: light(RS.width / 2, 130),
    ...points(RS.width),
    ...decor(one.frame.on('count', 0), first.frame.on('count', 1), second.frame.on('count', 1)),
    iconLoader: one.icon.on('count', 0),
    countLab: one.amount.on('count', 0),
    iconLoader0: first.icon.on('count', 1),
    countLab0: first.amount.on('count', 1),
    iconLoader1: second.icon.on('count', 1),
    countLab1: second.amount.on('count', 1),
    ...decor(
      icon('lock', 34)
        .at(RS.width - 28, 194)
        .on('status', CLOSED),
      veil(RS.width, RS.height),
    ),
    img_get: taken(RS.width / 2, 132),
  },
  { ...RS },
);

const RB = { width: 650, height: 232 };
const main = thing(140, 132, 132);
/**
 * Centres at 300, 422 and 544; with frames of 100 the gaps are 22.
 */
const others = [0, 1, 2].map((i) => thing(300 + i * 122, 132, 100));
/**
 * The names without a number are the large main reward, 0 to 2 the small ones in the order of
 * others. The light stands behind the main one alone.
 */
export const fgRewardItemB = component(
  { status: CLAIM },
  {
    ...decor(card(0, 0, RB.width, RB.height - 6), image(rewardBox('ready')).at(46, 42, 62, 62)),
    img_light: light(140, 130),
    ...points(RB.width),
    ...decor(main.frame, ...others.map(({ frame }) => frame)),
    iconLoader: main.icon,
    countLab: main.amount,
    ...series('iconLoader', 0, 3, (i) => others[i].icon),
    ...series('countLab', 0, 3, (i) => others[i].amount),
    ...decor(
      icon('lock', 38)
        .at(RB.width - 34, 190)
        .on('status', CLOSED),
      veil(RB.width, RB.height),
    ),
    img_get: taken(RB.width / 2, 132),
  },
  { ...RB },
);

/**
 * Its shelf has the same place and size as in fgRewardAllView, but there is no text at the foot.
 * countLab shows the number beside the points picture and starts empty.
 */
export const fgRewardView = component(
  {},
  stall({ ...LOOK, bare: true, full: true }, key('CN_2330'), {
    bgLoader: banner(),
    desLab: text('label', key('CN_2331'), 'petal', LEFT).box(70, 184, 330, 40),
    ...decor(image(offering('fgPoint', 52)).at(96, 256)),
    countLab: text('big', '', 'petal', LEFT).box(130, 234, 260, 46),
    panel: shelf(852).box(50, 330),
  }),
  SCREEN,
);
