import { type InstrumentName, instruments } from './instruments';
import type { Part, Sound } from './mix';
import { pitchOf, readLine, type Written } from './score';
import { type Note, randomFrom } from './synth';

export interface Voice {
  instrument: InstrumentName;
  volume: number;
  side?: number;
}

/** Some bars of a tune. */
export interface Section {
  /** One chord a bar, or two with a "+" between them. */
  chords: string;
  /** What the accompaniment plays in a bar: on each beat a note of the chord, counted from the lowest, or "-". */
  figure: string;
  /** Melodies, by the name of their voice. */
  lines: Record<string, string>;
}

export interface Tune {
  /** Seconds. */
  beat: number;
  beatsInBar: number;
  voices: Record<string, Voice>;
  accompaniment: Voice;
  /** Holds the middle notes of each chord. */
  pad?: Voice;
  sections: readonly Section[];
  peak: number;
  room: number;
}

/** The notes of each chord, from the lowest. All music of the game is in G. */
const CHORDS: Record<string, string> = {
  G: 'G2 D3 G3 B3 D4 G4',
  'G/B': 'B2 D3 G3 B3 D4 G4',
  C: 'C3 G3 C4 E4 G4 C5',
  D: 'D3 A3 D4 F#4 A4 D5',
  D7: 'D3 A3 C4 F#4 A4 D5',
  Em: 'E3 G3 B3 E4 G4 B4',
  Am: 'A2 E3 A3 C4 E4 A4',
  Bm: 'B2 F#3 B3 D4 F#4 B4',
};

/** The first note comes a little later than the start, where the file is joined to its end. */
const LEAD = 0.06;

function chordOf(name: string): number[] {
  const notes = CHORDS[name];
  if (!notes) throw new Error(`No such chord: ${name}`);
  return notes.split(' ').map(pitchOf);
}

/** A player never plays quite on the beat, nor twice the same. */
function perform(voice: Voice, written: readonly Written[], tune: Tune, firstBeat: number): Part {
  const random = randomFrom(Math.round(firstBeat) + voice.instrument.length);
  const notes = written.map(({ beat, beats, pitch }): Note => {
    const place = beat % tune.beatsInBar;
    const weight = place === 0 ? 1 : place * 2 === tune.beatsInBar ? 0.9 : 0.8;
    return {
      at: LEAD + (firstBeat + beat) * tune.beat + 0.006 * (1 + random()),
      pitch,
      length: beats * tune.beat,
      volume: voice.volume * weight * (1 + 0.07 * random()),
      side: voice.side,
    };
  });
  return { instrument: instruments[voice.instrument], notes };
}

/** What the accompaniment plays to each chord, and the notes that are held meanwhile. */
function accompany(chords: readonly string[], figure: string, beatsInBar: number) {
  const figures = figure.split('|').map((bar) => bar.trim().split(/\s+/));
  const played: Written[] = [];
  const held: Written[] = [];
  chords.forEach((names, bar) => {
    const start = bar * beatsInBar;
    const steps = names.split('+').map(chordOf);
    const beats = beatsInBar / steps.length;
    figures[bar % figures.length].forEach((note, i) => {
      const pitch = steps[Math.floor(i / beats)][Number(note)];
      if (note !== '-') played.push({ beat: start + i, beats: 1, pitch });
    });
    steps.forEach((chord, i) => {
      for (const pitch of chord.slice(2, 5)) held.push({ beat: start + i * beats, beats, pitch });
    });
  });
  return { played, held };
}

/** Makes a sound that goes round of a written tune. */
export function tune(written: Tune): Sound {
  const { beatsInBar, beat, voices, accompaniment, pad, peak, room } = written;
  const parts: Part[] = [];
  let beats = 0;
  for (const { chords, figure, lines } of written.sections) {
    const bars = chords.split(' ');
    for (const [voice, text] of Object.entries(lines)) {
      const length = text.split('|').length;
      if (length !== bars.length) throw new Error(`${voice} plays ${length} bars to ${bars.length} chords`);
      parts.push(perform(voices[voice], readLine(text, beatsInBar), written, beats));
    }
    const { played, held } = accompany(bars, figure, beatsInBar);
    parts.push(perform(accompaniment, played, written, beats));
    if (pad) parts.push(perform(pad, held, written, beats));
    beats += bars.length * beatsInBar;
  }
  return { parts, peak, room, loop: beats * beat };
}
