import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { md5 } from './md5';

it('agrees with other implementations at every length of a block, and on any letters', () => {
  const texts = ['', '花园管理处🌼', ...Array.from({ length: 130 }, (_, i) => 'é'.repeat(i % 3) + 'x'.repeat(i))];
  for (const text of texts) expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
});
