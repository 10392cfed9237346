// The hub of the park and the levels of a game.
import { park } from '../../content/art/themes/park';
import * as art from '../../content/art/widgets';
import { icon_page } from '../common';
import { buttonOf, component, decor, graph, image, key, LEFT, list, loader, text, use } from '../dsl';
import { faces, helpButton, onFace, roundButton } from '../kit/buttons';
import { tabs } from '../kit/controls';
import { longList, stall } from '../kit/frames';
import { counter, redPoint } from '../kit/marks';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const LOOK = { theme: park, bare: true };

/** What one has of the coin that opens a round, and the way to more. */
const purse = (x: number, y: number) => ({
  ...counter(x, y, 'iconImg', 'countLab', 'parkCoin', true, 170),
  btn_add: roundButton(40, 'leaf', 'plus').at(x + 184, y + 24),
});

// ---- the games
const ROW = { width: 662, height: 210 };
export const hg_btn_start = buttonOf(
  {},
  {
    btnBg: image(art.buttonFace('M', 'leaf', 'normal'))
      .box(0, 0, 180, 76)
      .keep('width'),
    desLab: onFace(text('middle', '', 'leaf').at(90, 34, 140).keep('width')),
  },
  { width: 180, height: 76 },
);
export const hg_infobg2 = component(
  {},
  { bgLoader: loader(ROW.width, ROW.height - 6).box(0, 0) },
  { width: ROW.width, height: ROW.height - 6 },
);
/** Copies, so that they have names of their own. */
export const act_infobg = { ...hg_infobg2 };
export const HGFicon_page = { ...icon_page };

const [MISSING, GAME] = [0, 1];
const note = { ...LEFT, stroke: [5, '#6E5140'] as [number, string] };
export const happyGameItem = component(
  { status: ['missing', 'game'] },
  {
    ...decor(card(0, 0, ROW.width, ROW.height)),
    bg: use(hg_infobg2).box(0, 0),
    desLab: text('head', '', 'wood')
      .at(ROW.width / 2, 102, 400)
      .on('status', MISSING),
    nameLab: text('title', '', 'moss', LEFT).at(30, 46, 400).on('status', GAME),
    timesBg: image(art.chip).box(24, 146, 262, 40).on('status', GAME),
    timesLab: text('sign', '', '#FFFFFF', LEFT).at(42, 166, 232).on('status', GAME),
    valueBg: image(art.chip).box(24, 96, 230, 40).on('status', GAME),
    valueLab: text('sign', '', '#FFE784', note).at(42, 116, 200).on('status', GAME),
    /** The whole card but its buttons. */
    rect: graph(ROW.width, ROW.height).box(0, 0),
    btn_help: helpButton().at(610, 50).on('status', GAME),
    btn_start: use(hg_btn_start).box(450, 112).on('status', GAME),
  },
  ROW,
);

/** What the hub leads to: the game loads the icon and its word. */
const sign = (hasPoint = false) =>
  buttonOf(
    {},
    {
      iconLoader: loader(84).at(56, 42),
      nameLoader: loader(112, 34).at(56, 94),
      ...(hasPoint ? { redPoint: redPoint().box(86, -4).hidden() } : {}),
    },
    { width: 112, height: 112 },
  );
export const btn_weekTask = buttonOf(
  {},
  {
    iconLoader: loader(84).at(56, 42),
    nameLoader: loader(112, 34).at(56, 94),
    redPoint: redPoint().box(86, -4).hidden(),
  },
  { width: 112, height: 112 },
);
export const happyGameShopBtn = sign();
export const happyGameRankBtn = sign();

const SIGNS = 1252;
export const happyGameView = component(
  {},
  stall(
    { ...LOOK, full: true },
    key('funName_54'),
    { list: longList(happyGameItem, 300) },
    {
      btn_help: helpButton().at(74, 176),
      ...purse(486, 150),
      ...tabs(214, { tab1: key('CN_2260'), tab2: key('CN_2261') }),
      btn_task: use(btn_weekTask).at(170, SIGNS),
      btn_shop: use(happyGameShopBtn).at(580, SIGNS),
      btn_rank: use(happyGameRankBtn).at(MID, SIGNS),
    },
  ),
  SCREEN,
);

// ---- the levels of a game
export const hg_btn_start_big = buttonOf(
  {},
  { ...faces('L', 'leaf', 280), desLab: onFace(text('big', '', 'leaf').at(140, 44, 230).keep('width')) },
  { width: 280, height: 96 },
);
const LEVEL = 196;
const [LOCKED, OPEN, FINISHED] = [0, 1, 2];
export const happyGameLevelItem = buttonOf(
  { choose: ['no', 'yes'], status: ['locked', 'open', 'finished'] },
  {
    ...decor(
      image(art.softLight)
        .at(LEVEL / 2, LEVEL / 2, 300, 300)
        .on('choose', 1),
      image(art.cellFrame(LEVEL, 'sand')).box(0, 0).on('status', LOCKED),
      image(art.cellFrame(LEVEL, 'honey')).box(0, 0).on('status', OPEN),
      image(art.cellFrame(LEVEL, 'leaf')).box(0, 0).on('status', FINISHED),
    ),
    /** The sign of the game. Its colours come with the level. */
    gameLoader: loader(150, 104)
      .at(LEVEL / 2, 74)
      .on('status', { look: [{ alpha: 0.65, grayed: true }, null, null] }),
    levelLab: text('title', '', 'wood').at(LEVEL / 2, 148, 90),
    ...decor(
      image(art.iconPicture('lock', 56))
        .at(LEVEL - 26, LEVEL - 28)
        .on('status', LOCKED),
      image(art.tickFace(true))
        .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
        .at(LEVEL - 14, LEVEL - 16)
        .on('status', FINISHED),
    ),
  },
  { width: LEVEL, height: LEVEL + 6 },
);
export const happyGameLevelView = component(
  {},
  {
    bg: graph(SCREEN.width, SCREEN.height).box(0, 0),
    ...stall(
      LOOK,
      '',
      {
        list: list(happyGameLevelItem, 'flowRow', { selection: 'none', lineGap: 28, columnGap: 38 }).box(
          44,
          250,
          664,
          920,
        ),
      },
      {
        ...purse(44, 150),
        btn_start: use(hg_btn_start_big).at(MID, 1262),
      },
    ),
  },
  SCREEN,
);
