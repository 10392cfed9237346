import type { EffectName } from '../../src/core/platform/sound/effectNames';
import { type InstrumentName, instruments } from './instruments';
import type { Sound } from './mix';
import { pitchOf } from './score';

/** What sounds, when (seconds), how high (a note or Hertz), how loud, and for how long if it is held. */
type Strike = readonly [instrument: InstrumentName, at: number, pitch: string | number, volume?: number, held?: number];

const effect = (peak: number, room: number, ...strikes: Strike[]): Sound => ({
  peak,
  room,
  parts: strikes.map(([instrument, at, pitch, volume = 1, length = 0.1]) => ({
    instrument: instruments[instrument],
    notes: [{ at, length, volume, pitch: typeof pitch === 'number' ? pitch : pitchOf(pitch) }],
  })),
});

/** Notes one after another. */
const run = (instrument: InstrumentName, start: number, step: number, notes: string, volume = 1): Strike[] =>
  notes.split(' ').map((note, i) => [instrument, start + i * step, note, volume]);

/** When the scissors close that work on an arrangement (seconds). */
const SNIPS = [0.21, 0.47, 0.73, 1.21, 1.47, 1.72, 2.19, 2.43, 2.67];

/** All stay in the key of the garden's music, so that they sound well with it at any moment. */
export const effects: Record<EffectName, Sound> = {
  // Screens open upward and close downward; a tap is a knock on wood.
  Sound_Common_01: effect(0.3, 0.15, ['mallet', 0, 'D5', 0.7], ['mallet', 0.07, 'G5', 0.8]),
  Sound_Common_02: effect(0.6, 0, ['wood', 0, 'G5'], ['leaf', 0, 2600, 0.08]),
  Sound_Common_03: effect(0.25, 0.1, ['mallet', 0, 'G5', 0.6], ['mallet', 0.06, 'D5', 0.6]),
  Sound_Common_05: effect(0.3, 0, ['breath', 0, 1500, 0.25], ['lute', 0.005, 'A5', 0.8]),
  Sound_Common_06: effect(0.55, 0, ['wood', 0, 'D5'], ['wood', 0.07, 'A5', 0.8]),

  Sound_Falling_01: effect(0.4, 0.05, ['fall', 0, 'D5', 0.7], ['earth', 0.13, 700, 0.4]),
  Sound_Water_01: effect(
    0.4,
    0.15,
    ['stream', 0, 1700, 0.3],
    ...[620, 830, 700, 1040, 760, 930, 1170, 810].map(
      (pitch, i): Strike => ['drop', [0.06, 0.13, 0.2, 0.31, 0.36, 0.48, 0.54, 0.69][i], pitch, 0.5],
    ),
  ),
  Sound_Harvest_01: effect(
    0.4,
    0.2,
    ['leaf', 0, 2200, 0.35],
    ['leaf', 0.05, 2900, 0.2],
    ...run('lute', 0.04, 0.055, 'G4 B4 D5 G5'),
  ),
  Sound_Shovel_01: effect(0.55, 0.05, ['earth', 0, 1300, 0.6], ['thud', 0.09, 150, 0.8], ['earth', 0.22, 900, 0.5]),
  Sound_Scissors_01: effect(
    0.8,
    0.05,
    ...SNIPS.flatMap((at): Strike[] => [
      ['blade', at - 0.11, 2100, 0.7],
      ['blade', at, 2700],
      ['wood', at + 0.005, 'D6', 0.3],
    ]),
  ),
  Sound_SpeedUp_01: effect(0.4, 0.25, ['rise', 0, 2300, 0.25], ...run('mallet', 0.03, 0.045, 'D5 E5 G5 A5 B5 D6', 0.6)),
  Sound_WhackMole_01: effect(0.5, 0.05, ['thud', 0, 'G3', 0.6], ['wood', 0, 'D5', 0.7], ['fall', 0.04, 'A5', 0.6]),
  Sound_AeolianBells_01: effect(
    0.2,
    0.5,
    ...(['D6', 'B5', 'E6', 'G5', 'A5', 'D6'] as const).map(
      (note, i): Strike => ['chime', [0, 0.13, 0.3, 0.42, 0.66, 0.95][i], note, 0.8 - i * 0.08],
    ),
  ),
  Sound_Coins_01: effect(0.3, 0.1, ...run('chime', 0, 0.06, 'B5 E6', 0.8), ['bell', 0.15, 'G6', 0.6]),
  Sound_Train_01: effect(
    0.35,
    0.3,
    ...['G4', 'B4', 'D5'].flatMap((note): Strike[] => [
      ['flute', 0, note, 0.5, 0.16],
      ['flute', 0.3, note, 0.5, 0.5],
    ]),
    ['breath', 0, 1400, 0.12],
    ['breath', 0.3, 1400, 0.15],
  ),

  // Coloured light against ghosts: thrown, caught, a bubble that breaks, and light that bounces off.
  Sound_Light_01: effect(0.3, 0.1, ['drop', 0, 900, 0.6], ['mallet', 0.02, 'D6', 0.5]),
  Sound_Ghost_01: effect(0.36, 0.3, ['rise', 0, 1800, 0.15], ...run('bell', 0.02, 0.055, 'G5 B5 E6', 0.7)),
  Sound_Ghost_02: effect(0.36, 0.25, ['blade', 0, 2500, 0.5], ...run('chime', 0.02, 0.04, 'D6 A5', 0.7)),
  Sound_Ghost_03: effect(0.45, 0.05, ['fall', 0, 'G5', 0.5], ['wood', 0, 'D5', 0.5]),

  // Good news, from small to great.
  Sound_Right_01: effect(0.35, 0.2, ...run('bell', 0, 0.09, 'D5 B5')),
  Sound_Wrong_01: effect(0.3, 0.05, ...run('mallet', 0, 0.13, 'E5 D5')),
  Sound_Unlock_01: effect(0.4, 0.25, ['wood', 0, 'D4', 0.6], ...run('bell', 0.09, 0.08, 'G5 B5 D6', 0.7)),
  Sound_Unlock_02: effect(
    0.4,
    0.3,
    ['earth', 0, 600, 0.35],
    ...run('lute', 0.05, 0.07, 'G4 D5 G5 B5'),
    ...run('bell', 0.36, 0, 'D6', 0.5),
  ),
  Sound_Upgrade_01: effect(
    0.45,
    0.45,
    ...run('lute', 0, 0.1, 'G4 B4 D5 G5'),
    ...run('mallet', 0.4, 0.1, 'E5 G5 B5 D6', 0.8),
    ...run('bell', 0.85, 0.015, 'G5 B5 D6 G6', 0.5),
    ['harp', 0.85, 'G3', 0.8],
  ),
  Sound_Upgrade_02: effect(
    0.4,
    0.35,
    ...run('mallet', 0, 0.09, 'D5 G5 A5', 0.8),
    ...run('bell', 0.3, 0.012, 'B5 D6', 0.6),
  ),
  Sound_Upgrade_03: effect(
    0.4,
    0.4,
    ['rise', 0, 1900, 0.2],
    ...run('flute', 0.05, 0.06, 'G4 A4 B4 D5 E5 G5 B5'),
    ...run('bell', 0.5, 0, 'D6', 0.6),
  ),
  Sound_NewFlower_01: effect(
    0.4,
    0.5,
    ...run('harp', 0, 0.05, 'G4 B4 D5 E5 G5 B5 D6'),
    ...run('bell', 0.4, 0.13, 'G5 D6 B5 G6', 0.5),
  ),
  Sound_Congratulation_01: effect(
    0.45,
    0.4,
    ...run('mallet', 0, 0.13, 'D5 D5 G5', 0.8),
    ...run('lute', 0.26, 0.012, 'B4 D5 G5', 0.5),
    ...run('bell', 0.56, 0.015, 'B5 D6 G6', 0.5),
  ),
  // Three, two, one, go: a second apart.
  Sound_Countdown_01: effect(
    0.4,
    0.15,
    ...run('mallet', 0, 1, 'D5 D5 D5'),
    ...run('bell', 3, 0.012, 'D5 G5 B5 D6', 0.6),
  ),
};
