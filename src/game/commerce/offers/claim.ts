import { settle } from '../../../core/session/items/settle';
import type { Grant } from './grants';

/** The server has given what these rows hold, together. A row that the tables lack gives nothing. */
export function claim<Row>(
  grant: Grant<Row>,
  rows: Row | undefined | readonly (Row | undefined)[],
  done?: () => void,
): void {
  const rewards = [rows].flat().flatMap((row) => (row ? grant.rewards(row as Row) : []));
  if (rewards.length > 0) settle({ rewards, show: grant.show, done });
  else done?.();
}
