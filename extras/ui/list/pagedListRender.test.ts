import { afterEach, beforeEach, expect, it } from 'vitest';
import { TimeMgr } from '../../../src/core/framework/time/timeMgr';
import type { GList } from '../../../src/engine/toolkit/list';
import type { GObject } from '../../../src/engine/toolkit/object';
import { component, make } from '../../../test/testStage';
import { clearScreen, run, startScreen } from '../testScreen';
import { ItemListRender2, PagedListRender } from './pagedListRender';

let list: GList;
const tapped: unknown[] = [];
const draw = (cell: GObject, item: unknown) => {
  cell.data = item;
};
const numbers = (count: number) => Array.from({ length: count }, (_, i) => i);

beforeEach(() => {
  startScreen();
  const child = { kind: 'list', name: 'list', width: 100, height: 200, item: 'cell', layout: 'column' } as const;
  const view = make([component('cell', []), component('main', [{ ...child, scroll: { direction: 'vertical' } }])]);
  list = view.getChild('list');
  tapped.length = 0;
});
afterEach(clearScreen);

it('brings a page with each pull beyond the end', () => {
  const adapter = new PagedListRender(list, draw);
  adapter.renderPage(numbers(25), 10);
  const pull = () => (list.scrollPane as any).view.event('pullUpRelease');
  const counts = [list.numItems];
  for (let i = 0; i < 3; i++) {
    pull();
    run(100);
    counts.push(list.numItems);
    run(200);
  }
  expect([counts, list.numItems]).toEqual([[10, 10, 20, 25], 25]);
});

it('selects by code as a tap does', () => {
  const adapter = new PagedListRender(list, draw, (cell, item) => tapped.push([cell.data, item]));
  adapter.render(numbers(50), true);
  adapter.selectedIndex = 30;
  adapter.selectedIndex = 30;
  expect([tapped, adapter.selectedItem, list.selectedIndex]).toEqual([[[30, 30]], 30, 30]);
  adapter.selectedIndex = -1;
  expect([tapped.length, adapter.selectedItem]).toEqual([1, undefined]);
});

it('fills a long list over some frames', () => {
  const adapter = new ItemListRender2(list, draw);
  adapter.virtual = false;
  adapter.render(numbers(99));
  expect(list.numItems).toBe(99);
  adapter.render(numbers(1000));
  const counts = [list.numItems];
  for (let i = 0; i < 19; i++) {
    TimeMgr.me.onEnterFrame();
    counts.push(list.numItems);
  }
  expect([counts.slice(0, 4), counts[18], counts[19]]).toEqual([[50, 52, 55, 58], 500, 1000]);
});
