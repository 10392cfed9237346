import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setErrorHook } from './guard';
import { Sprite } from './sprite';
import { stage } from './stage';

const calls: string[] = [];
const errors: string[] = [];

class Spy extends Sprite {
  constructor(name: string, ...children: Sprite[]) {
    super();
    this.name = name;
    for (const child of children) this.addChild(child);
  }

  override onAddToStage(): void {
    calls.push(`+${this.name}`);
  }

  override onRemoveFromStage(): void {
    calls.push(`-${this.name}`);
  }
}

/** What was called since the last look. */
const told = () => calls.splice(0).join(' ');

beforeEach(() => {
  setErrorHook((text) => errors.push(text));
});

afterEach(() => {
  stage.removeChildren();
  calls.length = errors.length = 0;
  setErrorHook(() => {});
});

describe('joining and leaving the stage', () => {
  test('is told to the whole subtree, parents first, inside the call', () => {
    const leaf = new Spy('leaf');
    const root = new Spy('root', new Spy('a', leaf), new Spy('b'));
    expect(told()).toBe('');
    stage.addChild(root);
    expect(told()).toBe('+root +a +leaf +b');
    expect(leaf.stage).toBe(stage);
    root.removeSelf();
    expect(told()).toBe('-root -a -leaf -b');
    expect(leaf.stage).toBeNull();
    stage.addChild(root);
    told();
    stage.removeChildren();
    expect(told()).toBe('-root -a -leaf -b');
  });

  test('moving between two attached parents tells nothing', () => {
    const node = new Spy('node');
    const [left, right, outside] = [new Sprite(), new Sprite(), new Sprite()];
    stage.addChild(left, right);
    left.addChild(node);
    told();
    right.addChild(node);
    left.addChildAt(node, 0);
    left.addChild(node);
    expect(told()).toBe('');
    expect([left.numChildren, right.numChildren]).toEqual([1, 0]);
    outside.addChild(node);
    expect(told()).toBe('-node');
  });

  test('a node that its parent adds while joining is told once', () => {
    const parent = new Spy('parent', new Spy('old'));
    parent.onAddToStage = () => parent.addChild(new Spy('new'));
    stage.addChild(parent);
    expect(told()).toBe('+new +old');
  });
});

test('missing and destroyed children are refused', () => {
  const parent = new Sprite();
  const dead = new Sprite();
  dead.destroy();
  expect(parent.addChild(dead)).toBeUndefined();
  expect(parent.addChildAt(null, 0)).toBeUndefined();
  expect(parent.numChildren).toBe(0);
  expect(errors).toEqual(['node null or destroyed!', 'node null or destroyed!']);
});

test('a destroyed node calls back once, disposes of what is bound to it, and takes its children along', () => {
  const child = new Spy('child');
  const node = new Spy('node', child);
  stage.addChild(node);
  told();
  node._destroyCb = () => {
    calls.push('callback');
    throw new Error('broken');
  };
  for (const name of ['one', 'two']) node.bindDisposable({ dispose: () => void calls.push(name) });
  node.destroy();
  node.destroy();
  expect(told()).toBe('callback one two -node -child');
  expect([node.destroyed, child.destroyed, stage.numChildren]).toEqual([true, true, 0]);
  // Late calls of tweens and timers do no harm.
  node.x = 5;
  node.scaleX = node.rotation = 2;
  node.width = 10;
  node.alpha = 0.5;
});

test('an event reaches each listener once and in order, whatever fails or changes meanwhile', () => {
  const node = new Sprite();
  const later = vi.fn();
  const removed = vi.fn();
  const replaced = vi.fn();
  node.on('go', replaced);
  node.on('go', replaced);
  node.on('go', () => {
    node.off('go', removed);
    node.on('go', later);
    throw new Error('broken');
  });
  node.on('go', removed);
  node.event('go', 1, 2);
  expect(replaced.mock.calls).toEqual([[1, 2]]);
  expect(removed).not.toHaveBeenCalled();
  expect(later).not.toHaveBeenCalled();
  expect(errors).toHaveLength(1);
  node.event('go');
  expect(later).toHaveBeenCalledTimes(1);

  const owner = {};
  node.once('once', later, owner);
  node.on('other', later, owner);
  node.offAll(null, owner);
  expect([node.hasListener('once'), node.hasListener('other'), node.hasListener('go')]).toEqual([false, false, true]);
});

test.each([
  [270, -90],
  [180, 180],
  [-190, 170],
  [725, 5],
])('rotation %i is kept as %i', (given, kept) => {
  const node = new Sprite();
  node.rotation = given;
  expect(node.rotation).toBe(kept);
});

test('shapes stay with the renderer for as long as their node is shown', () => {
  const node = new Sprite();
  node.graphics.drawRect(0, 0, 10, 10, '#FFFFFF');
  node._onTouch(70_000);
  expect(node.context?._gcLastUsed).toBe(70_000);
});
