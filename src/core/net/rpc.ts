import { wallClock } from '../../engine/display/clock';
import { LogUtil } from '../framework/log/logUtil';
import { SingletonUtil } from '../framework/pools/singleton';
import { TimeMgr } from '../framework/time/timeMgr';
import { Heard } from './heard';
import { C_WS_BASE, logText, MessageID } from './messages';
import { netHost } from './netHost';
import { PbGlobalCounter } from './pbGlobalCounter';
import { ProtoMsgIdMap } from './protoMsgIdMap';
import { Reconnect } from './reconnect';
import { ServerTimeMgr } from './serverTimeMgr';
import { Unanswered } from './unanswered';
import { WebSocket } from './webSocket';

export interface RequestHandler {
  callBack: Function;
  thisObject: unknown;
  isRpc: boolean;
  /** Only handlers of a single reply have these: a further argument, when it was asked for (ms), how long it may take (s). */
  clientData?: unknown;
  sendTime?: number;
  timeOut?: number;
}

const LOST = '请确认网络连接是否正常';
const UNANSWERED = '检测到网络异常';
const GAVE_UP = '您的网络不稳定,是否重新连接服务器!';
const REPLACED = '您的账号在另一台设备登录，请重新登录';

/**
 * Requests that are worth sending late: without a line they wait for it, and what was lost on its way is sent again. A line
 * often dies unnoticed during a video, or while the player shares something or is in the host's club. The day's greeting asks
 * for its present as it closes: nobody could ask again. What was said to the guild would have to be typed once more.
 */
const KEPT = new Set<number>([
  MessageID.C_VIDEO_REWARD,
  MessageID.C_GUILD_COMPETITION_REFRESH,
  MessageID.C_HOT_AIR_BALLOON_REWARD,
  MessageID.C_FLOWER_WAR_V2,
  MessageID.C_TRAINING_REWARD,
  MessageID.C_SHARE,
  MessageID.C_DRAGON_BOAT_SHARE,
  MessageID.C_GAME_CIRCLE,
  MessageID.C_VIP_REWARD,
  MessageID.C_CHAT,
]);

/** The game's line to its server: one handler per message, requests, and the way back after a lost connection. */
export class Rpc {
  readonly eventPool = new Map<number, RequestHandler>();
  readonly callbackPool = new Map<number, RequestHandler>();
  isConnected = false;

  private types = ProtoMsgIdMap.ins.msgIdMap;
  private clock = ServerTimeMgr.me;
  private socket: WebSocket | null = null;
  private waiting: { message: object; id: number }[] = [];
  readonly unanswered = new Unanswered();
  private heard = new Heard();
  /** Messages whose handlers are still on their way; null once all are there. */
  private held: { id: number; body: Uint8Array }[] | null = null;
  private onLoginOpen: (() => void) | null = null;
  private reconnect = new Reconnect(
    () => this.open(netHost().address),
    () => {
      this.dropSocket();
      this.showDisConnectView(GAVE_UP);
      netHost().closeWaiting();
    },
  );

  constructor() {
    this.clock.line = this;
  }

  static get me(): Rpc {
    return SingletonUtil.getSingleton(Rpc);
  }

  get isWaiting(): boolean {
    return !this.unanswered.isEmpty;
  }

  get isconnect(): boolean {
    return this.socket?.isconnected() === true;
  }

  addCmdRegister(id: number, callBack: Function, thisObject?: unknown): void {
    if (this.eventPool.has(id)) {
      LogUtil.me.error(`[error = addCmdRegister 添加重复的消息 msgId=${id}]`, this);
    } else {
      this.eventPool.set(id, { callBack, thisObject, isRpc: false });
    }
  }

  removeCmdRegister(id: number, _callBack?: Function, _thisObject?: unknown): void {
    this.eventPool.delete(id);
  }

  /** Opens the connection. The callback asks for the login snapshot: it runs on every opening until that has arrived. */
  connect(address: string, callback: () => void, owner?: unknown): void {
    this.onLoginOpen = () => callback.call(owner);
    this.reconnect.reset();
    this.open(address);
  }

  /** From now on requests that waited for the connection leave, one in a frame. */
  start(): void {
    TimeMgr.me.addFrame(this.sendWaitCmds, this);
  }

  sendCmd(message: object, id: number): void {
    if (this.isConnected) {
      this.send(message, id);
      return;
    }
    this.tryShowLoading();
    if (KEPT.has(id)) this.waiting.push({ message, id });
  }

  sendHeartCmd(): void {
    if (this.isConnected) {
      const beat = new C_WS_BASE();
      this.unanswered.add(MessageID.C_WS_BASE, beat);
      this.socket?.sendHeartCmd(beat, MessageID.C_WS_BASE);
    } else this.tryShowLoading();
  }

  /** Somebody needs the connection: while it is down, the player sees that the game waits for it. */
  tryShowLoading(): void {
    if (this.isConnected || this.reconnect.isOver) return;
    this.reconnect.need();
    netHost().showWaiting();
  }

  /** From now on messages that nobody answers yet wait for the code that does. */
  holdUnknown(): void {
    this.held = [];
  }

  /** Some handlers have come, or the last of them. The messages keep their order. */
  releaseHeld(isLast = false): void {
    const held = this.held ?? [];
    this.held = isLast ? null : held.filter(({ id }) => !this.eventPool.has(id));
    for (const { id, body } of held) if (isLast || this.eventPool.has(id)) this.onDataIn(id, body);
  }

  onDataIn(id: number, body: Uint8Array): void {
    const type = this.types.get(id);
    if (!type) {
      LogUtil.me.error(`[尚未注册 ProtoMsgIdMap.instance.msgIdMap[${id}] = null]`, this);
      return;
    }
    const handler = this.eventPool.get(id);
    if (!handler && this.held && !this.callbackPool.has(id)) {
      this.held.push({ id, body: body.slice() });
      return;
    }
    const message = type.decode(body);
    if (handler) {
      if (LogUtil.isLog) {
        LogUtil.me.trace('[S_C:', id, ' ', type.name, ']');
        LogUtil.me.trace('[json]: ', logText(message));
      }
      answer(handler, message);
    } else {
      LogUtil.me.error(`[未监听协议 [msgId=${id}]`, this);
    }
    const once = this.callbackPool.get(id);
    if (!once) return;
    this.callbackPool.delete(id);
    answer(once, message);
  }

  /** Drops the handlers of single replies that have not come in time. */
  checkTimeOut(): void {
    for (const [id, { isRpc, sendTime = 0, timeOut = 0 }] of this.callbackPool) {
      if (isRpc && sendTime + timeOut * 1000 < wallClock()) this.callbackPool.delete(id);
    }
  }

  /** A heartbeat stayed without its reply: connects again at once. */
  reStart(): void {
    if (this.reconnect.isOver) return;
    netHost().prompt(UNANSWERED);
    this.clock.clear();
    this.goOffline();
    this.reconnect.now();
  }

  showDisConnectView(text: string): void {
    netHost().showReconnect(text);
  }

  close(): void {
    this.socket?.close();
  }

  /** Ends the connection for good: nothing is sent any more and nobody connects again. */
  dispose(): void {
    this.dropSocket();
    this.reconnect.stop();
  }

  private open(address: string): void {
    this.dropSocket();
    this.heard.begin();
    this.socket = new WebSocket((id, body) => {
      if (this.heard.noteRepeat(id, body)) return;
      netHost().onAnswered(this.unanswered.take(id), id === MessageID.S_MSG_EXCEPTION);
      this.onDataIn(id, body);
      if (id === MessageID.S_WS_BASE) this.sendLostAgain();
    });
    this.socket.connect(address, {
      connected: () => this.onConnected(),
      closed: () => this.onConnectClose(),
      error: () => this.onConnectClose(),
    });
  }

  private onConnected(): void {
    const host = netHost();
    this.isConnected = true;
    this.reconnect.reset();
    // What was asked for meanwhile is lost, and may be asked for again.
    host.clearBusy();
    // A heartbeat that is due leaves before everything else.
    this.clock.start();
    if (host.isEntered) host.onServerConnected();
    else this.onLoginOpen?.();
    host.closeWaiting();
  }

  private onConnectClose(): void {
    if (this.isConnected) netHost().prompt(LOST);
    this.clock.stop();
    this.goOffline();
    if (netHost().isReplaced) {
      this.reconnect.stop();
      this.showDisConnectView(REPLACED);
    } else {
      this.reconnect.later();
    }
  }

  private goOffline(): void {
    this.isConnected = false;
    PbGlobalCounter.getInstance().resetCounter();
    this.dropSocket();
    this.unanswered.lose();
    netHost().clearBusy();
  }

  private dropSocket(): void {
    this.socket?.dispose();
    this.socket = null;
  }

  /** With its time the server ends what it says again after a broken line. What has no answer by then never arrived. */
  private sendLostAgain(): void {
    this.waiting.unshift(...this.unanswered.takeLost().filter(({ id }) => KEPT.has(id)));
  }

  private sendWaitCmds(): void {
    if (!this.isConnected || !this.socket) return;
    const next = this.waiting.shift();
    if (next) this.send(next.message, next.id);
  }

  private send(message: object, id: number): void {
    this.unanswered.add(id, message);
    this.socket?.sendCmd(message, id);
  }
}

function answer({ callBack, thisObject, clientData }: RequestHandler, message: object): void {
  if (clientData === undefined) callBack.call(thisObject, message);
  else callBack.call(thisObject, message, clientData);
}
