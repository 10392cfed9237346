import { ActAndFunType } from '../../config/ids';
import { Mgr } from '../../session/locator/mgr';
import { RedPointType } from '../../session/models/redPointData';
import { TodayOpenType } from '../../session/settings/names';
import { MainCmd } from '../../ui/notify/names';

const isRed = (type: number) => Mgr.data.Main.RedPoint.IsRedPoint(type);
const isNewToday = (key: string) => !Mgr.local.IsTodayOpen(key);

interface IconRule {
  /** What makes the rule worth another look. */
  on: readonly string[];
  isDue: () => boolean;
}

const seven = () => Mgr.data.CommonActivity.SevenDay;
const R = RedPointType;
const T = TodayOpenType;

/** When an icon of the columns has something for the player, by the id of its row. */
export const iconRedPoints: Record<number, IconRule> = {
  // the growth fund
  1139: {
    on: [MainCmd.REDPOINT_PLANTINGMONEY],
    isDue() {
      const { PlantingMoney } = Mgr.data.CommonActivity;
      return Mgr.cfg
        .rows('Fund')
        .some(
          (row) => PlantingMoney.IsBuy(row.type) && row.level <= Mgr.data.User.Level && !PlantingMoney.IsGetted(row.id),
        );
    },
  },
  // the first recharge
  1158: { on: [MainCmd.REDPOINT_FIRST], isDue: () => isRed(R.FIRST_RECHARGE) },
  // seven days, and the second of them
  1112: {
    on: [MainCmd.REDPOINT_SEVENDAY],
    isDue: () =>
      isRed(R.SEVENDAY_TASK) || [1, 2, 3, 4, 5, 6, 7].some((day) => day <= seven().Day && !seven().IsGetted(day)),
  },
  1179: { on: [MainCmd.REDPOINT_SEVENDAY], isDue: () => seven().Day >= 2 && !seven().IsGetted(2) },
  // the month card
  1141: { on: [MainCmd.REDPOINT_BMC], isDue: () => isRed(R.BMC_REWARD) },
  // the farm fight
  1161: {
    on: [MainCmd.REDPOINT_FF],
    isDue: () =>
      isNewToday(T.FARM_FIGHT) ||
      [R.FF_BOX_REWARD, R.FF_UPGRADE, R.FF_RECRUIT, R.FF_LOG].some(isRed) ||
      isNewToday(T.FARM_FIGHT_LIST),
  },
  // Christmas
  1166: { on: [MainCmd.REDPOINT_CHRIS], isDue: () => isRed(R.CHRIS_REWARD) },
  1165: {
    on: [MainCmd.REDPOINT_CHRIS],
    isDue: () =>
      isNewToday(T.CHRIS_SHOP) || [R.CHRIS_REWARD, R.CHRIS_TASK, R.CHRIS_RECORD, R.CHRIS_COMPOSE].some(isRed),
  },
  // the eternal flower
  1174: {
    on: [MainCmd.REDPOINT_EF, MainCmd.REDPOINT_AG],
    isDue: () => isNewToday(T.EF_GIFT) || isNewToday(T.EF_SHOP) || isRed(R.EF_TASK) || isRed(R.AG_TASK),
  },
  1160: { on: [MainCmd.REDPOINT_TRAINGIFT], isDue: () => isNewToday(T.TRAIN_GIFT) },
  1157: { on: [MainCmd.REDPOINT_AMAZINGBOX], isDue: () => isRed(R.AMAZING_BOX) },
  1115: { on: [MainCmd.REDPOINT_RECHARGE], isDue: () => isNewToday(T.RECHARGE) },
  1181: { on: [MainCmd.REDPOINT_HALLOWEEN], isDue: () => isNewToday(T.HALLOWEEN) },
  7101: { on: [MainCmd.REDPOINT_HAPPYGAME], isDue: () => isNewToday(T.HAPPY_GAME) },
  1194: { on: [MainCmd.REDPOINT_FLOWERGOD], isDue: () => isRed(R.FG_TASK) },
  // cards whose story is new
  1175: {
    on: [MainCmd.REDPOINT_CARD],
    isDue: () =>
      [ActAndFunType.CARD, ActAndFunType.STAR_CARD].some((type) =>
        Mgr.way.GetActivityData(type).some(({ activityId }) => {
          const hasStory = (Mgr.cfg.GetLotteryCfg(activityId)?.flowerShow ?? []).length > 0;
          return hasStory && !Mgr.data.Activity.IsStoryId(activityId);
        }),
      ),
  },
};
