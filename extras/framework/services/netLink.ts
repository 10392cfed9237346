import { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';

/** What the framework's services, commands and panels ask of their connection. */
export interface NetLink extends Pick<AppEventDispatcher, 'on' | 'off'> {
  readonly hasLogin: boolean;
  readonly hasChatLogin: boolean;
  readonly enableReconnect: boolean;
  send(message: ByteArray, reply?: (answer: any) => void): void;
  close(): void;
}

/** Begins a message with its command, for the logic or the chat channel. */
export type MessageMaker = (command: string, isChat?: boolean) => ByteArray;

/** Tells the player that something is waited for, by a key. */
export interface LoadingSign {
  showLoading(key: string): void;
  closeLoading(key: string): void;
}

/** What the connection tells. */
export const NetEvent = {
  DISCONNECTED: 'NE_WS_DISCONNECTED',
  CHAT_LOGIN_SUCC: 'NE_WS_CHAT_LOGIN_SUCC',
  /** The line is back: who has work to redo says so with `handle`, and with `handleFinish` when it is done. */
  RECONNECT_MESSAGE: 'NE_WS_RECONNECT_MESSAGE',
  /** All that work is done. */
  RECONNECTED_MESSAGE: 'NE_WS_RECONNECTED_MESSAGE',
} as const;

class NoLink extends AppEventDispatcher implements NetLink {
  readonly hasLogin = false;
  readonly hasChatLogin = false;
  readonly enableReconnect = false;
  send(): void {}
  close(): void {}
}

const noLink = new NoLink();
let find: () => NetLink = () => noLink;
let make: MessageMaker = () => new ByteArray();
let sign: LoadingSign | null = null;

/** Whoever has a connection tells where it is found, and how its messages are made. What is answered takes it back. */
export function setNetLink(finder: () => NetLink, maker: MessageMaker): () => void {
  const before = [find, make] as const;
  [find, make] = [finder, maker];
  return () => {
    [find, make] = before;
  };
}

export const netLink = (): NetLink => find();
export const newMessage: MessageMaker = (command, isChat) => make(command, isChat);

/** The panels hand theirs in. */
export function setLoadingSign(next: LoadingSign): void {
  sign = next;
}

export const loadingSign = (): LoadingSign | null => sign;
