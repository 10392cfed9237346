export interface Lyric {
  /** When it is sung (ms from the start of the song). */
  readonly time: number;
  readonly words: string;
}

/** So many lines can be read at a time. */
const SHOWN = 5;

/** Each line is a time and its words, with a bar between them. */
export const parseLyrics = (text: string): Lyric[] =>
  text.split(/\r?\n/).flatMap((line) => {
    const [time, words] = line.split('|');
    return words === undefined ? [] : [{ time: Number(time), words }];
  });

/** The line that is sung at a time (seconds), and the next ones. */
export function linesAt(lyrics: readonly Lyric[], seconds: number): Lyric[] {
  const now = Math.max(
    0,
    lyrics.findLastIndex(({ time }) => time < 1000 * seconds),
  );
  return lyrics.slice(now, now + SHOWN);
}
