import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';

/** A Chinese character is as wide as two others. */
const widthOf = (text: string): number =>
  [...text].reduce((sum, letter) => sum + (StringUtil.isChinese(letter) ? 2 : 1), 0);

/** Whether a name can be used; otherwise the player is told why. An empty one is for the caller. */
export function isUsableName(name: string, limit: number): boolean {
  if (widthOf(name) > 2 * limit) Msg.promptText(Words.CN_275);
  else return isDecent(name);
  return false;
}

export function isDecent(words: string): boolean {
  const isFine = StringUtil.validate(words);
  if (!isFine) Msg.promptText(Words.CN_720);
  return isFine;
}
