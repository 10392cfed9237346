export type ErrorHook = (text: string, error?: unknown) => void;

let hook: ErrorHook = (text, error) => console.error(text, error ?? '');

/** Hands in the log that errors of the engine go to. */
export function setErrorHook(next: ErrorHook): void {
  hook = next;
}

export function reportError(text: string, error?: unknown): void {
  hook(text, error);
}

/** Runs a handler so that its failure is logged and goes no further; a failed handler answers undefined. */
export function guarded(kind: string, fn: Function, owner?: unknown, args: unknown[] = []): any {
  try {
    return fn.apply(owner, args);
  } catch (error) {
    hook(`${kind} error! ${error}`, error);
    return undefined;
  }
}
