// The map of the league: a valley with the five guilds of the group, and what stands over it.
import { risingSign, sinkingSign, wayIn, zone } from '../../content/art/leaguePictures';
import { shine } from '../../content/art/rooms';
import * as art from '../../content/art/widgets';
import { HOUSES, VALLEY } from '../../content/garden/leagueMap';
import { buttonOf, component, decor, graph, image, key, loader, type Part, series, text, use } from '../dsl';
import { helpButton } from '../kit/buttons';
import { holder, SOFT } from '../kit/marks';
import { SCREEN } from '../kit/surfaces';

/** The valley is wider than the screen. Wide windows see its woods, and then their reflection. */
const LEFT = (SCREEN.width - VALLEY.width) / 2;
const TILE = { width: VALLEY.width / 3, height: VALLEY.height / 9 };

export const guildMatchMap = component(
  {},
  series('loader', 1, 27, (i) =>
    loader(TILE.width, TILE.height).box((i % 3) * TILE.width, Math.floor(i / 3) * TILE.height),
  ),
  VALLEY,
);
/** The helpers stand between the house and the sign under it. */
const FRONT = 110;
const house = (i: number) => {
  const { x, y, scale } = HOUSES[i];
  const [width, height] = [270 * scale, 300 * scale + FRONT - 30];
  const door = buttonOf({}, decor(image(wayIn).at(width / 2, height - 26)), { width, height });
  return use(door).box(VALLEY.width + x - width / 2, y - height + FRONT);
};
const reflection = (x: number) =>
  use(guildMatchMap)
    .box(x, 0)
    .with({ scale: [-1, 1] });
export const mapContain = component(
  {},
  {
    map: use(guildMatchMap).box(VALLEY.width, 0),
    leftMap: reflection(VALLEY.width),
    rightMap: reflection(3 * VALLEY.width),
    // Helpers stand before the houses, names over them; the ways in lie over both, or they would keep the taps.
    ani: holder(VALLEY.width - LEFT, 0),
    ui: holder(VALLEY.width - LEFT, 0),
    ...series('house', 0, 5, house),
  },
  { width: 3 * VALLEY.width, height: SCREEN.height, overflow: 'scroll', scroll: { direction: 'vertical' } },
);

/** Keys that wait, over the own guild's name. */
export const guildTitleReward = buttonOf(
  {},
  {
    img_light: image(shine)
      .at(60, 56, 150, 150)
      .with({ pivot: [0.5, 0.5] }),
    ...decor(image(art.bubble).box(8, 0, 104, 96), image(art.bubbleTail).box(38, 92)),
    iconLoader: loader(60).at(60, 40),
    countLab: text('tiny', '', 'honey').at(60, 78, 90),
  },
  { width: 120, height: 118 },
);
const BADGE = { width: 250, height: 132 };
/** A guild's name over its house. The game puts its middle there. */
export const guildTitle = component(
  { status: ['another guild', 'the own one'], isUp: 2, isDown: 2, arrow: ['none', 'up', 'down'] },
  {
    reward: use(guildTitleReward).at(125, -62),
    ...decor(image(zone('cream')).box(0, 0).on('status', 0), image(zone('honey')).box(0, 0).on('status', 1)),
    rankLab: loader(62).at(14, 34),
    nameLab: text('tiny').at(136, 30, 186),
    countBg: image(art.notice)
      .box(125, 92, 135, 36)
      .with({ pivot: [0.5, 0.5, true] }),
    iconImg: loader(42)
      .box(40, 92)
      .with({ pivot: [0.5, 0.5, true] }),
    countLab: text('name', '', '#FFFFFF').at(130, 91, 130),
    upImg: loader(110, 44).at(232, 8).on('isUp', 1),
    downImg: loader(110, 44).at(232, 8).on('isDown', 1),
    upImg2: image(risingSign).box(218, 63).on('arrow', 1),
    downImg2: image(sinkingSign).box(218, 63).on('arrow', 2),
  },
  { ...BADGE, pivot: [0.5, 0, true] },
);

export const guildMatchTimeBox = component(
  {},
  {
    ...decor(image(art.card).box(0, 0, 330, 84).keep('width')),
    timeLab: text('label', '', undefined, { autoSize: 'both' }).at(165, 26, 20).keep('center-center'),
    infoLab: text('tiny', '', SOFT, { autoSize: 'both' }).at(165, 58, 20).keep('center-center'),
  },
  { width: 330, height: 84, pivot: [0.5, 0, true] },
);
const entry = (words: string) =>
  buttonOf(
    {},
    {
      ...decor(image(art.card).box(8, 0, 114, 112)),
      iconLoader: loader(92).at(65, 50),
      ...decor(text('sign', words, 'moss').at(65, 110, 150)),
    },
    { width: 130, height: 130 },
  );
export const guild_btn_flower = entry(key('CN_929'));
export const guild_btn_task = entry(key('CN_912'));
export const guild_btn_reward = entry(key('CN_967'));
const back = buttonOf({}, { iconLoader: loader(76, 84).at(44, 46) }, { width: 88, height: 92 });

/** They keep to the edges of the window. */
const atTop = <P extends Part>(part: P): P => part.keepTo('rect_ui', 'top-top');
const atFoot = <P extends Part>(part: P): P => part.keepTo('rect_ui', 'bottom-bottom');

export const guildMatchView = component(
  {},
  {
    mapC: use(mapContain).box(LEFT - VALLEY.width, 0),
    rect_ui: graph(SCREEN.width, SCREEN.height).box(0, 0).untouchable(),
    time: atTop(use(guildMatchTimeBox).box(375, 18)),
    btn_help: atTop(helpButton().at(60, 56)),
    btn_close: atTop(use(back).at(688, 66)),
    btn_reward: atFoot(use(guild_btn_reward).at(80, 1240)),
    btn_flower: atFoot(use(guild_btn_flower).at(520, 1240)),
    btn_task: atFoot(use(guild_btn_task).at(668, 1240)),
  },
  SCREEN,
);
