import type { Cfg } from '../../core/config/tables';

/** What the next level of a flower takes, for the client and for the server; nothing at the highest. */
export const levelPrice = ({ upgrade, coin }: Pick<Cfg<'FlowerQuality'>, 'upgrade' | 'coin'>, level: number) =>
  level < upgrade.length ? { seeds: upgrade[level - 1], coins: coin[level - 1] ?? 0 } : undefined;
