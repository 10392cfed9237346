/** The whole number that a text begins with; 0 without one. */
export const whole = (value: unknown): number => Number.parseInt(String(value), 10) || 0;

/** A whole number of the range; its two ends come half as often as the others. */
export const randomNumber = (low: number, high: number): number => Math.round(low + Math.random() * (high - low));
