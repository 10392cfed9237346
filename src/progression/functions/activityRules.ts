import { ActAndFunType } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import { Mgr } from '../../session/locator/mgr';

/** What a player has finished for good. */
export interface Finished {
  isNewPlayerCompleted: boolean;
  isSevenDayCompleted: boolean;
  isFirstRechargeComplete: boolean;
  isPlantingMoneyComplete: boolean;
}

type Rule = (row: Cfg<'Activity'>, finished: Finished) => boolean;

const isForSale: Rule = ({ param }) => !Mgr.data.Main.Gift.IsGiftBuy(Number(param));

const F = ActAndFunType;
/** What an activity needs besides its time. */
const rules: Record<number, Rule | undefined> = {
  [F.New_Player]: (_row, { isNewPlayerCompleted }) => !isNewPlayerCompleted,
  [F.Seven_Day_Task]: (_row, { isSevenDayCompleted }) => !isSevenDayCompleted,
  [F.First_Recharge]: (_row, { isFirstRechargeComplete }) => !isFirstRechargeComplete,
  [F.Plant_Money]: (_row, { isPlantingMoneyComplete }) => !isPlantingMoneyComplete,
  [F.Level_Gift]: () => Mgr.cfg.GetLevelGift().length > 0,
  ...Object.fromEntries(
    [
      ...[F.Flower_Gift1, F.Flower_Gift2, F.Flower_Gift3, F.Item_Gift, F.Water_Gift],
      ...[F.Dress_Gift, F.LIMIT_GIFT2],
    ].map((id) => [id, isForSale]),
  ),
};

const BY_CALENDAR = 1;

/** Whether an activity can take place for a player of this level at some time. */
export const isPlanned = ({ level, timeType }: Cfg<'Activity'>, playerLevel: number): boolean =>
  playerLevel >= level && timeType === BY_CALENDAR;

/** Whether it takes place now (seconds). */
export const isRunning = (row: Cfg<'Activity'>, now: number, finished: Finished): boolean =>
  row.startTime <= now && now < row.endTime && (rules[row.funId]?.(row, finished) ?? true);

/** When it has to be looked at again (seconds). */
export function wakeTimes({ funId, startTime, endTime, param }: Cfg<'Activity'>, now: number): number[] {
  const vote = funId === F.WEEKEND_PK ? Number.parseInt(String(param), 10) : 0;
  return [startTime, endTime, vote].filter((time) => time > now);
}
