import type { S_TOUR_GIFT } from '../../../core/net/messages';

/** The two rewards of each tour. */
export class CircleGiftData {
  /** Tour -> the rewards that were taken. */
  private readonly circleGifts = new Map<number, Set<number>>();

  parseInfo({ tourGiftList }: S_TOUR_GIFT): void {
    this.circleGifts.clear();
    for (const { tourId, status1, status2 } of tourGiftList) {
      if (status1 === 1) this.addCircleGiftReward(tourId, 1);
      if (status2 === 1) this.addCircleGiftReward(tourId, 2);
    }
  }

  isCircleGet(tourId: number, reward: number): boolean {
    return this.circleGifts.get(tourId)?.has(reward) ?? false;
  }

  addCircleGiftReward(tourId: number, reward: number): void {
    const taken = this.circleGifts.get(tourId) ?? new Set();
    this.circleGifts.set(tourId, taken.add(reward));
  }
}
