interface Tile {
  readonly tileX: number;
  readonly tileY: number;
}

const zone = (left: number, right: number, top: number, bottom: number) => (tile: Tile) =>
  tile.tileX > left && tile.tileX < right && tile.tileY > top && tile.tileY < bottom;

/** The parts of the garden in which taps and long presses mean something of their own. */
export const zones = {
  shop: zone(44, 62, 60, 80),
  shopDecorations: zone(41, 63, 60, 81),
  plots: zone(68, 87, 55, 91),
  technology: zone(94, 102, 66, 72),
};
