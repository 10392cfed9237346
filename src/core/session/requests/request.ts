import { stage } from '../../../engine/display/stage';
import { Words } from '../../framework/text/words';
import { type Known, type MessageClass, MessageID, type Messages, messages } from '../../net/messages';
import { Msg } from '../../platform/prompt/msg';
import type { GameController } from '../../ui/mvc/gameController';
import { UIRenderMediator } from '../../ui/screen/uiRenderMediator';
import { services } from '../../ui/services';
import { Busy, type BusyKind } from './busy';

export type RequestName = keyof Messages & `C_${string}`;
type Fields<N extends RequestName> = Partial<Messages[N]>;

interface Options<A extends unknown[]> {
  /** Refused while a request of this kind waits for its reply. True stands for one that is a kind of its own. */
  busy?: BusyKind | true;
  /** The server has refused one that was `busy`. */
  refused?: (...args: A) => void;
  /** Refused without a word. */
  isSilent?: boolean;
  /** The very same again is meant each time. */
  isRepeated?: boolean;
  /** Refused while there is no connection, before anything is changed. */
  isOnline?: boolean;
  /** Nothing is sent unless this holds. */
  when?: (...args: A) => unknown;
  /** What happens at once, without waiting for the reply; not when the request is lost for want of a connection. */
  before?: (...args: A) => void;
}

/** For requests that pay for something: a second tap doesn't pay again. */
export const paid = { busy: true, isSilent: true } as const;

/** One request of the game: what is sent, and what it needs. */
export interface Request<A extends unknown[] = any[]> extends Options<A> {
  /** Some requests have another message on other hosts. */
  message: RequestName | (() => RequestName | null);
  fill?: (...args: A) => object;
}

/** Declares a request: its message, and its fields from the caller's arguments. */
export function request<N extends RequestName, A extends unknown[] = [], F extends Fields<N> = Fields<N>>(
  message: N | (() => N | null),
  fill?: (...args: A) => F & Known<F, Messages[N]>,
  options: Options<A> = {},
): Request<A> {
  return { message, fill, ...options };
}

/** The methods that a table of requests gives its controller. */
export type RequestMethods<T> = { [K in keyof T]: T[K] extends Request<infer A> ? (...args: A) => void : never };

/** Does the steps of a request. Answers whether it went out. */
export function send<A extends unknown[]>(controller: GameController, one: Request<A>, args: A): boolean {
  const { isConnected } = services.connection;
  if (one.when && !one.when(...args)) return false;
  if (one.isOnline && !isConnected) {
    Msg.prompt('检测到网络异常');
    return false;
  }
  const name = typeof one.message === 'function' ? one.message() : one.message;
  if (!name) return false;
  const id = MessageID[name];
  const Message = messages[name] as MessageClass;
  const message = new Message(one.fill?.(...args) ?? {});
  const { waking } = UIRenderMediator;
  if (!one.busy) waking?.questions.push(() => send(controller, one, args));
  // Where others of its kind may overlap, the very same again is the second tap of an impatient finger.
  const kind = one.busy === true ? id : (one.busy ?? `${id} ${Message.encode(message).finish().join()}`);
  if (!one.isRepeated && Busy.isWorking(kind)) {
    if (one.busy && !one.isSilent) Msg.promptText(Words.stillWorking);
    return false;
  }
  const answered = (isRefused: boolean) => {
    // It fills the screen that has just come, or the same button may now do something else, or the same once more.
    if (one.busy || waking) stage.turnPage();
    if (isRefused) one.refused?.(...args);
  };
  if (one.busy || isConnected) Busy.setWorking(kind, id, answered);
  if (isConnected) one.before?.(...args);
  controller.sendCmd(message, id);
  return true;
}

/** Gives a controller a method for each request of a table. */
export function addRequests(controller: GameController, requests: Readonly<Record<string, Request>>): void {
  for (const [name, one] of Object.entries(requests)) {
    Object.assign(controller, { [name]: (...args: unknown[]) => void send(controller, one, args) });
  }
}
