import type { SettingName } from '../../src/core/config/settings';
import { faultOf } from '../../src/core/session/records/names';
import type { Game } from './area';

/** Words that players may not use in what others read. */
export const bannedWords = (game: Game): string[] =>
  (game.tables.row('ErrorWord', 'cn')?.word ?? '').split('|').filter(Boolean);
export const isClean = (game: Game, text: string): boolean => !bannedWords(game).some((word) => text.includes(word));

/** Whether a name can be used that may have so many Chinese letters. */
export const isName = (game: Game, name: string, limit: SettingName): boolean =>
  !faultOf(name, 2 * game.tables.number(limit), (text) => isClean(game, text));
