/*
 * Draws a single picture on a square of 300 from fixed outlines and three gradients. The order of
 * painting makes the depth: horns, glow, mask and crack come first, and the cloak is laid over
 * them with an opening in its middle.
 */
import { linear, radial } from '../../art/draw/paints';
import { circle, draw, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

const HORN = 'M96 92C60 96 30 74 20 18C48 50 76 58 112 52Z';
/**
 * Two closed outlines in one path: the cloak and, inside it, the opening for the face. Under the
 * even-odd rule the inner one is a hole, whichever way round it is drawn.
 */
const CLOAK =
  'M150 22C206 26 238 76 246 138C254 190 284 232 296 300H4C16 232 46 190 54 138C62 76 94 26 150 22Z' +
  'M150 60C118 62 98 96 100 142C102 190 124 222 150 234C176 222 198 190 200 142C202 96 182 62 150 60Z';
/** A smooth mask without eyes or mouth. */
const MASK = 'M150 74C176 76 190 104 188 142C186 180 170 206 150 216C130 206 114 180 112 142C110 104 124 76 150 74Z';
/**
 * Stroked twice along the same line, 7 wide in dark red and then 2.5 wide in pale yellow, which
 * leaves a dark rim of 2.25 on either side.
 */
const CRACK = 'M156 76L146 104L160 126L142 150L154 174L146 214';

/**
 * Maps each x to 300 - x, so the horn's tip at 20 lands on 280. The transform comes after the
 * spread and would replace one that is passed in.
 */
const mirrored = (d: string, attributes: Record<string, string | number>) =>
  path(d, { ...attributes, transform: 'translate(300 0) scale(-1 1)' });
const horn = { fill: 'url(#cloak)', stroke: '#ff9a6a', 'stroke-width': 2.5 };

/** The faceless god: a blank mask in a horned hood, with fire behind the crack. */
export default picture(
  'sprite/emblem/battlefield3',
  draw(300, 300, [
    `<defs>${linear('cloak', [
      [0, '#3a1620'],
      [0.6, '#1c0c16'],
      [1, '#0a060c'],
    ])}${linear('mask', [
      [0, '#ffe8d0'],
      [0.45, '#c98a78'],
      [1, '#4a1c28'],
    ])}${radial('heat', [
      [0, '#ff8a4a', 0.9],
      [1, '#ff4a2a', 0],
    ])}</defs>`,
    path(HORN, horn),
    mirrored(HORN, horn),
    circle(150, 146, 86, { fill: 'url(#heat)' }),
    path(MASK, { fill: 'url(#mask)' }),
    path(CRACK, { fill: 'none', stroke: '#7a1c1c', 'stroke-width': 7, 'stroke-linejoin': 'round' }),
    path(CRACK, { fill: 'none', stroke: '#fff0b0', 'stroke-width': 2.5, 'stroke-linejoin': 'round' }),
    path(CLOAK, { fill: 'url(#cloak)', 'fill-rule': 'evenodd', stroke: '#ff9a6a', 'stroke-width': 2.5 }),
    path('M100 214C92 244 84 270 80 300M200 214C208 244 216 270 220 300M150 240V300', {
      fill: 'none',
      stroke: '#ff9a6a',
      opacity: 0.35,
      'stroke-width': 2,
    }),
  ]),
  1.5,
);
