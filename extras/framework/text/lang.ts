export const Lang = {
  /** Puts the values, in their order, in the places of "{$}". */
  getLang(text: string, ...values: unknown[]): string {
    let next = 0;
    return text?.replace(/\{\$\}/g, () => String(values[next++] ?? ''));
  },
};
