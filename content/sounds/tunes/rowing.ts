/*
 * Writes a quick tune of three sections and has tune turn it into a loop when the module loads: 24
 * bars of 1.44 seconds, so 34.56 seconds. The lute's call comes first and last over the same
 * chords, the second time with a flute and a note of the harp on every beat.
 */
import { tune } from '../tune';

const CALL = `D5:2 E5 D5 B4:2 G4:2 | B4:2 D5 B4 G4:2 E4:2 | E5:2 D5 E5 G5:2 E5:2 | D5:3 E5 D5:4
  | D5:2 E5 D5 B4:2 G4:2 | E5:2 G5 E5 D5:2 B4:2 | A4:2 C5 E5 D5:2 A4:2 | G4:6 -:2`;
/**
 * Eight bars, to match the eight chords of each section; another count would make tune throw.
 */
const DRUM = Array(8).fill('G3:3 G3 G3:2 G3:2').join(' | ');

/** For the race of the boats: a call over the drum that the rowers follow. */
export const rowing = tune({
  beat: 0.18,
  beatsInBar: 8,
  voices: {
    lute: { instrument: 'lute', volume: 0.5, side: -0.1 },
    mallet: { instrument: 'mallet', volume: 0.42, side: 0.2 },
    flute: { instrument: 'flute', volume: 0.2, side: 0.3 },
    drum: { instrument: 'thud', volume: 0.5 },
  },
  accompaniment: { instrument: 'harp', volume: 0.25, side: -0.3 },
  peak: 0.42,
  room: 0.3,
  sections: [
    { chords: 'G Em C D G Em Am+D7 G', figure: '0 - 3 - 1 - 3 4', lines: { lute: CALL, drum: DRUM } },
    {
      chords: 'C G Am D C G/B Am+D7 G',
      figure: '0 - 3 4 2 - 4 3',
      lines: {
        mallet: `E5 G5 E5 D5 C5:2 E5:2 | D5 E5 D5 B4 G4:2 B4:2 | C5 E5 C5 A4 E5:2 C5:2 | D5:4 A4:2 D5:2
          | G5:2 E5:2 C5 D5 E5:2 | D5:2 G5:2 B4 D5 G5:2 | E5:2 C5:2 A4:2 F#4:2 | G4:6 -:2`,
        drum: DRUM,
      },
    },
    {
      chords: 'G Em C D G Em Am+D7 G',
      figure: '0 3 4 3 1 3 4 3',
      lines: {
        lute: CALL,
        flute: 'B4:8 | B4:4 G4:4 | G4:4 C5:4 | A4:8 | B4:8 | B4:4 G4:4 | A4:4 C5:4 | B4:6 -:2',
        drum: DRUM,
      },
    },
  ],
});
