import type { CONTENT, S_CHAT, S_CHAT_RECORD } from '../../../core/net/messages';
import { filled } from '../../../core/session/records/filled';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { setting } from '../../../core/session/records/setting';
import { ChatInfo } from '../guildRecords';

const isSame = (a: ChatInfo, b: ChatInfo): boolean => a.time === b.time && a.id === b.id && a.content === b.content;

/** What the members say to each other. */
export class Chat {
  /** The latest last. */
  chats: ChatInfo[] = [];
  /** Something may have been said that the player hasn't heard: the server is asked for it. */
  hasMissedChats = true;

  addChats({ list, userList }: S_CHAT_RECORD): void {
    this.addLines(list);
    for (const user of userList) cachePlayer(user);
  }

  addChat({ data }: S_CHAT): void {
    if (data) this.addLines([data]);
  }

  /** Lines may come twice: by themselves, and with what was said before. */
  addLines(lines: readonly CONTENT[]): void {
    for (const line of lines) {
      const chat = filled(ChatInfo, line);
      if (!this.chats.some((known) => isSame(known, chat))) this.chats.push(chat);
    }
    this.chats.sort((a, b) => a.time - b.time);
    this.chats.splice(0, this.chats.length - setting('ChatMessages'));
  }
}
