import { linear } from '../../art/draw/paints';
import { draw, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { picture } from '../../art/source';

const INK = '#4a3c28';

/** A peak as a brush paints it: one dark slope, a wash that fades towards its foot, and a few dry strokes. */
function peak(x: number, foot: number, half: number, height: number, seed: number): string {
  const random = randomFrom(seed);
  const top = foot - height;
  const right = `Q${x + half * 0.3} ${top + height * 0.3} ${x + half * 0.5} ${foot - height * 0.3}Q${x + half * 0.72} ${foot - height * 0.04} ${x + half} ${foot}`;
  const left = `M${x - half} ${foot}Q${x - half * 0.5} ${foot - height * 0.25} ${x - half * 0.34} ${top + height * 0.4}T${x} ${top}`;
  const folds = Array.from({ length: 4 }, () => {
    const [at, from] = [x + (random() - 0.3) * half * 0.7, top + height * (0.25 + random() * 0.35)];
    return `M${at} ${from}q${6 + random() * 12} ${height * 0.14} ${4 + random() * 20} ${height * 0.3}`;
  });
  return (
    path(`${left}${right}Z`, { fill: 'url(#wash)' }) +
    path(left, { fill: 'none', stroke: INK, opacity: 0.3, 'stroke-width': 2 }) +
    path(`M${x} ${top}${right}`, { fill: 'none', stroke: INK, opacity: 0.5, 'stroke-width': 5, 'stroke-linecap': 'round' }) +
    path(folds.join(''), { fill: 'none', stroke: INK, opacity: 0.22, 'stroke-width': 3, 'stroke-linecap': 'round' })
  );
} // prettier-ignore

const cloud = (x: number, y: number) =>
  path(
    `M${x} ${y}h120M${x + 18} ${y}q2 -18 22 -14q8 -18 28 -8q20 -6 22 16q18 -2 20 6M${x - 30} ${y + 12}h90`,
    { fill: 'none', stroke: INK, opacity: 0.3, 'stroke-width': 2.5, 'stroke-linecap': 'round' },
  ); // prettier-ignore

/** Mountains in ink along the foot of a map. */
export default picture(
  'sprite/building/inkHills',
  draw(640, 300, [
    `<defs>${linear('wash', [
      [0, INK, 0.34],
      [0.6, INK, 0.1],
      [1, INK, 0],
    ])}</defs>`,
    peak(170, 290, 130, 170, 3),
    peak(430, 296, 170, 236, 8),
    peak(290, 298, 90, 110, 5),
    peak(580, 298, 80, 130, 12),
    peak(60, 298, 70, 100, 17),
    cloud(60, 70),
    cloud(250, 130),
  ]),
);
