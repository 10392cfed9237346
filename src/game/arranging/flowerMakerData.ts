import type { Cfg } from '../../core/config/tables';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';

type Recipe = Cfg<'Ikebana'>;

/** Who wants a bunch: a customer, the guild league, or a page of the book. */
export const BunchFor = { customer: 1, league: 2, book: 3 } as const;

/** What can be made in which vase. The tables don't change while the game runs, so it is found out once. */
export class FlowerMakerData {
  private readonly recipes = new Map<number, Recipe[]>();
  private readonly flowers = new Map<number, Map<number, number[]>>();

  /** The recipes of a vase, in the order of their ids. */
  getFlowerMakerCfg(vaseId: number | string): Recipe[] {
    const id = whole(vaseId);
    let recipes = this.recipes.get(id);
    if (!recipes) {
      recipes = Mgr.cfg.rows('Ikebana').filter((row) => whole(row.vaseId) === id);
      this.recipes.set(id, recipes);
    }
    return recipes;
  }

  /** The flowers that the places 1, 2 and 3 of a vase take; nothing for a vase without recipes. */
  getFlowerConfigById(vaseId: number | string): Map<number, number[]> | undefined {
    const id = whole(vaseId);
    const known = this.flowers.get(id);
    const recipes = this.getFlowerMakerCfg(id);
    if (known || !recipes.length) return known;
    const flowersAt = (place: number) => [
      ...new Set(recipes.map(({ flowerCombinationId }) => whole(flowerCombinationId[place - 1]?.entityID))),
    ];
    const places = new Map([1, 2, 3].map((place) => [place, flowersAt(place)]));
    this.flowers.set(id, places);
    return places;
  }
}
