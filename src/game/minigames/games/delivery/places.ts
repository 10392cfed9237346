/** Where everything lies on the screen, for the game and for its pictures. */
export interface Point {
  readonly x: number;
  readonly y: number;
}
const plus = ({ x, y }: Point, dx: number, dy: number): Point => ({ x: x + dx, y: y + dy });

export const FIELDS = 5;
/** The belt of each field, before all of them meet. */
const BELTS: readonly (readonly Point[])[] = [
  [
    { x: 600, y: 530 },
    { x: 640, y: 580 },
    { x: 705, y: 624 },
  ],
  [
    { x: 520, y: 570 },
    { x: 560, y: 620 },
    { x: 636, y: 666 },
  ],
  [
    { x: 440, y: 610 },
    { x: 480, y: 660 },
    { x: 560, y: 712 },
  ],
  [
    { x: 360, y: 650 },
    { x: 400, y: 700 },
    { x: 480, y: 760 },
  ],
  [
    { x: 280, y: 690 },
    { x: 320, y: 740 },
    { x: 409, y: 805 },
  ],
];
const JUNCTION = { x: 357, y: 841 };
export const DUMP = { x: 501, y: 915 };
export const wayFrom = (field: number): { belt: readonly Point[]; dump: Point } => ({
  belt: [...BELTS[field], JUNCTION],
  dump: DUMP,
});

/** A bed ends at its belt, and its flowers lie in a row that leads away from there. */
export const FLOWERS = 5;
export const bedFlower = (field: number, i: number): Point => plus(BELTS[field][0], -44 - 54 * i, -24 - 27 * i);
/** Where its flowers wait, on the first of the belt. */
export const stockAt = (field: number, i: number): Point => plus(BELTS[field][0], 4 + 22 * i, 4 + 28 * i);
export const BED = (field: number): { flower: Point; stock: Point } => ({
  flower: plus(bedFlower(field, 0), 0, -26),
  stock: plus(stockAt(field, 0), 11, 14),
});

/** Left upper corners of the cars at their places and out of sight, and where their flowers go. */
export const CARS = [
  { spot: { x: 7, y: 884 }, exit: { x: -500, y: 1168 } },
  { spot: { x: 134, y: 935 }, exit: { x: -392, y: 1278 } },
  { spot: { x: 275, y: 997 }, exit: { x: -395, y: 1425 } },
].map((car) => ({ ...car, load: plus(car.spot, 110, 100) }));
