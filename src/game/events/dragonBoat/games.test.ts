import { expect, it } from 'vitest';
import { lightsOf } from './dice';
import { linesAt, parseLyrics } from './lyrics';
import { Picking } from './picking';
import { type GameRules, Rowing } from './rowing';
import { Story } from './story';

const rules = {
  game1Target: [3, 3],
  game1Pass: 2,
  game1Rate: [50],
  game1LongTime: 3,
  game1LongPass: 300,
  game1LongScore: 2,
  game1ShortTime: 1,
  game1ShortScore: 1,
  game2MaxTurn: 2,
  game2Score: 1,
  game2Num: [2, 2],
  game2Target: [3, 3],
} as unknown as GameRules;
const [TAP, HOLD, BESIDE] = [
  { x: 0, y: 0 },
  { x: 500, y: 0 },
  { x: 0, y: 131 },
];
const TAPPING = 100;
const HOLDING = 1;

/** A race whose buttons are all of one kind. */
function race(kind: number) {
  const game = new Rowing(rules, (least, most) => (most === 100 ? kind : least));
  const press = (at = kind === TAPPING ? TAP : HOLD, now = 0) => game.press(at, TAP, HOLD, now);
  return { game, press };
}

it('counts quick taps on the paddle, one for each press', () => {
  const { game, press } = race(TAPPING);
  expect(press()).toBe(false);
  expect([game.second(), game.second(), game.second()]).toEqual([1000, 0, 1000]);
  expect([press(BESIDE), press(TAP, 100)]).toEqual([false, true]);
  expect([game.hold(), game.release(399), game.score]).toEqual([false, false, 1]);
  press(TAP, 500);
  expect([game.release(800), game.score]).toEqual([true, 1]);
  // The drum can't be seen, but its place is pressed: nothing comes of it.
  press(HOLD, 900);
  expect([game.release(950), game.score]).toEqual([false, 1]);
});

it('counts how long the drum is held, and no tap when it is let go', () => {
  const { game, press } = race(HOLDING);
  expect(game.second()).toBe(3000);
  press();
  expect([game.hold(), game.hold(), game.release(650), game.score, game.isWon]).toEqual([true, true, false, 4, true]);
  press(HOLD, 1000);
  expect([game.release(1100), game.score]).toEqual([false, 4]);
  press(HOLD, 1200);
  game.hide();
  expect([game.hold(), game.isFast]).toEqual([false, false]);
});

it('wants the pictures in their order, turn by turn', () => {
  const game = new Picking(rules, (least) => least);
  const button = (i: number) => game.buttons.indexOf(game.row[i]);
  expect([game.pick(button(1)), game.pick(button(0)), game.pick(button(0))]).toEqual(['wrong', 'right', 'wrong']);
  expect([game.pick(button(1)), game.turn, game.found, game.score]).toEqual(['complete', 1, 0, 2]);
  // The time is up: what was found counts.
  game.pick(button(0));
  game.next();
  expect([game.isOver, game.score, game.isWon, game.pick(button(0))]).toEqual([true, 3, true, 'wrong']);
});

it('leads a story on by answers, and stays where a line leads nowhere', () => {
  const line = (index: number, jumpTo: number[], choose: string[] = []) => ({
    index,
    step: index,
    type: choose.length ? 3 : 1,
    jumpTo,
    choose,
  });
  const story = new Story([line(1, [2]), line(2, [3, 4, 9], ['a', 'b', 'c']), line(3, []), line(4, [8])]);
  story.goOn();
  story.goOn();
  story.choose(2);
  expect([story.isChoice, story.answer]).toEqual([true, 0]);
  story.choose(1);
  story.goOn();
  expect([story.line?.index, story.answer]).toEqual([4, 4]);
  const short = new Story([line(7, [])]);
  short.goOn();
  expect([short.line, short.answer]).toEqual([undefined, 0]);
  expect(new Story([]).line).toBeUndefined();
});

it('finds the words that are sung', () => {
  const lyrics = parseLyrics('0|title\r\n5000|by\r\n18000|one\r\n24000|two\r\n');
  const words = (seconds: number) => linesAt(lyrics, seconds).map((line) => line.words)[0];
  expect([0, 0.5, 18, 18.1, 300].map(words)).toEqual(['title', 'title', 'by', 'one', 'two']);
  expect(linesAt([], 3)).toEqual([]);
});

it('runs the light over all faces twice, then to the one that was thrown', () => {
  expect(lightsOf(4, 2)).toEqual([1, 2, 3, 4, 1, 2, 3, 4, 1, 2]);
});
