import { ActAndFunType } from '../../../core/config/ids';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { UI_main } from './ui';

const F = ActAndFunType;
const M = ModuleId;

/** A button that leads to a screen once its function is open. `row` tells its pictures. */
export interface Route {
  function: number;
  module: number;
  row: number;
}

export const bottomRoutes = {
  btn_guild: { function: F.Guild, module: M.GuildModule, row: 1140 },
  btn_rank: { function: F.Rank, module: M.FlowerRankModule, row: 1132 },
  btn_friend: { function: F.Friend, module: M.FriendModule, row: 1109 },
  btn_vase: { function: F.VaseBook, module: M.VaseBookModule, row: 1104 },
} satisfies Partial<Record<keyof UI_main['buttom'], Route>>;

export const menuRoutes = {
  btn_login: { function: F.Login_Reward, module: M.LoginRewardModule, row: 1120 },
  btn_baodian: { function: F.Flower_Book, module: M.FlowerBookModule, row: 1152 },
  btn_shop: { function: F.VIP_Shop, module: M.VIPShopModule, row: 1128 },
  btn_feedshop: { function: F.Plant_Shop, module: M.CultivateShopModule, row: 1118 },
  btn_task: { function: F.Daily_Task, module: M.TaskModule, row: 1138 },
  btn_mail: { function: F.Mail, module: M.MailModule, row: 1119 },
  btn_got: { function: F.Daily_Record, module: M.DailyRecordModule, row: 1142 },
  btn_record: { function: F.Carton_re, module: M.CartonReModule, row: 1169 },
  btn_floweract: { function: F.Flower_Act, module: M.FlowerActModule, row: 1124 },
} satisfies Partial<Record<keyof UI_main['hallPage'], Route>>;

/** Rows of the pictures of buttons that go elsewhere. */
export const GAME_CLUB_ROW = 7002;
export const SIDEBAR_ROW = 7000;
export const TASK_ROW = 1111;
