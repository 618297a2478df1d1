import { linear, mix, radial } from '../../art/draw/paints';
import { circle, draw, element, group, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { picture } from '../../art/source';

const [WIDTH, HEIGHT] = [600, 620];

/** A cloud of leaves, lit from above: each layer is paler, smaller and higher than the one below it. */
function crown(seed: number, x: number, y: number, reach: number): string {
  const random = randomFrom(seed);
  return [0, 1, 2, 3, 4]
    .flatMap((level) =>
      Array.from({ length: 22 - level * 2 }, () => {
        const [turn, way] = [random() * Math.PI * 2, reach * Math.sqrt(random()) * (1 - level * 0.08)];
        return circle(
          x + Math.cos(turn) * way * 1.3,
          y + Math.sin(turn) * way * 0.62 - level * 9,
          (34 - level * 5) * (0.7 + random() * 0.6),
          { fill: mix('#14463f', '#9fe8c4', level * 0.19 + random() * 0.1) },
        );
      }),
    )
    .join('');
}

const TRUNK =
  'M212 612C252 572 262 520 254 452C246 392 196 356 128 330C190 332 236 346 264 368C262 320 246 272 214 232' +
  'C260 262 288 304 298 352C304 290 306 232 298 176C322 226 330 288 324 350C340 304 368 268 412 240' +
  'C380 284 364 326 360 370C396 346 436 336 480 336C420 360 372 398 362 456C352 520 362 572 398 612' +
  'C372 600 350 604 336 618C318 602 298 602 282 618C264 604 240 600 212 612Z';

/** A tree of jade on its mound. */
const tree = draw(WIDTH, HEIGHT, [
  `<defs>${linear('jadeBark', [
    [0, '#8fe6c4'],
    [0.5, '#3a8f7c'],
    [1, '#133f40'],
  ])}${radial('halo', [
    [0, '#e8ffd0', 0.5],
    [0.5, '#a8f0b8', 0.2],
    [1, '#a8f0b8', 0],
  ])}</defs>`,
  circle(300, 250, 296, { fill: 'url(#halo)' }),
  element('ellipse', { cx: 305, cy: 604, rx: 190, ry: 16, fill: '#06201d', opacity: 0.7 }),
  crown(21, 300, 170, 150),
  crown(4, 160, 270, 96),
  crown(9, 446, 270, 96),
  group(
    { transform: 'translate(84 0) scale(.72 1)' },
    path(TRUNK, { fill: 'url(#jadeBark)', stroke: '#d8ffe6', 'stroke-width': 2 }),
    path('M284 596C300 540 294 480 286 440M342 598C330 546 332 500 342 452M308 420C304 380 308 340 304 300', {
      fill: 'none',
      stroke: '#0f3a38',
      opacity: 0.55,
      'stroke-width': 3,
    }),
  ),
  crown(14, 128, 318, 62),
  crown(17, 478, 322, 62),
  crown(25, 214, 222, 66),
  crown(28, 404, 226, 66),
  crown(31, 304, 168, 72),
]);

/** Its fruit: an old coin with a square hole, on a stalk with a leaf. */
const fruit = draw(60, 72, [
  `<defs>${linear('coin', [
    [0, '#fff6cf'],
    [0.45, '#f0c25a'],
    [1, '#a8691f'],
  ])}</defs>`,
  path('M30 20C30 12 32 6 36 2', { fill: 'none', stroke: '#2a6a58', 'stroke-width': 3 }),
  path('M33 10C44 0 56 4 58 12C48 18 38 16 33 10Z', { fill: '#9be8bf' }),
  path('M30 16a26 26 0 1 0 .1 0ZM22 34h16v16H22Z', { fill: 'url(#coin)', 'fill-rule': 'evenodd', stroke: '#7a4a16', 'stroke-width': 1.5 }),
  circle(30, 42, 21.5, { fill: 'none', stroke: '#8a5a1e', opacity: 0.6, 'stroke-width': 1.5 }),
]); // prettier-ignore

export default [picture('sprite/welfare/moneyTree', tree, 1.5), picture('sprite/welfare/moneyFruit', fruit, 2)];
