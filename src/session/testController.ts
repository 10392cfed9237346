import { type Draft, type MessageClass, MessageID, type Messages, MsgCode, messages } from '../net/messages';
import { setServices } from '../ui/services';
import { controllers } from './controller/controllers';
import type { MainController } from './controller/mainController';
import { features, joinControllers } from './features';
import { Busy } from './requests/busy';

/** The core controller of a test session, and the server's end of its connection. */
export class TestController {
  /** What was sent, and with which fields. */
  readonly sent: [name: string, fields: object][] = [];
  readonly connection = {
    isConnected: true,
    tryShowLoading() {},
    sendCmd: (message: unknown, id: number) => {
      if (this.connection.isConnected) this.sent.push([MsgCode[id]!, { ...(message as object) }]);
    },
    addCmdRegister: (id: number, handler: Function, owner: unknown) => {
      if (this.handlers.has(id)) throw new Error(`${MsgCode[id]} has two handlers`);
      this.handlers.set(id, handler.bind(owner));
    },
    removeCmdRegister() {},
  };
  readonly main: MainController;
  private readonly handlers = new Map<number, Function>();

  constructor() {
    Busy.clearAll();
    setServices({ connection: this.connection });
    for (const feature of features) joinControllers(feature);
    this.main = controllers.main;
  }

  /** A message of the server, as it comes over the line. */
  answer<N extends keyof Messages>(name: N, fields: Draft<Messages[N]> = {} as Draft<Messages[N]>): void {
    const type = messages[name] as MessageClass;
    const id = MessageID[name as keyof typeof MessageID];
    Busy.answered(id - 1);
    this.handlers.get(id)!(type.decode(type.encode(fields).finish()));
  }
}
