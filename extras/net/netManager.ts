import { AppEventDispatcher } from '../../src/core/framework/events/appEventDispatcher';
import { Loggers } from '../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../src/core/framework/pools/singleton';
import { attempt } from '../framework/log/attempt';
import { NetEvent, type NetLink, setNetLink } from '../framework/services/netLink';
import { HttpRequestClient, type JsonAnswer } from './httpRequestClient';
import { InMessage } from './inMessage';
import { hasCommand, MessageType, OutMessage } from './outMessage';
import { SeqNumGenerator } from './seqNumGenerator';
import { type SocketOwner, WebSocketClient } from './webSocketClient';

export type Reply = (message: InMessage) => void;

export const NetManagerEvent = {
  ...NetEvent,
  CONNECTED: 'NE_WS_CONNECTED',
  /** Any message with a command; it is also told under its command. */
  LOGIC_MESSAGE: 'NE_WS_LOGIC_MESSAGE',
  LOGIN_MESSAGE: 'NE_WS_LOGIN_MESSAGE',
  SYS_MESSAGE: 'NE_WS_SYS_MESSAGE',
  LOGIN_SUCC: 'NE_WS_LOGIN_SUCC',
} as const;

/**
 * The framework's own connection, to a server whose messages are named by a text. Listeners must be done with a message
 * when they return: it is used again.
 */
export class NetManager extends AppEventDispatcher implements NetLink, SocketOwner {
  static get instance(): NetManager {
    return SingletonUtil.getSingleton(NetManager);
  }

  hasLogin = false;
  hasChatLogin = false;
  enableReconnect = false;
  /** Where relative addresses lead. */
  httpSite: string | null = null;
  readonly httpClient = new HttpRequestClient();
  readonly webSocketClient = new WebSocketClient(this);
  /** Who waits for an answer, by the number of the message. */
  private readonly replies = new Map<number, Reply>();
  private readonly numbers = new SeqNumGenerator();

  // Connection

  get connected(): boolean {
    return this.webSocketClient.connected;
  }

  connectToServer(url: string): void {
    if (this.connected) Loggers.error('websocket connected!');
    else this.webSocketClient.connect(url);
  }

  close(): void {
    if (this.connected) this.webSocketClient.close();
  }

  onConnected(): void {
    this.fire(NetManagerEvent.CONNECTED);
  }

  onDisconnected(): void {
    this.replies.clear();
    this.hasLogin = this.hasChatLogin = false;
    this.fire(NetManagerEvent.DISCONNECTED);
  }

  markLogin(): void {
    this.hasLogin = true;
    this.fire(NetManagerEvent.LOGIN_SUCC);
  }

  markChatLogin(): void {
    this.hasChatLogin = true;
    this.fire(NetManagerEvent.CHAT_LOGIN_SUCC);
  }

  markChatNotLogin(): void {
    this.hasChatLogin = false;
  }

  resetSeqNumber(): void {
    this.numbers.resetGenerator();
  }

  /** Whoever has work to redo says so; the callback comes when all of it is done. */
  notifyReconnect(callback: () => void, owner?: unknown): void {
    let pending = 0;
    let isOver = false;
    const check = () => {
      if (pending > 0 || isOver) return;
      isOver = true;
      attempt('reconnect call fail!', () => callback.call(owner));
      this.fire(NetManagerEvent.RECONNECTED_MESSAGE);
    };
    const handle = () => {
      pending++;
    };
    const handleFinish = () => {
      pending--;
      check();
    };
    // Work that is finished within the event doesn't end the wait for the other listeners.
    pending++;
    this.fire(NetManagerEvent.RECONNECT_MESSAGE, { handle, handleFinish });
    handleFinish();
  }

  // Messages

  /** Takes the message. Without a connection it is dropped. */
  send(message: OutMessage, reply?: Reply | null): void {
    if (this.connected && message.formatted) {
      if (message.needSeqNumber) message.setSeqNumber(this.numbers.nextSeq());
      if (reply) this.replies.set(message.messageNum, reply);
      this.webSocketClient.sendBinary(message);
    } else if (this.connected) Loggers.error('message not formatted!');
    message.toPool();
  }

  onData(bytes: Uint8Array): void {
    const message = InMessage.fromPool().reset(bytes);
    const { messageNum, messageType: type, cmd } = message;
    const reply = this.replies.get(messageNum);
    this.replies.delete(messageNum);
    attempt(`handle callback fail!${cmd},${type}`, () => reply?.(message));
    message.position = 0;
    if (type === MessageType.LOGIN) this.fire(NetManagerEvent.LOGIN_MESSAGE, message);
    else if (type === MessageType.SYSTEM) this.fire(NetManagerEvent.SYS_MESSAGE, message);
    else if (hasCommand(type) && type !== MessageType.ADMIN) {
      this.fire(cmd!, message);
      this.fire(NetManagerEvent.LOGIC_MESSAGE, message);
    }
    message.toPool();
  }

  // Web service

  setHttpSite(site: string): void {
    if (!site) throw new Error('param error!');
    this.httpSite = site.endsWith('/') ? site : `${site}/`;
  }

  /** A relative address needs a site; without one nothing is sent. */
  sendHttpRequestJSON(url: string, data: unknown, callback?: JsonAnswer | null, owner?: unknown): void {
    const address = this.addressOf(url);
    if (address) this.httpClient.sendHttpRequest(address, data, callback, owner);
  }

  sendHttpGetJSON(url: string, callback?: JsonAnswer | null, owner?: unknown): void {
    const address = this.addressOf(url);
    if (!address) return;
    const client = new HttpRequestClient();
    client.changeHttpMethod('GET');
    client.sendHttpRequest(address, null, callback, owner);
  }

  /** The same request over the connection. */
  sendHttpLoginMsg(name: string, params: object | null, callback?: JsonAnswer | null, owner?: unknown): void {
    const reply = callback && ((message: InMessage) => callback.call(owner, true, JSON.parse(message.readUTF()!), 200));
    this.send(OutMessage.fromPool().formatForLoginMessage(name, params), reply);
  }

  private addressOf(url: string): string | null {
    return url.includes('://') ? url : this.httpSite && this.httpSite + url;
  }

  override dispose(): void {}
}

// From the beginning, so that whoever listens early hears of the first connection too.
setNetLink(
  () => NetManager.instance,
  (command, isChat) => {
    const message = OutMessage.fromPool();
    return isChat ? message.formatForChatMessage(command) : message.formatForLogicMessage(command);
  },
);
