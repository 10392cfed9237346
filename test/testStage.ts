import { expect } from 'vitest';
import { useClock } from '../src/engine/display/clock';
import { enginePass } from '../src/engine/display/loop';
import { stage } from '../src/engine/display/stage';
import { createTexture, setPictureSource, type Texture } from '../src/engine/display/texture';
import { UIPackage } from '../src/engine/toolkit/package';
import type { ChildData, ComponentItem, ItemData, PackageData } from '../src/engine/toolkit/packageData';

// Small packages, picture files and a clock for the toolkit's tests.

let now = 1000;

/** Moves the clock and draws a frame. */
export function pass(ms: number): void {
  now += ms;
  enginePass();
}

let packages = 0;

/** Name of the package that `pack` makes next, for items that name each other. */
export function nextPackage(): string {
  return `pack${packages + 1}`;
}

type SampleItem = Partial<ItemData> & { name: string; type: ItemData['type'] };

/** Registers a package with these items, whose ids are their names, and answers its name. */
export function pack(items: SampleItem[]): string {
  const name = nextPackage();
  packages++;
  const data = {
    id: `id${String(packages).padStart(6, '0')}`,
    name,
    atlases: ['atlas0.png'],
    items: items.map((item) => ({ id: item.name, width: 100, height: 50, ...item })),
  } as PackageData;
  expect(UIPackage.addPackage(`resource/UI/${name}`, new TextEncoder().encode(JSON.stringify(data)))).not.toBeNull();
  return name;
}

export function component(name: string, children: Partial<ChildData>[], more: Partial<ComponentItem> = {}): SampleItem {
  const full = children.map((child, i) => ({ name: `c${i}`, x: 0, y: 0, ...child })) as ChildData[];
  return { name, type: 'component', children: full, ...more } as SampleItem;
}

/** Makes one component of a new package and puts it on the stage. */
export function make(items: SampleItem[], name = 'main'): any {
  const made = UIPackage.createObject(pack(items), name)!;
  stage.addChild(made.displayObject);
  return made;
}

/** Picture files that arrive when the test says so, with a count of those held. */
export const files = {
  held: new Map<string, number>(),
  waiting: [] as (() => void)[],
  cache: new Map<string, Texture>(),
  file(url: string) {
    const texture = this.cache.get(url);
    if (!texture) return null;
    this.held.set(url, (this.held.get(url) ?? 0) + 1);
    return { texture, dispose: () => this.held.set(url, this.held.get(url)! - 1) };
  },
  arrive() {
    for (const one of this.waiting.splice(0)) one();
  },
};

/** For `beforeEach`. */
export function startStage(): void {
  useClock(() => now);
  // Others may have tapped and turned pages on another clock: a tap far away ends what the stage knows of that.
  stage.tap(-1000, -1000);
  files.held.clear();
  files.cache.clear();
  files.waiting = [];
  setPictureSource({
    get: (url) => files.file(url),
    load: (url, done) =>
      files.waiting.push(() => {
        if (!files.cache.has(url)) files.cache.set(url, createTexture({ width: 256, height: 256 }));
        done(files.file(url));
      }),
  });
}

/** For `afterEach`. */
export function clearStage(): void {
  stage.removeChildren();
  useClock();
}
