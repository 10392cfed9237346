import { Config } from '../../../core/config/constants';
import type { CONTENT, S_CHAT, S_CHAT_RECORD } from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { ChatInfo } from '../guildRecords';

const isSame = (a: ChatInfo, b: ChatInfo): boolean => a.Time === b.Time && a.Id === b.Id && a.Content === b.Content;

/** What the members say to each other. */
export class Chat {
  /** The latest last. */
  Chats: ChatInfo[] = [];

  AddChats({ list, userList }: S_CHAT_RECORD): void {
    this.addLines(list);
    for (const user of userList) cachePlayer(user);
  }

  AddChat({ data }: S_CHAT): void {
    if (data) this.addLines([data]);
  }

  /** Lines may come twice: by themselves, and with what was said before. */
  addLines(lines: readonly CONTENT[]): void {
    for (const line of lines) {
      const chat = new ChatInfo();
      chat.setData(line);
      if (!this.Chats.some((known) => isSame(known, chat))) this.Chats.push(chat);
    }
    this.Chats.sort((a, b) => a.Time - b.Time);
    this.Chats.splice(0, this.Chats.length - Config.MaxChat);
  }
}
