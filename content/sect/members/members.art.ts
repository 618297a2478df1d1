import { linear } from '../../art/draw/paints';
import { box, draw, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const LIGHT = '#ffe2a8';
const MIDDLE = 340;

/** A storey: a wall below a roof whose eaves turn up. */
function storey(top: number, roof: number, wall: number, ridge: number, eaves: number): string {
  const low = top + roof;
  const slope = (way: number) =>
    `Q${MIDDLE + way * (ridge + (eaves - ridge) * 0.4)} ${low - 4} ${MIDDLE + way * eaves} ${low - 14}`;
  return [
    box(MIDDLE - ridge * 1.22, low - 4, ridge * 2.44, wall + 6, 0, { fill: 'url(#wall)' }),
    path(`M${MIDDLE - ridge * 1.22} ${low + wall}H${MIDDLE + ridge * 1.22}`, {
      stroke: LIGHT,
      'stroke-width': 2,
      opacity: 0.35,
    }),
    path(
      `M${MIDDLE - ridge} ${top}H${MIDDLE + ridge}${slope(1)}L${MIDDLE + eaves * 0.96} ${low + 4}H${MIDDLE - eaves * 0.96}L${MIDDLE - eaves} ${low - 14}${slope(-1).replace(/^Q(\S+ \S+) .*$/, 'Q$1')} ${MIDDLE - ridge} ${top}Z`,
      { fill: 'url(#roof)', stroke: LIGHT, 'stroke-width': 1.5 },
    ),
  ].join('');
}

const hall = draw(680, 260, [
  `<defs>${linear('roof', [[0, '#3d4c5c'], [1, '#1b242d']])}${linear('wall', [[0, '#241a17'], [1, '#4a3327']])}</defs>`, // prettier-ignore
  storey(142, 38, 62, 230, 330),
  storey(70, 34, 40, 152, 222),
  storey(6, 30, 36, 84, 136),
  box(40, 240, 600, 14, 3, { fill: '#2b2624', stroke: LIGHT, 'stroke-width': 1, opacity: 0.9 }),
]); // prettier-ignore

export default [
  backdrop('sectHall', { color: '#4a6a94', ground: '#6a4a38', light: LIGHT, setting: 'court' }),
  picture('sprite/sect/hall', hall, 1.5),
];
