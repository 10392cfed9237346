import { Config } from '../../../core/config/constants';
import { TaskType } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { User } from '../../../core/net/messages';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import type { Replies } from '../../../core/session/replies/replies';
import type { Controllers } from '../../../core/ui/mvc/controllerMgr';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { refreshPrice } from './rules';

/** From these the player goes to other fields. */
const GUIDES = [ModuleId.FarmFightLogModule, ModuleId.FarmFightListModule, ModuleId.FarmFightInfoModule];

const fight = () => Mgr.data.CommonActivity.FarmFighting;
const setDot = (point: number, isOn: boolean) => Mgr.data.Main.RedPoint.setRedPoint(point, isOn);
const addPlayers = (users: readonly User[]) => users.forEach(cachePlayer);

export const farmFightReplies: Replies<Controllers['CommonActivityController']> = {
  S_FLOWER_WAR_V2(reply) {
    const data = fight();
    data.parseInfo(reply);
    setDot(RedPointType.FF_BOX_REWARD, data.getWaitingKeys().length > 0);
    data.checkRedPoint();
    this.dispatch(CommonActivityCmd.FARM_FIGHT_INFO);
    this.dispatch(MainCmd.REDPOINT_FF);
    if (data.isInFarm && !data.isInHome) this.getFramFightPlayerInfo(data.visitId);
  },
  S_FLOWER_WAR_FIGHT(reply) {
    fight().parseFight(reply);
    this.dispatch(CommonActivityCmd.FARM_FIGHT_BOX_UPDATE);
  },
  /** Others have changed a cart. One that nobody looks at doesn't matter. */
  S_WS_DATA_FLOWER_WAR_BOX({ info, userList }) {
    const cart = info && fight().getBox(info.userId, info.indexId);
    if (!cart) return;
    if (info.boxId) fight().setBox(info);
    else fight().dropBox(cart);
    addPlayers(userList);
    this.dispatch(CommonActivityCmd.FARM_FIGHT_BOX_UPDATE);
  },
  /** A cart has arrived. The field tells of it, at once or when it opens next, and then claims the reward. */
  S_WS_DATA_FLOWER_WAR_SETTLEMENT({ index, success, name, items }) {
    if (!index) return;
    const data = fight();
    data.parseWaiting(index, success, name, items);
    Mgr.task.addTaskValue(TaskType.fought, 1);
    if (data.isInFarm) this.dispatch(CommonActivityCmd.FARM_FIGHT_INFO);
    else {
      setDot(RedPointType.FF_BOX_REWARD, true);
      this.dispatch(MainCmd.REDPOINT_FF);
    }
    if (data.isInFarm && data.isInHome) this.getFarmFightInfo();
  },
  /** The goods were shown before. */
  S_FLOWER_WAR_REWARD({ index, items }) {
    for (const key of index) fight().removeWaiting(key);
    settle({ rewards: items, show: 'nothing' });
    setDot(RedPointType.FF_BOX_REWARD, false);
    this.dispatch(MainCmd.REDPOINT_FF);
  },

  S_FLOWER_WAR_UPGRADE({ status }) {
    if (!status) return;
    const data = fight();
    settle({ costs: data.nextLevel?.costItems });
    data.level++;
    Mgr.task.addTaskValue(TaskType.fightLevelled, 1);
    data.checkRedPoint();
    this.dispatch(CommonActivityCmd.FARM_FIGHT_INFO_UPDATE);
    this.dispatch(MainCmd.REDPOINT_FF);
  },
  S_FLOWER_WAR_RECRUIT({ status }) {
    if (!status) return;
    const data = fight();
    settle({ costs: data.nextWorker?.costItems });
    data.count++;
    Mgr.task.addTaskValue(TaskType.recruited, 1);
    data.checkRedPoint();
    this.dispatch(CommonActivityCmd.FARM_FIGHT_INFO_UPDATE);
    this.dispatch(MainCmd.REDPOINT_FF);
  },
  S_FLOWER_WAR_BUY({ status }) {
    if (!status) return;
    const row = Mgr.cfg.row('FlowerWarPhysical', fight().buyTimes + 1);
    settle({ costs: row?.costItems, rewards: row?.rewardItems });
    fight().buyTimes++;
    this.dispatch(CommonActivityCmd.FARM_FIGHT_INFO_UPDATE);
  },
  S_FLOWER_WAR_REFRESH({ boxList }) {
    const data = fight();
    for (const box of boxList) data.setBox(box);
    Mgr.data.removeItems(ItemInfo.createItemsI(refreshPrice(Config.farmFightOtherCfg, data.freshTimes)));
    data.freshTimes++;
    Mgr.task.addTaskValue(TaskType.cartsRefreshed, 1);
    this.dispatch(CommonActivityCmd.FARM_FIGHT_BOX_UPDATE);
  },

  /** The player has come to another field, or sees again how it stands there. */
  S_FLOWER_WAR_FRIEND({ friendId, boxList, userList }) {
    const data = fight();
    // He may have gone home meanwhile.
    if (data.goingTo !== friendId) return;
    data.goingTo = 0;
    if (data.visitId !== friendId) for (const id of GUIDES) Mgr.module.closeModule(id);
    for (const box of boxList) data.setBox(box);
    addPlayers(userList);
    data.visitId = friendId;
    this.dispatch(CommonActivityCmd.FARM_FIGHT_VISIT_UPDATE);
  },
  S_FLOWER_WAR_LEAVE({ status }) {
    if (!status) return;
    const data = fight();
    data.goingTo = 0;
    data.visitId = Mgr.data.User.userId;
    this.dispatch(CommonActivityCmd.FARM_FIGHT_HOME_UPDATE);
    if (data.returnsTo) Mgr.module.openModule(data.returnsTo);
    this.getFarmFightInfo();
  },
  S_FLOWER_WAR_FIGHT_LIST(reply) {
    fight().parseList(reply);
    this.dispatch(CommonActivityCmd.FARM_FIGHT_LIST_UPDATE);
  },
  S_FLOWER_WAR_REFRESH_ADJACENT_LIST(reply) {
    fight().parseList2(reply);
    this.dispatch(CommonActivityCmd.FARM_FIGHT_LIST_UPDATE);
  },
  S_FLOWER_WAR_LOG(reply) {
    fight().parseLog(reply);
    setDot(RedPointType.FF_LOG, false);
    this.dispatch(CommonActivityCmd.FARM_FIGHT_LOG);
    this.dispatch(MainCmd.REDPOINT_FF);
  },
};
