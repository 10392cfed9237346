// Rows that several screens of the guild have: a member, and a guild.
import { ownRow } from '../../content/art/rewards';
import { head } from '../common';
import { buttonOf, component, decor, FREE, image, key, LEFT, loader, RIGHT, text, use } from '../dsl';
import { button, faces, onFace } from '../kit/buttons';
import { icon, SOFT } from '../kit/marks';
import { card } from '../kit/surfaces';

const WIDTH = 662;
const note = () => text('small', '', SOFT, FREE);

/** Who it is, what he is in the guild and what he has given. The first page is the player's own row. */
const person = (isOwnMarked: boolean) => ({
  ...decor(card(0, 0, WIDTH, 124), isOwnMarked && image(ownRow).box(0, 0, WIDTH, 124).on('status', 0)),
  head: use(head, { scale: [0.8, 0.8] }).box(12, 10),
  nameLab: text('label', '', undefined, LEFT).at(136, 38, 300),
  desLab: note().box(136, 66, 60, 30),
  levelLab: text('small', '', '#3F8F5A', { ...FREE, bold: true }).box(200, 66, 80, 30),
  desLab2: note().box(336, 66, 60, 30),
  iconImg: loader(32).box(400, 62),
  countLab: text('small', '', undefined, { ...FREE, bold: true }).box(440, 66, 80, 30),
});
const STATUS = { status: ['own', 'other'] } as const;

export const btn_guild_member_set = buttonOf(
  {},
  { icon_set: loader(52, 52).at(44, 44), ...decor(icon('gear', 52).at(44, 44)) },
  { width: 88, height: 88 },
);
export const guildMemberItem = component(
  STATUS,
  {
    ...person(true),
    timeLab: text('tiny', '', SOFT, { ...RIGHT, bold: false }).at(WIDTH - 24, 28, 170),
    icon_set: use(btn_guild_member_set).at(WIDTH - 58, 78),
  },
  { width: WIDTH, height: 128 },
);
export const guildElectionItem = component(
  STATUS,
  { ...person(true), timeLab: text('tiny', '', SOFT, { ...RIGHT, bold: false }).at(WIDTH - 24, 28, 170) },
  { width: WIDTH, height: 128 },
);

/** Leads to the condition for joining. */
export const btn_condition = buttonOf(
  {},
  { ...faces('S', 'cream', 132), desLab: onFace(text('name').at(66, 24, 108)) },
  { width: 132, height: 56 },
);
/** A guild that looks for members. */
export const guildListItem = component(
  {},
  {
    ...decor(
      card(0, 0, WIDTH, 118),
      icon('guild', 84).at(64, 56),
      icon('friends', 36).at(146, 80),
      icon('star', 32).at(300, 80),
      text('small', key('CN_277'), SOFT, LEFT).at(322, 80, 74),
    ),
    nameLab: text('head', '', undefined, LEFT).at(130, 38, 230),
    levelLab: text('label', '', '#3F8F5A', LEFT).at(372, 38, 90),
    memberLab: text('small', '', undefined, LEFT).at(170, 80, 100),
    actPointLab: text('small', '', undefined, LEFT).at(398, 80, 80),
    btn_condition: button('M', 'leaf', '', 164).at(WIDTH - 104, 58),
  },
  { width: WIDTH, height: 122 },
);
