// Rows about people: ranks, requests, records of what happened. As in rewards.ts, a component names the parts that it has.
import { medal, ownRow, podiumStep } from '../../content/art/rewards';
import * as art from '../../content/art/widgets';
import { com_btn_1, head } from '../common';
import {
  type ByName,
  type Component,
  component,
  decor,
  image,
  key,
  LEFT,
  list,
  loader,
  type Options,
  only,
  type Part,
  rich,
  text,
  use,
} from '../dsl';
import { dialog } from './frames';
import { SOFT } from './marks';
import { slot } from './slots';
import { card, SCREEN } from './surfaces';

/** The first three places have a medal, the others a number. */
export const PLACES = ['first', 'second', 'third', 'other'] as const;
const HEAD = { scale: [0.8, 0.8] };

interface RankLook {
  width?: number;
  /** The controller with the pages of `PLACES`. */
  by?: string;
  /** The controller whose second page is the player's own row. */
  own?: string;
}
export function rankRow<N extends keyof ReturnType<typeof rankParts>>(names: readonly N[], look: RankLook = {}) {
  return only(rankParts(look), names);
}
function rankParts({ width = 662, by = 'rank', own }: RankLook) {
  const end = width - 26;
  const value = () => text('label', '', undefined, { align: 'right' }).at(end, 52, 170);
  return {
    ...decor(
      card(0, 0, width, 110),
      own !== undefined && image(ownRow).box(0, 0, width, 110).on(own, 1),
      ...([1, 2, 3] as const).map((place) =>
        image(medal(place))
          .at(60, 52)
          .on(by, place - 1),
      ),
    ),
    rankLab: text('head').at(60, 52, 96).on(by, 3),
    head: use(head).with(HEAD).box(116, 10),
    nameLab: text('label', '', undefined, LEFT).at(222, 52, end - 222 - 180),
    desLab: text('small', '', SOFT, LEFT).at(222, 78, end - 222 - 180),
    valueLab: value(),
    countLab: value(),
  };
}

/** The first three on their steps, 340 high together: head and medal, name and value. */
export const podium = (top: number) => ({ ...step(2, 165, top + 36), ...step(3, 585, top + 60), ...step(1, 375, top) });
function step<N extends 1 | 2 | 3>(n: N, x: number, top: number) {
  const foot = top + 118;
  const high = [180, 144, 120][n - 1];
  return {
    [`bg_${n}`]: image(podiumStep(n, 200, high)).box(x - 100, foot),
    [`rank_${n}`]: use(head).box(x - 54, top),
    [`icon_${n}`]: image(medal(n, 60)).at(x - 52, top + 92),
    [`name_${n}`]: text('name', '', STEP_HUE[n - 1]).at(x, foot + 50, 180),
    [`txt_rank${n}`]: text('tiny', '', STEP_HUE[n - 1]).at(x, foot + 84, 180),
  } as ByName<`${'bg' | 'icon'}_${N}`, Part<'image'>> &
    ByName<`rank_${N}`, Part<'component', typeof head>> &
    ByName<`name_${N}` | `txt_rank${N}`, Part<'text'>>;
}
const STEP_HUE = ['honey', 'sky', 'wood'] as const;

/** What the places of a ranking bring: a slot, a row of three slots, and the screen with all rows. */
export const placeSlot = (options: Options = {}) =>
  component(
    {},
    { ...slot(96, ['iconLoader', 'countLab']), img_j: loader(44).at(80, 16) },
    { width: 96, height: 104, ...options },
  );
export const placeRow = <S extends Component<any, any, any>>(of: S, options: Options = {}) =>
  component(
    { rank: PLACES },
    {
      ...decor(
        card(0, 0, 540, 128),
        ...([1, 2, 3] as const).map((place) =>
          image(medal(place))
            .at(80, 66)
            .on('rank', place - 1),
        ),
      ),
      rankLab: text('head').at(80, 64, 130).on('rank', 3),
      reward0: use(of).box(186, 14),
      reward1: use(of).box(300, 14),
      reward2: use(of).box(414, 14),
    },
    { width: 540, height: 138, ...options },
  );
export const placeList = <R extends Component<any, any, any>>(row: R, words: string, options: Options = {}) =>
  component(
    {},
    {
      ...dialog({ top: 220, height: 900 }, words),
      desLab: text('small', key('CN_2129'), SOFT).at(375, 306, 540),
      list: list(row, 'column', { selection: 'none' }).box(105, 340, 540, 740),
    },
    { ...SCREEN, ...options },
  );

/** Somebody with a line about him and up to two buttons. */
export function personRow<N extends keyof ReturnType<typeof personParts>>(names: readonly N[], width = 662) {
  return only(personParts(width), names);
}
function personParts(width: number) {
  const end = width - 22;
  const press = (i = 0) =>
    use(com_btn_1)
      .with({ scale: [0.84, 0.84] })
      .box(end - 160 * (i + 1), 34);
  return {
    ...decor(card(0, 0, width, 124)),
    head: use(head).box(12, 8),
    nameLab: text('label', '', undefined, LEFT).at(136, 34, 280),
    desLab: rich('small', '', SOFT, { ...LEFT, lines: 2, valign: 'middle' }).box(136, 52, end - 136 - 180, 60),
    timeLab: text('tiny', '', SOFT, { align: 'right', bold: false }).at(end, 24, 200),
    btn_get: press(),
    btn_go: press(),
    btn_do: press(),
    btn_1: press(),
    btn_2: press(1),
  };
}

/** What happened, told in as many lines as it takes: `recordList` fits the row to its words. */
export const recordRow = (width = 530) =>
  component(
    {},
    {
      ...decor(image(art.card).box(0, 0, width, 64).keep('height')),
      desLab: rich('small', '', undefined, { ...LEFT, lines: 1, autoSize: 'height', valign: 'top', leading: 8 }).box(
        22,
        16,
        width - 44,
        28,
      ),
    },
    { width, height: 70 },
  );
