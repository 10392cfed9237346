import type { Call, Route } from '../http';
import { setTask } from './areas/progression/tasks';
import type { GameServer } from './gameServer';

const MOST = 1_000_000_000;

/** A plain count from an address; it may be 0. */
function count({ query }: Call, name: string): number {
  const text = query.get(name) ?? '';
  if (!/^\d+$/.test(text) || Number(text) > MOST) throw new Error(`"${text}" is no ${name}`);
  return Number(text);
}

/** What the debug console asks for. Whoever knows a player's id may ask: only a server in test mode has these. */
export function debugRoutes(game: GameServer): Record<string, Route> {
  const forPlayer =
    (work: (call: Call, id: number) => void): Route =>
    (call, response) => {
      try {
        const id = count(call, 'userId');
        if (!game.player(id)) throw new Error(`there is no player ${id}`);
        work(call, id);
        return { code: 0 };
      } catch (error) {
        response.statusCode = 400;
        return { code: 1, msg: String(error) };
      }
    };
  return {
    'api/game/sendEntity': forPlayer((call, id) => {
      const [itemId, amount] = [count(call, 'itemId'), count(call, 'num')];
      if (!game.tables.row('Item', itemId)) throw new Error(`there is no item ${itemId}`);
      game.act(id, ({ bag }) => bag.add(itemId, amount));
    }),
    'api/game/changeProgress': forPlayer((call, id) => game.act(id, (player) => setTask(player, count(call, 'num')))),
  };
}
