/** "#rrggbb" or 0xrrggbb. */
export type Color = string | number;

export function colorNumber(color: Color): number {
  if (typeof color === 'number') return color;
  const digits = color.replace(/^#|^0x/, '');
  return Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16) || 0;
}

export function colorText(color: Color): string {
  return typeof color === 'string' ? color : `#${color.toString(16).padStart(6, '0')}`;
}
