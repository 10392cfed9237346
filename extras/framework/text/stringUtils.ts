import { StringUtils as Base } from '../../../src/core/framework/bytes/stringUtils';

const widthOf = (text: string, i: number) => (text.charCodeAt(i) > 255 ? 2 : 1);

/** Also measures texts as they are shown: a Chinese character is as wide as two others. */
export class StringUtils extends Base {
  static isEmpty(text: string | null | undefined): boolean {
    return !text;
  }

  /** Whether a list of texts begins with nothing. */
  static checkEmpty(list: readonly (string | null | undefined)[] | null | undefined): boolean {
    return !list?.[0];
  }

  static getStringReallyLength(text: string): number {
    let width = 0;
    for (let i = 0; i < text.length; i++) width += widthOf(text, i);
    return width;
  }

  /** As much of the text's beginning as fits into the width. */
  static slice(text: string, width: number): string {
    let end = 0;
    for (let left = width; end < text.length && (left -= widthOf(text, end)) >= 0; ) end++;
    return text.slice(0, end);
  }
}
