import { linear, mix, radial } from '../../art/draw/paints';
import { circle, draw, element, icon, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

const DAWN = '#fff0d8';

/** A rock that floats in the clouds, with moss on its flat top. */
const isle = (moss: string, rock: string) => [
  `<defs>${linear('rock', [[0, mix(rock, '#ffffff', 0.18)], [0.5, rock], [1, '#1a1220']])}${linear('moss', [[0, mix(moss, DAWN, 0.5)], [1, moss]])}</defs>`,
  path('M14 40Q30 74 62 82L78 112L104 104L126 148L150 108L176 114L188 84Q222 74 238 40Z', { fill: 'url(#rock)' }),
  path('M62 82L78 112L104 104L96 70ZM150 108L176 114L188 84L160 74Z', { fill: '#120c18', opacity: 0.25 }),
  element('ellipse', { cx: 126, cy: 40, rx: 114, ry: 24, fill: 'url(#moss)' }),
  path('M14 40Q20 64 126 64Q232 64 238 40', { fill: 'none', stroke: DAWN, 'stroke-width': 2.5, opacity: 0.8 }),
]; // prettier-ignore

/** A dark thing with a lit rim, in the light that burns behind it. */
const thing = (silhouette: string, light: string) =>
  draw(190, 190, [
    `<defs>${radial('light', [
      [0, '#ffffff', 0.95],
      [0.4, light, 0.7],
      [1, light, 0],
    ])}</defs>`,
    circle(95, 95, 94, { fill: 'url(#light)' }),
    icon(silhouette, 95, 95, 140, DAWN, { stroke: DAWN, 'stroke-width': 14, 'stroke-linejoin': 'round' }),
    icon(silhouette, 95, 95, 140, '#2b2030'),
  ]);

/** A porcelain cup, with or without tea. */
const cup = (isFull: boolean) =>
  draw(90, 72, [
    `<defs>${linear('glaze', [[0, '#f4fbf6'], [1, '#8fb8b4']])}</defs>`,
    ...(isFull ? [path('M34 18Q26 10 34 2M48 16Q40 8 48 0M60 18Q52 10 60 2', { fill: 'none', stroke: '#ffffff', 'stroke-width': 3, opacity: 0.7 })] : []),
    path('M8 26H82Q80 58 56 62L58 70H32L34 62Q10 58 8 26Z', { fill: 'url(#glaze)', stroke: '#4f7f84', 'stroke-width': 2 }),
    element('ellipse', { cx: 45, cy: 26, rx: 37, ry: 9, fill: isFull ? '#c88a3a' : '#cfe4de', stroke: '#4f7f84', 'stroke-width': 2 }),
    path('M20 40Q45 52 70 40', { fill: 'none', stroke: '#4f8fa8', 'stroke-width': 3, opacity: 0.6 }),
  ]); // prettier-ignore

export default [
  backdrop('guestGate', { color: '#5fa3a8', ground: '#7a3f64', light: DAWN, setting: 'clouds' }),
  backdrop('guestTea', { color: '#8a7fb0', ground: '#3f6a5a', light: '#fff4e0', setting: 'clouds' }),
  backdrop('guestGifts', { color: '#3f4f9a', ground: '#7a5a3a', light: '#ffe6b0', setting: 'peaks' }),
  backdrop('guestStorm', { color: '#5a3f5a', ground: '#2f5a44', light: '#c8ffb0', setting: 'chasm' }),
  backdrop('guestTower', { color: '#4a6f9a', ground: '#6a3a4f', light: '#ffd8b8', setting: 'clouds' }),
  backdrop('guestMarket', { color: '#2f7a94', ground: '#5a3f7a', light: '#d8fff8', setting: 'lake' }),
  atlas('crossover', {
    isle: draw(252, 150, isle('#5f9a7a', '#6a4a62')),
    'isle-dark': draw(252, 150, isle('#4a4f5a', '#3f3844')),
    tower: thing('evil-tower', '#ffb08a'),
    pass: thing('scroll-unfurled', '#ffe08a'),
    letter: thing('quill-ink', '#a8f0e0'),
    'cup-full': cup(true),
    'cup-empty': cup(false),
  }),
];
