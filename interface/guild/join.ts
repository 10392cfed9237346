// How one comes to a guild: founding, looking round, and what a guild asks of its members.
import { emptyBox } from '../../content/art/mailPictures';
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, FREE, group, image, input, key, LEFT, loader, text, use } from '../dsl';
import { button, faces, helpButton, onFace, price } from '../kit/buttons';
import { dialog, longList, stall } from '../kit/frames';
import { field, plainBar, SOFT } from '../kit/marks';
import { card, SCREEN, well } from '../kit/surfaces';
import { btn_condition, guildListItem } from './rows';

const MID = 375;
const WIDTH = 662;

/** Nothing is in the list. */
const nothing = (y: number) => ({
  noguildImg: image(emptyBox).at(MID, y),
  noguildLab: text('label', key('CN_268'), SOFT).at(MID, y + 140, 500),
});
const searchFace = { width: 150, height: art.BUTTON.M.height };
export const guildSearchBtn = buttonOf(
  {},
  {
    ...faces('M', 'leaf', searchFace.width),
    costIcon: loader(1).at(30, 34).hidden(),
    costLab: onFace(text('middle', '', 'leaf').at(75, 34, 120)),
  },
  searchFace,
);
const search = {
  searchField: image(art.fieldFace()).box(44, 152, 486, 76),
  input: input('', { maxLength: 10 }).box(72, 168, 430, 44),
  btn_search: use(guildSearchBtn).at(626, 190),
};
export const guildListView = component(
  {},
  stall(
    { theme: guild, hue: 'sky' },
    key('CN_879'),
    { ...nothing(560), noguildBox: group(Object.keys(nothing(0))), list: longList(guildListItem, 250) },
    { ...search, searchBox: group(Object.keys(search)), btn_change: button('L', 'cream', '', 300).at(MID, 1264) },
  ),
  SCREEN,
);
export const guildSearchView = component(
  {},
  { ...dialog({ top: 500, height: 260, width: 710 }, key('CN_282')), result: use(guildListItem).box(44, 584) },
  SCREEN,
);

export const guildCreateAndRenameView = component(
  {},
  {
    ...dialog({ top: 400, height: 420 }),
    desLab: text('body', '', undefined, FREE).box(150, 492, 450, 36),
    ...field(130, 560, 490),
    input: input('').box(158, 574, 434, 44),
    btn_cost: use(
      buttonOf(
        {},
        { ...faces('L', 'sky', 280, true), ...price('L', 'sky', 280, 'costIcon', 'costLab', 'gem') },
        { width: 280, height: art.BUTTON.L.height },
      ),
    ).at(MID, 726),
    btn_sure: button('L', 'leaf', key('CN_119'), 280).at(MID, 726),
  },
  SCREEN,
);

/** What players have written, or are writing. */
export const guildConditionAndNoticeView = component(
  {},
  {
    ...dialog({ top: 380, height: 560 }),
    ...decor(well(110, 460, 530, 310)),
    desLab: text('body', '', undefined, { lines: 6, singleLine: false, leading: 4 }).box(140, 480, 470, 270),
    input: input('点这里写几句', { singleLine: false, valign: 'top', leading: 12 }).box(140, 484, 470, 262),
    btn_cancel: button('L', 'cream', key('CN_120'), 230).at(245, 848),
    btn_sure: button('L', 'leaf', '', 230).at(505, 848),
  },
  SCREEN,
);

// ---- the ranking
/** Place, sign, name and level, and how far it is to the next one. */
const ranked = (y: number) => ({
  rankLab: text('head').at(62, y + 62, 96),
  iconLoader: loader(80).at(62, y + 62),
  nameLab: text('head', '', undefined, LEFT).at(124, y + 34, 270),
  leftLab: text('small', '', SOFT, LEFT).at(124, y + 70, 150),
  rightLab: text('small', '', SOFT, LEFT).at(276, y + 70, 200),
  ...decor(text('small', '等级', SOFT, LEFT).at(404, y + 34, 60)),
  levelLab: text('label', '', '#3F8F5A', LEFT).at(456, y + 34, 60),
  pb: plainBar(360, 22, 'honey').box(124, y + 92),
  expLab: text('tiny', '', undefined, { stroke: [4, '#FFF8E7'] }).at(304, y + 103, 300),
  btn_condition: use(btn_condition).at(WIDTH - 92, y + 62),
});
export const guildRankItem = component(
  {},
  {
    bg_rank: card(0, 0, WIDTH, 128),
    bgLoader: loader(WIDTH, 134, undefined, { fill: 'none' }).box(0, 0),
    ...ranked(0),
  },
  { width: WIDTH, height: 134 },
);
const own = Object.fromEntries(
  Object.entries(ranked(0)).map(([name, part]) => [name, part.move(44, 186).on('isGuild', 1)]),
) as ReturnType<typeof ranked>;
export const guildRankView = component(
  { isGuild: ['none', 'own'] },
  stall(
    { theme: guild, hue: 'honey', full: true },
    key('CN_267'),
    {
      ...nothing(720),
      noguildBox: group(Object.keys(nothing(0))),
      list: longList(guildRankItem, 374),
    },
    {
      ...decor(card(44, 186, WIDTH, 128)),
      ...own,
      desLab: text('label', key('CN_2128'), undefined, LEFT).at(52, 164, 240),
      desLab2: text('small', key('CN_2233'), SOFT).at(MID, 342, 620),
      desLab3: text('label', key('CN_572'), SOFT).at(MID, 250, 500).on('isGuild', 0),
      btn_help: helpButton().at(62, 62),
    },
  ),
  SCREEN,
);
