import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';

/** What commands tell. */
export const CommandEvent = {
  SUCCEED: 'ACE_SUCCEED',
  FAILED: 'ACE_FAILED',
  LOG: 'ACE_LOG',
  /** How much work is left. */
  CHANGE_WEIGHT: 'ACE_CHANGE_WEIGHT',
} as const;

/**
 * One step of a longer work. It may report success as soon as its work is under way, and have `hasSuccess` answer later
 * that the work is done: the barriers of a group wait for that.
 */
export class AppSimpleCommand extends AppEventDispatcher {
  protected _content: any;
  protected _hasSuccess = false;
  private hasFailed = false;
  private failMessage = '';

  /** What all commands of a group share. */
  get content(): any {
    return this._content;
  }

  init(content: any): void {
    this._content = content;
  }

  execute(): void {
    this.success();
  }

  /** Takes back what the command has done. */
  undo(): void {}

  success(): void {
    this._hasSuccess = true;
    this.fire(CommandEvent.SUCCEED, { command: this });
  }

  fail(message: string): void {
    this.hasFailed = true;
    this.failMessage = message;
    this.fire(CommandEvent.FAILED, { command: this });
  }

  hasSuccess(): boolean {
    return this._hasSuccess;
  }

  isFailed(): boolean {
    return this.hasFailed;
  }

  getFailMsg(): string {
    return this.failMessage;
  }

  log(text: string): void {
    this.fire(CommandEvent.LOG, { command: this, log: text });
  }

  changeWeight(weight = 0): void {
    this.fire(CommandEvent.CHANGE_WEIGHT, { command: this, weight });
  }

  getTotalWeight(): number {
    return 1;
  }

  getName(): string {
    return '';
  }
}
