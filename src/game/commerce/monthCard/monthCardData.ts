import { jsonMap } from '../../../core/framework/text/json';
import type { S_CONTRACT } from '../../../core/net/messages';
import { Track } from './tracks';

interface Card {
  points: number;
  endTime: number;
  isOwned: boolean;
  /** The tiers whose reward was taken. */
  readonly common: Set<number>;
  readonly senior: Set<number>;
}

/** The month cards, by their activities. */
export class BigMonthCardData {
  private readonly cards = new Map<number, Card>();

  parseData({ activityId, data }: S_CONTRACT): void {
    const card = this.card(activityId);
    for (const [taken, tiers] of [
      [card.common, data?.general],
      [card.senior, data?.senior],
    ] as const) {
      for (const id of Object.keys(jsonMap(tiers))) taken.add(Number(id));
    }
    card.points = data?.point ?? 0;
    card.endTime = data?.endTime ?? 0;
    card.isOwned = data?.status === 1;
  }

  getPoint(activityId: number): number {
    return this.cards.get(activityId)?.points ?? 0;
  }

  setPoint(activityId: number, points: number): void {
    this.card(activityId).points = points;
  }

  getEndTime(activityId: number): number {
    return this.cards.get(activityId)?.endTime ?? 0;
  }

  /** Whether the card that is paid for is owned. */
  getState(activityId: number): boolean {
    return this.cards.get(activityId)?.isOwned ?? false;
  }

  setState(activityId: number, isOwned: boolean): void {
    this.card(activityId).isOwned = isOwned;
  }

  isRewardTaken(activityId: number, track: number, tierId: number): boolean {
    return this.cards.get(activityId)?.[nameOf(track)].has(tierId) ?? false;
  }

  addRewardTaken(activityId: number, track: number, tierId: number): void {
    this.card(activityId)[nameOf(track)].add(tierId);
  }

  private card(activityId: number): Card {
    let card = this.cards.get(activityId);
    if (!card) {
      card = { points: 0, endTime: 0, isOwned: false, common: new Set(), senior: new Set() };
      this.cards.set(activityId, card);
    }
    return card;
  }
}

const nameOf = (track: number) => (track === Track.common ? 'common' : 'senior');
