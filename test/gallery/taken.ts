import { type MessageClass, messages } from '../../src/core/net/messages';
import type { Screen } from '../../src/core/ui/screen/screen';

// Stands in the gallery for `openScreens` and `testSession`: the tests of the screens tell what each is opened with.

export const taken: Record<number, () => unknown> = {};

export function opensItsScreens(_screens: readonly Screen[], data: Readonly<Record<number, () => unknown>> = {}): void {
  Object.assign(taken, data);
}

export const record = (name: string, values: object = {}): any =>
  new (messages as unknown as Record<string, MessageClass>)[name](values);
