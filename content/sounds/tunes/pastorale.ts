/*
 * Writes a tune in five sections of eight bars and has tune turn it into a loop when the module
 * loads: 40 bars of 1.8 seconds, so 72 seconds. The mallet leads at first, the flute and bells
 * take over in the middle section, all three voices join for the return, and bells and flute take
 * turns at the end. Voices that wait still need full bars of rest, since bars are matched to
 * chords by their count.
 */
import { tune } from '../tune';

/**
 * Three bars without a bar sign at either end, so that the sections can add their own. Lengths
 * must add up to 6 exactly, as 1.5 + 0.5 + 1 + 2 + 1 does; rounded thirds would make readLine
 * throw.
 */
const THEME = 'B4:1.5 C5:.5 B4 D5:2 B4 | C5:1.5 D5:.5 C5 E5:2 C5 | D5:1.5 E5:.5 D5 G5:2 D5';
const HOMEWARD = `${THEME} | F#5:2 G5 A5:3
  | G5:1.5 F#5:.5 E5 B4:2 E5 | G5:2 E5 C5:2 E5 | E5:1.5 D5:.5 C5 A4:2 F#4 | G4:3 -:3`;

/** The music of the garden: a shepherd's tune, which a flute takes up, and bells that answer it. */
export const pastorale = tune({
  beat: 0.3,
  beatsInBar: 6,
  voices: {
    mallet: { instrument: 'mallet', volume: 0.5, side: -0.15 },
    flute: { instrument: 'flute', volume: 0.27, side: 0.2 },
    /** The flute again, under another melody. */
    second: { instrument: 'flute', volume: 0.19, side: 0.25 },
    bells: { instrument: 'bell', volume: 0.32, side: 0.35 },
  },
  accompaniment: { instrument: 'harp', volume: 0.3, side: -0.3 },
  pad: { instrument: 'pad', volume: 0.08 },
  peak: 0.3,
  room: 0.5,
  sections: [
    {
      chords: 'G C G/B D Em C Am D7',
      figure: '0 2 3 4 3 2',
      lines: {
        mallet: `${THEME} | F#5:2 E5 D5:3
          | E5:1.5 F#5:.5 E5 G5:2 E5 | C5:1.5 D5:.5 C5 E5:2 C5 | A4:1.5 B4:.5 C5 E5:2 C5 | D5:2 C5 A4:3`,
      },
    },
    {
      chords: 'G C G/B D Em C Am+D7 G',
      figure: '0 2 3 4 3 2 | 0 2 4 5 4 2',
      lines: { mallet: HOMEWARD },
    },
    {
      chords: 'Em Bm C G Am Em C D7',
      figure: '0 - 2 3 - 4 | 0 - 2 3 4 -',
      lines: {
        flute: `B4:3 E5:2 F#5 | F#5:3 D5:3 | E5:2 D5 C5:2 D5 | B4:5 -
          | C5:3 E5:2 A5 | G5:3 E5:3 | G5:2 E5 D5:2 C5 | D5:3 A4 B4 C5`,
        bells: `-:6 | -:3 B5 F#5:2 | -:6 | -:3 D6 B5 G5
          | -:6 | -:3 B5 G5:2 | -:6 | -:3 F#5:3`,
      },
    },
    {
      chords: 'G C G/B D Em C Am+D7 G',
      figure: '0 2 3 4 5 4 | 0 2 4 5 4 3',
      lines: {
        mallet: HOMEWARD,
        bells: '-:6 | -:3 E6:3 | -:6 | -:3 D6:3 | -:6 | -:3 G6:3 | -:6 | D6:3 G5:3',
        second: 'G4:6 | A4:3 G4:3 | B4:6 | A4:6 | B4:6 | C5:3 G4:3 | A4:3 C5:3 | B4:5 -',
      },
    },
    {
      chords: 'C G/B Am G C G/B Am D7',
      figure:
        '0 - 2 3 4 - | 0 - 2 3 4 - | 0 - 2 3 4 - | 0 - 2 3 4 - | 0 2 3 4 3 2 | 0 2 3 4 3 2 | 0 - 2 - 3 - | 0 1 2 3 - -',
      lines: {
        bells: 'E5:2 G5 C6:3 | B5:2 G5 D5:3 | -:6 | -:6 | E5:2 G5 C6:2 E6 | D6:3 B5:3 | -:6 | -:6',
        flute: '-:6 | -:6 | C5:2 E5 A5:3 | G5:2 D5 B4:3 | -:6 | -:6 | A5:2 G5 E5:2 C5 | D5:4 -:2',
      },
    },
  ],
});
