import { afterEach, expect, it, vi } from 'vitest';
import { JSEnvironment } from './jsEnvironment';

afterEach(() => {
  delete (globalThis as any).game_js_vars;
  vi.restoreAllMocks();
});

it('reads what the page offers, and goes on without it', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const all = () => [
    JSEnvironment.getVar('name'),
    JSEnvironment.callFunc('add', 1, 2),
    JSEnvironment.callFunc('fail'),
    JSEnvironment.getGameVersion(),
  ];
  JSEnvironment.updateVar('name', 'lost');
  expect(all()).toEqual([null, null, null, '0.0.0']);
  (globalThis as any).game_js_vars = {
    add: (a: number, b: number) => a + b,
    fail() {
      throw new Error('page');
    },
    gameVersion: '1.2.3',
  };
  JSEnvironment.updateVar('name', 'kept');
  expect(all()).toEqual(['kept', 3, null, '1.2.3']);
});
