import { SingletonUtil } from '../../src/core/framework/pools/singleton';
import { wallClock } from '../../src/engine/display/clock';
import { loadingSign } from '../framework/services/netLink';
import { NetManager, NetManagerEvent, type Reply } from './netManager';
import type { OutMessage } from './outMessage';

/** Within this time (ms) a command isn't sent again, unless its answer has come. */
const PAUSE = 2500;

/** Keeps impatient fingers from sending a command twice. */
export class SocketManager {
  static get instance(): SocketManager {
    return SingletonUtil.getSingleton(SocketManager);
  }

  /** When each command was sent that waits for its answer. */
  private readonly sent = new Map<string, number>();
  private readonly net = NetManager.instance;

  constructor() {
    this.net.on(NetManagerEvent.DISCONNECTED, this.forgetAll, this);
  }

  send(message: OutMessage, callback?: Reply | null, showLoading = false): void {
    const { cmd } = message;
    const now = wallClock();
    if (!this.net.hasLogin || !cmd || now - (this.sent.get(cmd) ?? -PAUSE) < PAUSE) {
      message.toPool();
      return;
    }
    const key = this.getLoadingKey(cmd);
    if (showLoading) loadingSign()?.showLoading(key);
    this.sent.set(cmd, now);
    this.net.send(message, (reply) => {
      this.sent.delete(cmd);
      if (showLoading) loadingSign()?.closeLoading(key);
      callback?.(reply);
    });
  }

  /** No answer comes any more. */
  private forgetAll(): void {
    for (const cmd of this.sent.keys()) loadingSign()?.closeLoading(this.getLoadingKey(cmd));
    this.sent.clear();
  }

  getLoadingKey(cmd: string): string {
    return `socket:${cmd}`;
  }
}
