import { afterEach, beforeEach, expect, it } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { enginePass } from '../../../engine/display/loop';
import { Sprite } from '../../../engine/display/sprite';
import { Tween } from '../../../engine/display/tween';
import { SingletonUtil } from '../../framework/pools/singleton';
import { TimeMgr } from '../../framework/time/timeMgr';
import { LayerManager } from '../layers/layerManager';
import { MessageMgr, type PromptRecord, type PromptView } from './messageMgr';

class Line implements PromptView {
  static all: Line[] = [];
  readonly dis = new Sprite();
  readonly width = 350;
  msg = '';

  constructor() {
    Line.all.push(this);
  }
  render(record: PromptRecord) {
    this.msg = record.msg;
  }
  recycle() {
    Tween.clearAll(this.dis);
    this.dis.removeSelf();
  }
}

let now = 0;
/** Frames of 20 ms. */
function frames(count: number): void {
  for (let i = 0; i < count; i++) {
    now += 20;
    enginePass();
    TimeMgr.me.onEnterFrame();
  }
}

beforeEach(() => {
  useClock(() => now);
  SingletonUtil.clear();
  Line.all = [];
  TimeMgr.me.startup();
  MessageMgr.me.startup(() => new Line());
});
afterEach(() => {
  useClock();
  SingletonUtil.clear();
});

it('brings in one prompt a frame, each pushing the older ones up, and uses their views again', () => {
  for (const msg of ['one', 'two', 'three']) MessageMgr.me.show({ type: 0, msg });
  frames(2);
  expect(Line.all.map((line) => line.msg)).toEqual(['one', 'two']);
  frames(24);
  expect(Line.all.map((line) => line.dis.y)).toEqual([667 - 92, 667 - 46, 667]);
  expect(Line.all.map((line) => [line.dis.x, line.dis.alpha])).toEqual([200, 200, 200].map((x) => [x, 1]));
  frames(85);
  expect(Line.all.some((line) => line.dis.parent)).toBe(false);
  MessageMgr.me.show({ type: 4, msg: 'side' });
  frames(1);
  expect([Line.all.length, Line.all.find((line) => line.msg === 'side')?.dis.x]).toEqual([3, -300]);
});

it('shows prompts above what joined their layer later', () => {
  LayerManager.instance.initLayerManager();
  const top = LayerManager.instance.get2dLayerByType('top')!;
  MessageMgr.me.startup(() => new Line());
  const screen = top.addChild(new Sprite());
  MessageMgr.me.show({ type: 0, msg: 'seen' });
  frames(1);
  top.sortChildren();
  expect(top.children.indexOf(Line.all[0].dis.parent!)).toBe(1);
  expect(top.children.indexOf(screen)).toBe(0);
  LayerManager.instance.root2d.destroy();
});

it('drops the twelfth older prompt out of sight', () => {
  for (let i = 0; i < 13; i++) MessageMgr.me.show({ type: 0, msg: String(i) });
  frames(40);
  expect(Line.all.filter((line) => !line.dis.visible).map((line) => line.msg)).toEqual(['0']);
});
