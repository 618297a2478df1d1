import { linear, mix } from '../../../art/draw/paints';
import { box, draw, element, path } from '../../../art/draw/shapes';
import { backdrop } from '../../../art/scenes/screenArt';
import { atlas } from '../../../art/source';

/** The stones of the outer, the middle and the inner ring. */
const tones = ['#8fb0a8', '#b99f76', '#a78bc0'];

/** A floating stone from above, with its thick edge below. */
const stone = (color: string) =>
  draw(104, 104, [
    `<defs>${linear('top', [[0, mix(color, '#ffffff', 0.45)], [1, color]])}${linear('edge', [[0, mix(color, '#1a2622', 0.45)], [1, mix(color, '#1a2622', 0.75)]])}</defs>`,
    box(5, 14, 94, 88, 22, { fill: 'url(#edge)' }),
    box(5, 4, 94, 86, 22, { fill: 'url(#top)' }),
    box(11, 10, 82, 74, 17, { fill: 'none', stroke: '#ffffff', 'stroke-width': 2, opacity: 0.35 }),
    path('M24 62Q40 52 52 60T80 54M30 30Q44 24 58 30', { fill: 'none', stroke: '#1a2622', 'stroke-width': 2, opacity: 0.25 }),
  ]); // prettier-ignore

/** A large stone of the outer ring with a hollow for a list. It stretches between its corners. */
const slab = draw(120, 140, [
  `<defs>${linear('rock', [[0, mix(tones[0]!, '#ffffff', 0.3)], [1, mix(tones[0]!, '#1a2622', 0.2)]])}</defs>`,
  box(0, 6, 120, 134, 30, { fill: mix(tones[0]!, '#1a2622', 0.62) }),
  box(0, 0, 120, 126, 30, { fill: 'url(#rock)' }),
  box(4, 4, 112, 118, 26, { fill: 'none', stroke: '#ffffff', 'stroke-width': 2, opacity: 0.4 }),
  box(12, 12, 96, 102, 18, { fill: '#1a2a2a' }),
  box(12, 12, 96, 102, 18, { fill: 'none', stroke: '#0e1818', 'stroke-width': 2, opacity: 0.7 }),
], [34, 34, 46, 34]); // prettier-ignore

/** It points to the ring above it, and is turned by the side on which it lies. */
const arrow = draw(60, 60, [
  path('M30 50L8 26H21V10H39V26H52Z', { fill: '#f6e6bd', stroke: '#7a5c2c', 'stroke-width': 3, 'stroke-linejoin': 'round' }),
]); // prettier-ignore

/** The gate to the next floor. */
const gate = draw(300, 340, [
  `<defs>${linear('light', [[0, '#fffbe0'], [1, '#8fd0e6', 0.5]])}${linear('post', [[0, '#e3c98c'], [1, '#7a5c2c']])}</defs>`,
  path('M62 330V150Q150 40 238 150V330Z', { fill: 'url(#light)' }),
  element('circle', { cx: 150, cy: 210, r: 44, fill: '#ffffff', opacity: 0.6 }),
  box(44, 120, 26, 214, 6, { fill: 'url(#post)' }),
  box(230, 120, 26, 214, 6, { fill: 'url(#post)' }),
  path('M10 108Q150 60 290 108L276 78Q150 34 24 78Z', { fill: 'url(#post)' }),
  box(50, 126, 200, 16, 4, { fill: '#b78f4c' }),
]); // prettier-ignore

export default [
  backdrop('diceClouds', { color: '#7fa8b8', ground: '#4f6a4a', light: '#fffbe0', setting: 'clouds' }),
  atlas('dice', {
    ...Object.fromEntries(tones.map((color, index) => [`stone${index}`, stone(color)])),
    slab,
    arrow,
    gate,
  }),
];
