import { FixedItemId } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import type { CfgItem } from '../../config/tables/cells';

/** What a row says about what its task counts. */
export interface Counted {
  readonly taskType: number;
  /** Of what; 0 for anything. */
  readonly itemId: number;
}

/** Whether a task counts what was done: its kind, and of what. */
export const countsWork = (row: Counted, counter: number, itemId: number): boolean =>
  row.taskType === counter && (row.itemId === 0 || row.itemId === itemId);

/** Tasks of some lists wait for the player's day. */
export const isDueOn = (day: number, row: object): boolean => !('day' in row) || Number(row.day) <= day;

/** How much a reward grows (percent): with the player's level, and his experience while he is a VIP. */
export interface Growth {
  readonly level: number;
  readonly vip: number;
}

/** What a task gives when gold and experience grow with the player and with how much there is to do. */
export const grownRewards = (rewards: readonly CfgItem[], need: number, { level, vip }: Growth): CfgItem[] =>
  rewards.map(({ entityID, value }) => {
    const id = Number(entityID);
    const isExp = id === FixedItemId.Exp;
    const grown = (value * need * level * (isExp ? 100 + vip : 100)) / 10_000;
    return { entityID, value: isExp || id === FixedItemId.Gold ? Math.floor(grown) : value };
  });

/** Whether an activity of daily tasks says that their rewards grow. */
export const isGrowing = ({ param }: Pick<Cfg<'Activity'>, 'param'>): boolean => String(param).split(',')[1] === '1';
