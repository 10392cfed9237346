import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { isRecord, putAside, SavedFiles } from '../savedFiles';
import type { Account, AccountStore } from './accounts';

const isAccount = (value: unknown): value is Account =>
  isRecord(value) && !!value.platformId && !!value.contentKey && Number.isSafeInteger(value.userId);

/** Keeps all accounts in one file. */
export class AccountFile implements AccountStore {
  private readonly files = new SavedFiles();

  constructor(
    private readonly path: string,
    private readonly log: (text: string, error?: unknown) => void = console.error,
  ) {
    mkdirSync(dirname(path), { recursive: true });
  }

  /** A damaged file is put aside, so that somebody can mend it. */
  load(): Account[] {
    if (!existsSync(this.path)) return [];
    const text = readFileSync(this.path, 'utf8');
    try {
      const saved: unknown = JSON.parse(text);
      const accounts = isRecord(saved) ? Object.values(saved) : [null];
      if (!accounts.every(isAccount)) throw new Error('no accounts');
      return accounts;
    } catch (error) {
      this.log(`${this.path} is damaged and was put aside as ${putAside(this.path)}: its players begin anew`, error);
      return [];
    }
  }

  save(accounts: ReadonlyMap<string, Account>): Promise<void> {
    return this.files.write(this.path, () => JSON.stringify(Object.fromEntries(accounts)));
  }

  settled(): Promise<void> {
    return this.files.settled();
  }
}
