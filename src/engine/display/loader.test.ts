import { afterAll, beforeAll, expect, test } from 'vitest';
import { setErrorHook } from './guard';
import { decodeImage, loader, setTransport } from './loader';
import { enginePass } from './loop';

const asked: string[] = [];
const answers: Record<string, (string | null)[]> = {
  'ver/1/a.json': ['{"a":1}'],
  'ver/1/shaky.txt': [null, 'there'],
  'ver/1/gone.txt': [null, null, 'never'],
  'ver/1/bad.json': ['{'],
};

const load = (url: string) => new Promise((done) => loader.load(url, null, done));

beforeAll(() => {
  setErrorHook(() => {});
  loader.rewrite = (url) => `ver/1/${url}`;
  setTransport({
    async bytes(url) {
      asked.push(url);
      const text = answers[url].shift();
      return text ? new TextEncoder().encode(text) : null;
    },
  });
});

afterAll(() => {
  loader.rewrite = (url) => url;
});

test('files are asked for once, by their rewritten address, and tried twice', async () => {
  expect(await Promise.all([load('a.json'), load('a.json')])).toEqual([{ a: 1 }, { a: 1 }]);
  expect(asked).toEqual(['ver/1/a.json']);
  expect(loader.get('a.json')).toEqual({ a: 1 });
  expect(await load('shaky.txt')).toBe('there');
  expect(await load('gone.txt')).toBeNull();
  expect(await load('bad.json')).toBeNull();
});

test('a file that is here already is answered in the next pass', () => {
  let data: unknown;
  loader.load('a.json', 'json', (found) => {
    data = found;
  });
  expect(data).toBeUndefined();
  enginePass();
  expect(data).toEqual({ a: 1 });
});

test('without a page a picture has the size of its file', async () => {
  const png = new Uint8Array(24);
  png.set([0x89, 0x50, 0x4e, 0x47]);
  png.set([0, 0, 1, 0, 0, 0, 0, 40], 16);
  const jpeg = new Uint8Array([0xff, 0xd8, 0xff, 0xe0, 0, 4, 0, 0, 0xff, 0xc0, 0, 11, 8, 0, 30, 0, 20, 3, 0]);
  const webp = [
    'VP8 300000003008009d012a2c014d00',
    'VP8X0a000000100000002b01004c0000',
    'VP8L170000002f2b01130007d0fffef7',
  ];
  for (const [bytes, size] of [
    ...webp.map(
      (file) =>
        [
          Buffer.concat([Buffer.from(`RIFF----WEBP${file.slice(0, 4)}`), Buffer.from(file.slice(4), 'hex')]),
          [300, 77],
        ] as const,
    ),
    [png, [256, 40]],
    [jpeg, [20, 30]],
  ] as const) {
    const texture = await decodeImage(bytes);
    expect([texture?.width, texture?.height]).toEqual(size);
  }
  expect(await decodeImage(new Uint8Array(30))).toBeNull();
});
