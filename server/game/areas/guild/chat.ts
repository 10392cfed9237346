/*
 * Keeps the latest lines of a guild's chat and passes new ones on to the members. The text is
 * trimmed, measured and masked before it is stored, so record, message and reply all carry the
 * same line.
 */
import { area } from '../../area';
import { guildPart } from '../../guild/guild';
import { ownGuild, tellMembers } from '../../guild/membership';
import { need } from '../../refusal';
import { bannedWords } from '../../words';
import { usersOf } from '../player/account';

interface Line {
  time: number;
  userId: number;
  content: string;
}
/** What was said last, the latest last. */
const chat = guildPart('chat', () => ({ lines: [] as Line[] }));

/** What the members of a guild say to each other. */
export const guildChatArea = area({
  handlers: {
    C_CHAT(player, { content }, game) {
      const guild = ownGuild(player);
      const text = content.trim();
      // Spreading counts code points, so a simple emoji is one character, not two. Blank text is
      // refused.
      need(text && [...text].length <= game.tables.number('ChatLength'));
      const told = bannedWords(game).reduce((line, word) => line.replaceAll(word, '*'.repeat(word.length)), text);
      const line = { time: game.now, userId: player.id, content: told };
      const state = chat(guild);
      // The negative slice keeps the newest lines and drops the oldest.
      state.lines = [...state.lines, line].slice(-game.tables.number('ChatMessages'));
      tellMembers(guild, 'S_CHAT', { data: line }, player.id);
      return { data: line };
    },
    C_CHAT_RECORD(player, _, game) {
      const { lines } = chat(ownGuild(player));
      return { list: lines, userList: usersOf(game, lines) };
    },
  },
});
