import { sampleRows } from '../content/tables/all';
import type { Rows } from '../content/tables/rows';
import { gameTables, packGameData } from '../tools/gameData';
import { fastClock } from './clock';
import type { Area } from './game/area';
import { areas as ownAreas } from './game/areas/all';
import { dayStart } from './game/days';
import { GameServer } from './game/gameServer';
import { GameShop } from './game/shop';
import { withTown } from './game/town/town';
import { Accounts } from './login/accounts';
import { LoginService } from './login/loginService';
import { dayOf, inScenario } from './scenario';
import { noted, type Store } from './store/store';

/** A page that stays open for longer (ms) sees no new events. All that the server knows of would take longer to load. */
const PAGE_LASTS = 30 * 86_400_000;

export interface GameOptions {
  /** Shared with the client through the start-up configuration. */
  signKey: string;
  /** Where accounts and gardens are kept; without it they last as long as the server. */
  store?: Store;
  now?: () => number;
  testMode?: boolean;
  /** Which events take place; see `inScenario`. */
  scenario?: string;
  /** How many times faster than `now` the game's time goes by. */
  speed?: number;
  /** The people of the town live there too, unless this is false. */
  hasTown?: boolean;
  /** Features that come besides the game's own. */
  rows?: readonly Rows[];
  areas?: readonly Area[];
}

/** The game and the login service that guards it: the same in `npm start` and in tests. */
export function assemble(options: GameOptions) {
  const { signKey, store, testMode, scenario = '', speed = 1, hasTown = true, rows = [] } = options;
  const now = fastClock(speed, options.now ?? Date.now);
  const accounts = new Accounts(store);
  // When the first garden began. Those that are older than this note go by the calendar alone.
  const firstDay = store ? noted(store, 'firstDay', () => (accounts.isEmpty ? dayOf(now()) : 0)) : 0;
  const [all, begun] = [gameTables([...sampleRows, ...rows]), now()];
  const tablesUntil = (last?: number) => inScenario(all, scenario, begun, firstDay, last);
  const tables = tablesUntil();
  const areas = [...ownAreas, ...(options.areas ?? [])];
  const game = new GameServer({ tables, areas: hasTown ? withTown(areas) : areas, store, accounts, clock: now, speed });
  const login = new LoginService({ signKey, accounts, now, isOpenGM: testMode });
  login.shop = new GameShop(game);
  let file: { day: number; bytes: Uint8Array } | undefined;
  /** The game-data file of the clients, who must see the same events. */
  const gameData = () => {
    const day = dayStart(now());
    if (file?.day !== day) file = { day, bytes: packGameData(tablesUntil(day + PAGE_LASTS)) };
    return file.bytes;
  };
  return { login, game, gameData };
}
