import type { CONTENT, GUILD_PLANT } from '../../core/net/messages';

/** A flower pot of the guild. */
export class GuildPlantInfo {
  level = 0;
  /** 0: the pot is empty. */
  flowerId = 0;
  /** When it was planted. */
  time = 0;

  constructor(readonly index: number) {}

  setData(pot: Omit<GUILD_PLANT, 'indexId'>): void {
    this.level = pot.level;
    this.flowerId = pot.itemId;
    this.time = pot.time;
  }
}

/** One line of the guild's chat. */
export class ChatInfo {
  id = 0;
  time = 0;
  content = '';

  setData(line: CONTENT): void {
    this.id = line.userId;
    this.time = line.time;
    this.content = line.content.replace(/[\r\n]/g, '');
  }
}
