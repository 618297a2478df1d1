import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

const [WIDTH, HEIGHT] = [624, 230];

/** A row of ridges under the morning; the road leads along the foremost. */
const ridge = (y: number, step: number, height: number, fill: string) => {
  const peaks = Array.from({ length: Math.ceil(WIDTH / step) + 1 }, (_, at) => {
    const top = y - height * (0.5 + 0.5 * Math.abs(Math.sin(at * 2.3 + height)));
    return `Q${(at - 0.5) * step} ${top} ${at * step} ${y - (at % 2) * 8}`;
  });
  return path(`M0 ${HEIGHT}V${y}${peaks.join('')}V${HEIGHT}Z`, { fill });
};

const sky = draw(WIDTH, HEIGHT, [
  `<defs>${linear('dawn', [
    [0, '#23445a'],
    [0.6, '#6d8f98'],
    [1, '#e8c89a'],
  ])}${radial('sun', [
    [0, '#fff2cf', 0.95],
    [0.3, '#ffe3a8', 0.5],
    [1, '#ffe3a8', 0],
  ])}<clipPath id="edge">${box(0, 0, WIDTH, HEIGHT, 14, {})}</clipPath></defs>`,
  `<g clip-path="url(#edge)">`,
  box(0, 0, WIDTH, HEIGHT, 0, { fill: 'url(#dawn)' }),
  circle(520, 120, 120, { fill: 'url(#sun)' }),
  ridge(168, 120, 70, '#4c6f7a'),
  ridge(190, 84, 46, '#2f525c'),
  ridge(208, 150, 26, '#1b343b'),
  '</g>',
]);

export default [picture('sprite/journey/sky', sky, 1.5)];
