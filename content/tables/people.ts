/** Somebody who lives in the town: a player like others, whom the server moves. */
export interface Person {
  /** Newcomers get far higher numbers. */
  readonly id: number;
  readonly name: string;
  /** The picture; a flower's takes the level at which it is met. */
  readonly head: number;
  /** Reached before moving in. */
  readonly level: number;
  /** The hours of getting up and of going to bed, which may come after midnight. */
  readonly day: readonly [from: number, to: number];
  /** The habit that comes twice as often as with others. */
  readonly likes: string;
}

const people: [name: string, head: number, level: number, from: number, to: number, likes: string][] = [
  ['桂奶奶', 5, 4, 5, 21, 'garden'],
  ['阿青', 2, 13, 7, 23, 'orders'],
  ['小满', 1, 15, 6, 22, 'garden'],
  ['果果', 3, 24, 8, 24, 'shop'],
  ['米粒', 7, 12, 7, 21, 'hall'],
  ['青禾', 4, 12, 6, 22, 'garden'],
  ['柚子', 8, 18, 10, 2, 'orders'],
  ['夏夏', 6, 21, 9, 24, 'hall'],
  ['星野', 2, 28, 16, 7, 'garden'],
  ['陶叔', 4, 32, 4, 20, 'shop'],
  ['云婶', 9, 37, 5, 21, 'shop'],
  ['秋生', 10, 43, 18, 9, 'orders'],
];

export const townspeople: readonly Person[] = people.map(([name, head, level, from, to, likes], i) => ({
  id: 101 + i,
  name,
  head,
  level,
  day: [from, to],
  likes,
}));
