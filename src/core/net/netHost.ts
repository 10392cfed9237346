/** What the connection needs of the login before it and of the screens above it. */
export interface NetHost {
  /** Address of the game server and token of the session, as the login service gave them. */
  readonly address: string;
  readonly token: string;
  readonly version: string;
  sign(texts: string[]): string;
  /** The login snapshot has arrived. */
  readonly isEntered: boolean;
  /** The account was logged in on another device, which ends this connection for good. */
  readonly isReplaced: boolean;
  /** Server time at which the player must stop for today; 0 or less for no end. */
  readonly playEndTime: number;
  /** How many times faster than the device's clock the server's runs. */
  readonly clockSpeed: number;
  /** Hosts of mini-games do not tell when a connection dies: there a heartbeat without a reply counts as its end. */
  readonly miniGameHost: 'none' | 'ios' | 'other';

  prompt(text: string): void;
  showWaiting(): void;
  closeWaiting(): void;
  /** A screen with the text and one button that starts the game again. */
  showReconnect(text: string): void;
  /** Requests that wait for a reply may be made again. */
  clearBusy(): void;
  /** A request has its reply, or was refused. */
  onAnswered(requestId: number, isRefused: boolean): void;
  /** The connection is back while the game runs. */
  onServerConnected(): void;
}

/** Stands in until the game hands in its own. */
export const quietHost: NetHost = {
  address: '',
  token: '',
  version: '',
  sign: () => '',
  isEntered: false,
  isReplaced: false,
  playEndTime: 0,
  clockSpeed: 1,
  miniGameHost: 'none',
  prompt() {},
  showWaiting() {},
  closeWaiting() {},
  showReconnect() {},
  clearBusy() {},
  onAnswered() {},
  onServerConnected() {},
};

let host = quietHost;

export const netHost = (): NetHost => host;

export function setNetHost(next: NetHost = quietHost): void {
  host = next;
}
