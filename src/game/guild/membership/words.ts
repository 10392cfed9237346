import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { faultOf } from '../../../core/session/records/names';

/** Whether a name can be used; otherwise the player is told why. An empty one is for the caller. */
export function checkName(name: string, limit: number): boolean {
  const fault = name && faultOf(name, 2 * limit, StringUtil.validate);
  if (fault) Msg.promptText(fault);
  return !fault;
}

export function checkWords(words: string): boolean {
  const isFine = StringUtil.validate(words);
  if (!isFine) Msg.promptText(Words.forbiddenWords);
  return isFine;
}
