import { tune } from '../tune';

/** For quick fingers: short notes that hop about. */
export const picking = tune({
  beat: 0.19,
  beatsInBar: 8,
  voices: {
    mallet: { instrument: 'mallet', volume: 0.45, side: -0.1 },
    lute: { instrument: 'lute', volume: 0.5, side: 0.15 },
    wood: { instrument: 'wood', volume: 0.3, side: 0.3 },
  },
  accompaniment: { instrument: 'lute', volume: 0.28, side: -0.3 },
  peak: 0.34,
  room: 0.25,
  sections: [
    {
      chords: 'G C G D G C Am+D7 G',
      figure: '0 - 3 - 1 - 3 -',
      lines: {
        mallet: `G5 - D5 - B4 - D5 - | E5 - C5 - G4 - C5 E5 | D5 E5 D5 B4 G4:2 B4:2 | A4:2 D5:2 F#5:2 -:2
          | G5 - D5 - B4 - D5 - | E5 - G5 - E5 - C5 - | C5 E5 A4 C5 D5 C5 A4 F#4 | G4:2 B4:2 G4:2 -:2`,
        wood: Array(8).fill('-:2 D5:4 D5:2').join(' | '),
      },
    },
    {
      chords: 'Em C G D Em C Am+D7 G',
      figure: '0 - 3 - 2 - 4 3',
      lines: {
        lute: `B4 - E5 - G5 - E5 - | C5 - E5 - G5 - E5 - | D5 - B4 - D5 - G5 - | F#5:2 E5:2 D5:2 -:2
          | G5 F#5 E5 - B4 - E5 - | E5 D5 C5 - G4 - C5 - | A4 C5 E5 C5 D5 C5 A4 F#4 | G4:2 D5:2 G5:2 -:2`,
        wood: Array(8).fill('-:2 D5:2 -:2 D5 D5').join(' | '),
      },
    },
  ],
});
