/** A log with one more line, the latest first: what the town makes up for may be older than lines that stand there already. */
export const withLine = <L extends { readonly time: number }>(log: readonly L[], line: L, most: number): L[] =>
  [line, ...log].sort((a, b) => b.time - a.time).slice(0, most);
