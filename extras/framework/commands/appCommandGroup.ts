import type { AppEvent } from '../../../src/core/framework/events/appEvent';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { AppSimpleCommand, CommandEvent } from './appSimpleCommand';

/** Runs commands one after another. When one fails, all that ran are taken back, the newest first. */
export class AppCommandGroup extends AppSimpleCommand {
  private commands: AppSimpleCommand[] = [];
  private current = -1;

  constructor(content: any = {}) {
    super();
    this._content = content;
    this.initCommand();
    this.addBarrier();
  }

  /** A subclass registers its commands here; what is registered later waits until all of them are really done. */
  protected initCommand(): void {}

  registerCommand(command: AppSimpleCommand): void {
    if (this.hasDisposed) Loggers.error('command has been disposed!');
    else this.commands.push(command);
  }

  /** Holds the commands behind it back until those before it are really done. */
  addBarrier(): void {
    this.registerCommand(new CommandGroupBarrier(this));
  }

  _testBarrier(): boolean {
    return this.commands.slice(0, this.current).every((command) => command.hasSuccess());
  }

  /** A command before the running one that failed after it had let the next one begin. */
  _findFailed(): AppSimpleCommand | undefined {
    return this.commands.slice(0, this.current).find((command) => command.isFailed());
  }

  override execute(): void {
    this.current = 0;
    this.runNextCommand();
  }

  override undo(): void {
    // A group that failed has taken everything back already.
    if (!this.isFailed()) this.rollbackSubCommand();
  }

  override success(): void {
    this.fire(CommandEvent.SUCCEED, { command: this });
  }

  override hasSuccess(): boolean {
    return this.commands.every((command) => command.hasSuccess());
  }

  override log(text: string): void {
    super.log(text);
    this.commandLog(this, text);
  }

  override getTotalWeight(): number {
    return weightOf(this.commands);
  }

  /** The work behind the running command. */
  getLeftCommandWeight(): number {
    return weightOf(this.commands.slice(this.current + 1));
  }

  /** Takes back the commands from this one, or the last, to the first. */
  rollbackSubCommand(from = -1): void {
    for (let i = from < 0 ? this.commands.length - 1 : from; i >= 0; i--) this.commands[i].undo();
  }

  protected commandLog(_command: AppSimpleCommand, _text: string): void {}
  protected onExecuteCommand(_index: number, _count: number): void {}
  protected onSubCommandWeightChange(_command: AppSimpleCommand, _weight: number): void {}
  protected onPrevExecuteCommand(_command: AppSimpleCommand, _index: number): void {}
  protected onExecuteCommandSuccess(_command: AppSimpleCommand, _index: number): void {}

  override dispose(): void {
    if (this.hasDisposed) return;
    for (const command of [...this.commands].reverse()) command.dispose();
    this.commands = [];
    this._content = null;
    super.dispose();
  }

  private runNextCommand(): void {
    const { commands, current } = this;
    const command = commands[current];
    if (!command) {
      this.success();
      return;
    }
    this.onExecuteCommand(current, commands.length);
    command.init(this._content);
    this.onSubCommandWeightChange(command, command.getTotalWeight());
    this.onPrevExecuteCommand(command, current);
    this.setListener(command, true);
    command.execute();
  }

  private setListener(command: AppSimpleCommand, on: boolean): void {
    const change = on ? 'on' : 'off';
    command[change](CommandEvent.SUCCEED, this.onSubCommandSuccess, this);
    command[change](CommandEvent.FAILED, this.onSubCommandFail, this);
    command[change](CommandEvent.LOG, this.onCommandLog, this);
    command[change](CommandEvent.CHANGE_WEIGHT, this.onCommandChangeWeight, this);
  }

  private onSubCommandSuccess(): void {
    const command = this.commands[this.current];
    this.onExecuteCommandSuccess(command, this.current);
    this.setListener(command, false);
    this.current++;
    this.runNextCommand();
  }

  private onSubCommandFail(): void {
    const command = this.commands[this.current];
    this.setListener(command, false);
    this.rollbackSubCommand(this.current);
    this.fail(command.getFailMsg());
  }

  private onCommandLog({ data }: AppEvent): void {
    this.commandLog(data.command, data.log);
  }

  private onCommandChangeWeight({ data }: AppEvent): void {
    this.onSubCommandWeightChange(data.command, data.weight);
    this.changeWeight(data.weight + this.getLeftCommandWeight());
  }
}

/** Succeeds when everything before it is done, and fails when something before it has. */
export class CommandGroupBarrier extends AppSimpleCommand {
  constructor(private readonly group: AppCommandGroup) {
    super();
  }

  override execute(): void {
    EnterFrameDispatcher.instance.on(this);
    this.onEnterFrame();
  }

  onEnterFrame(): void {
    const failed = this.group._findFailed();
    if (!failed && !this.group._testBarrier()) return;
    EnterFrameDispatcher.instance.off(this);
    if (failed) this.fail(failed.getFailMsg());
    else this.success();
  }

  override dispose(): void {
    EnterFrameDispatcher.instance.off(this);
    super.dispose();
  }
}

const weightOf = (commands: AppSimpleCommand[]) => commands.reduce((sum, command) => sum + command.getTotalWeight(), 0);
