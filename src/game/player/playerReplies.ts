import { TaskType } from '../../core/config/ids';
import type { MainController } from '../../core/session/controller/mainController';
import { settle } from '../../core/session/items/settle';
import { Mgr } from '../../core/session/locator/mgr';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';

export const playerReplies: Replies<MainController> = {
  S_FLOWER_HALL(reply) {
    Mgr.data.Main.Person.parseFlowerInfo(reply);
    this.dispatch(MainCmd.PERSONAL_FLOWER_INFO);
  },

  S_FLOWER_HALL_UNLOCK({ indexId }) {
    if (!indexId) return;
    Mgr.data.Main.Person.unlockFlower(indexId);
    settle({ costs: Mgr.cfg.row('FlowerHall', indexId)?.costItems });
    this.dispatch(MainCmd.PERSONAL_FLOWER_UPDATE);
  },

  S_FLOWER_HALL_SAVE({ status }) {
    if (status) this.getFlowerInfo();
  },

  S_ITEM_COMPOSE({ rewardItems, costItems }) {
    const made = settle({ costs: costItems, rewards: rewardItems, show: 'fly' });
    this.dispatch(MainCmd.MATERIAL_UPDATE);
    Mgr.task.addTaskValue(TaskType.composed, made[0]?.count ?? 1);
  },
};
