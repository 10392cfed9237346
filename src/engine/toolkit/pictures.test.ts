import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { clearStage, component, files, make, nextPackage, pass, startStage } from '../../../test/testStage';
import { stage } from '../display/stage';
import type { GLoader } from './loader';

beforeEach(startStage);
afterEach(clearStage);

describe('pictures', () => {
  const image = { type: 'image' as const, name: 'pic', sprite: { atlas: 0, x: 0, y: 0, width: 20, height: 20 } };

  test('hold their atlas only on the stage, and are cut anew from a new one', () => {
    const atlas = `resource/UI/${nextPackage()}_atlas0.png`;
    const made = make([image, component('main', [{ kind: 'image', name: 'img', src: 'pic' }])]);
    const texture = () => made.img.displayObject.texture;
    expect([made.img.width, texture()]).toEqual([100, null]);
    files.arrive();
    const first = texture();
    expect([first.width, files.held.get(atlas)]).toEqual([100, 1]);

    made.displayObject.removeSelf();
    expect([texture(), files.held.get(atlas)]).toEqual([null, 0]);
    stage.addChild(made.displayObject);
    expect(texture()).toBe(first);

    made.displayObject.removeSelf();
    files.cache.clear();
    stage.addChild(made.displayObject);
    made.displayObject.removeSelf();
    files.arrive();
    expect([texture(), files.held.get(atlas)]).toEqual([null, 0]);
    stage.addChild(made.displayObject);
    expect(texture().source).not.toBe(first.source);
    made.dispose();
    expect(files.held.get(atlas)).toBe(0);
  });

  test('a scenery goes on at both sides of its picture, and holds it only on the stage', () => {
    const made = make([
      component('main', [{ kind: 'loader', name: 'bg', width: 300, height: 100, fill: 'reflected', align: 'center' }]),
    ]);
    const loader: GLoader = made.bg;
    loader.url = 'a/scenery.png';
    files.arrive();
    const { children } = loader.displayObject;
    const reach = children.map((picture) => {
      const { minX, maxX } = picture.getBounds();
      return [minX, maxX];
    });
    expect([Math.min(...reach.flat()), Math.max(...reach.flat())]).toEqual([-98, 398]);
    expect(files.held.get('a/scenery.png')).toBe(5);
    made.displayObject.removeSelf();
    expect(files.held.get('a/scenery.png')).toBe(0);
    stage.addChild(made.displayObject);
    loader.url = '';
    expect(files.held.get('a/scenery.png')).toBe(0);
  });

  test('a loader shows the last address only, fits it, and shows nothing for an unknown one', () => {
    const name = nextPackage();
    const made = make([
      image,
      component('inner', []),
      component('main', [
        { kind: 'loader', name: 'icon1', width: 100, height: 100, fill: 'scale', align: 'center', valign: 'middle' },
      ]),
    ]);
    const loader: GLoader = made.icon1;
    loader.url = 'a/first.png';
    loader.url = 'a/second.png';
    files.arrive();
    expect([files.held.get('a/first.png'), files.held.get('a/second.png')]).toEqual([0, 1]);
    const picture = loader.displayObject.getChildAt(0);
    expect([picture.width, picture.height]).toEqual([100, 100]);

    loader.url = `ui://${name}/pic`;
    files.arrive();
    expect([files.held.get('a/second.png'), picture.width, picture.height, picture.y]).toEqual([0, 100, 50, 25]);
    loader.url = `ui://${name}/inner`;
    expect([loader.component?.width, loader.texture]).toEqual([100, null]);
    const { component: inner } = loader;
    loader.url = 'ui://nothing/here';
    expect([loader.component, inner!.isDisposed]).toEqual([null, true]);
  });

  test('clips play while they are on the stage', () => {
    const sprite = image.sprite;
    const made = make([
      {
        type: 'clip',
        name: 'clip',
        interval: 100,
        repeatDelay: 50,
        frames: [{ sprite }, {}, { sprite, addDelay: 30 }],
      },
      component('main', [{ kind: 'clip', name: 'clip1', src: 'clip' }]),
    ] as any);
    files.arrive();
    const frames = [100, 100, 179, 1].map((ms) => {
      pass(ms);
      return made.clip1.frame;
    });
    expect(frames).toEqual([1, 2, 2, 0]);
    made.displayObject.removeSelf();
    pass(100);
    expect(made.clip1.frame).toBe(0);
  });

  test('a font of pictures measures and draws its letters', () => {
    const sprite = { atlas: 0, x: 0, y: 0, width: 10, height: 20 };
    const glyphs = ['1', '2'].map((char) => ({ char, sprite, advance: 12 }));
    const name = nextPackage();
    const made = make([
      { type: 'font', name: 'digits', size: 20, lineHeight: 24, glyphs },
      component('main', [{ kind: 'text', name: 'label', text: '12x1', font: `ui://${name}/digits` }]),
    ] as any);
    expect([made.label.width, made.label.height]).toEqual([36, 24]);
    files.arrive();
    expect(made.label.displayObject.getChildAt(0).numChildren).toBe(3);
    made.displayObject.removeSelf();
    expect(made.label.displayObject.getChildAt(0).numChildren).toBe(0);
  });
});
