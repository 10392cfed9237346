/** Maps the share of time that has passed (0 to 1) to the share of the way. */
export type EaseFunction = (t: number) => number;

/** The same curve run backwards. */
const out =
  (ease: EaseFunction): EaseFunction =>
  (t) =>
    1 - ease(1 - t);

/** First half the curve, second half the same backwards. */
const inOut =
  (ease: EaseFunction): EaseFunction =>
  (t) =>
    t < 0.5 ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;

const OVERSHOOT = 1.70158;

const quadIn: EaseFunction = (t) => t * t;
const cubicIn: EaseFunction = (t) => t * t * t;
const circIn: EaseFunction = (t) => 1 - Math.sqrt(Math.max(0, 1 - t * t));
const backIn: EaseFunction = (t) => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT);
const sineIn: EaseFunction = (t) => 1 - Math.cos((t * Math.PI) / 2);

function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t -= 1.5 / 2.75) * t + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t -= 2.25 / 2.75) * t + 0.9375;
  return 7.5625 * (t -= 2.625 / 2.75) * t + 0.984375;
}

function elasticOut(t: number): number {
  if (t === 0 || t === 1) return t;
  return 2 ** (-10 * t) * Math.sin(((t - 0.075) * 2 * Math.PI) / 0.3) + 1;
}

export const Ease = {
  linear: (t: number) => t,
  quadIn,
  quadOut: out(quadIn),
  quadInOut: inOut(quadIn),
  cubicIn,
  cubicOut: out(cubicIn),
  cubicInOut: inOut(cubicIn),
  circOut: out(circIn),
  circInOut: inOut(circIn),
  backIn,
  backOut: out(backIn),
  sineIn,
  sineOut: out(sineIn),
  sineInOut: inOut(sineIn),
  bounceOut,
  elasticOut,
} satisfies Record<string, EaseFunction>;
