import { linear, radial } from '../../../art/draw/paints';
import { box, element, group, icon, path, rim } from '../../../art/draw/shapes';
import { backdrop } from '../../../art/scenes/screenArt';
import { picture } from '../../../art/source';

const [WIDTH, HEIGHT] = [660, 296];

const PLANTS = ['high-grass', 'sprout', 'grass', 'fern', 'grass', 'new-shoot'];

/** A bank of earth whose top lies at `y`, with plants along its edge. */
function terrace(y: number, shift: number): string[] {
  const edge = `M0 ${y + 6}q${WIDTH / 8} -14 ${WIDTH / 4} -4${`t${WIDTH / 4} 0`.repeat(3)}`;
  const plants = Array.from({ length: 14 }, (_, index) => {
    const size = 26 + ((index * 7 + shift) % 4) * 6;
    const name = PLANTS[(index + shift) % PLANTS.length];
    return icon(name, 24 + index * 47, y + 8 - size / 2, size, index % 2 ? '#5f7d42' : '#44603a');
  });
  return [
    ...plants,
    path(`${edge}V${HEIGHT}H0Z`, { fill: 'url(#earth)' }),
    path(edge, { fill: 'none', stroke: '#8fa355', 'stroke-width': 2.5 }),
  ];
}

/** Two terraces of a garden, on which the two rows of soil slots stand. */
const bed = [
  element(
    'defs',
    {},
    linear('air', [[0, '#17271f'], [0.4, '#3b4c2c']]) +
      linear('earth', [[0, '#2a2113'], [0.3, '#1d190f'], [1, '#3a4227']]) +
      radial('sun', [[0, '#e9f0a8', 0.3], [1, '#e9f0a8', 0]]) +
      element('clipPath', { id: 'bed' }, box(0, 0, WIDTH, HEIGHT, 12, {})),
  ),
  group(
    { 'clip-path': 'url(#bed)' },
    box(0, 0, WIDTH, HEIGHT, 0, { fill: 'url(#air)' }),
    box(0, 0, WIDTH, 220, 0, { fill: 'url(#sun)' }),
    ...terrace(106, 0),
    ...terrace(246, 3),
  ),
  rim(0, 0, WIDTH, HEIGHT, 12, 1.5, { stroke: '#b78f4c', opacity: 0.45 }),
]; // prettier-ignore

export default [
  backdrop('soil', { color: '#5d5a2a', light: '#e9f0a8', setting: 'cave' }),
  picture('sprite/gear/soilBed', { width: WIDTH, height: HEIGHT, svg: bed.join('') }, 1.5),
];
