import { SingletonUtil } from '../framework/pools/singleton';
import { MessageID, type Messages, messages } from './messages';
import { ProtoMsgIdMap } from './protoMsgIdMap';

/** Makes all messages known to the connection, once the game itself starts. */
export class ProtoMap {
  static get me(): ProtoMap {
    return SingletonUtil.getSingleton(ProtoMap);
  }

  register(): void {
    for (const [name, id] of Object.entries(MessageID)) {
      const type = messages[name as keyof Messages];
      if (type) ProtoMsgIdMap.ins.msgIdMap.set(id, type);
    }
  }
}
