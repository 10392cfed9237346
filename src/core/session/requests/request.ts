import { stage } from '../../../engine/display/stage';
import { Words } from '../../framework/text/words';
import { type Known, type MessageClass, MessageID, type Messages, messages } from '../../net/messages';
import { Msg } from '../../platform/prompt/msg';
import type { GameController } from '../../ui/mvc/gameController';
import { UIRenderMediator } from '../../ui/screen/uiRenderMediator';
import { services } from '../../ui/services';
import { Busy } from './busy';

export type RequestName = keyof Messages & `C_${string}`;
type Fields<N extends RequestName> = Partial<Messages[N]>;
type Nothing = null | undefined | false | '';

interface Options<A extends unknown[]> {
  /**
   * Until the answer any other is refused, whatever it is for, and the player is told to wait. So is this one until the request
   * that is named here has its answer.
   */
  oneAtATime?: true | RequestName;
  /** Each is meant, however soon the very same follows: the next rabbit, the same words once more. */
  eachCounts?: boolean;
  /** Refused while there is no connection, before anything is changed. */
  isOnline?: boolean;
  /** What happens at once, without waiting for the answer; not when the request is lost for want of a connection. */
  before?: (...args: A) => void;
  /** The server has refused it. */
  refused?: (...args: A) => void;
}

/** One request of the game: what is sent, and what it needs. */
export interface Request<A extends unknown[] = any[]> extends Options<A> {
  /** Some requests have another message on other hosts. */
  message: RequestName | (() => RequestName | null);
  fill?: (...args: A) => object | Nothing;
  isQuestion?: boolean;
}

/**
 * Declares something that is done: its message, and its fields from the caller's arguments. Nothing is sent without them.
 * The very same again before the answer is an impatient finger, and so is a tap at the same place right after it.
 */
export function request<N extends RequestName, A extends unknown[] = [], F extends Fields<N> = Fields<N>>(
  message: N | (() => N | null),
  fill?: (...args: A) => (F & Known<F, Messages[N]>) | Nothing,
  options: Options<A> = {},
): Request<A> {
  return { message, fill, ...options };
}

/** Declares a request that only reads. What a screen asks as it comes in is asked again when the line has broken. */
export const question: typeof request = (...declared) => ({ ...request(...declared), isQuestion: true });

/** The methods that a table of requests gives its controller. */
export type RequestMethods<T> = { [K in keyof T]: T[K] extends Request<infer A> ? (...args: A) => void : never };

/** Does the steps of a request. Answers whether it went out. */
export function send<A extends unknown[]>(controller: GameController, one: Request<A>, args: A): boolean {
  const { isConnected } = services.connection;
  if (one.isOnline && !isConnected) {
    Msg.prompt('检测到网络异常');
    return false;
  }
  const name = typeof one.message === 'function' ? one.message() : one.message;
  const fields = one.fill ? one.fill(...args) : {};
  if (!name || !fields) return false;
  const message = new (messages[name] as MessageClass)(fields);
  const screen = one.isQuestion ? UIRenderMediator.waking : null;
  screen?.questions.push(() => send(controller, one, args));
  const { oneAtATime } = one;
  if (oneAtATime && [name, oneAtATime].some((each) => each !== true && Busy.isWorking(each))) {
    Msg.promptText(Words.stillWorking);
    return false;
  }
  const answered = (isRefused: boolean) => {
    // It fills the screen that has just come, or the same button may now do something else, or the same once more.
    if (screen || !one.isQuestion) stage.turnPage();
    if (isRefused) one.refused?.(...args);
  };
  if (!one.eachCounts && !Busy.begin(name, message, answered, one.isQuestion)) return false;
  if (isConnected) one.before?.(...args);
  controller.sendCmd(message, MessageID[name]);
  return true;
}

/** Gives a controller a method for each request of a table. */
export function addRequests(controller: GameController, requests: Readonly<Record<string, Request>>): void {
  for (const [name, one] of Object.entries(requests)) {
    Object.assign(controller, { [name]: (...args: unknown[]) => void send(controller, one, args) });
  }
}
