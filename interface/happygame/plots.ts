// Plots of three slots, and the flowers that wait for them.
import { plotBed } from '../../content/art/park/plots';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, image, loader, text, use } from '../dsl';
import { faces, onFace } from '../kit/buttons';
import { holder, icon } from '../kit/marks';
import { well } from '../kit/surfaces';
import { clockBox, exit, gameView, goal } from './parts';

const MID = 375;
const SLOT = { width: 104, height: 103 };
export const hg_farm_item = component(
  {},
  { iconLoader: loader(92).at(SLOT.width / 2, SLOT.height / 2), aniShow: holder(SLOT.width / 2, SLOT.height / 2) },
  SLOT,
);
/** Lies under three slots. */
export const hg_farm_bed = component({}, decor(image(plotBed).box(0, 0)), {
  width: plotBed.width,
  height: plotBed.height,
});
export const hg_farm_list = component(
  {},
  {
    ...decor(well(0, 0, 726, 134)),
    itemView: use(component({}, {}, { width: 706, height: 110, overflow: 'hidden' })).box(10, 12),
  },
  { width: 726, height: 134 },
);

const TOOL = { width: 270, height: 76 };
/** A tool that a video pays for. */
export const hg_three_btn = buttonOf(
  { status: ['gather', 'shuffle'] },
  {
    ...faces('M', 'honey', TOOL.width),
    ...decor(
      onFace(image(art.markSign('plus', 34)).at(44, 34).on('status', 0)),
      onFace(image(art.markSign('sort', 34)).at(44, 34).on('status', 1)),
      icon('video', 48).at(TOOL.width - 16, 8),
    ),
    nameLab: onFace(text('middle', '', 'honey').at(150, 34, 170)),
  },
  TOOL,
);

export const happyGameFarmView = gameView({
  ...exit,
  ...clockBox(),
  ...goal('parkGoal_farm', 420),
  list: use(hg_farm_list).box(12, 168),
  /** The game puts it into the middle. */
  itemView: use(component({}, {}, { width: 750, height: 640 })).box(0, 410),
  btn_compose: use(hg_three_btn).at(MID - 160, 1110),
  btn_fresh: use(hg_three_btn).at(MID + 160, 1110),
});
