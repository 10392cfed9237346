import { Config } from '../../config/constants';
import { ActAndFunType, FixedItemId, ItemKind } from '../../config/ids';
import { serverTime } from '../../framework/time/serverTime';
import { reportEvent } from '../../platform/reports';
import { Edispatch } from '../../ui/notify/edispatch';
import { CommonActivityCmd, GuildCmd, MainCmd } from '../../ui/notify/names';
import { Mgr } from '../locator/mgr';
import { BagType, bagOfKind } from '../models/bagData';
import { IDUtil } from '../records/idUtil';
import { tellAmount } from './amounts';

/** How the items of one place are read and changed. What a place leaves out does nothing there. */
export interface ItemPlace {
  count?(id: number): number;
  /** When it expires. */
  time?(id: number): number;
  add?(id: number, count: number, time: number): void;
  remove?(id: number, count: number): void;
  /** Takes the total. */
  set?(id: number, total: number, time: number): void;
}

/** A place that is one number of a record. */
function amount(read: () => number, write: (value: number) => void): ItemPlace {
  const set = (id: number, value: number) => {
    const before = read();
    write(value);
    tellAmount(id, read() - before);
  };
  return {
    count: read,
    add: (id, count) => set(id, read() + count),
    remove: (id, count) => set(id, read() - count),
    set,
  };
}

const guildMoney: ItemPlace = amount(
  () => Mgr.data.Guild.myMoney ?? 0,
  (value) => {
    // Until the guild is known there is nothing to change.
    if (Mgr.data.Guild.myMoney !== undefined) Mgr.data.Guild.myMoney = value;
  },
);

const leaguePoints: ItemPlace = amount(
  () => Mgr.data.Guild.league.mySelfMatch.point,
  (value) => {
    Mgr.data.Guild.league.mySelfMatch.point = value;
    Edispatch.me.dispatch(GuildCmd.GUILD_MATCH_UPDATE);
  },
);

/** Points of a month card go to its open activity; without one there is no card. */
function monthCardPoints(functionId: number): ItemPlace {
  const set = (id: number, points: (old: number) => number) => {
    const activity = Mgr.way.getActivityData(functionId)[0];
    const card = Mgr.data.CommonActivity.BigMonthCard;
    if (!activity) return;
    const old = card.getPoint(activity.activityId);
    card.setPoint(activity.activityId, points(old));
    Edispatch.me.dispatch(CommonActivityCmd.BIG_MONTH_CARD_UPDATE);
    tellAmount(id, points(old) - old);
  };
  return { add: (id, count) => set(id, (old) => old + count), set: (id, total) => set(id, () => total) };
}

const nowhere: ItemPlace = { add() {} };

/** Items that have a place of their own. What it leaves out goes by the item's kind. */
const fixedPlaces: Record<number, ItemPlace | undefined> = {
  [FixedItemId.Diamond]: { count: () => Mgr.data.User.diamond },
  [FixedItemId.Gold]: { count: () => Mgr.data.User.gold },
  [FixedItemId.Exp]: { count: () => Mgr.data.User.exp },
  [FixedItemId.Water]: {
    count: () => Mgr.data.User.water,
    add: (_id, count) => Mgr.data.User.addWater(count),
    remove: (_id, count) => Mgr.data.User.removeWater(count),
  },
  [FixedItemId.VipDays]: {
    add(_id, days) {
      Mgr.data.User.addVIP(days);
      Edispatch.me.dispatch(MainCmd.VIP_UPDATE);
    },
  },
  [FixedItemId.FreeVideo]: { add: (_id, days) => Mgr.data.User.addFreeVideo(days) },
  60010005: nowhere,
  60010007: nowhere,
  [FixedItemId.MonthCardPoint]: monthCardPoints(ActAndFunType.Big_MonthCard),
  [FixedItemId.MagicCardPoint]: monthCardPoints(ActAndFunType.MAGIC_BMC),
  [FixedItemId.GuildMoney]: guildMoney,
  [FixedItemId.GuildFunds]: amount(
    () => Mgr.data.Guild.info.money,
    (value) => (Mgr.data.Guild.info.money = value),
  ),
  [FixedItemId.GuildExp]: amount(
    () => Mgr.data.Guild.info.exp,
    (value) => (Mgr.data.Guild.info.exp = value),
  ),
  [FixedItemId.GuildMatchPoint]: leaguePoints,
};

const farmFightPower: ItemPlace = {
  // The server tells all of it when the cart race is looked at.
  add(id, count) {
    const race = Mgr.data.CommonActivity.FarmFighting;
    if (!race) return;
    race.power += count;
    tellAmount(id, count);
  },
};

const unlockFlower = (cardId: number) => Mgr.data.Main.Bag.addFlowerCard(IDUtil.cardToFlower(cardId));

/** A section of the bag. */
const bag = (type: number): ItemPlace => ({
  count: (id) => Mgr.data.Main.Bag.getBagDataCount(type, id),
  time: (id) => Mgr.data.Main.Bag.getBagDataTime(type, id),
  add: (id, count, time) => Mgr.data.Main.Bag.addBagData(type, id, count, time),
  remove: (id, count) => Mgr.data.Main.Bag.removeBagData(type, id, count),
  set: (id, total, time) => Mgr.data.Main.Bag.setBagData(type, id, total, time),
});

const PERMANENT_FRAME = 3;
const FOREVER = -1;

/** When a new head frame ends. Where nobody says it, it lasts as long as its kind does. */
function frameEnd(id: number, time: number): number {
  const seconds = Mgr.cfg.row('Item', id)?.expireTime ?? 0;
  if (Mgr.cfg.row('HeadFrame', id)?.headFrameType === PERMANENT_FRAME) return FOREVER;
  return time || (seconds > 0 ? serverTime() + seconds * 1000 : FOREVER);
}

/** Where the items of each kind are kept: in the bag, unless it is said here. */
const kindPlaces: Record<number, ItemPlace | undefined> = {
  [ItemKind.Currency]: { set: (id, total) => Mgr.data.User.updateCurrency(id, total) },
  [ItemKind.FlowerCard]: { add: unlockFlower, set: unlockFlower },
  [ItemKind.Vase]: {
    ...bag(BagType.Vase),
    add(id) {
      Mgr.data.Main.Bag.addBagData(BagType.Vase, id);
      reportEvent('get_vase', { vase_name: Mgr.cfg.getItemName(id) });
    },
  },
  [ItemKind.HeadFrame]: {
    ...bag(BagType.HeadFrame),
    add: (id, count, time) => Mgr.data.Main.Bag.addBagData(BagType.HeadFrame, id, count, frameEnd(id, time)),
    set: (id, total, time) => Mgr.data.Main.Bag.setBagData(BagType.HeadFrame, id, total, frameEnd(id, time)),
  },
};

function placeOfKind(id: number): ItemPlace | undefined {
  const kind = Mgr.cfg.row('Item', id)?.type ?? 0;
  const section = bagOfKind[kind];
  return kindPlaces[kind] ?? (section === undefined ? undefined : bag(section));
}

/** How to do one thing with an item; nothing when it can't be done. */
export function itemPlace<O extends keyof ItemPlace>(id: number, operation: O): ItemPlace[O] {
  const own = id === Config.farmFightOtherCfg?.powerId ? farmFightPower : fixedPlaces[id];
  return own?.[operation] ?? placeOfKind(id)?.[operation];
}
