import type { Game } from './area';
import { usersOf } from './areas/player/account';
import type { Player } from './player';

/** So many are kept of each player, and told of all. */
const [KEPT, TOLD] = [5, 50];

interface Win {
  readonly time: number;
}

export function noteWin<W extends Win>(wins: W[], win: W): void {
  wins.push(win);
  wins.splice(0, wins.length - KEPT);
}

/** What players won lately, the last first, and who they are. */
export function lastWins<W extends Win>(game: Game, winsOf: (player: Player) => readonly W[]) {
  const all = [...game.everybody].flatMap((player) => winsOf(player).map((win) => ({ userId: player.id, ...win })));
  const wins = all.sort((a, b) => b.time - a.time).slice(0, TOLD);
  return { wins, userList: usersOf(game, wins) };
}
