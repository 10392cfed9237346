import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ClassicLevel } from 'classic-level';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steadyClock } from '../clock';
import { openSaves } from './levelStore';
import type { Store } from './store';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'saves-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

const all = (store: Store) => Object.fromEntries(store.read(''));
const change = (store: Store, changes: Record<string, string | null>) => store.keep(new Map(Object.entries(changes)));

it('tells nobody of a change before it is safe, and finds the newest again', async () => {
  const store = await openSaves(folder);
  const told: string[] = [];
  const tell = (text: string) => store.afterwards(() => told.push(text));
  tell('nothing to wait for');
  change(store, { rose: '1', lily: '1' });
  tell('first');
  await new Promise(setImmediate);
  // The first batch is on its way.
  change(store, { rose: '2', lily: null });
  change(store, { rose: '3' });
  tell('second');
  expect(told).toEqual(['nothing to wait for']);
  await store.settled();
  expect(told).toEqual(['nothing to wait for', 'first', 'second']);
  await store.close();

  const again = await openSaves(folder);
  expect(all(again)).toMatchObject({ rose: '3' });
  await again.close();
});

it('takes over what older versions kept in files', async () => {
  for (const place of ['players', 'guilds']) mkdirSync(join(folder, place));
  writeFileSync(join(folder, 'players/100001.json'), '{"version":1,"id":100001,"parts":{"bag":{"level":3},"mail":{}}}');
  writeFileSync(join(folder, 'players/100002.json.damaged'), '');
  writeFileSync(join(folder, 'guilds/1001.json'), '{"version":1,"id":1001,"parts":{"members":{"list":[]}}}');
  writeFileSync(join(folder, 'accounts.json'), '{"visitor_a":{"userId":100001}}');
  writeFileSync(join(folder, 'key'), 'secret');
  for (const isTrial of [true, false]) {
    const store = await openSaves(folder, isTrial);
    expect(all(store)).toEqual({
      'player/100001/bag': '{"level":3}',
      'player/100001/mail': '{}',
      'guild/1001/members': '{"list":[]}',
      'account/visitor_a': '{"userId":100001}',
      lastUser: '100001',
      key: '"secret"',
    });
    await store.close();
  }
  expect(readdirSync(folder).sort()).toEqual(['garden', 'old']);
});

it('brings back what was noted while the clock was ahead, and leaves what was bought before', async () => {
  const [start, HOUR, DAY] = [1_760_000_000_000, 3_600_000, 86_400_000];
  const visit = async (now: number, changes: object = {}) => {
    const store = await openSaves(folder, false, () => now);
    const found = all(store);
    store.keep(new Map(Object.entries(changes).map(([name, value]) => [name, JSON.stringify(value)])));
    await store.close();
    return found;
  };
  await visit(start, { frame: { until: start + 7 * DAY } });
  const ahead = start + 30 * DAY;
  await visit(ahead, { water: { time: ahead }, plot: [ahead, ahead + HOUR] });
  const now = start + DAY;
  for (let i = 0; i < 2; i++) {
    expect(await visit(now + i)).toMatchObject({
      frame: JSON.stringify({ until: start + 7 * DAY }),
      water: JSON.stringify({ time: now }),
      plot: JSON.stringify([now, now + HOUR]),
    });
  }
});

it('goes on from the later time when the clock was set back by less than a day', async () => {
  const [late, MINUTE] = [1_760_000_000_000, 60_000];
  const store = await openSaves(folder, false, () => late);
  change(store, { today: JSON.stringify({ since: late - MINUTE }) });
  await store.close();
  const clock = steadyClock(() => late - 5 * MINUTE);
  const again = await openSaves(folder, false, clock);
  expect(all(again)).toMatchObject({ today: JSON.stringify({ since: late - MINUTE }) });
  expect(clock()).toBe(late);
  await again.close();
});

describe('of damage', () => {
  const garden = (ending: RegExp) => {
    const place = join(folder, 'garden');
    return join(place, readdirSync(place).findLast((name) => ending.test(name))!);
  };
  const found = async () => {
    const store = await openSaves(folder);
    const texts = all(store);
    await store.close();
    return texts;
  };
  const fill = async (first = 0) => {
    const store = await openSaves(folder);
    for (let i = first; i < first + 20; i++) {
      change(store, { rose: `${i}`, [`lily${i}`]: JSON.stringify('x'.repeat(10_000 + i)) });
      await store.settled();
    }
    await store.close();
  };

  it('tells when the way into the gardens is lost, and keeps them', async () => {
    await fill();
    rmSync(garden(/CURRENT/));
    const size = statSync(garden(/\.log$/)).size;
    await expect(openSaves(folder)).rejects.toThrow(/can not be read/);
    expect(statSync(garden(/\.log$/)).size).toBe(size);
  });

  it('tells when something in the middle is lost, but not of a last change that was broken off', async () => {
    await fill();
    const log = garden(/\.log$/);
    const bytes = readFileSync(log);
    writeFileSync(log, bytes.subarray(0, -300));
    expect(await found()).toMatchObject({ rose: '18' });

    await fill(20);
    const spoilt = readFileSync(garden(/\.log$/));
    spoilt[40_000] ^= 1;
    writeFileSync(garden(/\.log$/), spoilt);
    await expect(openSaves(folder)).rejects.toThrow(/can not be read/);
  });

  it('takes what a server has kept that reckons no sum', async () => {
    await fill();
    const db = new ClassicLevel(join(folder, 'garden'));
    await db.batch([
      { type: 'put', key: 'rose', value: '"old"' },
      { type: 'put', key: 'clock', value: '{"since":1760000000000,"last":1760000000000}' },
    ]);
    await db.close();
    expect(await found()).toMatchObject({ rose: '"old"' });
  });

  it('tells when a folder can not be written', async () => {
    writeFileSync(join(folder, 'file'), '');
    for (const name of ['file', 'file/below']) {
      await expect(openSaves(join(folder, name))).rejects.toThrow(/can not be written/);
    }
  });
});

it.each([true, false])('says what is wrong with a folder (for a trial: %s)', async (isTrial) => {
  const store = await openSaves(folder);
  await expect(openSaves(folder, isTrial)).rejects.toThrow(/Another server/);
  change(store, { rose: '1' });
  await store.close();
  const index = readdirSync(join(folder, 'garden')).find((name) => name.startsWith('MANIFEST'))!;
  truncateSync(join(folder, 'garden', index), 20);
  await expect(openSaves(folder, isTrial)).rejects.toThrow(/can not be read/);
});
