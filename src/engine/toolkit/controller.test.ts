import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { clearStage, component, make, pass, startStage } from '../../../test/testStage';
import { stage } from '../display/stage';
import type { ChildData } from './packageData';

beforeEach(startStage);
afterEach(clearStage);

describe('controllers', () => {
  const graph = (gears: any[]): Partial<ChildData> => ({ kind: 'graph', shape: 'rect', name: 'box', x: 5, gears });
  const pages = { controllers: [{ name: 'status', pages: ['a', 'b', 'c'] }] };

  test('turn what children show, and what the game sets stays with its page', () => {
    const made = make([
      component(
        'main',
        [
          graph([{ controller: 'status', visible: [1, 2], xy: [null, [50, 0]], look: [null, { alpha: 0.5 }] }]),
          { kind: 'text', name: 'label', text: 'own', gears: [{ controller: 'status', text: [null, 'second'] }] },
        ],
        pages,
      ),
    ]);
    const heard = vi.fn();
    made.status.onChanged(heard);
    expect(made.box.displayObject.visible).toBe(false);
    made.label.text = 'set';
    made.status.selectedIndex = 1;
    expect([made.box.displayObject.visible, made.box.x, made.box.alpha, made.label.text]).toEqual([
      true,
      50,
      0.5,
      'second',
    ]);
    made.box.x = 60;
    made.status.selectedIndex = 2;
    expect([made.box.x, made.box.alpha, made.label.text]).toEqual([5, 1, 'set']);
    made.status.selectedPage = 'b';
    expect(made.box.x).toBe(60);
    expect(heard).toHaveBeenCalledTimes(3);
    made.box.visible = false;
    expect(made.box.displayObject.visible).toBe(false);
  });
});

test('transitions go to and fro while their component is on the stage', () => {
  const made = make([
    component('main', [{ kind: 'graph', shape: 'rect', name: 'box', y: 7 }], {
      transitions: [{ name: 'swing', items: [{ target: 'box', ways: { x: [0, 100] }, ms: 100, ease: 'linear' }] }],
    }),
  ]);
  const places = [50, 75, 50].map((ms) => {
    pass(ms);
    return made.box.x;
  });
  expect([...places, made.box.y]).toEqual([50, 75, 25, 7]);
  made.displayObject.removeSelf();
  pass(10);
  expect(made.box.x).toBe(25);
  stage.addChild(made.displayObject);
  expect(made.box.x).toBe(0);
});
