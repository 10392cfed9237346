import type { Cfg } from '../../core/config/tables';
import { plain } from '../../core/session/items/prices';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';

/** A flower for one place of the vase, and how many of it one bunch takes. */
export interface Stem {
  readonly id: number;
  readonly need: number;
}

/** The places of a vase. */
export const PLACES = [0, 1, 2] as const;

const stemsOf = ({ flowerCombinationId }: Cfg<'Ikebana'>): Stem[] =>
  flowerCombinationId.map(({ entityID, value }) => ({ id: whole(entityID), need: Number(value) || 1 }));

/** What lies on the arranging table: the vase, what was chosen for it, and how many bunches are wanted. */
export class Bunch {
  count = 1;
  /** The flowers that each place of the vase takes. */
  readonly choices: Stem[][] = [];
  chosen: (Stem | undefined)[] = [];

  constructor(readonly vaseId: number) {
    for (const recipe of this.recipes) {
      for (const [place, stem] of stemsOf(recipe).entries()) {
        const known = (this.choices[place] ??= []);
        // The first recipe with a flower says how many of it are needed.
        if (!known.some(({ id }) => id === stem.id)) known.push(stem);
      }
    }
  }

  get isFull(): boolean {
    return PLACES.every((place) => this.chosen[place]);
  }

  /** The flowers are there for so many bunches. */
  canMake(count = this.count): boolean {
    return this.isFull && this.stems.every(({ id, need }) => Mgr.data.getItemCount(id) >= need * count);
  }

  /** For how many bunches the flowers last. */
  get most(): number {
    return Math.min(...this.stems.map(({ id, need }) => Math.floor(Mgr.data.getItemCount(id) / need)));
  }

  /** At least one bunch is always wanted. */
  limitCount(most: number): void {
    this.count = Math.max(1, Math.min(this.count, most));
  }

  /** Chooses all flowers of a recipe. */
  take(recipe: Cfg<'Ikebana'>): void {
    this.chosen = stemsOf(recipe);
  }

  /** What the chosen flowers make in this vase; nothing when they don't go together. */
  get recipe(): Cfg<'Ikebana'> | undefined {
    if (!this.isFull) return undefined;
    return this.recipes.findLast((recipe) => stemsOf(recipe).every(({ id }, place) => id === this.chosen[place]?.id));
  }

  get price(): number {
    const { recipe } = this;
    if (!recipe) return 0;
    const sum = stemsOf(recipe).reduce((total, { id, need }) => total + Mgr.data.getFlowerPrice(id) * need, 0);
    return Math.floor(plain((sum * recipe.goldAdditionRatio) / 100)) * this.count;
  }

  private get recipes(): Cfg<'Ikebana'>[] {
    return Mgr.data.Main.FlowerMaker.getFlowerMakerCfg(this.vaseId);
  }

  private get stems(): Stem[] {
    return this.chosen.filter((stem) => stem !== undefined);
  }
}
