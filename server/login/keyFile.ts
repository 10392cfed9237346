import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { writeWhole } from '../savedFiles';
import { secret } from './accounts';

/** The server's key. A page that is open goes on with it after the server has been started again. */
export async function keptKey(folder: string): Promise<string> {
  const file = join(folder, 'key');
  // An empty key would be everybody's.
  const kept = existsSync(file) && readFileSync(file, 'utf8');
  if (kept) return kept;
  mkdirSync(folder, { recursive: true });
  const key = secret();
  await writeWhole(file, key);
  return key;
}
