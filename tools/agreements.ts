import { readFileSync } from 'node:fs';
import { RESOURCES, ROOT, write } from './files';

/** The agreements that players read before their first login; all editions have the same so far. */
export function writeAgreements(): void {
  for (const kind of ['user', 'privacy']) {
    const text = readFileSync(`${ROOT}content/txt/${kind}.txt`, 'utf8').trimEnd().replace(/\r?\n/g, '\r\n');
    for (const edition of ['wx', 'honor']) write(`${RESOURCES}txt/${kind}_${edition}.txt`, text);
  }
}
