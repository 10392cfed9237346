import { afterEach, beforeEach, expect, it } from 'vitest';
import { enginePass } from '../../../engine/display/loop';
import { stage } from '../../../engine/display/stage';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GList } from '../../../engine/toolkit/list';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import type { PackageData } from '../../../engine/toolkit/packageData';
import { ItemListRender } from './itemListRender';

/** A list of 100 x 200 whose cells are 50 high. */
const data = {
  id: 'adaptlst',
  name: 'adaptlist',
  atlases: [],
  items: [
    { type: 'component', id: 'cell', name: 'cell', width: 100, height: 50, children: [] },
    {
      type: 'component',
      id: 'view',
      name: 'view',
      width: 100,
      height: 200,
      children: [
        {
          kind: 'list',
          name: 'list',
          x: 0,
          y: 0,
          width: 100,
          height: 200,
          item: 'cell',
          layout: 'column',
          scroll: { direction: 'vertical' },
        },
      ],
    },
  ],
} as unknown as PackageData;

let view: GComponent;
let list: GList;
let tapped: unknown[] = [];

const draw = (cell: GObject, item: unknown) => {
  cell.data = item;
};
const tap = (_cell: GObject, item: unknown) => tapped.push(item);
const letters = (count: number, first = 'a') =>
  Array.from({ length: count }, (_, i) => String.fromCharCode(first.charCodeAt(0) + i));
const shown = () => Array.from({ length: list.numChildren }, (_, i) => list.getChildAt(i)?.data);

beforeEach(() => {
  if (!UIPackage.getByName('adaptlist')) UIPackage.add('resource/UI/adaptlist', data);
  view = UIPackage.createObject('adaptlist', 'view') as GComponent;
  list = view.getChild('list') as GList;
  stage.addChild(view.displayObject);
  tapped = [];
});
afterEach(() => view.dispose());

it('fills the list, scrolls to an item and tells which item was tapped', () => {
  const adapter = new ItemListRender(list, draw, tap);
  adapter.render(letters(20), true, true, 10);
  enginePass();
  expect(shown()).toContain('k');
  expect(list.numChildren).toBeLessThan(8);
  adapter.render(letters(3), true);
  list.scrollPane?.scrollTop();
  enginePass();
  for (const y of [10, 60, 60, 10]) stage.tap(50, y);
  expect(tapped).toEqual(['a', 'b', 'a']);
  adapter.render(letters(3), true, false);
  enginePass();
  for (const y of [10, 10]) stage.tap(50, y);
  expect(tapped.slice(3)).toEqual(['a', 'a']);
  adapter.render(null);
  enginePass();
  expect(list.numChildren).toBe(0);
});

it('takes a tap at the same place as another item when the list has scrolled', () => {
  const adapter = new ItemListRender(list, draw, tap);
  adapter.render(letters(20), true);
  enginePass();
  stage.tap(50, 10);
  list.scrollPane?.setPosY(500);
  enginePass();
  stage.tap(50, 10);
  expect(tapped).toEqual(['a', 'k']);
});

it('takes the list over from an earlier adapter, and lets it go', () => {
  const old = new ItemListRender(list, () => tapped.push('drawn by the old one'), tap);
  old.render(letters(2), true);
  const adapter = new ItemListRender(list, draw, tap);
  old.render(letters(9));
  adapter.render(letters(2, 'x'), true);
  enginePass();
  stage.tap(50, 10);
  expect([shown(), tapped]).toEqual([['x', 'y'], ['x']]);
  adapter.dispose();
  adapter.render(letters(5), true);
  enginePass();
  stage.tap(50, 60);
  expect([list.numItems, tapped]).toEqual([2, ['x']]);
});
