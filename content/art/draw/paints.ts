/** Gradients that drawings use by name: `fill="url(#gold)"`. */
import { cinnabar, gold, jade, night, paper, qualities } from './palette';

type Stop = [offset: number, colour: string, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map(
      ([offset, colour, opacity = 1]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** A linear gradient from top to bottom, or along a vector given in fractions of the shape. */
export const linear = (id: string, list: Stop[], [x1, y1, x2, y2] = [0, 0, 0, 1]) =>
  `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops(list)}</linearGradient>`;

/** A radial gradient, with centre and radius in fractions of the shape. */
export const radial = (id: string, list: Stop[], [cx, cy, r] = [0.5, 0.5, 0.5]) =>
  `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stops(list)}</radialGradient>`;

export const blur = (id: string, deviation: number) =>
  `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`;

const shared: Record<string, string> = {
  gold: linear('gold', [
    [0, gold.light],
    [0.35, gold.main],
    [1, gold.dark],
  ]),
  'gold-line': linear('gold-line', [
    [0, gold.light],
    [0.5, gold.main],
    [1, gold.dark],
  ]),
  'gold-fade': linear(
    'gold-fade',
    [
      [0, gold.main, 0],
      [0.5, gold.main],
      [1, gold.main, 0],
    ],
    [0, 0, 1, 0],
  ),
  jade: linear('jade', [
    [0, '#548774'],
    [0.4, jade.main],
    [1, jade.dark],
  ]),
  plain: linear('plain', [
    [0, '#2b443c'],
    [1, '#1b2b26'],
  ]),
  red: linear('red', [
    [0, '#dd7362'],
    [0.4, '#b9483a'],
    [1, cinnabar.dark],
  ]),
  grey: linear('grey', [
    [0, '#66756e'],
    [1, '#46534d'],
  ]),
  paper: linear('paper', [
    [0, paper.light],
    [1, paper.main],
  ]),
  night: linear('night', [
    [0, night.shade],
    [1, night.ink],
  ]),
  emblem: linear('emblem', [
    [0, '#fbf4de'],
    [0.55, '#efe2bd'],
    [1, '#d3bd88'],
  ]),
};
qualities.forEach((colour, index) => {
  shared[`ground-${index}`] = radial(
    `ground-${index}`,
    [
      [0, mix(colour, night.ink, 0.42)],
      [0.6, mix(colour, night.ink, 0.7)],
      [1, mix(colour, night.deep, 0.84)],
    ],
    [0.5, 0.4, 0.75],
  );
  shared[`line-${index}`] = linear(`line-${index}`, [
    [0, mix(colour, '#ffffff', 0.35)],
    [0.5, colour],
    [1, mix(colour, night.deep, 0.3)],
  ]);
});

/** The definitions that a piece of SVG refers to. */
export function paintsOf(svg: string): string {
  const names = new Set(Array.from(svg.matchAll(/url\(#([\w-]+)\)/g), (match) => match[1]));
  const found = [...names].filter((name) => shared[name]).map((name) => shared[name]);
  return found.length ? `<defs>${found.join('')}</defs>` : '';
}

/** Blends two colours. `share` is the fraction of the second. */
export function mix(from: string, to: string, share: number): string {
  const channel = (colour: string, at: number) => parseInt(colour.slice(at, at + 2), 16);
  const byte = (at: number) => Math.round(channel(from, at) * (1 - share) + channel(to, at) * share);
  return `#${[1, 3, 5].map((at) => byte(at).toString(16).padStart(2, '0')).join('')}`;
}
