import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';

const NAMES = ['players', 'guilds', 'accounts.json', 'key'];
/** Other files of a folder are none of ours. */
const GARDEN = /^\d+\.json$/;

function parsed(file: string): any {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file} is damaged (${(error as Error).message})`);
  }
}

/** What older versions kept in a file for each garden and each guild, and one for all accounts. */
export function readOldSaves(folder: string): Map<string, string> {
  const found = new Map<string, string>();
  const [players, guilds, accounts, key] = NAMES.map((name) => join(folder, name));
  for (const [kind, place] of Object.entries({ player: players, guild: guilds })) {
    for (const name of existsSync(place) ? readdirSync(place) : []) {
      if (!GARDEN.test(name)) continue;
      const { id, parts } = parsed(join(place, name));
      for (const [part, value] of Object.entries(parts)) found.set(`${kind}/${id}/${part}`, JSON.stringify(value));
    }
  }
  for (const [name, account] of Object.entries(existsSync(accounts) ? parsed(accounts) : {})) {
    found.set(`account/${name}`, JSON.stringify(account));
  }
  // Accounts may have been lost: nobody gets the number of another's garden.
  const ids = [...found.keys()].map((name) => Number(/^player\/(\d+)/.exec(name)?.[1] ?? 0));
  if (ids.length > 0) found.set('lastUser', String(ids.reduce((last, id) => Math.max(last, id))));
  const text = existsSync(key) && readFileSync(key, 'utf8');
  if (text) found.set('key', JSON.stringify(text));
  return found;
}

/** Nobody takes them for the newest. */
export function putOldSavesAway(folder: string): void {
  const names = NAMES.filter((name) => existsSync(join(folder, name)));
  if (names.length > 0) mkdirSync(join(folder, 'old'), { recursive: true });
  for (const name of names) renameSync(join(folder, name), join(folder, 'old', name));
}
