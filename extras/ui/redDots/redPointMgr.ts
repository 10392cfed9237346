import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { TimeMgr } from '../../../src/core/framework/time/timeMgr';
import type { NeureData } from './neureData';
import { NeureMgr } from './neureMgr';

/** Red dots by key: one above others is red when any of them is. */
export class RedPointMgr extends NeureMgr {
  static get me(): RedPointMgr {
    return SingletonUtil.getSingleton(RedPointMgr);
  }

  constructor() {
    super();
    TimeMgr.me.addEntity(this);
  }

  protected override countResult(_key: string, value: unknown): unknown {
    return value;
  }

  protected override checkNeureDataChild(data: NeureData): boolean {
    return [...data.childKeys].some((key) => this.getValue(key) === true);
  }
}
