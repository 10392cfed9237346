let badWords: string[] = [];

/** Text helpers of the game: JSON that never fails, placeholders, short numbers and banned words. */
export class StringUtil {
  /** The parsed value, or an empty object when the text is not JSON. */
  static $jsonToObj(text: string): any {
    return parseJson(text, {});
  }

  /** The parsed value, or an empty list when the text is not JSON. */
  static $jsonToArray(text: string): any {
    return parseJson(text, []);
  }

  /**
   * Fills {0}, {1}… with the values, which may also come as one list. A placeholder without a value stays, and what
   * a value holds is never filled again: it may be a player's name.
   */
  static substitute(text: string | null | undefined, ...values: unknown[]): string {
    let list = values;
    while (Array.isArray(list[0])) list = list[0];
    return (text ?? '').replace(/\{(0|[1-9]\d*)\}/g, (placeholder, index) =>
      Number(index) < list.length ? String(list[Number(index)] ?? '') : placeholder,
    );
  }

  /** 99999, 100K, 100M. Decimals only show on a small number with a fraction. */
  static formatCount(count: number, decimals = 0): string {
    if (count < 100_000) return Number.isInteger(count) ? String(count) : count.toFixed(decimals);
    if (count < 100_000_000) return `${Math.floor(count / 1000)}K`;
    return `${Math.floor(count / 1_000_000)}M`;
  }

  /** The rounded number with at least two digits. */
  static fixedNumber(value: number): string {
    const rounded = Math.round(value);
    return rounded < 10 ? `0${rounded}` : String(rounded);
  }

  /** Whether the text has only Chinese characters, and at least one. */
  static isChinese(text: string): boolean {
    return /^[\u4e00-\u9fff]+$/.test(text);
  }

  /** Takes the banned words, joined by "|". */
  static initBadWords(text: string): void {
    badWords = text
      .split('|')
      .filter((word) => word !== '')
      .sort((a, b) => b.length - a.length);
  }

  /** Whether the text is free of banned words. */
  static validate(text: string): boolean {
    return !badWords.some((word) => text.includes(word));
  }

  /** Covers every banned word, the longest first, with one mask per character. */
  static replace(text: string, mask = '*'): string {
    return badWords.reduce((result, word) => result.replaceAll(word, () => mask.repeat(word.length)), text);
  }
}

function parseJson(text: string, fallback: unknown): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return fallback;
  }
}
