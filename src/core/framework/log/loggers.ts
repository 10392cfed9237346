import { WebErrorFormatter } from './webErrorFormatter';

/** The framework's error log. */
export const Loggers = {
  /** Writes the message with the error; an error that keeps coming is written once a second. */
  error(message = '', error?: unknown): void {
    const text = textOf(error ?? new Error());
    if (WebErrorFormatter.format(text)) console.log(`${message}|${text}`);
  },
};

function textOf(error: unknown): string {
  return error instanceof Error ? (error.stack ?? String(error)) : String(error);
}
