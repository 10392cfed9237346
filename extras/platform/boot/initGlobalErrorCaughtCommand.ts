import { Loggers } from '../../../src/core/framework/log/loggers';
import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';

/** From here on errors that nobody catches go to the framework's log, and the host shows none. */
export class InitGlobalErrorCaughtCommand extends AppSimpleCommand {
  override execute(): void {
    const handle = (event: Event, error: unknown) => {
      Loggers.error('uncaught error!', error);
      event.preventDefault();
    };
    addEventListener('error', (event) => handle(event, event.error ?? event.message));
    addEventListener('unhandledrejection', (event) => handle(event, event.reason));
    this.success();
  }
}
