import { type Instrument, lifeOf, type Note, play, RATE } from './synth';

/** Left and right; one channel alone is heard in the middle. */
export type Channels = Float32Array[];

export interface Part {
  instrument: Instrument;
  notes: readonly Note[];
}

/** What is played and how it is finished. */
export interface Sound {
  parts: readonly Part[];
  /** The loudest moment; 1 is the most that a file can hold. */
  peak: number;
  /** How much of the room is heard. */
  room?: number;
  /** Goes round after so many seconds; without it, the sound ends when it has died away. */
  loop?: number;
}

const ROOM_TAIL = 2.4;
const SILENCE = 0.0007;

/** Plays all parts together. */
export function mix({ parts, peak, room = 0, loop }: Sound): Channels {
  const played = parts.flatMap(({ instrument, notes }) =>
    notes.map((note) => {
      const start = Math.round(note.at * RATE);
      return { instrument, note, start, end: start + lifeOf(instrument, note) };
    }),
  );
  const tail = room ? ROOM_TAIL * RATE : 0;
  const length = Math.ceil(Math.max(...played.map(({ end }) => end)) + tail);
  const dry = (loop ? [0, 1] : [0]).map(() => new Float32Array(length));
  for (const { instrument, note, start } of played) {
    // Played only now: all notes of a song together take hundreds of megabytes.
    const wave = play(instrument, note);
    dry.forEach((channel, i) => {
      // As loud in the middle as at the sides.
      const side = dry.length > 1 ? Math.SQRT2 * Math.cos((Math.PI / 4) * (1 + (i ? -1 : 1) * (note.side ?? 0))) : 1;
      const volume = note.volume * side;
      for (let j = 0; j < wave.length; j++) channel[start + j] += wave[j] * volume;
    });
  }
  if (room) reverb(dry, room);
  const all = loop ? dry.map((channel) => goRound(channel, Math.round(loop * RATE))) : dry;
  for (const channel of all) withoutRumble(channel, loop !== undefined);
  const most = all.reduce((top, channel) => channel.reduce((m, value) => Math.max(m, Math.abs(value)), top), 0);
  for (const channel of all) for (let i = 0; i < channel.length; i++) channel[i] *= peak / most;
  return loop ? fromSilence(all) : all.map(trim);
}

/** What still sounds at the end is heard at the start of the next round. */
function goRound(channel: Float32Array, length: number): Float32Array {
  const round = new Float32Array(length);
  for (let i = 0; i < channel.length; i++) round[i % length] += channel[i];
  return round;
}

/** Takes off what is too low to be heard. A loop is run through twice, so that its end leads into its start. */
function withoutRumble(channel: Float32Array, goesRound: boolean): void {
  const stay = 1 - (2 * Math.PI * 30) / RATE;
  let [last, out] = [0, 0];
  for (let round = goesRound ? 0 : 1; round < 2; round++) {
    for (let i = 0; i < channel.length; i++) {
      const value = channel[i];
      out = stay * (out + value - last);
      last = value;
      if (round) channel[i] = out;
    }
  }
}

/** Players leave out a little where a loop begins again: it starts where both sides are nearly silent. */
function fromSilence(channels: Channels): Channels {
  const level = (at: number) => Math.max(...channels.map((channel) => Math.abs(channel[at])));
  let start = 0;
  for (let at = 1; at < 0.05 * RATE; at++) if (level(at) < level(start)) start = at;
  return channels.map((channel) => {
    const turned = new Float32Array(channel.length);
    turned.set(channel.subarray(start));
    turned.set(channel.subarray(0, start), channel.length - start);
    return turned;
  });
}

function trim(channel: Float32Array): Float32Array {
  let end = channel.length;
  while (end > 1 && Math.abs(channel[end - 1]) < SILENCE) end--;
  const cut = channel.slice(0, end);
  const fall = Math.min(end, Math.round(0.02 * RATE));
  for (let i = 1; i <= fall; i++) cut[end - i] *= (i - 1) / fall;
  return cut;
}

/** Ways of the sound between the walls, in samples. */
const WAYS = [887, 1013, 1151, 1277, 1429, 1559, 1693, 1811];

/** A small wooden room: echoes that go from wall to wall, get softer and duller, and reach both ears differently. */
function reverb(channels: Channels, share: number): void {
  const lines = WAYS.map((way) => new Float32Array(way));
  const places = WAYS.map(() => 0);
  const dull = new Float32Array(WAYS.length);
  const stay = WAYS.map((way) => 0.001 ** (way / RATE / 1.6));
  const heard = new Float32Array(WAYS.length);
  for (let i = 0; i < channels[0].length; i++) {
    let sum = 0;
    for (let w = 0; w < WAYS.length; w++) {
      dull[w] += 0.45 * (lines[w][places[w]] - dull[w]);
      heard[w] = dull[w] * stay[w];
      sum += heard[w];
    }
    const spread = sum / (WAYS.length / 2);
    const wet = [0, 0];
    for (let w = 0; w < WAYS.length; w++) {
      const source = channels[w % channels.length][i];
      lines[w][places[w]] = source * 0.35 + heard[w] - spread;
      places[w] = places[w] + 1 === WAYS[w] ? 0 : places[w] + 1;
      wet[w % 2] += w % 4 < 2 ? heard[w] : -heard[w];
    }
    channels.forEach((channel, c) => {
      channel[i] += share * wet[c];
    });
  }
}
