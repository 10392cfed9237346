import type { Cfg } from '../../../core/config/tables';

type Pool = Pick<Cfg<'Pk'>, 'coefficient' | 'addCoefficient' | 'maxCoefficient' | 'pollNum'>;

/** Gifts that players buy make the pool grow, up to a limit. */
export const poolFactor = ({ coefficient, addCoefficient, maxCoefficient }: Pool, gifts: number): number =>
  Math.min(maxCoefficient, coefficient + gifts * addCoefficient);

export const poolSize = (pool: Pool, votes: number, gifts: number): number =>
  Math.ceil(Number(((pool.pollNum + votes) * poolFactor(pool, gifts)).toFixed(6)));
