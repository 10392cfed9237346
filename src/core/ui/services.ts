import type { Sprite } from '../../engine/display/sprite';
import type { GComponent } from '../../engine/toolkit/component';
import type { GObject } from '../../engine/toolkit/object';

/** The connection to the game server, as controllers and screens use it. */
export interface Connection {
  readonly isConnected: boolean;
  /** Something was asked that isn't answered yet. */
  readonly isWaiting: boolean;
  /** Shows the reconnect overlay when the connection is down. */
  tryShowLoading(): void;
  sendCmd(message: unknown, messageId: number): void;
  /** One handler for each message id: a second one is refused. */
  addCmdRegister(messageId: number, handler: Function, owner: unknown): void;
  removeCmdRegister(messageId: number, handler?: Function, owner?: unknown): void;
}

/** The guide that leads new players from screen to screen. */
export interface Guide {
  /** Pop-ups that are no screens are pointed at by a number of their own. */
  registerView(id: number, component: GComponent): void;
  unRegisterView(id: number): void;
  /** A screen has opened. */
  onScreen(moduleId: number): void;
}

/** Press-and-hold tips, in groups that go together. */
export interface Tips {
  addTip(group: number, target: GObject, type: number, direction: number, text: string, x: number, y: number): void;
  removeTips(group: number, target: GObject): void;
  removeAllTips(group: number): void;
}

/** Taps with press feedback and sound. */
export interface Clicks {
  addClickEvent(target: GObject, owner: unknown, callback: Function, args?: unknown[], sound?: string | null): void;
  /** Without the press feedback. */
  addPlainClickEvent(
    target: GObject,
    owner: unknown,
    callback: Function,
    args?: unknown[],
    sound?: string | null,
  ): void;
  /** Takes all listeners off the target. */
  removeClickEvent(target: GObject, owner?: unknown, callback?: Function): void;
}

/** Makes an effect that plays once and then leaves the screen by itself. */
export type PlayEffect = (resource: string, animation: string, done?: () => void, skin?: string | null) => Sprite;

/** What the screens need of rooms that are built on them. The start of the program hands it in. */
export interface Services {
  connection: Connection;
  guide: Guide | null;
  tips: Tips | null;
  clicks: Clicks;
  playSound(name: string): void;
  playEffect: PlayEffect | null;
  /** Tells the player something in passing. */
  prompt(text: string): void;
}

/** Until there is a connection, nothing is sent and no game screen opens. */
const offline: Connection = {
  isConnected: false,
  isWaiting: false,
  tryShowLoading() {},
  sendCmd() {},
  addCmdRegister() {},
  removeCmdRegister() {},
};

const tap: Clicks['addClickEvent'] = (target, owner, callback, args = []) => {
  target.offClick();
  target.onClick((touch: unknown) => callback.apply(owner, [...args, touch]));
};

/** One handler for each target, without feedback or sound. */
const plainTaps: Clicks = {
  addClickEvent: tap,
  addPlainClickEvent: tap,
  removeClickEvent: (target) => target.offAll(),
};

const nothing: Services = {
  connection: offline,
  guide: null,
  tips: null,
  clicks: plainTaps,
  playSound() {},
  playEffect: null,
  prompt() {},
};

export const services: Services = { ...nothing };

/** Sets some of the services; without an argument all are as at the start. */
export function setServices(some: Partial<Services> = nothing): void {
  Object.assign(services, some);
}
