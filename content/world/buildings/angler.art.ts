import { linear, radial } from '../../art/draw/paints';
import { circle, draw, element, group, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

const DARK = '#0b1a24';
const RIM = '#ffe2a8';

const paints = `<defs>${linear('hull', [
  [0, '#24424f'],
  [1, DARK],
])}${linear('straw', [
  [0, '#5d6f5e'],
  [0.55, '#24403f'],
  [1, '#0f2229'],
])}${radial('lamp', [
  [0, '#fff2c8', 0.95],
  [0.3, '#ffcf7a', 0.5],
  [1, '#ffb85a', 0],
])}</defs>`;

const rim = (d: string, width = 2.5, opacity = 0.9) =>
  path(d, { fill: 'none', stroke: RIM, 'stroke-width': width, 'stroke-linecap': 'round', opacity });

/** Straws of the cape, row over row. */
const straws = [118, 146, 174].map((y, row) =>
  Array.from({ length: 9 + row * 2 }, (_, at) => {
    const part = at / (8 + row * 2) - 0.5;
    const x = 196 + part * (54 + row * 18);
    return `M${x.toFixed(1)} ${y}l${(part * 8).toFixed(1)} 26`;
  }).join(''),
);

/** An angler in a straw cape and a wide hat, on a boat with a lamp at its stern. He looks to the right. */
const angler = draw(420, 270, [
  paints,
  circle(66, 106, 64, { fill: 'url(#lamp)' }),
  path('M66 178V84Q66 74 78 74', { fill: 'none', stroke: DARK, 'stroke-width': 5 }),
  element('ellipse', { cx: 66, cy: 106, rx: 13, ry: 17, fill: '#ffe6a8' }),
  path('M54 90H78M54 122H78', { fill: 'none', stroke: DARK, 'stroke-width': 4 }),
  path('M150 208C146 166 152 122 180 104H216C246 122 254 166 252 208Z', { fill: 'url(#straw)' }),
  ...straws.map((d) => path(d, { fill: 'none', stroke: '#a7b89a', opacity: 0.35, 'stroke-width': 2 })),
  rim('M216 104C246 122 254 166 252 204'),
  path('M222 146C244 150 262 152 282 148L284 162C262 172 238 170 222 168Z', { fill: '#1b343c' }),
  rim('M228 147C246 151 264 152 282 148', 2),
  path('M116 112C150 92 176 62 196 42C216 62 250 92 286 112C236 130 166 130 116 112Z', { fill: 'url(#straw)' }),
  path('M196 44L156 118M196 44L180 122M196 44L206 123M196 44L234 120', {
    fill: 'none',
    stroke: '#a7b89a',
    opacity: 0.3,
    'stroke-width': 2,
  }),
  rim('M196 42C216 62 250 92 286 112C264 119 240 123 214 125'),
  path('M12 176C60 200 112 206 196 206C284 206 350 196 408 164C394 220 340 246 262 250H142C78 246 30 224 12 176Z', { fill: 'url(#hull)' }),
  rim('M12 176C60 200 112 206 196 206C284 206 350 196 408 164'),
  path('M60 216C130 232 280 232 352 208', { fill: 'none', stroke: RIM, opacity: 0.25, 'stroke-width': 2 }),
]); // prettier-ignore

const rod = draw(320, 240, [
  path('M6 234L14 226Q190 96 314 6Q186 110 18 238Z', { fill: '#d9b878' }),
  group(
    { fill: 'none', stroke: '#6b4a24', 'stroke-width': 3 },
    path('M56 192l8 9M104 154l7 9M152 117l6 8M204 78l5 7', {}),
  ),
]);

const ring = draw(200, 60, [
  element('ellipse', { cx: 100, cy: 30, rx: 96, ry: 26, fill: 'none', stroke: '#eafaff', 'stroke-width': 3 }),
]);

export default [
  picture('sprite/fishing/angler', angler, 1.5),
  picture('sprite/fishing/rod', rod, 1.5),
  picture('sprite/fishing/ring', ring, 1.5),
];
