// The picture of each thing on the map.
import { C } from '../art/colours';
import { at } from '../art/svg';
import { buildings } from './buildings';
import type { Scenery, Unit } from './plan';
import { arch, bench, boat, bridge, bush, lamp, tree } from './scenery';
import { decor, PLACES } from './shop';
import { glassHouse, stands, well } from './stands';

const bridgeParts = bridge();
const archParts = arch();
const big = (...look: Parameters<typeof tree>) => at(0, 0, tree(...look), 1.25);

const scenery: Record<Scenery, () => string> = {
  roundTree: () => big(),
  blossomTree: () => big('twin', '#FFA9C0'),
  tallTree: () => big('tall'),
  fruitTree: () => big('round', '#8FCF6D', '#FF8A72'),
  bush: () => bush(),
  roseBush: () => bush(C.deepLeaf, C.petal),
  lamp: () => lamp(),
  bench: () => bench(),
  archBack: () => archParts.back,
  archFront: () => archParts.front,
  bridgeBack: () => bridgeParts.back,
  bridgeFront: () => bridgeParts.front,
  glassHouse: () => glassHouse(),
  boat: () => boat(),
  fence: () => decor('parapet', 1, 'L', 7),
  orderDesk: () => stands.order_desk(),
  well: () => well(),
};

export const isDecor = (name: string) => PLACES.includes(name);
/** Walls and railings differ by their side and length. */
export const pieceOf = ({ name, side, length }: Unit) => (side ? `${name}_${side}_${length}` : name);

/** Draws a thing round the middle of its place; nothing for those whose look is not a picture of the map. */
export function draw({ name, side, length }: Unit, suit = 1): string | undefined {
  if (isDecor(name)) return decor(name, suit, side, length);
  return (
    (scenery as Record<string, () => string>)[name]?.() ??
    ({ ...buildings, ...stands } as Record<string, () => string>)[name]?.()
  );
}
