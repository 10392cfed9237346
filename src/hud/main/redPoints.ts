import { ActAndFunType } from '../../config/ids';
import { Mgr } from '../../session/locator/mgr';
import { RedPointType } from '../../session/models/redPointData';
import { TodayOpenType } from '../../session/settings/names';
import type { UI_main } from './ui';

const isRed = (type: number) => Mgr.data.Main.RedPoint.IsRedPoint(type);
const isNewToday = (key: string) => !Mgr.local.IsTodayOpen(key);
const isOpen = (functionId: number) => Mgr.way.CheckOpen(functionId, false);
const R = RedPointType;
const F = ActAndFunType;

type Entry = Exclude<keyof UI_main['hallPage'] & `btn_${string}`, 'btn_gameClub'>;

/** When an entry of the menu page has something for the player. */
const menu: Partial<Record<Entry, () => boolean>> = {
  btn_login() {
    const { LoginReward } = Mgr.data.Main;
    if (isOpen(F.Login_Reward) && !LoginReward.IsLogin) return true;
    return Mgr.cfg
      .rows('DailySignInReward')
      .some(
        (row) =>
          row.isFirst === LoginReward.TimesFirst && row.day <= LoginReward.Times && !LoginReward.HasGet(row.indexId),
      );
  },
  btn_baodian: () =>
    Mgr.cfg
      .rows('FlowerTreasureGuide')
      .some((row) => row.level <= Mgr.data.User.Level && !Mgr.data.Main.isGuideGetted(row.indexId)),
  btn_shop: () => isNewToday(TodayOpenType.VIP_SHOP) && isOpen(F.VIP_Shop),
  btn_task: () => isRed(R.DAILY_TASK) && isOpen(F.Daily_Task),
  btn_mail: () => isRed(R.MAIL),
  btn_got: () => isNewToday(TodayOpenType.DAILY_RECORD) && isOpen(F.Daily_Record),
  btn_floweract: () => isRed(R.FLOWERACT),
};

export function updateMenuRed(ui: UI_main): void {
  let isAny = false;
  for (const [name, isDue] of Object.entries(menu)) {
    const isShown = isDue();
    ui.hallPage[name as Entry].redPoint.visible = isShown;
    isAny ||= isShown;
  }
  ui.top.btn_menu.redPoint.visible = isAny;
}

export function updateGuildRed(ui: UI_main): void {
  ui.buttom.btn_guild.redPoint.visible =
    isOpen(F.Guild) &&
    ([R.GUILD_APPLY, R.GUILD_UPGRADE, R.GUILD_UPGRADE_JOIN, R.GUILD_UPGRADE_REWARD].some(isRed) ||
      [TodayOpenType.GUILD_DONATE, TodayOpenType.GUILD_ORDER, TodayOpenType.GUILD_SHARE].some(isNewToday));
}

export function updateFriendRed(ui: UI_main): void {
  ui.buttom.btn_friend.redPoint.visible = isRed(R.FRIEND);
}
