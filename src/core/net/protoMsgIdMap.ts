import { LogUtil } from '../framework/log/logUtil';
import { SingletonUtil } from '../framework/pools/singleton';
import { LoginMessageID, type MessageClass, messages } from './messages';

/** The message types that the connection can send and receive now, by number. */
export class ProtoMsgIdMap {
  readonly msgIdMap = new Map<number, MessageClass>();

  static get ins(): ProtoMsgIdMap {
    return SingletonUtil.getSingleton(ProtoMsgIdMap);
  }

  /** The five types that logging in needs. */
  register(): void {
    const { MSG_EMPTY, ...login } = LoginMessageID;
    for (const [name, id] of Object.entries(login)) this.msgIdMap.set(id, messages[name as keyof typeof login]);
  }

  add(id: number, type: MessageClass): void {
    if (this.msgIdMap.has(id)) LogUtil.me.log(`重复注册proto:${id}`, this);
    else this.msgIdMap.set(id, type);
  }
}
