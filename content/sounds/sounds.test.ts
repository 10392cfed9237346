/*
 * Renders every effect and one looping tune through mix and checks the samples themselves:
 * loudness and silent edges for effects, a smooth joint for the loop.
 */
import { expect, test } from 'vitest';
import { effects, music } from './all';
import { type Channels, mix } from './mix';

const peak = (channels: Channels) =>
  Math.max(...channels.map((channel) => channel.reduce((most, value) => Math.max(most, Math.abs(value)), 0)));
const isSilent = (value: number) => Math.abs(value) < 0.002;

test('every effect starts and ends in silence, as loud as asked for', () => {
  for (const [name, sound] of Object.entries(effects)) {
    const channels = mix(sound);
    expect(peak(channels), name).toBeCloseTo(sound.peak);
    expect([channels[0][0], channels[0].at(-1)!].every(isSilent), name).toBe(true);
  }
});

test('music goes round without a jump', () => {
  const [left, right] = mix(music.sgamebgm2);
  for (const channel of [left, right]) {
    // The last notes still sound when it starts again, so the joint lies within a wave.
    expect(peak([channel.subarray(-1000)])).toBeGreaterThan(0.002);
    expect(isSilent(channel[0])).toBe(true);
    const [before, end, start, after] = [channel.at(-2)!, channel.at(-1)!, channel[0], channel[1]];
    // The step over the joint must be near the mean of its two neighbours: 0.010, 0.012 and then
    // 0.014, 0.016 gives 0, but 0.024, 0.026 gives 0.010 and fails.
    expect(Math.abs(start - end - (end - before + after - start) / 2)).toBeLessThan(0.0005);
  }
});
