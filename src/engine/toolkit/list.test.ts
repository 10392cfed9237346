import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useClock } from '../display/clock';
import { enginePass } from '../display/loop';
import { Sprite } from '../display/sprite';
import { stage } from '../display/stage';
import type { GButton } from './button';
import type { GComponent } from './component';
import type { GList } from './list';
import type { GObject } from './object';
import { UIPackage } from './package';
import type { ComponentData, ListChild, PackageData } from './packageData';

let now = 0;
const made = { count: 0 };
const shown: [number, GObject][] = [];

/** Passes of 16 ms. */
function wait(ms: number): void {
  for (let end = now + ms; now < end; ) {
    now += 16;
    enginePass();
  }
}

/** Drags from one point to another in 100 ms; without `lift` the finger stays down. */
function swipe(from: [number, number], to: [number, number], lift = true): void {
  stage.touch('down', ...from);
  for (let i = 1; i <= 10; i++) {
    now += 10;
    stage.touch('move', from[0] + ((to[0] - from[0]) * i) / 10, from[1] + ((to[1] - from[1]) * i) / 10);
  }
  if (lift) stage.touch('up', ...to);
}

/** A list of 300 x 400 with cells of 100 x 50 that are buttons with a button inside. */
function makeList(data: Partial<ListChild> = {}, rest: Partial<ComponentData> = {}): GList {
  const id = `list${String(++made.count).padStart(4, '0')}`;
  const button = { type: 'component', kind: 'button', width: 100, height: 50 };
  const list = { kind: 'list', name: 'list', x: 0, y: 0, width: 300, height: 400, item: 'cell', layout: 'column' };
  const pack = {
    id,
    name: id,
    atlases: [],
    items: [
      {
        ...button,
        id: 'inner',
        name: 'inner',
        width: 40,
        controllers: [{ name: 'button', pages: ['up', 'down'] }],
        children: [],
      },
      {
        ...button,
        id: 'cell',
        name: 'cell',
        button: { mode: 'radio' },
        children: [{ kind: 'component', name: 'inner', x: 60, y: 0, src: 'inner' }],
      },
      {
        type: 'component',
        id: 'main',
        name: 'main',
        width: 300,
        height: 400,
        ...rest,
        children: [{ ...list, scroll: { direction: 'vertical' }, ...data }],
      },
    ],
  };
  UIPackage.add(id, pack as unknown as PackageData);
  const main = UIPackage.createObject(id, 'main') as GComponent;
  stage.addChild(main.displayObject);
  return main.getChild('list') as GList;
}

function fill(list: GList, count: number): GList {
  shown.length = 0;
  list.setVirtual();
  list.itemRenderer = (index, item) => shown.push([index, item]);
  list.numItems = count;
  return list;
}

const indexes = () => shown.splice(0).map(([index]) => index);
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => from + i);

beforeEach(() => {
  now = 1000;
  useClock(() => now);
});
afterEach(() => {
  stage.removeChildren();
  useClock();
});

test('a virtual list makes the cells in view, before the next frame, and uses them again', () => {
  const list = fill(makeList(), 1000);
  expect(shown).toEqual([]);
  enginePass();
  expect(indexes()).toEqual(range(0, 9));
  const cells = new Set(range(0, list.numChildren).map((i) => list.getChildAt(i)));

  for (let y = 0; y <= 3000; y += 35) list.scrollPane!.posY = y;
  expect(indexes()).toEqual(range(9, 68));
  for (const i of range(0, list.numChildren)) {
    const cell = list.getChildAt(i)!;
    expect(cells.has(cell)).toBe(true);
    expect(cell.y).toBe(list.childIndexToItemIndex(i) * 50);
  }
  expect(list.childIndexToItemIndex(0)).toBe(59);
  expect(list.itemIndexToChildIndex(60)).toBe(1);

  list.numItems = 3;
  expect(list.numChildren).toBe(3);
  expect(list.scrollPane!.posY).toBe(0);
  list.numItems = 0;
  list.removeChildrenToPool();
  expect(list.numChildren).toBe(0);
});

test('scrollToView knows the number of items that was set in the same call, and fills only what it shows', () => {
  const list = fill(makeList(), 1000);
  list.scrollToView(500);
  enginePass();
  expect(list.scrollPane!.posY).toBe(501 * 50 - 400);
  expect(indexes()).toEqual(range(493, 502));
  list.scrollToView(495, true, true);
  wait(500);
  expect(list.scrollPane!.posY).toBe(495 * 50);
});

test('cells may set their own height while they are filled', () => {
  const list = makeList({ lineGap: 10 });
  list.setVirtual();
  list.itemRenderer = (index, item) => {
    item.height = 40 + (index % 3) * 60;
  };
  list.numItems = 50;
  list.scrollToView(49);
  enginePass();
  const pane = list.scrollPane!;
  const last = list.getChildAt(list.numChildren - 1)!;
  expect(list.childIndexToItemIndex(list.numChildren - 1)).toBe(49);
  expect(last.y + last.height).toBe(pane.contentHeight);
  expect(pane.posY).toBe(pane.contentHeight - 400);
  // Upwards, larger cells push in above; what is in view doesn't jump.
  for (let i = 0; i < 30; i++) {
    const cell = list.getChildAt(1)!;
    const before = cell.y - pane.posY;
    pane.posY -= 40;
    expect(cell.y - pane.posY).toBe(before + 40);
  }
  // A cell that grows later moves the others.
  const first = list.getChildAt(0)!;
  const second = list.getChildAt(1)!;
  first.height += 30;
  enginePass();
  expect(second.y).toBe(first.y + first.height + 10);
});

test('a drag scrolls and takes the press from the button under the finger; a tap selects and reports', () => {
  const list = fill(makeList(), 1000);
  list.scrollItemToViewOnClick = false;
  const clicked = vi.fn();
  const innerClicked = vi.fn();
  const scrollEnd = vi.fn();
  list.onClickItem(clicked);
  list.scrollPane!.onScrollEnd(scrollEnd);
  const inner = (list.getChildAt(4) as GComponent).getChild('inner') as GButton;
  inner.onClick(innerClicked);

  swipe([80, 220], [80, 120], false);
  expect(inner.getController('button')!.selectedPage).toBe('up');
  stage.touch('up', 80, 120);
  const released = list.scrollPane!.posY;
  expect(released).toBeGreaterThan(50);
  wait(2000);
  expect(list.scrollPane!.posY).toBeGreaterThan(released + 50);
  expect(scrollEnd).toHaveBeenCalledTimes(1);
  expect(clicked).not.toHaveBeenCalled();
  expect(innerClicked).not.toHaveBeenCalled();

  list.scrollPane!.posY = 1000;
  stage.touch('down', 30, 60);
  stage.touch('move', 36, 68);
  stage.touch('up', 36, 68);
  expect(clicked).toHaveBeenCalledWith(list.getChildAt(1), 21);
  expect(list.selectedIndex).toBe(21);
  expect((list.getChildAt(1) as GButton).selected).toBe(true);
  // The selection belongs to the item, not to the cell that showed it.
  list.scrollPane!.posY = 3000;
  expect(range(0, list.numChildren).some((i) => (list.getChildAt(i) as GButton).selected)).toBe(false);

  // A touch on the gliding list stops it and taps nothing.
  clicked.mockClear();
  swipe([80, 220], [80, 60]);
  wait(50);
  stage.tap(30, 60);
  const stopped = list.scrollPane!.posY;
  wait(500);
  expect(list.scrollPane!.posY).toBe(stopped);
  expect(clicked).not.toHaveBeenCalled();

  // The device takes a resting finger away.
  swipe([80, 220], [80, 120], false);
  wait(200);
  const held = list.scrollPane!.posY;
  stage.touch('up', -1, -1);
  wait(500);
  expect(list.scrollPane!.posY).toBe(held);

  // The screen closes under the finger, and opens again later.
  swipe([80, 220], [80, 120], false);
  const screen = list.parent!.displayObject.scaleTo(0);
  stage.removeChildren();
  stage.touch('move', 80, 100);
  stage.touch('up', 80, 100);
  stage.addChild(screen.scaleTo(1));
  expect(list.scrollPane!.posY).toBe(held + 80);
});

test('a resting finger taps what it has pressed, wherever a screen has taken that as it opens, unless it is covered', () => {
  const list = fill(makeList(), 1000);
  const clicked = vi.fn();
  list.onClickItem((_, index) => clicked(index));
  const screen = list.parent!.displayObject;
  const press = (meanwhile: () => unknown) => {
    wait(16);
    stage.touch('down', 30, 390);
    meanwhile();
    stage.touch('move', 31, 391);
    stage.touch('up', 31, 391);
  };
  press(() => screen.scaleTo(0.9));
  expect(clicked.mock.calls).toEqual([[7]]);
  screen.scaleTo(1);
  const cover = new Sprite().size(500, 500);
  cover.touchEnabled = true;
  cover.touchThrough = false;
  press(() => stage.addChild(cover));
  expect(clicked).toHaveBeenCalledTimes(1);
});

test('a pull beyond the end asks for more, and the footer stays open meanwhile', () => {
  const list = fill(makeList(), 10);
  const pane = list.scrollPane!;
  list.onPullUpRelease(() => pane.lockFooter(120));
  pane.scrollBottom();
  swipe([80, 300], [80, 250]);
  wait(1000);
  expect(pane.posY).toBe(100);
  swipe([80, 300], [80, 100]);
  wait(1000);
  expect(pane.posY).toBe(220);
  list.numItems = 12;
  pane.lockFooter(0);
  wait(1000);
  expect(pane.posY).toBe(200);
});

test('pages: one a swipe, arrows, and a last page that is not full', () => {
  const list = fill(
    makeList({ layout: 'page', scroll: { direction: 'horizontal', paged: true }, columns: 3, lines: 2 }),
    14,
  );
  const pane = list.scrollPane!;
  enginePass();
  expect(indexes()).toEqual(range(0, 6));
  swipe([280, 100], [80, 110]);
  wait(1000);
  expect([pane.currentPageX, pane.posX]).toEqual([1, 300]);
  const end = vi.fn();
  pane.onScrollEnd(end);
  pane.scrollRight(true);
  wait(1000);
  expect(end).toHaveBeenCalledTimes(1);
  expect([pane.currentPageX, pane.posX]).toEqual([2, 600]);
  expect(list.numChildren).toBe(2);
  list.scrollToView(7);
  expect(pane.currentPageX).toBe(1);
  // A trackpad goes on for a while after the fingers have left it.
  pane.currentPageX = 0;
  stage.touch('move', 100, 100);
  for (let speed = 60; speed > 1; speed *= 0.93) {
    stage.wheel(speed, 0);
    wait(16);
  }
  wait(1000);
  expect(pane.currentPageX).toBe(1);
  // Most items go while it still turns.
  pane.scrollRight(true);
  wait(50);
  list.numItems = 4;
  wait(1000);
  expect([pane.posX, list.numChildren]).toEqual([0, 4]);

  const row = fill(
    makeList({ layout: 'row', columnGap: 20, width: 340, scroll: { direction: 'horizontal', paged: true } }),
    7,
  );
  row.scrollPane!.currentPageX = 2;
  expect(row.scrollPane!.posX).toBe(720);
  expect(row.childIndexToItemIndex(row.numChildren - 1)).toBe(6);
});

test('of nested scroll areas the one that moves in the direction of the finger is dragged', () => {
  const list = fill(
    makeList(
      { layout: 'row', height: 100, scroll: { direction: 'horizontal' } },
      { overflow: 'scroll', scroll: { direction: 'vertical' } },
    ),
    20,
  );
  const outer = list.parent!.scrollPane!;
  const low = UIPackage.createFromURL(list.defaultItem)!;
  low.setXY(0, 900);
  list.parent!.addChild(low);
  swipe([150, 60], [60, 50], false);
  expect([list.scrollPane!.posX > 0, outer.posY]).toEqual([true, 0]);
  stage.touch('up', 60, 50);
  wait(2000);
  const x = list.scrollPane!.posX;
  swipe([150, 90], [140, 10]);
  expect([list.scrollPane!.posX, outer.posY > 0]).toEqual([x, true]);
  wait(2000);
  outer.scrollToView(low);
  expect(outer.posY).toBe(550);
});

test('a list that is not virtual holds all its items and lines them up', () => {
  const list = makeList({ layout: 'flowRow', align: 'center', width: 250, items: [{ title: 'a' }, {}, {}] });
  const clicked = vi.fn();
  list.onClickItem(clicked);
  const places = () => range(0, list.numChildren).map((i) => [list.getChildAt(i)!.x, list.getChildAt(i)!.y]);
  expect(places()).toEqual([
    [25, 0],
    [125, 0],
    [25, 50],
  ]);
  list.getChildAt(1)!.visible = false;
  expect(places()[2]).toEqual([125, 0]);
  stage.tap(130, 10);
  expect(clicked).toHaveBeenCalledWith(list.getChildAt(2), 2);
  list.numItems = 1;
  expect(list.numChildren).toBe(1);
});

test('what has scrolled out stays for as long as it shows above or below the list', () => {
  const list = makeList({ scroll: { direction: 'vertical', above: 60, below: 90 } });
  list.setVirtual();
  list.numItems = 50;
  list.scrollPane!.posY = 120;
  wait(32);
  expect([0, 1, 2, 11].map((index) => list.itemIndexToChildIndex(index) >= 0)).toEqual([false, true, true, true]);
});
