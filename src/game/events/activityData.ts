import { serverTime } from '../../core/framework/time/serverTime';
import type { S_RANK_ACTIVITY } from '../../core/net/messages';
import type { EventPart } from '../../core/session/feature';
import { allEvents, makeAll } from '../../core/session/features';
import { Mgr } from '../../core/session/locator/mgr';
import { RankInfo } from '../../core/session/records/rankInfo';
import { BaseData } from '../../core/ui/mvc/baseData';
import { ActivityCmd } from '../../core/ui/notify/names';

/** The models of single events. Features add them here. */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface EventModels {}

export interface PointsInfo {
  /** All points that were ever gained, and those that are left. */
  readonly total?: number;
  readonly num?: number;
  /** The rungs that were taken, with commas between them. */
  readonly reward?: string;
}

/** Numbers by some id; 0 for those that nothing is known of. */
class Numbers {
  private readonly values = new Map<number, number>();
  get(id: number): number {
    return this.values.get(id) ?? 0;
  }
  set(id: number, value: number): void {
    this.values.set(id, value);
  }
  /** The ids that have a value. */
  with(value: number): number[] {
    return [...this.values].flatMap(([id, one]) => (one === value ? [id] : []));
  }
}

/** What was taken or done once, by activity. */
class Marks {
  private readonly sets = new Map<number, Set<number>>();
  has(activityId: number, id: number): boolean {
    return this.sets.get(activityId)?.has(id) ?? false;
  }
  add(activityId: number, id: number): void {
    this.sets.set(activityId, (this.sets.get(activityId) ?? new Set()).add(id));
  }
}

const Base = BaseData as unknown as new (name: string) => BaseData & EventModels;

/** What the events keep for the player, by activity: the next one of a kind begins with nothing of the last. */
export class ActivityData extends Base {
  /** The special gifts that were taken. */
  specialGift: number[] = [];
  /** The server has been asked how the player stands in these. */
  readonly asked = new Set<EventPart>();

  private readonly rewards = new Marks();
  private readonly days = new Marks();
  private readonly collections = new Marks();
  private readonly dayCounts = new Numbers();
  private readonly lateDayCounts = new Numbers();
  private readonly allPoints = new Numbers();
  private readonly points = new Numbers();
  private readonly pointItems = new Numbers();
  private readonly ranks = new Map<number, RankInfo[]>();
  private readonly stories = new Set<number>();
  private readonly flowerAni = new Numbers();
  /** The activity of each function that runs, and the last that did. */
  private readonly running = new Numbers();
  private readonly last = new Numbers();

  constructor(name: string) {
    super(name);
    for (const { models = {} } of allEvents()) Object.assign(this, makeAll(models));
  }

  /** Is told which activity of an event runs, 0 for none. Answers whether one begins: nothing of the last is left then. */
  begin({ plan, models = {} }: EventPart, activityId: number): boolean {
    const { functionId, points = 0, items = [] } = plan;
    const isNew = activityId !== this.running.get(functionId) && activityId !== 0;
    this.running.set(functionId, activityId);
    const last = this.last.get(functionId);
    // The login has told of the first one.
    const isPast = last !== 0 && last !== activityId;
    // A function may close before its activity ends: its page still shows how far the player has come.
    const isOver = isPast && (Mgr.cfg.row('Activity', last)?.endTime ?? 0) * 1000 <= serverTime();
    if (isOver) for (const id of [points, ...items]) Mgr.data.setItem(id, 0);
    if (!isNew) return false;
    this.last.set(functionId, activityId);
    if (isPast) Object.assign(this, makeAll(models));
    if (points) this.setPointId(activityId, points);
    return true;
  }

  // Rewards: rungs of the ladder, and boxes

  isTaken(activityId: number, rewardId: number): boolean {
    return this.rewards.has(activityId, rewardId);
  }
  addTaken(activityId: number, rewardId: number): void {
    this.rewards.add(activityId, rewardId);
  }

  // The days that were signed

  isLogin(activityId: number, rowId: number): boolean {
    return this.days.has(activityId, rowId);
  }
  addLogin(activityId: number, rowId: number): void {
    this.days.add(activityId, rowId);
  }
  loginCount(activityId: number): number {
    return this.dayCounts.get(activityId);
  }
  setLoginCount(activityId: number, count: number): void {
    this.dayCounts.set(activityId, count);
  }
  /** Those that were signed late, for a price. */
  reLoginCount(activityId: number): number {
    return this.lateDayCounts.get(activityId);
  }
  setReloginCount(activityId: number, count: number): void {
    this.lateDayCounts.set(activityId, count);
  }

  // Points

  /** All that were ever gained. */
  pointAll(activityId: number): number {
    return this.allPoints.get(activityId);
  }
  setPointAll(activityId: number, points: number): void {
    this.allPoints.set(activityId, points);
  }
  /** Those that can still be spent. */
  pointNow(activityId: number): number {
    return this.points.get(activityId);
  }
  setPointNow(activityId: number, points: number): void {
    this.points.set(activityId, points);
  }
  /** The item that counts as the points. */
  pointId(activityId: number): number {
    return this.pointItems.get(activityId);
  }
  setPointId(activityId: number, itemId: number): void {
    this.pointItems.set(activityId, itemId);
  }
  /** An item came, or went with a negative count: it may be the points of an activity. */
  countPoints(itemId: number, count: number): void {
    for (const activityId of this.pointItems.with(itemId)) {
      this.setPointNow(activityId, this.pointNow(activityId) + count);
      if (count > 0) this.setPointAll(activityId, this.pointAll(activityId) + count);
      this.dispatch(ActivityCmd.ACTIVITY_GET_UPDATE);
    }
  }
  /** Many events tell them in the same way. */
  parsePoints(activityId: number, { total = 0, num = 0, reward = '' }: PointsInfo = {}): void {
    this.setPointAll(activityId, total);
    this.setPointNow(activityId, num);
    for (const id of reward.split(',').filter(Boolean)) this.addTaken(activityId, Number(id));
    this.dispatch(ActivityCmd.ACTIVITY_GET_UPDATE);
  }

  // Ranks, the best first

  parseRank({ activityId, rank }: Pick<S_RANK_ACTIVITY, 'activityId' | 'rank'>): void {
    const list = this.ranks.get(activityId) ?? [];
    this.ranks.set(activityId, list);
    list.length = 0;
    for (const [i, entry] of rank.entries()) {
      const place = new RankInfo();
      place.setData(i, entry);
      list.push(place);
    }
  }
  getRank(activityId: number): RankInfo[] {
    return this.ranks.get(activityId) ?? [];
  }

  // Collections, stories and special gifts

  isCollect(activityId: number, index: number): boolean {
    return this.collections.has(activityId, index);
  }
  addCollect(activityId: number, index: number): void {
    this.collections.add(activityId, index);
  }
  isStoryId(activityId: number): boolean {
    return this.stories.has(activityId);
  }
  addStoryId(activityId: number): void {
    this.stories.add(activityId);
  }
  clearStoryId(): void {
    this.stories.clear();
  }
  isSpecialGet(id: number): boolean {
    return this.specialGift.includes(id);
  }
  addSpecialGet(id: number): void {
    if (!this.isSpecialGet(id)) this.specialGift.push(id);
  }

  /** Which of its movements a flower shows in the book, until the program ends. */
  getFlowerAniIndex(flowerId: number): number {
    return this.flowerAni.get(flowerId);
  }
  setFlowerAniIndex(flowerId: number, index: number): void {
    this.flowerAni.set(flowerId, index);
  }
}
