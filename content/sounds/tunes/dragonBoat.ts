/*
 * Writes a long song as text and hands it to tune when the module loads, which gives back a loop
 * of parts, not yet samples. Verse, answer and chorus are section objects used twice each, between
 * an opening, a longer chorus for the lute and a close. Each line needs as many bars as its
 * section has chords, or tune throws. Its 78 bars make a loop of 234 seconds.
 */
import { tune } from '../tune';

const VERSE = `D5:2 D5 E5 D5:2 B4:2 | G4:2 A4 B4 D5:4 | E5:2 E5 G5 E5:2 D5:2 | A4:2 B4 A4 D5:4
  | B4:2 B4 D5 E5:2 G5:2 | F#5:2 D5 B4 D5:4 | E5:2 D5 C5 E5:2 C5:2 | A4:2 C5 B4 A4:4`;
const ANSWER = `D5:2 D5 E5 D5:2 B4:2 | G4:2 A4 B4 D5:4 | E5:2 E5 G5 E5:2 D5:2 | A4:2 B4 A4 D5:4
  | G5:2 G5 E5 D5:2 B4:2 | E5:2 D5 C5 E5:4 | C5:2 B4 A4 C5:2 A4:2 | G4:6 -:2`;
/**
 * The lute's last section takes the first six bars by splitting at the bar signs, so their order
 * matters there too.
 */
const CHORUS = `E5:2 G5 E5 C5:2 E5:2 | D5:2 F#5 A5 F#5:2 D5:2 | G5:2 D5 B4 D5:2 G5:2 | E5:6 -:2
  | E5:2 G5 E5 C5:2 E5:2 | D5:2 F#5 A5 F#5:2 D5:2 | C5:2 E5 C5 A4 B4 C5 A4 | G4:6 -:2`;
const SHOUTS = 'G4 G4 D5:2 G4 G4 D5:2 | A4 A4 D5:2 F#5 F#5 D5:2 | G5:2 D5:2 G5:4';
const BACKING = 'E4:8 | F#4:8 | B4:8 | G4:8 | E4:8 | F#4:8 | A4:4 C5:4 | B4:6 -:2';
/**
 * Hits fall on beats 0, 3, 4 and 6, which perform weighs 1, 0.8, 0.9 and 0.8.
 */
const drums = (bars: number) => Array(bars).fill('G3:3 G3 G3:2 G3:2').join(' | ');
const soft = (bars: number) => Array(bars).fill('G3:4 G3:4').join(' | ');
const rests = (bars: number) => Array(bars).fill('-:8').join(' | ');

/**
 * One step for each of eight beats, so Am+D7 gets four for each chord: A2, rest, C4, E4, then C4,
 * rest, A4, F#4.
 */
const figure = '0 - 3 4 2 - 4 3';
const verse = {
  chords: 'G G/B C D Em Bm C D7',
  figure: '0 - 2 3 4 - 3 2',
  lines: { lute: VERSE, drum: soft(8) },
};
const answer = { chords: 'G G/B C D Em C Am+D7 G', figure, lines: { lute: ANSWER, drum: soft(8) } };
const chorus = {
  chords: 'C D G Em C D Am+D7 G G D G',
  figure,
  lines: { flute: `${CHORUS} | ${SHOUTS}`, mallet: `${BACKING} | ${SHOUTS}`, drum: drums(11) },
};

/** The song of the festival. A bar takes three seconds: its words know when they are sung. */
export const dragonBoatSong = tune({
  beat: 0.375,
  beatsInBar: 8,
  voices: {
    lute: { instrument: 'lute', volume: 0.5, side: -0.1 },
    flute: { instrument: 'flute', volume: 0.28, side: 0.15 },
    mallet: { instrument: 'mallet', volume: 0.3, side: 0.3 },
    drum: { instrument: 'thud', volume: 0.4 },
  },
  accompaniment: { instrument: 'harp', volume: 0.25, side: -0.3 },
  pad: { instrument: 'pad', volume: 0.06 },
  peak: 0.42,
  room: 0.4,
  sections: [
    {
      chords: 'G Em C D G D7',
      figure: '0 2 3 4 5 4 3 2',
      lines: {
        flute: `D5:4 B4:4 | E5:4 G5:4 | E5:2 D5:2 C5:4 | D5:8 | G5:4 D5:4 | A4:6 -:2`,
        drum: `${rests(4)} | ${drums(2)}`,
      },
    },
    verse,
    answer,
    chorus,
    verse,
    answer,
    chorus,
    {
      chords: 'C D G Em C D Em C Am D7 G D G',
      figure,
      lines: {
        lute: `${CHORUS.split('|').slice(0, 6).join('|')} | B4:2 D5 E5 G5:2 E5:2 | E5:2 D5 C5 E5:4
          | C5:2 B4 A4 C5:2 E5:2 | D5:6 -:2 | ${SHOUTS}`,
        drum: drums(13),
      },
    },
    {
      // The last bar rings out.
      chords: 'G C Am+D7 G G',
      figure: '0 2 3 4 5 4 3 2 | 0 2 3 4 5 4 3 2 | 0 2 3 4 0 2 3 4 | 0 - 3 - 5 - - - | - - - - - - - -',
      lines: { flute: 'D5:4 B4:4 | E5:4 C5:4 | A4:4 F#4:4 | G4:8 | -:8' },
    },
  ],
});
