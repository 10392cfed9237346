import { SingletonUtil } from '../../framework/pools/singleton';

/** Keeps the login's snapshot of the player from its arrival until the running game has taken it over. */
export class DataMgr {
  loginProtos: any = null;
  /** When it came (server ms): a new day may begin before the garden stands. */
  loginTime = 0;

  static get me(): DataMgr {
    return SingletonUtil.getSingleton(DataMgr);
  }
}
