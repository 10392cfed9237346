import { SingletonUtil } from '../../framework/pools/singleton';

/** What the player's wish tree does for him. */
export class BuffMgr {
  /** 0: nothing. */
  activeTreeBuffId = 0;

  static get me(): BuffMgr {
    return SingletonUtil.getSingleton(BuffMgr);
  }
}
