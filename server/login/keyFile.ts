import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { secret } from './accounts';

/** The server's key. A page that is open goes on with it after the server has been started again. */
export function keptKey(folder: string): string {
  const file = join(folder, 'key');
  if (existsSync(file)) return readFileSync(file, 'utf8');
  mkdirSync(folder, { recursive: true });
  const key = secret();
  writeFileSync(file, key, { mode: 0o600 });
  return key;
}
