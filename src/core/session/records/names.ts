import { StringUtil } from '../../framework/text/stringUtil';
import { Words } from '../../framework/text/words';

/** Breaks the line, turns its direction, or can't be seen: with it a name looks like somebody else's, or like none. */
const UNSEEN = /[\p{Cc}\p{Cf}\p{Cs}\p{Zl}\p{Zp}\u115f\u1160\u2800\u3164\uffa0]/u;
/** Holds together what is drawn as one picture, as a family is. */
const JOINT = /(?<=\p{Extended_Pictographic}|\p{Emoji_Modifier}|\ufe0f)\u200d(?=\p{Extended_Pictographic})/gu;
const SEEN = /[\p{L}\p{N}\p{P}\p{S}]/u;

/** A Chinese character is as wide as two others. */
const widthOf = (text: string): number =>
  [...text].reduce((sum, letter) => sum + (StringUtil.isChinese(letter) ? 2 : 1), 0);

/** Why a name can't be used, as the key of a text; nothing for a good one. Client and server judge alike. */
export function faultOf(name: string, width: number, isClean: (text: string) => boolean): string | undefined {
  if (widthOf(name) > width) return Words.nameTooLong;
  return SEEN.test(name) && !UNSEEN.test(name.replace(JOINT, '')) && isClean(name) ? undefined : Words.forbiddenWords;
}

/** Whether a player's own picture lies where the setting says: on one of its hosts, or below. */
export function isOwnPicture(address: string, hosts: string): boolean {
  const [, host] = /^https?:\/\/([a-z\d.-]+)\//i.exec(address) ?? [];
  return !!host && hosts.split(',').some((known) => known && `.${host.toLowerCase()}`.endsWith(`.${known}`));
}
