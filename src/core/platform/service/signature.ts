import { md5 } from '../../framework/text/md5';

/**
 * Signs the values of a request: sorted as texts, each with its position in place of a name, so that only the values
 * count and not the order in which they are listed.
 */
export function signatureOf(values: readonly string[], key: string): string {
  const sorted = values
    .map((value) => value.trim())
    .filter((value) => value !== '')
    .sort((a, b) => (a < b ? -1 : a > b ? 1 : 0));
  return md5(`${sorted.map((value, index) => `${index}=${value}&`).join('')}key=${key}`).toUpperCase();
}
