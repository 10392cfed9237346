import { randomBytes } from 'node:crypto';
import { MemoryStore, type Store } from '../store/store';

/** One player, as the login knows him. */
export interface Account {
  /** The platform's id with its prefix. */
  platformId: string;
  userId: number;
  registerTime: number;
  /** Of the newest login: the earlier ones have ended. */
  token: string;
  /** Given with the platform's id; who has a password must show it again. */
  contentKey: string;
  /** Salt and hash, for accounts with a name of their own. */
  password?: string;
  isBanned?: boolean;
  /** The real name is verified. */
  isVerified?: boolean;
}

export const secret = () => randomBytes(32).toString('hex');

const FIRST_USER = 100001;
const KIND = 'account/';
/** The number that was given last, so that none is given twice. */
const LAST = 'lastUser';
/** Stands before names that players have chosen themselves. */
export const OWN_NAME = 'visitor_';
/** No platform has longer ids. */
export const LONGEST_ID = 128;

/** All accounts, found by the platform's id and by token. */
export class Accounts {
  private readonly byPlatformId = new Map<string, Account>();
  private readonly byToken = new Map<string, Account>();
  private lastUser = FIRST_USER - 1;

  constructor(private readonly store: Store = new MemoryStore()) {
    for (const [, text] of store.read(LAST)) this.lastUser = Math.max(this.lastUser, JSON.parse(text));
    for (const [, text] of store.read(KIND)) this.file(JSON.parse(text));
  }

  get isEmpty(): boolean {
    return this.byPlatformId.size === 0;
  }

  find(platformId: string): Account | undefined {
    return this.byPlatformId.get(platformId);
  }

  ofToken(token: string): Account | undefined {
    return this.byToken.get(token);
  }

  /** The account, which is made when there is none. */
  open(platformId: string, now: number, userId = this.lastUser + 1): Account {
    const known = this.find(platformId);
    if (known) return known;
    const account = { platformId, userId, registerTime: now, token: '', contentKey: secret() };
    this.keep(account);
    return account;
  }

  /** The id leads to the player's garden as well, unless it has one of its own. */
  bind(userId: number, platformId: string, now: number): boolean {
    const account = this.open(platformId, now, userId);
    // Whoever has only proved his name has no garden yet. From now on he is no newcomer.
    if (!account.token) this.change(account, { userId, token: secret() });
    return account.userId === userId;
  }

  /** A new session. All others of the same garden end, whatever id they came by. */
  enter({ userId }: Account): void {
    for (const one of this.byPlatformId.values()) if (one.userId === userId) this.change(one, { token: secret() });
  }

  /** The player's ids begin anew. */
  forget(userId: number): void {
    for (const { platformId, token } of [...this.byPlatformId.values()].filter((one) => one.userId === userId)) {
      this.byPlatformId.delete(platformId);
      this.byToken.delete(token);
      this.store.keep(new Map([[KIND + platformId, null]]));
    }
  }

  change(account: Account, changes: Partial<Account>): void {
    this.byToken.delete(account.token);
    Object.assign(account, changes);
    this.keep(account);
  }

  private keep(account: Account): void {
    this.file(account);
    this.store.keep(
      new Map([
        [KIND + account.platformId, JSON.stringify(account)],
        [LAST, String(this.lastUser)],
      ]),
    );
  }

  private file(account: Account): void {
    this.byPlatformId.set(account.platformId, account);
    if (account.token) this.byToken.set(account.token, account);
    this.lastUser = Math.max(this.lastUser, account.userId);
  }
}
