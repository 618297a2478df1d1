/** Frame animations of a light that circles a cell, for claimable rewards and top-quality cards. */
import { blur, mix } from '../draw/paints';
import { draw, element } from '../draw/shapes';
import { atlas } from '../source';

const steps = 14;
const size = 132;
const side = 108;

function light(colour: string, step: number) {
  const radius = 12;
  const length = 4 * side - 8 * radius + 2 * Math.PI * radius;
  const streak = (share: number, width: number, stroke: string, more = {}) =>
    element('rect', {
      x: (size - side) / 2,
      y: (size - side) / 2,
      width: side,
      height: side,
      rx: radius,
      fill: 'none',
      stroke,
      'stroke-width': width,
      'stroke-linecap': 'round',
      // Two streaks chase each other, so one turn of the picture is half a turn of the light.
      'stroke-dasharray': `${length * share} ${length * (0.5 - share)}`,
      'stroke-dashoffset': (-length / 2) * (step / steps) + length * share,
      ...more,
    });
  return draw(size, size, [
    `<defs>${blur('soft', 3.2)}</defs>`,
    streak(0.3, 7, colour, { filter: 'url(#soft)', 'stroke-opacity': 0.55 }),
    streak(0.2, 3, mix(colour, '#ffffff', 0.3)),
    streak(0.06, 3.4, '#fffdf2'),
  ]);
}

const running = (name: string, colour: string) =>
  atlas(
    name,
    Object.fromEntries(
      Array.from({ length: steps }, (_, step) => [`${name}_${String(step).padStart(2, '0')}`, light(colour, step)]),
    ),
  );

export default [
  running('qianDao', '#f3cf7f'),
  running('cardLightShen', '#ff8a5c'),
  running('cardLightSheng', '#b9a4ff'),
];
