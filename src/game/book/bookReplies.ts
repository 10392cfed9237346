import { TaskType } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import type { CfgItem } from '../../core/config/tables/cells';
import { itemName } from '../../core/framework/text/clientTexts';
import { Msg } from '../../core/platform/prompt/msg';
import { reportEvent } from '../../core/platform/reports';
import type { MainController } from '../../core/session/controller/mainController';
import { Mgr } from '../../core/session/locator/mgr';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { BookReward, collectionId, vaseOfCollection } from './rewardRules';

/** Shows a reward. Those for vases are counted by the server alone, which tells the new totals. */
function show(cells: readonly CfgItem[] | undefined, counts: boolean): void {
  const items = ItemInfo.createItemsC(cells);
  if (counts) Mgr.data.addItems(items);
  Mgr.ani.showItemsGet(items);
}

const qualityOf = (flowerId: number) => Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', flowerId)?.quality ?? 0);

const takers: Record<number, (id: number) => void> = {
  [BookReward.vase]: (id) => show(Mgr.cfg.row('FlowerVase', id)?.rewardItems, false),
  [BookReward.flower]: (id) => show(qualityOf(id)?.spectrumReward, true),
  [BookReward.collection]: (id) => show(Mgr.cfg.row('FlowerVase', vaseOfCollection(id))?.collectRewards, false),
};

function take(id: number, type: number): void {
  Mgr.data.Main.Vase.addReward(id);
  takers[type]?.(id);
}

function takeAll(vaseId: number): void {
  const { Vase, Bag } = Mgr.data.Main;
  const flowers = Mgr.cfg.row('FlowerVase', vaseId)?.flowerIds ?? [];
  for (const id of flowers) if (Bag.isCultivated(id) && !Vase.isReward(id)) take(id, BookReward.flower);
  if (!Vase.isReward(vaseId)) take(vaseId, BookReward.vase);
  const all = collectionId(vaseId);
  if (Vase.isOwnAll(vaseId) && !Vase.isReward(all)) take(all, BookReward.collection);
}

/** What the server answers about the book of flowers and vases. Gold and diamonds come with the totals of the items. */
export const bookReplies: Replies<MainController> = {
  S_FLOWER_UPGRADE({ status, itemId }) {
    const { Bag, Vase } = Mgr.data.Main;
    const flower = status ? Bag.getFlower(itemId) : undefined;
    const row = Mgr.cfg.row('Flower', itemId);
    const price = row && Vase.nextLevel(row);
    if (!flower || !price) return;
    const { seeds, coins } = price;
    Mgr.data.removeItem(row.seedId, seeds);
    flower.level++;
    this.dispatch(MainCmd.FLOWER_UPGRADE);
    this.dispatch(MainCmd.CHECK_VASEBOOK_RED_POINT);
    Mgr.task.addTaskValue(TaskType.upgraded, 1, itemId);
    Msg.prompt(`${itemName(row.seedId)} -${seeds}`);
    const [all, ...byQuality] = Bag.qualityCount();
    const counts = Object.fromEntries(byQuality.map((count, i) => [`flower_number${i + 1}`, count]));
    const report = { flower_number: all, ...counts, coin_consume: coins };
    reportEvent('Flower_UP', report);
  },

  S_VASE_FLOWER_SPECTRUM_REWARD({ itemId, type }) {
    if (type !== BookReward.all) take(itemId, type);
    else if (Mgr.data.Main.Bag.isVaseUnlocked(itemId)) takeAll(itemId);
    else return;
    this.dispatch(MainCmd.VASE_UPDATE);
  },

  S_VASE_FLOWER_SPECTRUM({ list }) {
    Mgr.data.Main.Vase.rewards = list;
    this.dispatch(MainCmd.VASE_UPDATE);
  },

  S_FLOWER_STAR_ACTIVATION({ data }) {
    Mgr.data.Main.Vase.setStarInfo(data);
    this.dispatch(MainCmd.FLOWER_STAR_ACTIVATION);
  },

  S_FLOWER_STAR_REPLACE({ data }) {
    Mgr.data.Main.Vase.setStarInfo(data);
    this.dispatch(MainCmd.FLOWER_STAR_REPLACE);
  },

  /** The new bonus is only offered; it counts once the player takes it. */
  S_FLOWER_STAR_REFRESH(reply) {
    Mgr.data.removeItems(ItemInfo.createItemsC(Mgr.data.Main.Vase.starCosts(reply.itemId, reply.pos)));
    this.dispatch(MainCmd.FLOWER_STAR_REFRESH, reply);
  },
};
