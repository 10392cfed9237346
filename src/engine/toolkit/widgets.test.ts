import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { clearStage, component, make, pass, startStage } from '../../../test/testStage';
import { stage } from '../display/stage';
import { Tween } from '../display/tween';
import type { GButton } from './button';
import type { ChildData } from './packageData';
import type { GProgressBar } from './progressBar';
import type { GTextField } from './textField';

beforeEach(startStage);
afterEach(clearStage);

describe('buttons and bars', () => {
  const button = (mode: 'common' | 'check' | 'radio') => [
    component('btn', [{ kind: 'graph', shape: 'rect' }], {
      kind: 'button',
      button: { mode, downScale: 0.9 },
      controllers: [{ name: 'button', pages: ['up', 'down', 'over', 'selectedOver', 'disabled'] }],
    }),
  ];

  test('press, release and tap, also after all listeners of the game are gone', () => {
    const made: GButton & { button: any } = make(button('common'), 'btn');
    const tapped = vi.fn();
    made.onClick(tapped);
    made.offAll();
    for (let round = 0; round < 2; round++) {
      stage.touch('down', 50, 25);
      pass(50);
      expect([made.scaleX, made.button.selectedPage]).toEqual([0.9, 'down']);
      // It shrinks round its middle.
      expect(made.localToGlobal(50, 25)).toMatchObject({ x: 50, y: 25 });
      stage.touch('up', 50, 25);
      // Its flight ends, not its way back.
      Tween.clearAll(made);
      pass(50);
      expect([made.scaleX, made.button.selectedPage]).toEqual([1, 'up']);
      made.onClick(tapped);
    }
    expect(tapped).toHaveBeenCalledTimes(1);
    made.enabled = false;
    stage.tap(50, 25);
    expect([tapped.mock.calls.length, made.button.selectedPage]).toEqual([1, 'disabled']);
    made.enabled = true;
    stage.tap(50, 25);
    expect(tapped).toHaveBeenCalledTimes(2);
    // Its screen closes under the finger.
    stage.touch('down', 50, 25);
    pass(50);
    stage.removeChild(made.displayObject);
    stage.touch('up', 50, 25);
    pass(50);
    expect([made.scaleX, made.button.selectedPage]).toEqual([1, 'up']);
  });

  test('radio buttons turn a controller and follow it', () => {
    const made = make([
      ...button('radio'),
      component(
        'main',
        [0, 1].map((page) => ({
          kind: 'component',
          name: `tab${page}`,
          src: 'btn',
          x: page * 100,
          turns: { controller: 'tab', page },
        })),
        { controllers: [{ name: 'tab', pages: ['a', 'b'] }], width: 200 },
      ),
    ]);
    const state = () => [made.tab0.selected, made.tab1.selected, made.tab.selectedIndex];
    expect(state()).toEqual([true, false, 0]);
    stage.tap(150, 25);
    expect(state()).toEqual([false, true, 1]);
    stage.tap(150, 25);
    expect(state()).toEqual([false, true, 1]);
    made.tab.selectedIndex = 0;
    expect(state()).toEqual([true, false, 0]);
  });

  test('a bar has the length of its value, a slider takes it from the finger', () => {
    const parts = [
      { kind: 'graph', shape: 'rect', name: 'bar', x: 10, width: 80, height: 10 },
      { kind: 'graph', shape: 'rect', name: 'grip', width: 10, height: 10 },
      { kind: 'text', name: 'title' },
    ] as Partial<ChildData>[];
    const bar: GProgressBar & Record<string, any> = make([component('main', parts, { kind: 'progress' })]);
    bar.value = 25;
    expect([bar.bar.width, bar.title.text]).toEqual([20, '25%']);
    const titles = [29, 250].map((value) => {
      bar.value = value;
      return bar.title.text;
    });
    expect(titles).toEqual(['29%', '100%']);
    bar.value = 25;
    bar.setSize(200, 50);
    expect(bar.bar.width).toBe(45);
    bar.max = 0;
    expect(bar.bar.width).toBeCloseTo(0);
    bar.dispose();

    const slider: any = make([component('main', parts, { kind: 'slider' })]);
    const heard = vi.fn();
    slider.onChanged(heard);
    stage.touch('down', 30, 5);
    stage.touch('move', 70, 5);
    stage.touch('up', 70, 5);
    stage.touch('move', 20, 5);
    expect([slider.value, slider.grip.x, heard.mock.calls.length]).toEqual([75, 65, 2]);
  });
});

describe('texts', () => {
  test('plain, marked-up and filled in', () => {
    const made = make([
      component('main', [
        { kind: 'text', name: 'label', text: 'a {who=you}', vars: true },
        { kind: 'text', name: 'ubb', ubb: true, text: '[color=#ff0000]<red>[/color]', size: 20 },
        { kind: 'rich', name: 'rich', text: 'one\n<b>two</b>', size: 20 },
      ]),
    ]);
    expect(made.label.displayObject.text).toBe('a you');
    made.label.setVar('who', 'me');
    expect(made.label.displayObject.text).toBe('a me');
    const changed = vi.spyOn(made.label.displayObject, 'changed');
    made.label.text = 'a {who=you}';
    expect(changed).not.toHaveBeenCalled();
    made.label.htmlText = '<font color="#ff0000">3</font>/5';
    expect([made.label.text, made.label.displayObject.text]).toEqual(['', '']);
    expect(words(made.label)).toEqual(['3 #ff0000', '/5 #000000']);
    made.label.text = '';
    expect([words(made.label), made.label.width]).toEqual([[], 0]);
    expect(words(made.ubb)).toEqual(['<red> #ff0000']);
    expect(made.rich.height).toBe(40);
  });

  function words(label: GTextField): string[] {
    const rich = label.displayObject.children.find((child) => child.visible);
    return (rich?.children ?? []).map((word: any) => `${word.text} ${word.color}`);
  }

  test('typed text keeps to its rules, and a tap still gives the focus after all listeners are gone', () => {
    const made = make([
      component('main', [{ kind: 'input', name: 'input', width: 90, height: 30, maxLength: 3, restrict: '0-9' }]),
    ]);
    const heard = vi.fn();
    made.input.offAll();
    made.input.onInput(heard);
    stage.tap(10, 10);
    expect(made.input.displayObject.focused).toBe(true);
    made.input.displayObject.type('1a234');
    expect([made.input.text, heard.mock.calls.length]).toEqual(['123', 1]);
  });
});
