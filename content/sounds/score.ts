const STEPS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Hertz of a note such as "F#4". */
export function pitchOf(name: string): number {
  const [, letter, sharp, octave] = name.match(/^([A-G])(#?)(\d)$/) ?? [];
  if (!letter) throw new Error(`No such note: ${name}`);
  return 440 * 2 ** ((STEPS[letter] + (sharp ? 1 : 0) - 9) / 12 + Number(octave) - 4);
}

/** A note of a line: its place and length in beats, and its pitch in Hertz. */
export interface Written {
  beat: number;
  beats: number;
  pitch: number;
}

/**
 * Reads a melody: "D5:1.5 E5:.5 D5 | G5:3 -:3". Beats stand behind a colon, one is left out, "-" is a rest, and every
 * bar must be full.
 */
export function readLine(text: string, beatsInBar: number): Written[] {
  const notes: Written[] = [];
  text.split('|').forEach((line, bar) => {
    let beat = 0;
    for (const word of line.trim().split(/\s+/)) {
      const [name, length = '1'] = word.split(':');
      const beats = Number(length);
      if (name !== '-') notes.push({ beat: bar * beatsInBar + beat, beats, pitch: pitchOf(name) });
      beat += beats;
    }
    if (beat !== beatsInBar) throw new Error(`Bar ${bar + 1} has ${beat} beats: ${line.trim()}`);
  });
  return notes;
}
