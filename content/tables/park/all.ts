import type { Rows } from '../rows';
import { clearRows } from './clear';
import { cupsRows } from './cups';
import { deliveryRows } from './delivery';
import { parkFairRows } from './fair';
import { findRows } from './find';
import { harbourRows } from './harbour';
import { pairsRows } from './pairs';
import { plotsRows } from './plots';
import { sortingRows } from './sorting';
import { vasesRows } from './vases';

/** The happy park: what all games share, and each game with its levels. */
export const parkRows: readonly Rows[] = [
  ...parkFairRows,
  ...findRows,
  ...clearRows,
  ...pairsRows,
  ...sortingRows,
  ...vasesRows,
  ...cupsRows,
  ...plotsRows,
  ...harbourRows,
  ...deliveryRows,
];
