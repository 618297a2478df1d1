/**
 * How far a bar is filled whose stops don't lie in proportion to their values: `para` is the value of a stop, and
 * `place` its distance from the bar's beginning.
 */
export function filledLength(value: number, stops: readonly { para: number; place: number }[]): number {
  let [filled, before] = [0, { para: 0, place: 0 }];
  for (const stop of stops) {
    const { para, place } = stop;
    if (value >= para) filled = place;
    else if (value >= before.para) filled += ((value - before.para) / (para - before.para)) * (place - before.place);
    before = stop;
  }
  return filled;
}
