import { readFileSync } from 'node:fs';
import { RESOURCES, ROOT, write } from './files';

const read = (name: string): string =>
  readFileSync(`${ROOT}content/txt/${name}.txt`, 'utf8').trimEnd().replace(/\r?\n/g, '\r\n');

/** The agreements that players read before their first login; all editions have the same so far. */
export function writeAgreements(): void {
  for (const kind of ['user', 'privacy']) {
    for (const edition of ['wx', 'honor']) write(`${RESOURCES}txt/${kind}_${edition}.txt`, read(kind));
  }
}

/** The words of a song, with their times. */
export function writeLyrics(): void {
  write(`${RESOURCES}txt/budLc.txt`, read('budLc'));
}
