import { expect, test } from 'vitest';
import { spring } from '../../content/art/themes/spring';
import { type Children, component, list, type Part, text } from '../dsl';
import { listDialog, longList, stall } from './frames';

const row = component({}, { words: text() });
const order = (page: Children) => Object.keys(page).filter((name) => !name.startsWith('_'));

test('a list goes on behind the awning, and its heading lies before it', () => {
  const page = stall({}, '', { heading: text().at(375, 180), rows: longList(row, 240), note: text().at(375, 640) });
  expect(page.rows.look.scroll.above).toBe(240 - 76);
  expect(order(page).slice(0, 3)).toEqual(['rows', 'note', 'heading']);
  // The upper list of two has the awning above it, the lower one the upper list.
  const two = stall({}, '', { upper: list(row).box(44, 150, 662, 300), lower: list(row).box(44, 460, 662, 300) });
  expect([two.upper, two.lower].map(({ look }: Part) => look.scroll.above)).toEqual([150 - 76, undefined]);
});

test('in a dialog a list goes on to the rim, or to what stands under it', () => {
  const rows = () => list(row).box(110, 290, 530, 600);
  const frame = { top: 220, height: 900 };
  const { list: alone } = listDialog(frame, '', { list: rows() });
  expect(alone.look.scroll).toMatchObject({ above: 290 - 226, below: 1104 - 890 });
  const page: Children = listDialog(frame, '', { words: text().at(375, 950), list: rows() });
  expect(page.list.look.scroll.below).toBeLessThan(20);
  expect(order(page).indexOf('words')).toBeGreaterThan(order(page).indexOf('list'));
});

test('a sheet comes and moves with its list', () => {
  const rows = longList(row, 240)
    .on('tab', [0, 1])
    .on('page', { xy: [null, [44, 200]], size: [null, [662, 982]] });
  const page: Children = stall({}, '', { heading: text().at(375, 180), rows });
  const sheet = Object.entries(page).find(([name, { gears }]) => name.startsWith('_') && gears.length)![1];
  expect(sheet.gears).toEqual([
    { controller: 'tab', visible: [0, 1] },
    { controller: 'page', xy: [null, [0, 76 - 40]] },
  ]);
});

test('what two pages of an event share stands at the same place on both', () => {
  const shared = { heading: text().at(375, 180) };
  const [first, second] = [1, 2].map(() => stall({ theme: spring }, '', { ...shared, rows: longList(row, 240) }));
  expect(second.heading.y).toBe(first.heading.y);
});
