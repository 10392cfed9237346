import { StringUtil } from './stringUtil';

/** The list in a text; empty when there is none. */
export function jsonList<T = number>(text: string | undefined): T[] {
  const value: unknown = StringUtil.$jsonToArray(text ?? '');
  return Array.isArray(value) ? value : [];
}

/** The object in a text; empty when there is none. */
export function jsonMap<T = any>(text: string | undefined): Record<string, T> {
  const value: unknown = StringUtil.$jsonToObj(text ?? '');
  return value !== null && typeof value === 'object' && !Array.isArray(value) ? (value as Record<string, T>) : {};
}
