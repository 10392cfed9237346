import { TaskType } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { ToftType } from '../../core/config/mapIds';
import type { MainController } from '../../core/session/controller/mainController';
import { Mgr } from '../../core/session/locator/mgr';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { TopEffectPlay } from '../../widgets/topEffectPlay';

/** They are too large, or too long, for an effect at one place. */
const WITHOUT_EFFECT: number[] = [
  ToftType.TYPE_TILE,
  ToftType.TYPE_FLOWERBED,
  ToftType.TYPE_PARAPET,
  ToftType.TYPE_WALL,
];

export const decorationReplies: Replies<MainController> = {
  S_TOFT_REPLACE({ itemIds }) {
    for (const id of itemIds) {
      const piece = Mgr.cfg.row('Toft', id);
      if (!piece) continue;
      Mgr.data.Scene.replaceDress(piece.type, id);
      Mgr.sceneView.updateDress(piece.type);
      const [place] = Mgr.cfg.rowsBy('Toft', 'type', piece.type);
      if (WITHOUT_EFFECT.includes(piece.type)) continue;
      TopEffectPlay.me.playSceneAni('tx_huanzhuang_01', 'animation', place.posX, place.posY);
    }
    Mgr.data.updateDressPoint();
    this.dispatch(MainCmd.DRESS_UPDATE, itemIds.length);
  },

  S_TOFT_BUY({ itemIds }) {
    for (const id of itemIds) {
      Mgr.data.addItem(id, 1);
      Mgr.data.removeItems(ItemInfo.createItemsC(Mgr.cfg.row('Toft', id)?.costItems ?? []));
    }
    Mgr.data.updateDressPoint();
    this.dispatch(MainCmd.DRESS_UPDATE);
    Mgr.task.addTaskValue(TaskType.decorated, 1);
  },

  S_TOFT_REWARD({ indexId }) {
    Mgr.data.User.addDressReward(indexId);
    const reward = ItemInfo.createItemsC(Mgr.cfg.row('ToftGroupReward', indexId)?.rewardItems ?? []);
    Mgr.data.addItems(reward);
    Mgr.ani.showItemsGet(reward);
    this.dispatch(MainCmd.SUIT_UPDATE);
  },
};
