import { FixedItemId, TaskType } from '../../../core/config/ids';
import { reportEvent } from '../../../core/platform/reports';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import type { MainController } from '../../../core/session/controller/mainController';
import { showDrops } from '../../../core/session/events/pointDrops';
import { Mgr } from '../../../core/session/locator/mgr';
import { BagType } from '../../../core/session/models/bagData';
import { whole } from '../../../core/session/records/numbers';
import type { TabelInfo } from '../../../core/session/records/sceneRecords';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import type { TabelRender } from './tabelRender';

const bedOf = (id: number) => Mgr.data.Scene.getTabel(id);
const unitOf = (id: number) => Mgr.sceneView.tabelRenders[id - 1] as TabelRender | undefined;
const empty = (bed: TabelInfo) => Object.assign(bed, { itemId: 0, num: 0, harvestTime: 0 });

/** What the server answers about the flower beds, for the core controller. Gold comes with the totals of the items. */
export const bedReplies: Replies<MainController> = {
  S_FLOWERBED_UNLOCK({ indexId }) {
    const bed = bedOf(indexId);
    if (!bed) return;
    const cost = whole(bed.cfg?.costItems[0]?.value);
    reportEvent('land_up', { landcoin_consume: cost });
    empty(bed).locked = false;
    unitOf(indexId)?.playUnlockEffect(bed);
    Mgr.task.addTaskValue(TaskType.bedUnlocked, 1);
  },

  S_FLOWERBED_ON_SHELF({ flowerbed }) {
    const bed = flowerbed && bedOf(flowerbed.indexId);
    if (!bed) return;
    bed.setPB(flowerbed);
    Mgr.data.Main.Bag.removeBagData(BagType.FlowerMede, bed.itemId, bed.num);
    unitOf(bed.tabelId)?.playSoldEffect(bed);
    this.dispatch(MainCmd.FLOWER_MADE_SOLD_UPDATE);
    Mgr.task.addTaskValue(TaskType.displayed, bed.num, bed.itemId);
  },

  S_FLOWERBED_OFF_SHELF({ indexId, itemId, count, gold, goalsDropNum }) {
    const bed = bedOf(indexId);
    if (!bed) return;
    empty(bed);
    Mgr.data.Main.Bag.addBagData(BagType.FlowerMede, itemId, count);
    Mgr.data.addItem(FixedItemId.Gold, gold);
    Mgr.sceneView.updateTabel(bed);
    this.dispatch(MainCmd.FLOWER_MADE_SOLD_UPDATE);
    showDrops(goalsDropNum);
  },

  S_FLOWERBED_REWARD({ indexId, gold, buffNum, goalsDropNum }) {
    const bed = bedOf(indexId);
    if (!bed) return;
    Mgr.task.addTaskValue(TaskType.earned, bed.num, bed.itemId);
    empty(bed);
    Mgr.sceneView.updateTabel(bed);
    const total = gold + buffNum;
    Mgr.data.addItem(FixedItemId.Gold, total);
    Mgr.ani.showItemGet(FixedItemId.Gold, total);
    SoundMgr.me.playEffect('Sound_Harvest_01');
    reportEvent('Table', { coin_earn: total });
    showDrops(goalsDropNum);
  },
};
