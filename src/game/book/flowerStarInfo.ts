import type { FlowerStar } from '../../core/net/messages';

/** One star of a flower, as the server writes it down. */
export interface Star {
  /** 1: it is open and its bonus counts. */
  state?: number;
  /** A `StarBonus`. */
  additionType: number;
  value: number;
}

/** What a star adds to. The client counts with the first two; the others are the server's. */
export const StarBonus = { price: 1, exp: 2, seeds: 3, time: 4, crop: 5, harvest: 6 } as const;
const OPEN = 1;

/** The stars of one flower, by place from 0 to 2. */
export class FlowerStarInfo {
  id = 0;
  private readonly stars: (Star | undefined)[] = [];

  /** A place that the record leaves empty keeps its star. */
  setPB({ itemId, first, second, third }: FlowerStar): void {
    this.id = itemId;
    for (const [place, text] of [first, second, third].entries()) if (text) this.stars[place] = JSON.parse(text);
  }

  getInfo(place: number): Star | undefined {
    return this.stars[place];
  }

  get starCount(): number {
    return this.stars.filter(Boolean).length;
  }

  get addMoneyPercent(): number {
    return this.bonus(StarBonus.price);
  }

  get addExpPercent(): number {
    return this.bonus(StarBonus.exp);
  }

  /** Of several stars for the same only the first one counts. */
  private bonus(kind: number): number {
    return this.stars.find((star) => star?.state === OPEN && star.additionType === kind)?.value ?? 0;
  }
}
