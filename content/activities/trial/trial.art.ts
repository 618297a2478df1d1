import { linear, radial } from '../../art/draw/paints';
import { circle, draw, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const [CENTER, RADIUS] = [160, 140];
const PHASES = 8;

const seas = [
  [130, 110, 34],
  [190, 150, 26],
  [120, 190, 20],
  [205, 95, 14],
  [165, 225, 16],
] as const;

/** The whole face as a path. */
const DISC = `M${CENTER - RADIUS} ${CENTER}a${RADIUS} ${RADIUS} 0 1 0 ${2 * RADIUS} 0a${RADIUS} ${RADIUS} 0 1 0 ${-2 * RADIUS} 0Z`;

/** The waxing moon: its shadow withdraws from the right limb until it is full. */
function moon(phase: number) {
  const lit = phase / PHASES;
  const [top, foot] = [CENTER - RADIUS, CENTER + RADIUS];
  const terminator = `A${Math.max(1, Math.abs(1 - 2 * lit) * RADIUS)} ${RADIUS} 0 0 ${lit > 0.5 ? 1 : 0} ${CENTER} ${top}`;
  const shadow = `M${CENTER} ${top}A${RADIUS} ${RADIUS} 0 0 0 ${CENTER} ${foot}${terminator}Z`;
  const paints =
    radial('halo', [
      [0.8, '#fff2cc', 0.1 + lit * 0.4],
      [1, '#fff2cc', 0],
    ]) +
    linear('lit', [
      [0, '#fffaea'],
      [1, '#e9d6a0'],
    ]);
  return draw(320, 320, [
    `<defs>${paints}</defs>`,
    circle(CENTER, CENTER, 159, { fill: 'url(#halo)' }),
    circle(CENTER, CENTER, RADIUS, { fill: 'url(#lit)' }),
    ...seas.map(([x, y, r]) => circle(x, y, r, { fill: '#d9c48c', opacity: 0.55 })),
    phase < PHASES ? path(phase ? shadow : DISC, { fill: '#20264a' }) : '',
    circle(CENTER, CENTER, RADIUS, { fill: 'none', stroke: '#8f93c4', 'stroke-width': 1.5 }),
  ]);
}

export default [
  backdrop('trial', { color: '#4b4a8c', ground: '#3a5f68', light: '#f6ecc8', setting: 'court' }),
  ...Array.from({ length: PHASES + 1 }, (_, phase) => picture(`sprite/trial/moon-${phase}`, moon(phase), 1)),
];
