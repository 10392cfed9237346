import { wallClock } from '../../engine/display/clock';
import { BinarySocket } from '../../engine/display/socket';
import { timers } from '../../engine/display/timers';
import { ByteArray } from '../framework/bytes/byteArray';
import { LogUtil } from '../framework/log/logUtil';
import { BufferGid, type Receiver } from './bufferGid';
import { ByteArrayPool } from './byteArrayPool';
import { netHost } from './netHost';

const CONNECT_TIMEOUT = 30000;
const BT = '32';

export interface SocketOwner {
  connected(): void;
  /** Also when the connection does not open in time. */
  closed(): void;
  error(): void;
}

/** One attempt to connect, and the connection that comes of it. */
export class WebSocket {
  private socket: BinarySocket | null;
  private events: SocketOwner | null = null;
  private isOpen = false;

  constructor(private receive: Receiver) {
    const socket = new BinarySocket();
    this.socket = socket;
    socket.onOpen = () => this.report('connected', '连接服务器成功！');
    socket.onClose = () => this.report('closed', '服务器连接关闭');
    socket.onError = () => this.report('error', '服务器连接错误');
    socket.onMessage = (bytes) => this.onDataIn(bytes);
  }

  connect(address: string, events: SocketOwner): void {
    this.events = events;
    this.socket?.connect(address + signedQuery());
    this.clearConTimeout();
    timers.once(CONNECT_TIMEOUT, () => this.events?.closed(), this);
    LogUtil.me.log(`链接的服务器和端口:${address}`, this);
  }

  isconnected(): boolean {
    return this.isOpen && this.socket?.connected === true;
  }

  sendCmd(message: object, id: number): void {
    this.send(BufferGid.getSendMsg(message, id));
  }

  sendHeartCmd(message: object, id: number): void {
    this.send(BufferGid.getSendMsg2(message, id));
  }

  close(): void {
    LogUtil.me.log('主动断开socket', this);
    this.clearConTimeout();
    this.socket?.close();
  }

  /** Nobody hears of this connection again. */
  dispose(): void {
    LogUtil.me.log('主动销毁socket', this);
    this.clearConTimeout();
    this.socket?.release();
    this.socket = null;
    this.events = null;
  }

  clearConTimeout(): void {
    timers.clearAll(this);
  }

  private report(event: keyof SocketOwner, text: string): void {
    this.isOpen = event === 'connected';
    this.clearConTimeout();
    this.events?.[event]();
    LogUtil.me.log(text, this);
  }

  private send(frame: ByteArray | undefined): void {
    if (!frame) return;
    frame.position = 0;
    // The buffer is used again at once, while the socket may keep what it sends.
    this.socket?.send(frame.take(frame.length).slice());
    ByteArrayPool.ins().recycleSelf(frame);
  }

  private onDataIn(bytes: Uint8Array): void {
    if (!this.socket) return;
    const buffer = new ByteArray(bytes, false);
    while (buffer.bytesAvailable > 0 && BufferGid.parseMsg(buffer, this.receive));
  }
}

function signedQuery(): string {
  const host = netHost();
  const { token, version } = host;
  const reqTime = String(Math.floor(wallClock() / 1000));
  const values = { token, reqTime, sign: host.sign([token, reqTime, version, BT]), version, bt: BT };
  return `?${Object.entries(values)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&')}`;
}
