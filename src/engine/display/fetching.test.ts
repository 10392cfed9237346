import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fetchWhole } from './fetching';

/** Lines that bring a part every so many seconds, for so many parts. */
function line(parts: number, seconds: number) {
  return async (_url: string, { signal }: RequestInit) => {
    let left = parts;
    const pull = (body: ReadableStreamDefaultController) =>
      new Promise<void>((resolve, reject) => {
        signal?.addEventListener('abort', () => reject(new Error('given up')));
        setTimeout(() => {
          if (left-- > 0) body.enqueue(new Uint8Array([left]));
          else body.close();
          resolve();
        }, seconds * 1000);
      });
    return new Response(new ReadableStream({ pull }, { highWaterMark: 0 }));
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('what comes slowly may take its time, also while it waits for others; a dead line is given up', async () => {
  const slow = line(8, 15);
  const late = line(1, 60);
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => (url === 'slow' ? slow : late)(url, options));
  const both = Promise.all([fetchWhole('slow'), fetchWhole('late')]);
  await vi.advanceTimersByTimeAsync(150_000);
  expect((await both).map(({ body }) => [...body])).toEqual([[7, 6, 5, 4, 3, 2, 1, 0], [0]]);

  const dead = expect(fetchWhole('late')).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(25_000);
  await dead;
});
