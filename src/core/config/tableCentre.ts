import type { Dictionary } from '../framework/collections/dictionary';
import { SingletonUtil } from '../framework/pools/singleton';
import { setClientTexts } from '../framework/text/clientTexts';
import { StringUtil } from '../framework/text/stringUtil';
import { Words } from '../framework/text/words';
import { serverTime } from '../framework/time/serverTime';
import { ConfigMgr } from './gameData';
import { ItemInfo } from './itemInfo';
import { ascending, isCell, type Key, type RankTable, TableStore } from './tableStore';
import type { Cfg } from './tables';

/** What the offers of level gifts depend on. */
export interface PlayerGifts {
  readonly level: number;
  isGiftBuy(goodId: number): boolean;
  /** When the player's offer of a gift ends (ms); 0 without one. */
  giftEndTime(goodId: number): number;
}

/** The purchase kind of a level gift. */
const PAY_LEVEL = 2;
const STAR_BOOK_SLOTS = 12;

/** Where the game reads its rules and texts. Lists are new each time; tables and rows are shared and never written. */
export class ConfigCenter extends TableStore {
  /** The player's record hands itself in here. */
  player: PlayerGifts = { level: 0, isGiftBuy: () => false, giftEndTime: () => 0 };

  /** The customer names that this round has used. */
  private readonly hasAdd = new Set<number>();

  static get me(): ConfigCenter {
    return SingletonUtil.getSingleton(ConfigCenter);
  }

  startup(): void {
    setClientTexts({
      text: (key, ...values) => this.getCNValue(key, ...values),
      itemName: (id) => this.getItemName(id),
    });
  }

  // Texts and items

  /** The text of a key with its places filled; '' for a key without a text. */
  getCNValue(key: Key, ...values: unknown[]): string {
    const text = this.table('ClientCn').getValue(key)?.value ?? '';
    return values.length > 0 ? StringUtil.substitute(text, ...values) : text;
  }

  getItemName(itemId: Key): string {
    if (!itemId) return '';
    return this.getCNValue(this.row('Item', itemId)?.itemName ?? '');
  }

  getItemQuality(itemId: Key): number | undefined {
    return this.row('Item', itemId)?.quality;
  }

  /** Built anew at each read: it is read once, and long. */
  get errorWords(): Dictionary<Cfg<'ErrorWord'>> {
    return ConfigMgr.me.getBean('ErrorWord');
  }

  // What is open now

  /** The prizes of the lucky wheel. */
  get turnCfgs(): Cfg<'Turntable'>[] {
    const now = serverTime();
    return this.rows('Turntable').filter((row) => row.startTime * 1000 < now && now < row.endTime * 1000);
  }

  getAbleTourGiftCfg(): Cfg<'TourGift'>[] {
    return this.rows('TourGift').filter(openNow());
  }

  /** Whether an open tour offers the gift. */
  isCircleGift(giftId: number): boolean {
    return this.getAbleTourGiftCfg().some((row) => row.giftId.includes(giftId));
  }

  /** The goods of an event's shop, or of its second list. */
  getExchangeShopCfgByActivityId(activityId: Key, only = false): Cfg<'ExchangeShop'>[] {
    return this.rows('ExchangeShop')
      .filter((row) => isCell(row.activityId, activityId) && isCell(row.isOnly, 0) !== only)
      .filter(openNow());
  }

  getRechargeActivityByActivityId(activityId: Key): Cfg<'PaymentActivityShop'>[] {
    return this.rows('PaymentActivityShop')
      .filter((row) => isCell(row.activityId, activityId))
      .filter(openNow())
      .toSorted(ascending('sort'));
  }

  /** The beds of the guild league, by id. */
  getGuildMatchFlowerIndexs(): number[] {
    return numbers(this.rows('GuildCompetitionBed').filter(openNow()), 'indexId');
  }

  /** The card draws whose recall has begun. */
  getCalls(): Cfg<'Lottery'>[] {
    const now = serverTime();
    return this.rows('Lottery').filter((row) => !isCell(row.isRecall, 0) && row.recallTime * 1000 <= now);
  }

  /** The flower that a card draw shows in the garden. */
  getFlowerShow(): Cfg<'LotteryShow'> | undefined {
    const now = serverTime();
    return this.rows('LotteryShow').findLast((row) => row.startTime * 1000 <= now && now <= row.endTime * 1000);
  }

  /** The magic flowers that give double. */
  getMagicDouble(): number[] {
    return this.rows('GildingDoubleFlower')
      .filter(openNow())
      .flatMap((row) => row.flowerIds);
  }

  // Lists of one table

  /** The draws of the star book, with empty places up to its twelve. */
  getStarIds(): (Cfg<'Lottery'> | undefined)[] {
    const draws: (Cfg<'Lottery'> | undefined)[] = this.rows('Lottery')
      .filter((row) => !isCell(row.starType, 0))
      .toSorted(ascending('bookSort'));
    while (draws.length < STAR_BOOK_SLOTS) draws.push(undefined);
    return draws;
  }

  getGuildMatchBox(): Cfg<'GuildCompetitionReward'> | undefined {
    return this.rows('GuildCompetitionReward').findLast((row) => isCell(row.quality, 0));
  }

  getGuildMatchBoxIndexs(): number[] {
    return numbers(
      this.rows('GuildCompetitionReward').filter((row) => !isCell(row.quality, 0)),
      'indexId',
    );
  }

  getGuildMatchRankIndexs(): number[] {
    return this.rows('GuildCompetitionRank').map((row) => row.type);
  }

  getGuildMatchHireIndex(): number[] {
    return this.rows('GuildCompetitionHire').map((row) => row.indexId);
  }

  // Ranks and levels

  rankTitle(name: RankTable, rank: number): string {
    return this.getCNValue(this.rankRow(name, rank)?.chDes ?? Words.notRanked);
  }

  /** The level of a garden's prosperity; 0 outside every range. */
  getBonanzaLevel(points: number): number {
    return this.rows('BonanzaLevel').findLast((row) => row.minNum <= points && points <= row.maxNum)?.level ?? 0;
  }

  /** The guild level that first has so many flower pots; 0 when none has. */
  getFlowerPlantUnlockLevel(count: number): number {
    return (
      this.rows('GuildLevel')
        .toSorted(ascending('level'))
        .find((row) => row.flowerpotNum >= count)?.level ?? 0
    );
  }

  /** The colour of a star's bonus. */
  getStarColor(additionKind: Key, value: Key): string {
    const row = this.rows('FlowerStarAddition').find(
      (addition) => isCell(addition.additionKind, additionKind) && isCell(addition.value, value),
    );
    return row?.color ?? '#FFFFFF';
  }

  // Prices and purchases

  /** In yuan. */
  getPrice(priceId: Key): number {
    return this.row('PaymentPrice', priceId)?.priceRMB ?? 0;
  }

  /** In yuan, before the discount. */
  getOriginPrice(priceId: Key): number {
    return this.row('PaymentPrice', priceId)?.originalRMB ?? 0;
  }

  /** What the purchase adds to the recharge total. */
  getPricePoint(priceId: Key): number {
    return this.row('PaymentPrice', priceId)?.accumulate ?? 0;
  }

  /** The product name of a purchase: a level gift is named by its good id, anything else by its price id. */
  getPricePath(id: Key, goodType: Key): string {
    const name = isCell(goodType, PAY_LEVEL)
      ? this.row('PaymentLevel', id)?.giftNameDes
      : this.row('PaymentPrice', id)?.name;
    return this.getCNValue(name ?? '');
  }

  /** What the next draw costs; `count` is its number. One without a cost is free. */
  getLuckDrawCost(activityId: Key, count: Key): ItemInfo[] {
    const row = this.rows('LuckyTurntable').findLast(
      (draw) => isCell(draw.activityId, activityId) && isCell(draw.count, count),
    );
    return ItemInfo.createItemsC(row?.diamondConsumption);
  }

  // Gifts on offer

  getLevelGift(): Cfg<'PaymentLevel'>[] {
    const now = serverTime();
    const { player } = this;
    return this.levelGifts().filter((gift) => gift.level <= player.level && player.giftEndTime(gift.goodId) > now);
  }

  /** The gifts whose offer begins at a level. */
  getLevelGiftInLevel(level: Key): Cfg<'PaymentLevel'>[] {
    return this.levelGifts().filter((gift) => isCell(gift.level, level));
  }

  private levelGifts(): Cfg<'PaymentLevel'>[] {
    return this.rows('PaymentLevel').filter((gift) => isCell(gift.type, 1) && !this.player.isGiftBuy(gift.goodId));
  }

  getLimitGiftsByType(giftType: number, goodId: Key): Cfg<'TimeLimitedTriggerGift'>[] {
    const triggered = this.row('TimeLimitedTriggerGift', goodId);
    if (giftType !== 1 || !triggered) return [];
    return this.rows('TimeLimitedTriggerGift').filter((gift) => isCell(gift.type, 1) && gift.index <= triggered.index);
  }

  // Names and single cells

  /** A customer's name. All come once, in random order, before any comes again. */
  getOrderName(): string {
    const names = this.table('FlowerOrderName');
    const { count } = names;
    if (count === 0) return '';
    if (this.hasAdd.size >= count) this.hasAdd.clear();
    let index = Math.round(Math.random() * (count - 1));
    while (this.hasAdd.has(index)) index = (index + 1) % count;
    this.hasAdd.add(index);
    return names.getValue(index)?.nameDes ?? '';
  }

  getRankName(activityId: Key): string {
    return this.table('rankName').getValue(activityId)?.name ?? '';
  }

  getFlowerQualityBgByQuality(quality: Key): number | undefined {
    return this.row('FlowerQuality', quality)?.showQuailty;
  }

  getFGExp(itemId: Key): number {
    return this.table('FlowerGodItems').getValue(itemId)?.getValue ?? 0;
  }

  getRankActivityPoint(activityId: Key): number {
    return this.table('RankActivity').getValue(activityId)?.target ?? 0;
  }
}

/** Whether a row's window holds the server's time of now: its start is in it, its end is not. Without both it never does. */
function openNow(): (row: { readonly startTime: number; readonly endTime: number }) => boolean {
  const now = serverTime();
  return ({ startTime, endTime }) => startTime * 1000 <= now && now < endTime * 1000;
}

function numbers<C extends string>(rows: { readonly [K in C]: number }[], column: C): number[] {
  return rows.map((row) => row[column]).sort((a, b) => a - b);
}
