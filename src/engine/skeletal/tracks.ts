import type { Track } from './skeletonFile';

/** Index of the last entry whose time has come; -1 before the first. */
export function current(entries: readonly (readonly [number, ...unknown[]])[], time: number): number {
  let low = 0;
  let high = entries.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (entries[middle][0] <= time) low = middle + 1;
    else high = middle;
  }
  return low - 1;
}

/** Value `index` of a track at a time. Before its first frame and after its last, that frame's holds. */
export function valueAt({ frames, ease }: Track, time: number, index: number): number {
  const at = current(frames, time);
  const from = frames[Math.max(at, 0)];
  const to = frames[at + 1];
  const start = from[index + 1];
  if (at < 0 || !to || ease === 'step') return start;
  const share = (time - from[0]) / (to[0] - from[0]);
  const part = ease === 'smooth' ? share * share * (3 - 2 * share) : share;
  return start + (to[index + 1] - start) * part;
}
