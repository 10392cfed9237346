let badWords: string[] = [];

/** Finds and covers banned words, of which the list has one a line. */
export const BadWordChecker = {
  init(text: string): void {
    badWords = text
      .split(/\r?\n/)
      .filter(Boolean)
      .sort((a, b) => b.length - a.length);
  },

  validate: (text: string): boolean => !badWords.some((word) => text.includes(word)),

  replace: (text: string, mask = '*'): string =>
    badWords.reduce(
      (result, word) => result.replaceAll(word, () => BadWordChecker.getSameStr(mask, word.length)),
      text,
    ),

  getSameStr: (text: string, count: number): string => text.repeat(Math.max(count, 1)),
};
