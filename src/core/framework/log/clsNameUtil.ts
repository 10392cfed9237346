export const ClsNameUtil = {
  /** The class name of a class or of an object; for any other value the name of its kind. */
  getQualifiedClassName(value: unknown): string {
    if (value && typeof value === 'object') return value.constructor?.name ?? 'Object';
    if (typeof value === 'function' && /^class\b/.test(Function.prototype.toString.call(value))) return value.name;
    return typeof value;
  },
};
