import { describe, expect, it } from 'vitest';
import { shared } from '../content/art/picture';
import { buttonOf, component, decor, group, image, key, list, text, use } from '../interface/dsl';
import { pack } from './atlas';
import { PackageCompiler } from './packageCompiler';
import type { Raster } from './raster';

const star = shared('test_star', 20, 10, () => '');
const ribbon = shared('test_ribbon', 30, 8, () => '');
const plate = shared('test_plate', 40, 40, () => '', { grid: [9, 9, 9, 9], room: [5, 1, 7, 3] });

describe('a compiled package', () => {
  const row = component({ state: ['off', 'on'] }, { icon: image(star).at(50, 50) });
  const press = buttonOf({}, { title: text() });
  const modules = {
    common: { packageId: 'aaaaaaaa', row },
    shop: {
      view: component(
        { page: 2 },
        {
          ...decor(
            image(plate)
              .box(10, 10, 100, 50)
              .on('page', { xy: [null, [30, 40]] }),
          ),
          head: use(row).on('page', 1),
          list: list(row),
          buy: use(press),
          ribbon: image(ribbon),
          both: group(['head', 'buy']),
          words: text('label', key('CN_119')),
        },
      ),
    },
    stall: { view: component({}, { ribbon: image(ribbon) }) },
    early: { standalone: true, view: component({}, { head: use(row) }) },
  };
  const { packages } = new PackageCompiler(modules);
  const [common, shop, early] = ['common', 'shop', 'early'].map((name) => packages.get(name)!);
  const view = shop.components.find((one) => one.name === 'view')! as any;
  const child = (name: string) => view.children.find((one: any) => one.name === name);

  it('takes named components, and pictures that several show, from their own package', () => {
    const id = common.components[0].id;
    expect(child('head')).toMatchObject({
      src: `ui://aaaaaaaa${id}`,
      group: 'both',
      gears: [{ controller: 'page', visible: [1] }],
    });
    expect(child('list').item).toBe(`ui://aaaaaaaa${id}`);
    const names = (one: typeof shop) => [...one.pictures.values()].map(({ name }) => name).sort();
    expect(names(common)).toEqual(['test_ribbon', 'test_star']);
    expect(names(shop)).toEqual(['test_plate']);
  });

  it('holds the words of the client texts', () => {
    expect(child('words').text).toBe('确定');
  });

  it('keeps a component without a name beside its user', () => {
    expect(shop.components.map((one) => one.id)).toContain(child('buy').src);
  });

  it('brings everything along where the shared package is missing', () => {
    expect(early.pictures.size).toBe(1);
    expect(JSON.stringify(early.components)).not.toContain('ui://');
  });

  it('places a stretched picture with the room for its shadow, on every page', () => {
    expect(child('')).toMatchObject({ x: 5, y: 9, width: 112, height: 54, gears: [{ xy: [null, [25, 39]] }] });
  });

  it.each([
    ['follows no missing', component({}, { a: text().on('missing', 1) })],
    ['has no missing', component({}, { a: group(['missing']) })],
  ])('names the mistake: %s', (words, bad) => {
    expect(() => new PackageCompiler({ shop: { bad } })).toThrow(words);
  });
});

it('packs pictures without overlap, on further pages when one is full', () => {
  const sizes = Array.from({ length: 60 }, (_, i) => [200 + ((i * 97) % 500), 100 + ((i * 61) % 600)]);
  const pages = pack(sizes.map(([width, height], i) => ({ hash: `${i}`, width, height, left: 0, top: 0 }) as Raster));
  expect(pages.flatMap((page) => page.sprites)).toHaveLength(60);
  expect(pages.length).toBeGreaterThan(1);
  for (const { width, height, sprites } of pages) {
    expect(Math.max(width, height)).toBeLessThanOrEqual(2048);
    sprites.forEach(([, a], i) => {
      expect(a.x + a.width < width && a.y + a.height < height).toBe(true);
      for (const [, b] of sprites.slice(i + 1)) {
        expect(a.x + a.width < b.x || b.x + b.width < a.x || a.y + a.height < b.y || b.y + b.height < a.y).toBe(true);
      }
    });
  }
});
