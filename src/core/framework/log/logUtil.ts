import { wallClock } from '../../../engine/display/clock';
import { SingletonUtil } from '../pools/singleton';
import { ClsNameUtil } from './clsNameUtil';

/** The game's log. It is silent until the start-up configuration turns logging on. */
export class LogUtil {
  static isLog = false;

  static get me(): LogUtil {
    return SingletonUtil.getSingleton(LogUtil);
  }

  /** A plain line of the framework. */
  static d(text: string): void {
    if (LogUtil.isLog) console.log(text);
  }

  /** A warning of the framework, written always. */
  static w(text: string): void {
    console.warn(text);
  }

  /** An error of the framework, written always. */
  static e(text: string): void {
    console.error(text);
  }

  trace(...parts: unknown[]): void {
    if (LogUtil.isLog) console.info(parts.length > 0 ? parts.join('') : ' ');
  }

  log(message: string, owner?: unknown): void {
    if (LogUtil.isLog) console.info(line(message, owner));
  }

  warn(message: string, owner?: unknown): void {
    if (LogUtil.isLog) console.warn(line(`【警告】${message}`, owner));
  }

  error(message: string, owner?: unknown): void {
    if (LogUtil.isLog) console.error(line(`【错误】${message}`, owner));
  }

  gameAlert(_message: string, _owner?: unknown): void {}

  /** Where guards hand in what they caught: with logging on the error goes on to the caller, else it is dropped. */
  gameException(error: unknown): void {
    if (!LogUtil.isLog) return;
    console.error(error);
    throw error;
  }
}

function line(message: string, owner: unknown): string {
  return `${message}  =>[${ClsNameUtil.getQualifiedClassName(owner)}][${wallClock()}]`;
}
