import { linear } from '../../art/draw/paints';
import { box, draw, element, group, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

const [WIDTH, HEIGHT] = [660, 420];
type Point = readonly [x: number, y: number];

/** Links along a sagging line, by turns seen from the front and from the side. */
function chain([x1, y1]: Point, [x2, y2]: Point, sag: number): string {
  const count = Math.round(Math.hypot(x2 - x1, y2 - y1) / 21);
  const at = (part: number): Point => [x1 + (x2 - x1) * part, y1 + (y2 - y1) * part + sag * 4 * part * (1 - part)];
  return Array.from({ length: count + 1 }, (_, index) => {
    const [x, y] = at(index / count);
    const [nextX, nextY] = at((index + 0.1) / count);
    const angle = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
    const link = (stroke: string, width: number) =>
      element('ellipse', { cx: 0, cy: 0, rx: 15, ry: index % 2 ? 3.5 : 8.5, fill: 'none', stroke, 'stroke-width': width });
    return group(
      { transform: `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle.toFixed(1)})` },
      link('#140a0e', 9),
      link('#8d8176', 5),
      link('#e8d6b8', 1.2),
    );
  }).join('');
} // prettier-ignore

/** A paper charm with a red seal and strokes that nobody can read. */
const charm = (x: number, y: number, angle: number, scale = 1) =>
  group(
    { transform: `translate(${x} ${y}) rotate(${angle}) scale(${scale})` },
    box(-23, -8, 46, 108, 2, { fill: '#1a0c0c', opacity: 0.35 }),
    box(-25, -12, 50, 108, 2, { fill: 'url(#charm)', stroke: '#7a5a26', 'stroke-width': 1.5 }),
    path('M-12 2H12M0 -4V16M-13 16H13M-9 26C-18 40 14 34 2 46C-10 56 16 54 6 66C-2 74 -10 68 -12 78M12 26V40', {
      fill: 'none',
      stroke: '#b5302a',
      'stroke-width': 4,
      'stroke-linecap': 'round',
    }),
    box(-9, 80, 18, 12, 1, { fill: '#b5302a' }),
  );

/** The chains and charms that hold a demon. */
export default picture(
  'sprite/world/chains',
  draw(WIDTH, HEIGHT, [
    `<defs>${linear('charm', [
      [0, '#ffeeb0'],
      [1, '#e0b45a'],
    ])}</defs>`,
    chain([10, 40], [650, 330], 26),
    chain([650, 40], [10, 330], 26),
    chain([0, 232], [660, 232], 70),
    charm(330, 196, 4, 1.05),
    charm(168, 262, -12, 0.8),
    charm(500, 262, 10, 0.8),
  ]),
  1.5,
);
