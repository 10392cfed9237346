import { afterEach, beforeEach, expect, it } from 'vitest';
import { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { Touch } from '../../../src/engine/display/touch';
import { clearScreen, run, startScreen } from '../testScreen';
import { AppPanel } from './appPanel';
import { SimpleAppPanel } from './simpleAppPanel';

class Item extends Sprite {
  letter = '';
  constructor() {
    super();
    this.size(100, 50);
  }
  updateItem(letter: string): void {
    this.letter = letter;
  }
  reset(): void {
    this.letter = '';
  }
}

const letters = (count: number) => [...'abcdefghijklmnopqrstuvwxyz'.slice(0, count)];
let panel: AppPanel;

/** Labels of the items on display, in drawing order. */
function shown(): string {
  run(16);
  const found: Item[] = [];
  const walk = (node: Sprite) => (node instanceof Item ? found.push(node) : node.children.forEach(walk));
  walk(panel);
  return found.map(({ letter }) => letter).join('');
}

beforeEach(() => {
  startScreen();
  panel = new AppPanel(false, true);
  panel.size(200, 100);
  stage.addChild(panel);
});
afterEach(clearScreen);

it('displays only what is near the view, and scrolls to what comes later', () => {
  panel.setupAppPanel(2);
  const list = new SimpleAppPanel(panel, Item);
  panel.setVScrollInitial(300);
  list.updateAppPanel(letters(26));
  expect([shown(), panel.scrollTop, panel.numChildren]).toEqual(['klmnopqr', 300, 26]);
  panel.setVScrollValue(0, true, 100);
  run(200);
  expect([shown(), panel.scrollTop]).toEqual(['abcdef', 0]);
  list.updateAppPanel(letters(3));
  expect([shown(), list.getItemList().map(({ x, y }) => [x, y])]).toEqual([
    'abc',
    [
      [0, 0],
      [100, 0],
      [0, 50],
    ],
  ]);
  panel.destroy();
  expect([panel.destroyed, list.hasDisposed()]).toEqual([true, true]);
});

it('is closed to the finger in one direction, and keeps a drag from being a click', () => {
  panel = stage.addChild(new AppPanel(true, true));
  panel.size(200, 100);
  panel.setupAppPanel(5);
  const list = new SimpleAppPanel(panel, Item);
  list.updateAppPanel(letters(26));
  run(16);
  let clicks = 0;
  const [first] = list.getItemList();
  first.touchThrough = false;
  first.on(Touch.CLICK, () => clicks++);
  const drag = (x: number, y: number) => {
    stage.touch('down', 90, 45);
    stage.touch('move', 90 + x, 45 + y);
    stage.touch('up', 90 + x, 45 + y);
    run(2000);
  };
  drag(4, 0);
  drag(5, 0);
  expect(clicks).toBe(1);
  panel.enableVScroll(false);
  drag(0, -40);
  expect(panel.scrollTop).toBe(0);
  panel.enableVScroll(true);
  drag(0, -40);
  expect(panel.scrollTop).toBeGreaterThan(0);
});

it('keeps its children in order', () => {
  const [a, b, c] = letters(3).map((letter) => Object.assign(new Item(), { letter }));
  panel.addChild(a, b, c);
  panel.addChildAt(a, 2);
  expect(shown()).toBe('bac');
  panel.setChildIndex(c, 0);
  expect(shown()).toBe('cba');
  b.removeSelf();
  expect([shown(), panel.numChildren, panel.getChildIndex(a)]).toEqual(['ca', 2, 1]);
  panel.removeChildren();
  expect([shown(), a.parent]).toEqual(['', null]);
});
