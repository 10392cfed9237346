import { FlowerNews, ItemKind, TaskType } from '../../../core/config/ids';
import type { MainController } from '../../../core/session/controller/mainController';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { IDUtil } from '../../../core/session/records/idUtil';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { kindOf, rewardOf } from './offers';

export const collectorReplies: Replies<MainController> = {
  S_COLLECTION(reply) {
    Mgr.data.Main.Collect.parsePro(reply);
    this.dispatch(MainCmd.COLLECT_UPDATE);
  },

  S_COLLECTION_EXCHANGE({ indexId }) {
    Mgr.data.Main.Collect.addExchangeCount(indexId, 1);
    const offer = Mgr.cfg.row('Exchange', indexId);
    if (!offer) return;
    settle({ costs: offer.costItems, rewards: offer.rewardItems, show: 'nothing' });
    const [id, kind] = [rewardOf(offer), kindOf(offer)];
    if (kind === ItemKind.FlowerCard) {
      Mgr.module.openModule(ModuleId.FlowerAlertModule, [IDUtil.cardToFlower(id), FlowerNews.Closes]);
      Mgr.task.addTaskValue(TaskType.collected, 1, indexId);
    } else if (kind === ItemKind.Vase) Mgr.module.openModule(ModuleId.VaseAlertModule, [id]);
    // The screens of new things tell of it when they close.
    else this.dispatch(MainCmd.COLLECT_EXCHANGE_UPDATE);
  },
};
