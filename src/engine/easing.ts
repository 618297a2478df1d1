/** Maps linear progress from 0 to 1 to eased progress. Some easings overshoot that range. */
export type Easing = (t: number) => number;

const { cos, sin, sqrt, PI } = Math;
const BACK = 1.70158;
const BACK_BOTH = BACK * 1.525;

const bounceOut: Easing = (t) => {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
};

const elasticOut: Easing = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : 2 ** (-10 * t) * sin(((t - 0.075) * 2 * PI) / 0.3) + 1);

/** Mirrors an easing in time, turning an ease-in into an ease-out. */
const reversed =
  (out: Easing): Easing =>
  (t) =>
    1 - out(1 - t);

const bothOf =
  (begin: Easing, end: Easing): Easing =>
  (t) =>
    t < 0.5 ? begin(2 * t) / 2 : (1 + end(2 * t - 1)) / 2;

const power = (n: number) => {
  const begin: Easing = (t) => t ** n;
  return { begin, end: reversed(begin), both: bothOf(begin, reversed(begin)) };
};
const [quad, cubic, quart, quint] = [power(2), power(3), power(4), power(5)];

const expoIn: Easing = (t) => (t <= 0 ? 0 : 2 ** (10 * (t - 1)));
const circIn: Easing = (t) => 1 - sqrt(1 - t * t);

export const easings = {
  linear: (t: number) => t,
  smooth: (t: number) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t)),
  fade: (t: number) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * t * (t * (t * 6 - 15) + 10)),
  quadIn: quad.begin,
  quadOut: quad.end,
  quadInOut: quad.both,
  cubicIn: cubic.begin,
  cubicOut: cubic.end,
  cubicInOut: cubic.both,
  quartIn: quart.begin,
  quartOut: quart.end,
  quartInOut: quart.both,
  quintIn: quint.begin,
  quintOut: quint.end,
  quintInOut: quint.both,
  sineIn: (t: number) => 1 - cos((t * PI) / 2),
  sineOut: (t: number) => sin((t * PI) / 2),
  sineInOut: (t: number) => (1 - cos(PI * t)) / 2,
  expoIn,
  expoOut: reversed(expoIn),
  expoInOut: bothOf(expoIn, reversed(expoIn)),
  circIn,
  circOut: reversed(circIn),
  circInOut: bothOf(circIn, reversed(circIn)),
  backIn: (t: number) => t * t * ((BACK + 1) * t - BACK),
  backOut: (t: number) => (t - 1) ** 2 * ((BACK + 1) * (t - 1) + BACK) + 1,
  backInOut: (t: number) =>
    t < 0.5
      ? ((2 * t) ** 2 * ((BACK_BOTH + 1) * 2 * t - BACK_BOTH)) / 2
      : ((2 * t - 2) ** 2 * ((BACK_BOTH + 1) * (2 * t - 2) + BACK_BOTH) + 2) / 2,
  elasticIn: reversed(elasticOut),
  elasticOut,
  elasticInOut: bothOf(reversed(elasticOut), elasticOut),
  bounceIn: reversed(bounceOut),
  bounceOut,
  bounceInOut: bothOf(reversed(bounceOut), bounceOut),
} satisfies Record<string, Easing>;

export type EasingName = keyof typeof easings;
