/** Envelopes of red silk, tied with a golden seal. The first kind is plain, the second has clouds and a golden rim. */
import { gold } from '../../art/draw/palette';
import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, icon, path, rim } from '../../art/draw/shapes';
import { atlas, type Drawing } from '../../art/source';

const [WIDTH, HEIGHT] = [186, 236];
const [LARGE_WIDTH, LARGE_HEIGHT] = [600, 860];

interface Silk {
  top: string;
  foot: string;
  flap: string;
  line: string;
  sign: string;
}
const silks: Silk[] = [
  { top: '#c6402f', foot: '#8a241c', flap: '#d95440', line: '#e8b07a', sign: 'lotus' },
  { top: '#a82a3a', foot: '#641426', flap: '#c23b48', line: gold.main, sign: 'sea-dragon' },
];

const paints = ({ top, foot, flap }: Silk) =>
  `<defs>${linear('silk', [[0, top], [1, foot]])}${linear('flap', [[0, flap], [1, top]])}` +
  `${radial('glow', [[0, '#ffdc9a', 0.5], [1, '#ffdc9a', 0]])}</defs>`; // prettier-ignore

/** The flap's lower edge, a shallow curve from side to side. */
const flapOf = (width: number, depth: number, radius: number) =>
  `M0 ${radius}Q0 0 ${radius} 0H${width - radius}Q${width} 0 ${width} ${radius}V${depth * 0.45}Q${width / 2} ${depth * 1.55} 0 ${depth * 0.45}Z`;

const shut = (silk: Silk): Drawing =>
  draw(WIDTH, HEIGHT, [
    paints(silk),
    box(0, 0, WIDTH, HEIGHT, 12, { fill: 'url(#silk)' }),
    icon(silk.sign, WIDTH / 2, 168, 120, silk.line, { opacity: 0.12 }),
    path(flapOf(WIDTH, 84, 12), { fill: 'url(#flap)', stroke: silk.line, 'stroke-width': 2 }),
    rim(0, 0, WIDTH, HEIGHT, 12, 2.5, { stroke: silk.line }),
  ]);

/** The flap is up, and the paper inside shows. */
const open = (silk: Silk): Drawing =>
  draw(WIDTH, HEIGHT, [
    paints({ ...silk, top: silk.foot, flap: silk.foot }),
    box(0, 0, WIDTH, HEIGHT, 12, { fill: '#3a1210' }),
    box(14, 10, WIDTH - 28, 90, 6, { fill: '#e6d3ae' }),
    path(`M0 66Q${WIDTH / 2} 122 ${WIDTH} 66V${HEIGHT - 12}Q${WIDTH} ${HEIGHT} ${WIDTH - 12} ${HEIGHT}H12Q0 ${HEIGHT} 0 ${HEIGHT - 12}Z`, { fill: 'url(#silk)', stroke: silk.line, 'stroke-width': 2 }),
    rim(0, 0, WIDTH, HEIGHT, 12, 2.5, { stroke: silk.line, opacity: 0.6 }),
  ]); // prettier-ignore

const large = (silk: Silk): Drawing =>
  draw(LARGE_WIDTH, LARGE_HEIGHT, [
    paints(silk),
    box(0, 0, LARGE_WIDTH, LARGE_HEIGHT, 26, { fill: 'url(#silk)' }),
    icon(silk.sign, LARGE_WIDTH / 2, 610, 440, silk.line, { opacity: 0.08 }),
    path(flapOf(LARGE_WIDTH, 252, 26), { fill: 'url(#flap)', stroke: silk.line, 'stroke-width': 3 }),
    circle(LARGE_WIDTH / 2, 120, 260, { fill: 'url(#glow)' }),
    rim(0, 0, LARGE_WIDTH, LARGE_HEIGHT, 26, 4, { stroke: silk.line }),
  ]);

const seal = (sign: string, isBright: boolean): Drawing =>
  draw(80, 80, [
    circle(40, 40, 38, { fill: isBright ? 'url(#gold)' : '#a9805a' }),
    circle(40, 40, 32, { fill: 'none', stroke: isBright ? gold.light : '#d9bf95', 'stroke-width': 1.6 }),
    icon(sign, 40, 40, 46, isBright ? '#8a241c' : '#55301f'),
  ]);

export default [
  atlas('hongBao', {
    'shut-1': shut(silks[0]!),
    'shut-2': shut(silks[1]!),
    'open-1': open(silks[0]!),
    'open-2': open(silks[1]!),
    'seal-done': seal('check-mark', false),
    'seal-wait': seal('hourglass', false),
    'seal-take': seal('two-coins', true),
    'seal-send': seal('paper-plane', true),
  }),

  atlas('hongBaoLarge', { 'letter-1': large(silks[0]!), 'letter-2': large(silks[1]!) }, 1),
];
