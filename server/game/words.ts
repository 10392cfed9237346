import type { Game } from './area';

/** Words that players may not use in what others read. */
export const bannedWords = (game: Game): string[] =>
  (game.tables.row('ErrorWord', 'cn')?.word ?? '').split('|').filter(Boolean);
export const isClean = (game: Game, text: string): boolean => !bannedWords(game).some((word) => text.includes(word));
