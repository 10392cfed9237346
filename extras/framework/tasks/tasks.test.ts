/*
 * Checks tasks that run once, a lock held by several keys, and the helpers for ids, names and
 * packed texts. Tasks, the id counter and the name lists live in their modules and not in the
 * tests, so some checks depend on what was called before them.
 */
import { expect, it, vi } from 'vitest';
import { GzipUtils } from '../bytes/gzipUtils';
import { RandomNameUtils } from '../text/randomNameUtils';
import { SingletonTaskUtils } from './singletonTaskUtils';
import { StateLock } from './stateLock';
import { UniqueIdGenerator } from './uniqueIdGenerator';

it('does a task once for all who wait', () => {
  const finish: (() => void)[] = [];
  const log: string[] = [];
  // Neither task ends by itself: finish collects their ends in the order in which they begin, a at
  // 0 and b at 1.
  for (const name of ['a', 'b']) SingletonTaskUtils.registerTask(name, (done) => finish.push(done));
  SingletonTaskUtils.doSingleTask('a', () => log.push('first'));
  SingletonTaskUtils.doSingleTask('a', () => log.push('second'));
  expect(finish.length).toBe(1);
  finish[0]();
  // a is done and counts at once, from 2 to 1; b begins only now, so 'both' has to wait for
  // finish[1].
  SingletonTaskUtils.doTask(['a', 'b'], () => log.push('both'));
  expect(log).toEqual(['first', 'second']);
  finish[1]();
  SingletonTaskUtils.doTask([], () => log.push('none'));
  expect(log.slice(2)).toEqual(['both', 'none']);
});

it('is locked while anybody holds it, and tells of changes alone', () => {
  const changed = vi.fn();
  const lock = new StateLock(changed);
  // Three of the five steps change something: a is taken, b is taken, a is let go. With clearLock
  // that makes 4 calls.
  const steps: [string, boolean][] = [
    ['a', true],
    ['a', true],
    ['b', false],
    ['b', true],
    ['a', false],
  ];
  for (const [key, isOn] of steps) lock.setLock(key, isOn);
  expect(lock.isLock()).toBe(true);
  lock.clearLock();
  expect([lock.isLock(), changed.mock.calls.length]).toEqual([false, 4]);
});

it('makes ids, names and packed texts', () => {
  expect([UniqueIdGenerator.nextId(), UniqueIdGenerator.nextId()]).toEqual([1000, 1001]);
  expect(RandomNameUtils.getRandomName()).toMatch(/^rand\d{1,5}$/);
  // One name in each list leaves nothing to chance, so the joined name is certain.
  RandomNameUtils.readNames('小花!split!\n园丁');
  expect(RandomNameUtils.getRandomName()).toBe('小花园丁');
  const text = '花园'.repeat(50);
  const packed = GzipUtils.compressStr2Str(text);
  expect([packed.length < text.length, GzipUtils.decompressStr2Str(packed), GzipUtils.compressStr2Str('')]).toEqual([
    true,
    text,
    '',
  ]);
  expect(() => GzipUtils.decompressStr2Str('{"a":1}')).toThrow();
});
