import { beforeEach, describe, expect, it } from 'vitest';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { Sprite } from '../../../src/engine/display/sprite';
import { RedPointManager } from './redPointManager';
import { RedPointMgr } from './redPointMgr';
import { RedPointNode } from './redPointNode';

beforeEach(() => SingletonUtil.clear());

describe('red dots by key', () => {
  let dots: RedPointMgr;
  let heard: unknown[];

  /** Changes values and runs a frame; gives what the listeners heard in it. */
  function frame(changes: Record<string, unknown> = {}): unknown[] {
    heard = [];
    for (const key in changes) dots.updateValue(key, changes[key]);
    dots.onUpdate();
    return heard;
  }

  beforeEach(() => {
    dots = new RedPointMgr();
    for (const key of ['bag', 'mail']) dots.binding('menu', key);
    dots.binding('main', 'menu');
    for (const key of ['main', 'menu']) dots.on(key, (value, name) => heard.push(`${name} ${value}`));
  });

  it('tells a change once, after all changes of the frame', () => {
    expect(frame({ bag: true, mail: true })).toEqual(['menu true', 'main true']);
    expect(frame({ mail: false })).toEqual([]);
    expect(frame({ bag: false })).toEqual(['menu false', 'main false']);
    dots.updateValue('bag', true);
    expect(frame({ bag: false })).toEqual([]);
    expect(frame({ bag: 1 })).toEqual([]);
    expect(frame({ '': true })).toEqual([]);
  });

  it('works out anew what a key is below of when it goes', () => {
    frame({ bag: true });
    dots.remove('bag');
    expect(frame()).toEqual(['menu false', 'main false']);
  });

  it('tells in the next frame what a listener has changed', () => {
    dots.on('mail', () => heard.push('mail'));
    dots.on('bag', () => dots.updateValue('mail', true));
    expect(frame({ bag: true })).not.toContain('mail');
    expect(frame()).toEqual(['mail']);
  });
});

describe('red dots in a tree', () => {
  let root: RedPointNode;
  let bag: RedPointNode;
  let mail: RedPointNode;

  beforeEach(() => {
    [root, bag, mail] = [0, 1, 2].map(() => new RedPointNode());
    const nodes = RedPointManager.instance;
    nodes.registerRedNode(0, root);
    nodes.registerRedNode(1, bag, 0);
    nodes.setDefaultType2IdFunc((type, subId) => 10 * type + subId);
    nodes.registerSubRedNode(0, 2, mail);
    nodes.setRedNodeChildren(0, [2, 99]);
  });

  it('shows at once on what is bound to a node and to those above it', () => {
    const view = new Sprite();
    root.addRedViewItem(view);
    expect(view.visible).toBe(false);
    bag.setSelfRedStatus(true);
    mail.setSelfRedStatus(true);
    bag.setSelfRedStatus(false);
    expect(view.visible).toBe(true);
    root.removeChild(mail);
    expect(view.visible).toBe(false);
    // Bound to another node, it follows only that one.
    mail.addRedViewItem(view);
    bag.setSelfRedStatus(true);
    mail.setSelfRedStatus(false);
    expect(view.visible).toBe(false);
  });

  it('leaves closed nodes and destroyed views aside', () => {
    class Closed extends RedPointNode {
      override canShowRed = () => false;
    }
    const closed = new Closed();
    root.addChild(closed);
    closed.setSelfRedStatus(true);
    expect(root.needShowRed).toBe(false);
    const calls: string[] = [];
    const [going, staying] = [new Sprite(), new Sprite()];
    bag.addRedViewItem(going, () => calls.push('going'));
    bag.addRedViewItem(staying, () => calls.push('staying'), false);
    going.destroy();
    staying.destroy();
    bag.setSelfRedStatus(true);
    expect(calls).toEqual(['going', 'staying', 'staying']);
  });
});
