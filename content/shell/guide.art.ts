/** The guide's pointing hand. */
import { linear } from '../art/draw/paints';
import { jade, night, paper } from '../art/draw/palette';
import { box, draw, group, path } from '../art/draw/shapes';
import { atlas } from '../art/source';

type Finger = [x: number, y: number, width: number, height: number];

/** The index finger, the three that are bent, and the back of the hand. */
const parts: Finger[] = [
  [32, 4, 21, 74],
  [51, 46, 20, 40],
  [68, 50, 19, 38],
  [84, 56, 17, 34],
  [32, 62, 69, 48],
];
const thumb = 'M40 92C30 84 22 76 15 64';
const sleeve = 'M32 104H102L108 128H26Z';

function hand(colour: string, grow = 0): string {
  const around = { fill: colour, stroke: colour, 'stroke-width': grow, 'stroke-linejoin': 'round' };
  return (
    parts.map(([x, y, width, height]) => box(x, y, width, height, width > 30 ? 18 : width / 2, around)).join('') +
    path(thumb, { fill: 'none', stroke: colour, 'stroke-width': 20 + grow, 'stroke-linecap': 'round' })
  );
}

export default atlas('ui', {
  /** Pointing upwards; the fingertip is at 42, 4. */
  'guide-hand': draw(120, 136, [
    `<defs>${linear('cuff', [
      [0, jade.light],
      [0.3, jade.main],
      [1, jade.dark],
    ])}</defs>`,
    group(
      { transform: 'translate(2 4)' },
      hand(night.deep, 9),
      path(sleeve, { fill: night.deep, stroke: night.deep, 'stroke-width': 9, 'stroke-linejoin': 'round' }),
    ),
    hand(paper.light),
    path('M52 78V62M69 80V64M85 82V68', {
      fill: 'none',
      stroke: paper.edge,
      'stroke-width': 2.4,
      'stroke-linecap': 'round',
    }),
    path('M36 16C37 10 48 10 49 16', {
      fill: 'none',
      stroke: paper.edge,
      'stroke-width': 2,
      'stroke-linecap': 'round',
    }),
    path(sleeve, { fill: 'url(#cuff)' }),
    path('M31 109H103', { fill: 'none', stroke: 'url(#gold-fade)', 'stroke-width': 3 }),
  ]),
});
