/** Helpers over plain records and lists. */
export class ObjectUtils {
  /** A copy that shares nothing with the value; references that lead back into it keep their shape. */
  static deepCopy<T>(value: T): T {
    return copy(value, new Map()) as T;
  }

  /** An unsigned 32-bit hash of a text. */
  static hashStr(text: string): number {
    let hash = 0;
    for (let i = 0; i < text.length; i++) hash = (Math.imul(131, hash) + text.charCodeAt(i)) >>> 0;
    return hash;
  }
}

export class ArrayUtil {
  /** Makes the target list hold exactly what the source holds. */
  static copyArray<T>(source: readonly T[], target: T[]): void {
    target.length = source.length;
    for (let i = 0; i < source.length; i++) target[i] = source[i];
  }
}

function copy(value: unknown, copies: Map<object, unknown>): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (copies.has(value)) return copies.get(value);
  const result: any = emptyLike(value);
  copies.set(value, result);
  for (const key of Object.keys(value)) result[key] = copy((value as any)[key], copies);
  return result;
}

function emptyLike(value: object): object {
  if (value instanceof Date) return new Date(value);
  if (value instanceof RegExp) return new RegExp(value);
  return Array.isArray(value) ? [] : {};
}
