export type Easing = (t: number) => number;

const out =
  (ease: Easing): Easing =>
  (t) =>
    1 - ease(1 - t);
const both =
  (ease: Easing): Easing =>
  (t) =>
    t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

const backIn: Easing = (t) => t * t * (2.70158 * t - 1.70158);
const circIn: Easing = (t) => 1 - Math.sqrt(1 - t * t);
const sineIn: Easing = (t) => 1 - Math.cos((t * Math.PI) / 2);
const elasticIn: Easing = (t) => (t === 0 || t === 1 ? t : -(2 ** (10 * (t - 1))) * Math.sin(((t - 1.075) * 2 * Math.PI) / 0.3));
const bounceOut: Easing = (t) => {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  const [shift, rest] = t < 2 / 2.75 ? [1.5, 0.75] : t < 2.5 / 2.75 ? [2.25, 0.9375] : [2.625, 0.984375];
  const at = t - shift! / 2.75;
  return 7.5625 * at * at + rest!;
};
const power =
  (rate: number): Easing =>
  (t) =>
    t ** rate;

/** Each function runs from 0 at 0 to 1 at 1. */
export const ease = {
  linear: (t: number) => t,
  quadIn: power(2),
  quadOut: out(power(2)),
  quadInOut: both(power(2)),
  sineIn,
  sineOut: out(sineIn),
  sineInOut: both(sineIn),
  backIn,
  backOut: out(backIn),
  backInOut: both(backIn),
  circIn,
  elasticIn,
  elasticOut: out(elasticIn),
  bounceOut,
  /** Slow at first. `rate`: above 1; the higher, the slower the start. */
  in: power,
  /** Slow at the end. `rate`: above 1; the higher, the slower the end. */
  out: (rate: number) => out(power(rate)),
} satisfies Record<string, Easing | ((rate: number) => Easing)>;
