import type { User } from '../../net/messages';
import { Mgr } from '../locator/mgr';
import { UserInfo } from './userInfo';

/** Keeps a player's summary where all records look it up. */
export function cachePlayer(user: User): void {
  const summary = UserInfo.create();
  summary.setData(user);
  Mgr.data.Main.addPlayer(summary);
}

/** As `cachePlayer`, for an entry of a rank. */
export function cacheRanked(user: Omit<User, 'time'>): void {
  const summary = UserInfo.create();
  summary.setDataR(user);
  Mgr.data.Main.addPlayer(summary);
}

/** A record about another player: it keeps his id, and finds the last that was told of him. */
export abstract class PlayerRecord {
  id = 0;

  get user(): UserInfo | undefined {
    return Mgr.data.Main.getPlayer(this.id);
  }
}
