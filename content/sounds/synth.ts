/** Samples a second. Soft sounds have nothing above half of it. */
export const RATE = 32000;
/** Pitch and loudness that change within a note are followed in steps of so many samples. */
const STEP = 32;

/** A sound of pure tones, each with its own life: bells, mallets, flutes, drops. */
export interface Tones {
  kind: 'tones';
  /** [multiple of the pitch, loudness, seconds until a thousandth is left] */
  partials: readonly (readonly [ratio: number, level: number, decay: number])[];
  /** Seconds until it is there. */
  attack?: number;
  /** Sounds on for the length of its note, and then dies away in so many seconds. */
  release?: number;
  /** Starts at this multiple of the pitch and glides to the pitch in so many seconds. */
  glide?: readonly [from: number, seconds: number];
  /** Waves in a second, and their depth in shares of the pitch. */
  vibrato?: readonly [speed: number, depth: number];
}

/** A plucked string. */
export interface Pluck {
  kind: 'pluck';
  /** Seconds until a thousandth is left. */
  decay: number;
  /** How much of the finger is heard: 0 is a soft thumb, 1 a nail. */
  brightness: number;
}

/** A breath of noise round a pitch: water, leaves, earth, blades. */
export interface Noise {
  kind: 'noise';
  attack: number;
  decay: number;
  /** From 0.1, a whistle, to 2, wide. */
  width: number;
  glide?: readonly [from: number, seconds: number];
}
export type Instrument = Tones | Pluck | Noise;

export interface Note {
  /** Seconds from the start. */
  at: number;
  /** Hertz. */
  pitch: number;
  /** How long it is held. */
  length: number;
  volume: number;
  /** From -1, left, to 1, right. */
  side?: number;
}

/** The same noise in every build. */
export function randomFrom(seed: number): () => number {
  let state = (seed * 2654435761) | 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 2 ** 31;
  };
}

/** A thousandth is left after so many seconds: the share that stays from one sample to the next. */
const fading = (seconds: number) => 0.001 ** (1 / (seconds * RATE));
const gliding = (glide: readonly [number, number] | undefined, time: number) =>
  glide ? 1 + (glide[0] - 1) * 0.01 ** (time / glide[1]) : 1;

/** For how many samples a note is heard. */
export function lifeOf(instrument: Instrument, { length }: Note): number {
  return Math.ceil(RATE * secondsOf(instrument, length));
}
function secondsOf(instrument: Instrument, length: number): number {
  if (instrument.kind === 'pluck') return instrument.decay;
  if (instrument.kind === 'noise') return instrument.attack + instrument.decay;
  const { release, partials } = instrument;
  return release ? length + release : Math.max(...partials.map(([, , decay]) => decay));
}

/** Plays one note, loudest at about 1. */
export function play(instrument: Instrument, note: Note): Float32Array {
  const { pitch, at } = note;
  const out = new Float32Array(lifeOf(instrument, note));
  if (instrument.kind === 'tones') return tones(instrument, pitch, out);
  const random = randomFrom(Math.round(pitch * 7 + at * 1000) + 1);
  return instrument.kind === 'pluck' ? pluck(instrument, pitch, random, out) : noise(instrument, pitch, random, out);
}

function tones({ partials, attack = 0.002, release, glide, vibrato }: Tones, pitch: number, out: Float32Array) {
  for (const [ratio, level, decay] of partials) {
    if (pitch * ratio > RATE * 0.42) continue;
    const end = Math.min(out.length, release ? out.length : Math.ceil(decay * RATE));
    const stay = fading(decay);
    let [x, y, loudness] = [1, 0, level];
    for (let from = 0; from < end; from += STEP) {
      const time = from / RATE;
      let frequency = pitch * ratio * gliding(glide, time);
      // A player's hand starts to sway only when the note stands.
      if (vibrato) frequency *= 1 + vibrato[1] * Math.min(1, time * 2) * Math.sin(2 * Math.PI * vibrato[0] * time);
      const turn = (2 * Math.PI * frequency) / RATE;
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
      const until = Math.min(end, from + STEP);
      for (let i = from; i < until; i++) {
        out[i] += y * loudness;
        [x, y] = [x * cos - y * sin, x * sin + y * cos];
        loudness *= stay;
      }
    }
  }
  const rise = attack * RATE;
  for (let i = 0; i < rise && i < out.length; i++) out[i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / rise);
  const fall = (release ?? 0.01) * RATE;
  for (let i = 1; i <= fall && i <= out.length; i++) out[out.length - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / fall);
  return out;
}

/** Where the finger is on the string. */
const FINGER = 0.16;

/** The shape of the string runs round in a loop as long as one wave, and loses its sharpness on the way. */
function pluck({ decay, brightness }: Pluck, pitch: number, random: () => number, out: Float32Array) {
  const wave = RATE / pitch;
  // The mean of two neighbours holds the wave up by half a sample; the rest is a filter that only delays.
  const size = Math.floor(wave - 0.6);
  const rest = wave - size - 0.5;
  const delay = (1 - rest) / (1 + rest);
  const string = new Float32Array(size);
  // The finger draws the string into a corner; its skin makes some noise.
  let skin = 0;
  for (let i = 0; i < size; i++) {
    skin += (0.2 + brightness / 2) * (random() - skin);
    const place = i / size;
    string[i] = (place < FINGER ? place / FINGER : (1 - place) / (1 - FINGER)) * 2 - 1 + skin * brightness;
  }
  const mean = string.reduce((sum, value) => sum + value, 0) / size;
  for (let i = 0; i < size; i++) string[i] -= mean;

  const stay = fading(decay) ** wave;
  let [last, before, held] = [0, 0, 0];
  for (let i = 0, at = 0; i < out.length; i++) {
    const value = string[at];
    out[i] = value;
    const mild = stay * 0.5 * (value + last);
    last = value;
    held = delay * (mild - held) + before;
    before = mild;
    string[at] = held;
    at = at + 1 === size ? 0 : at + 1;
  }
  const edge = 0.0015 * RATE;
  for (let i = 0; i < edge; i++) out[i] *= i / edge;
  const end = 0.05 * RATE;
  for (let i = 1; i <= end; i++) out[out.length - i] *= i / end;
  return out;
}

function noise({ attack, decay, width, glide }: Noise, pitch: number, random: () => number, out: Float32Array) {
  const stay = fading(decay);
  let [low, band, loudness, pull, peak] = [0, 0, 1, 0, 0];
  for (let i = 0; i < out.length; i++) {
    if (i % STEP === 0) {
      pull = 2 * Math.sin(Math.PI * Math.min(0.16, (pitch * gliding(glide, i / RATE)) / RATE));
    }
    low += pull * band;
    band += pull * (random() - low - width * band);
    const time = i / RATE;
    if (time >= attack) loudness *= stay;
    out[i] = band * loudness * (time < attack ? 0.5 - 0.5 * Math.cos((Math.PI * time) / attack) : 1);
    peak = Math.max(peak, Math.abs(out[i]));
  }
  for (let i = 0; i < out.length; i++) out[i] /= peak;
  return out;
}
