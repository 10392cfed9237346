import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { clearStage, component, make, pack, startStage } from '../../../test/testStage';
import { runDeferred } from '../display/timers';
import { GComponent } from './component';
import type { GObject } from './object';
import { UIPackage } from './package';
import type { ChildData } from './packageData';
import type { GTextField } from './textField';

beforeEach(startStage);
afterEach(clearStage);

describe('components', () => {
  test('named parts are fields, registered classes are used inside others, and inner ones are told first', () => {
    const order: string[] = [];
    class Inner extends GComponent {
      declare label: GTextField;
      override onConstruct() {
        order.push(`inner ${this.label.text}`);
      }
    }
    class Outer extends GComponent {
      declare part: Inner;
      override onConstruct() {
        order.push(`outer ${this.part instanceof Inner}`);
      }
    }
    const name = pack([
      component('inner', [{ kind: 'text', name: 'label', text: 'hi' }]),
      component('main', [{ kind: 'component', name: 'part', src: 'inner' }], {
        controllers: [{ name: 'status', pages: ['a', 'b'] }],
      }),
    ]);
    UIPackage.setExtension(`ui://${name}/inner`, GComponent);
    UIPackage.setExtension(UIPackage.getItemURL(name, 'inner')!, Inner);
    const made: any = UIPackage.createObject(name, 'main', Outer);
    expect(order).toEqual(['inner hi', 'outer true']);
    expect(made.status.pageCount).toBe(2);
    expect([made.getChild('no'), made.getController('no'), made.getTransition('no')]).toEqual([null, null, null]);
  });

  test('a child may bear the name of a member of the button class', () => {
    const button = make([
      component('main', [{ kind: 'text', name: 'title', text: 'Buy' }], {
        kind: 'button',
        controllers: [{ name: 'selected', pages: ['no', 'yes'] }],
        button: { mode: 'check' },
      }),
    ]);
    button.text = 'Sell';
    expect(button.title.text).toBe('Sell');
    button.displayObject.event('pointertap');
    expect(button.selected.selectedIndex).toBe(0);
  });

  test('the view never stays beyond the end of what is left', () => {
    const parts = [0, 300, 600].map(
      (y): Partial<ChildData> => ({ kind: 'graph', shape: 'rect', y, width: 100, height: 300 }),
    );
    const made = make([component('main', parts, { width: 100, height: 300, overflow: 'scroll' })]);
    const pane = made.scrollPane!;
    pane.scrollBottom();
    expect(pane.place.y).toBe(600);
    made.removeChildren(1);
    runDeferred();
    expect(pane.place.y).toBe(0);
  });

  test('leaving the stage disposes of nothing; dispose takes the children along', () => {
    const made = make([component('main', [{ kind: 'graph', shape: 'rect' }])]);
    const child = made.getChildAt(0);
    made.displayObject.removeSelf();
    expect(child.isDisposed).toBe(false);
    made.dispose();
    made.dispose();
    expect([child.isDisposed, child.displayObject.destroyed]).toEqual([true, true]);
  });

  test('late calls on disposed parts do no harm', () => {
    const logged = vi.spyOn(console, 'error');
    const name = pack([component('main', [])]);
    const kinds = ['text', 'rich', 'input', 'loader', 'graph', 'group'] as const;
    const made = make([
      component(
        'main',
        kinds.map((kind) => ({ kind, shape: 'rect', text: '<b>a</b>' }) as Partial<ChildData>),
        { controllers: [{ name: 'status', pages: ['a', 'b'] }] },
      ),
    ]);
    const parts = kinds.map((_, i) => made.getChildAt(i));
    made.dispose();
    made.status.selectedIndex = 1;
    for (const part of parts) {
      const late = { x: 5, width: 50, text: 'b', htmlText: '<b>c</b>', color: '#ff0000', url: `ui://${name}/main` };
      Object.assign(part, late, { visible: false, grayed: true, alpha: 0, rotation: 5 });
    }
    expect(logged).not.toHaveBeenCalled();
    logged.mockRestore();
  });

  test('children keep their order, also around plain engine nodes', () => {
    const made = new GComponent();
    const [a, b, c] = [new GComponent(), new GComponent(), new GComponent()];
    for (const one of [a, b, c]) made.addChild(one);
    made.addSprite(new GComponent().displayObject, 0, 0, 1);
    made.setChildIndex(a, 2);
    const shown = () => [a, b, c].map((one) => made.displayListContainer.getChildIndex(one.displayObject));
    expect([b, c, a].map((one) => made.getChildIndex(one))).toEqual([0, 1, 2]);
    expect(shown()[0]).toBe(3);
    b.sortingOrder = 5;
    made.addChild(c);
    expect([c, b].map((one) => made.getChildIndex(one))).toEqual([1, 2]);
    expect(shown()[1]).toBeGreaterThan(shown()[2]);
  });
});

describe('layout', () => {
  test.each([
    ['right-right', { x: 60 }],
    ['center-center', { x: 35 }],
    ['left-left', { x: 10 }],
    ['width', { x: 10, width: 70 }],
    ['bottom-bottom', { y: 60 }],
  ])('%s follows the parent', (kind, expected) => {
    const made = make([
      component('main', [
        { kind: 'graph', shape: 'rect', x: 10, y: 10, width: 20, height: 20, relations: [{ kind: kind as any }] },
      ]),
    ]);
    made.setSize(150, 100);
    expect(made.getChildAt(0)).toMatchObject(expected);
  });

  test('a sibling stands behind a text that grows; right-bound objects grow to the left', () => {
    const made = make([
      component('main', [
        { kind: 'text', name: 'label', text: '12', size: 20 },
        {
          kind: 'graph',
          shape: 'rect',
          name: 'unit',
          x: 25,
          width: 10,
          height: 10,
          relations: [{ target: 'label', kind: 'left-right' }],
        },
        { kind: 'text', name: 'end', text: '12', x: 70, size: 20, relations: [{ kind: 'right-right' }] },
      ]),
    ]);
    const gap = made.unit.x - made.label.width;
    made.label.text = '1234567';
    expect(made.unit.x - made.label.width).toBe(gap);
    const edge = made.end.x + made.end.width;
    made.end.text = '123456';
    expect(made.end.x + made.end.width).toBe(edge);
  });

  test('a group hides and moves its members, and is as large as they are', () => {
    const made = make([
      component('main', [
        { kind: 'graph', shape: 'rect', name: 'a', width: 20, height: 20, group: 'g' },
        { kind: 'graph', shape: 'rect', name: 'b', x: 25, width: 20, height: 20, group: 'g' },
        { kind: 'group', name: 'g' },
      ]),
    ]);
    made.b.x = 30;
    expect(made.g.width).toBe(50);
    made.g.x = 100;
    expect([made.a.x, made.b.x]).toEqual([100, 130]);
    made.g.visible = false;
    expect([made.a, made.b].map((one: GObject) => one.displayObject.visible)).toEqual([false, false]);
  });
});
