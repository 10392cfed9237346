import type { Instrument } from './synth';

/** All that plays in the garden. */
export const instruments = {
  /** Nylon strings under a thumb. */
  harp: { kind: 'pluck', decay: 2.6, brightness: 0.24 },
  /** A short string. */
  lute: { kind: 'pluck', decay: 1.1, brightness: 0.3 },
  /** Wooden bars and soft heads. */
  mallet: {
    kind: 'tones',
    attack: 0.003,
    partials: [
      [1, 0.82, 1.5],
      [2, 0.13, 0.9],
      [3.93, 0.17, 0.4],
      [9.4, 0.03, 0.07],
    ],
  },
  /** A knock on wood, hardly a tone. */
  wood: {
    kind: 'tones',
    attack: 0.0015,
    partials: [
      [1, 0.8, 0.14],
      [2.57, 0.22, 0.06],
      [4.9, 0.08, 0.03],
    ],
  },
  /** Small bells, struck gently. */
  bell: {
    kind: 'tones',
    attack: 0.004,
    partials: [
      [1, 0.7, 1.9],
      [2.002, 0.2, 1.3],
      [3.01, 0.09, 0.7],
      [4.17, 0.05, 0.4],
    ],
  },
  /** Thin metal pipes in the wind. */
  chime: {
    kind: 'tones',
    attack: 0.004,
    partials: [
      [1, 0.7, 2.2],
      [2.76, 0.2, 0.9],
      [5.4, 0.06, 0.35],
    ],
  },
  /** A wooden flute. */
  flute: {
    kind: 'tones',
    attack: 0.07,
    release: 0.16,
    vibrato: [4.7, 0.0035],
    partials: [
      [1, 0.82, 6],
      [2, 0.16, 5],
      [3, 0.07, 4],
      [4, 0.015, 3],
    ],
  },
  /** Strings that lie under everything. */
  pad: {
    kind: 'tones',
    attack: 0.5,
    release: 0.9,
    partials: [
      [0.998, 0.4, 14],
      [1.002, 0.4, 14],
      [2.001, 0.12, 12],
      [3, 0.05, 10],
    ],
  },
  drop: { kind: 'tones', attack: 0.003, glide: [0.55, 0.07], partials: [[1, 1, 0.16]] },
  /** A drop that falls. */
  fall: {
    kind: 'tones',
    attack: 0.006,
    glide: [1.9, 0.16],
    partials: [
      [1, 0.9, 0.3],
      [2, 0.1, 0.12],
    ],
  },
  thud: {
    kind: 'tones',
    attack: 0.003,
    glide: [1.7, 0.05],
    partials: [
      [1, 0.9, 0.2],
      [2.1, 0.2, 0.09],
    ],
  },
  breath: { kind: 'noise', attack: 0.07, decay: 0.28, width: 0.9 },
  rise: { kind: 'noise', attack: 0.16, decay: 0.3, width: 0.7, glide: [0.35, 0.3] },
  stream: { kind: 'noise', attack: 0.12, decay: 0.75, width: 0.8, glide: [1.5, 0.8] },
  earth: { kind: 'noise', attack: 0.012, decay: 0.16, width: 1.2, glide: [1.6, 0.12] },
  leaf: { kind: 'noise', attack: 0.006, decay: 0.09, width: 0.9 },
  blade: { kind: 'noise', attack: 0.003, decay: 0.05, width: 0.5 },
} satisfies Record<string, Instrument>;
export type InstrumentName = keyof typeof instruments;
