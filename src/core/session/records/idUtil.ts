import { ItemKind } from '../../config/ids';
import { Mgr } from '../locator/mgr';

const SEED = 2_000_000;
const CARD = 1_000_000;

/** The id moved by `offset` when it names an item of the kind, else 0. */
function moved(id: number, kind: number, offset: number): number {
  return Mgr.cfg.row('Item', id)?.type === kind ? Number(id) + offset : 0;
}

/** From a flower to its seed and its card, and back. */
export const IDUtil = {
  flowerToSeed: (id: number): number => moved(id, ItemKind.Flower, SEED),
  flowerToCard: (id: number): number => moved(id, ItemKind.Flower, CARD),
  seedToFlower: (id: number): number => moved(id, ItemKind.Seed, -SEED),
  cardToFlower: (id: number): number => moved(id, ItemKind.FlowerCard, -CARD),
};
