import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { GUILD_LOG } from '../../../core/net/messages';
import { marked, markedName, positionTitle } from './titles';

/** The words of each kind of line, with the names as they are shown. */
const lines: Record<string, ((first: string, second: string, position: number) => string) | undefined> = {
  join: (first) => first + clientText(Words.joinGuild),
  ban: (first, second) => clientText(Words.memberRemovedBy, first, second),
  quit: (first) => first + clientText(Words.leaveGuild),
  position: (first, second, position) =>
    clientText(Words.positionChangedBy, first, second, marked(positionTitle(position))),
  transfer: (first, second) => clientText(Words.leadershipTransferredTo, first, second),
};

/** Something that happened to the guild's members. */
export class LogInfo {
  time = 0;
  /** Marked-up text. */
  showStr = '';

  setData({ type, uName1, uName2, position, time }: GUILD_LOG): void {
    this.time = time;
    this.showStr = lines[type]?.(markedName(uName1), markedName(uName2), position) ?? '';
  }
}
