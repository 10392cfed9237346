/*
 * Pins down how the dictionary orders, counts and walks its keys, each case on a fresh map.
 */
import { describe, expect, it } from 'vitest';
import { Dictionary } from './dictionary';

describe('Dictionary', () => {
  it('orders whole-number keys first', () => {
    const map = new Dictionary();
    for (const key of [10, 2, '-1', 'b', '01', 'a', 1]) map.set(key, key);
    // '01' and '-1' don't count as whole-number keys, so they keep their place of insertion behind
    // 1, 2 and 10.
    expect(map.getKeys()).toEqual(['1', '2', '10', '-1', 'b', '01', 'a']);
    expect(map.getValue('2')).toBe(2);
  });

  it('counts the keys that hold a value, but walks all', () => {
    const map = new Dictionary();
    map.set('zero', 0);
    map.set('none', null);
    expect([map.count, map.hasKey('zero'), map.hasKey('none')]).toEqual([1, true, false]);
    expect(map.getKeys()).toEqual(['zero', 'none']);
    expect([map.getValueOrDefault('zero', 5), map.getValueOrDefault('none', 5)]).toEqual([0, 5]);
    // Storing null over 0 already lowers the count from 1 to 0, so the removal after it must not
    // lower it again.
    map.set('zero', null);
    map.remove('zero');
    expect(map.count).toBe(0);
  });

  it('survives changes while it is walked, and stops on exactly true', () => {
    const map = new Dictionary();
    for (const key of ['a', 'b', 'c']) map.set(key, key);
    const seen: string[] = [];
    map.forIn((key) => {
      seen.push(key);
      map.remove('b');
      map.set('d', 1);
    });
    // The keys are listed before the first call: b is gone by its turn, and d came too late.
    expect(seen).toEqual(['a', 'c']);
    const visits: unknown[] = [];
    map.forEach1(null, (value) => {
      visits.push(value);
      return value === 'a' ? 1 : true;
    });
    // The 1 returned for a is truthy but not true, so the walk goes on to c.
    expect(visits).toEqual(['a', 'c']);
  });
});
