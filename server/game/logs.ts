/** A log with one more line, the latest first: what the town makes up for happened earlier than some of the others. */
export const withLine = <L extends { readonly time: number }>(log: readonly L[], line: L, most: number): L[] =>
  [line, ...log].sort((a, b) => b.time - a.time).slice(0, most);
