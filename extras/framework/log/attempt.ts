import { Loggers } from '../../../src/core/framework/log/loggers';

/** Runs what others have written. Its failure is logged with the text, and the caller goes on. */
export function attempt(text: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    Loggers.error(text, error);
  }
}
