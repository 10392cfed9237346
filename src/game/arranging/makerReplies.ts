import { TaskType } from '../../core/config/ids';
import { reportEvent } from '../../core/platform/reports';
import type { MainController } from '../../core/session/controller/mainController';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import { whole } from '../../core/session/records/numbers';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';

/** Arrangements have been made: their flowers are used up. */
export const makerReplies: Replies<MainController> = {
  S_IKEBANA_MAKE(reply) {
    const { ikebanaId, count } = reply;
    const recipe = Mgr.cfg.row('Ikebana', ikebanaId);
    for (const { entityID, value } of recipe?.flowerCombinationId ?? []) {
      Mgr.data.removeItem(whole(entityID), Number(value) * count);
    }
    Mgr.data.Main.Bag.addBagData(BagType.FlowerMede, ikebanaId, count);
    this.dispatch(MainCmd.FLOWER_MAKER_UPDATE, reply);
    reportEvent('Flower_Arrangement', { flower_success: count });
    if (recipe) Mgr.task.addTaskValue(TaskType.vases, count, whole(recipe.vaseId));
  },
};
