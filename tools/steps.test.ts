import { expect, it, vi } from 'vitest';
import { Step } from './steps';

it('makes files once for all who ask for them, and once more when that failed', async () => {
  const make = vi.fn(async () => ['rose.png', 'rose.json']).mockRejectedValueOnce(new Error('The disk is full'));
  const step = new Step('trial', [], async () => new Map([['rose', make]]));
  await expect(step.ready('rose.png')).rejects.toThrow('full');
  await Promise.all(['rose.png', 'rose.json', 'tulip.png'].map((path) => step.ready(path)));
  expect(make).toHaveBeenCalledTimes(2);
});
