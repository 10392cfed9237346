import { gameTables } from '../tools/gameData';
import { areas } from './game/areas/all';
import { GameServer } from './game/gameServer';
import { PlayerStore } from './game/store';
import { AccountFile } from './login/accountFile';
import { LoginService } from './login/loginService';

export interface GameOptions {
  /** Shared with the client through the start-up configuration. */
  signKey: string;
  /** Where accounts and gardens are kept; without a folder they last as long as the server. */
  saves?: string;
  now?: () => number;
  testMode?: boolean;
}

/** The game and the login service that guards it: the same in `npm start` and in tests. */
export function assemble({ signKey, saves, now, testMode }: GameOptions) {
  const store = saves ? new PlayerStore(`${saves}/players`) : undefined;
  const login = new LoginService({
    signKey,
    now,
    isOpenGM: testMode,
    accounts: saves ? new AccountFile(`${saves}/accounts.json`) : undefined,
    lastUser: store?.lastId,
  });
  const game = new GameServer({ tables: gameTables(), areas, store, clock: now });
  return { login, game };
}
