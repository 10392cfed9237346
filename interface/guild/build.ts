// The houses of the guild: where the members do something together.
import { guild } from '../../content/art/themes/guild';
import { component, decor, key, list, loader, text } from '../dsl';
import { stall } from '../kit/frames';
import { redPoint } from '../kit/marks';
import { card, SCREEN } from '../kit/surfaces';

const WIDTH = 322;

export const guildBuildItem = component(
  {},
  {
    ...decor(card(0, 0, WIDTH, 356)),
    iconImg: loader(290, 270).at(WIDTH / 2, 150),
    nameLab: text('head').at(WIDTH / 2, 312, WIDTH - 40),
    infoImg: redPoint()
      .box(WIDTH - 26, -4)
      .hidden(),
  },
  { width: WIDTH, height: 362 },
);
export const guildBuildView = component(
  {},
  stall(
    { theme: guild, hue: 'sky', y: 150, foot: 1076, full: true },
    key('CN_421'),
    { list: list(guildBuildItem, 'flowRow', { lineGap: 14, columnGap: 18, selection: 'none' }).box(44, 306, 662, 744) },
    decor(text('label', '大家一起做，公会长得快', 'wood').at(375, 1160, 640)),
  ),
  SCREEN,
);
