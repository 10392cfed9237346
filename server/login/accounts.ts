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

/** All accounts, found by the platform's id and by token. */
export class Accounts {
  private readonly byPlatformId = new Map<string, Account>();
  private readonly byToken = new Map<string, Account>();
  private lastUser: number;

  /** New players get numbers above `lastUser`, the last one that has a garden: its account may be lost. */
  constructor(
    private readonly store: Store = new MemoryStore(),
    lastUser = 0,
  ) {
    this.lastUser = Math.max(FIRST_USER - 1, lastUser);
    for (const [, text] of store.read(KIND)) this.file(JSON.parse(text));
  }

  find(platformId: string): Account | undefined {
    return this.byPlatformId.get(platformId);
  }

  ofToken(token: string): Account | undefined {
    return this.byToken.get(token);
  }

  /** The account, which is made when there is none. */
  open(platformId: string, now: number): Account {
    const known = this.find(platformId);
    if (known) return known;
    const account = { platformId, userId: this.lastUser + 1, registerTime: now, token: '', contentKey: secret() };
    this.keep(account);
    return account;
  }

  change(account: Account, changes: Partial<Account>): void {
    this.byToken.delete(account.token);
    Object.assign(account, changes);
    this.keep(account);
  }

  private keep(account: Account): void {
    this.file(account);
    this.store.keep(new Map([[KIND + account.platformId, JSON.stringify(account)]]));
  }

  private file(account: Account): void {
    this.byPlatformId.set(account.platformId, account);
    if (account.token) this.byToken.set(account.token, account);
    this.lastUser = Math.max(this.lastUser, account.userId);
  }
}
