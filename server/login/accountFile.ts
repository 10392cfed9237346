import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Account, AccountStore } from './accounts';

/** Keeps all accounts in one file, whole or not at all. */
export class AccountFile implements AccountStore {
  private accounts: Record<string, Account> = {};

  constructor(private readonly path: string) {
    mkdirSync(dirname(path), { recursive: true });
  }

  load(): Account[] {
    if (existsSync(this.path)) this.accounts = JSON.parse(readFileSync(this.path, 'utf8'));
    return Object.values(this.accounts);
  }

  save(account: Account): void {
    this.accounts[account.platformId] = account;
    const draft = `${this.path}.new`;
    writeFileSync(draft, JSON.stringify(this.accounts), { mode: 0o600 });
    renameSync(draft, this.path);
  }
}
