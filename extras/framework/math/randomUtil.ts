type Random = () => number;

/** Numbers by chance that come again in the same order from the same seed. */
export class RandomUtil {
  static readonly instance = new RandomUtil(967, 36997, 998687, 10000 * Math.random());

  private readonly a: number;
  private readonly b: number;
  private readonly m: number;
  private seed: number;

  constructor(multiplier: number, increment: number, modulus: number, seed: number) {
    [this.a, this.b, this.m, this.seed] = [multiplier, increment, modulus, seed].map(Math.floor);
  }

  static fromSeed(seed: number): RandomUtil {
    return new RandomUtil(1753243, 12345, 2147483647, seed);
  }

  /** What somebody else needs to draw the same numbers. */
  static buildRandInfo(seed = Math.floor(3000 * Math.random() + 1000)): { a: number; c: number; m: number; s: number } {
    return { a: 1103515245, c: 12345, m: 2147483647, s: seed };
  }

  nextInt(): number {
    this.seed = (this.seed * this.a + this.b) % this.m;
    return this.seed;
  }

  /** From 0 up to 1. */
  nextFloat(): number {
    return (this.nextInt() % 2 ** 20) / 2 ** 20;
  }

  /** Shuffles the list in place. */
  static randArray<T>(list: T[], random: Random = Math.random): void {
    for (let i = list.length - 1; i >= 0; i--) {
      const other = Math.floor((i + 1) * random());
      [list[i], list[other]] = [list[other], list[i]];
    }
  }

  /** An index, drawn as often as its weight says. */
  static randByWeight(weights: number[], random: Random = Math.random): number {
    const rand = random();
    let left = Math.floor(weights.reduce((sum, weight) => sum + weight, 0) * rand);
    for (const [index, weight] of weights.entries()) {
      if (left < weight) return index;
      left -= weight;
    }
    throw new Error(`weight error! weightList:${weights.join()} randWeight:${left} rand:${rand}`);
  }
}
