/** The building blocks of landscapes: skies, mountains that fade into mist, and the moon. */
import { blur, mix } from '../draw/paints';
import { box, circle, draw, element, group, icon, path } from '../draw/shapes';
import { randomFrom } from '../random';
import type { Drawing } from '../source';
import { ridgePath, ridgeProfile, type RidgeShape } from './ridge';

export const sky = (...colours: string[]) =>
  draw(
    8,
    512,
    [
      `<defs><linearGradient id="sky" x2="0" y2="1">${colours.map((colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient></defs>`,
      box(0, 0, 8, 512, 0, { fill: 'url(#sky)' }),
    ],
    [0, 3, 0, 3],
  );

export interface Ridge extends RidgeShape {
  top: string;
  foot: string;
  /** The strength of the moonlight on the crest. */
  shine: number;
  /** Groves of small pines along the outline. */
  groves?: number;
  /** Where a tower stands, in parts of the width: on the nearest summit. */
  tower?: number;
}

const pine = (x: number, y: number, tall: number) =>
  [0, 1, 2]
    .map(
      (tier) =>
        `M${x - tall * (0.13 + tier * 0.08)} ${y - tall * (0.6 - tier * 0.27)}L${x} ${y - tall * (1 - tier * 0.26)}L${x + tall * (0.13 + tier * 0.08)} ${y - tall * (0.6 - tier * 0.27)}Z`,
    )
    .join('') + `M${x - 0.7} ${y + 2}V${y - tall * 0.3}H${x + 0.7}V${y + 2}Z`;

const summit = (profile: number[], near: number) => {
  const places = Array.from({ length: 161 }, (_, step) => near + step - 80).filter((x) => profile[x] !== undefined);
  return places.reduce((best, x) => (profile[x] > profile[best] ? x : best), near);
};

/** A ridge that is darkest along its crest and fades out into the mist. */
export function ridge({ top, foot, shine, groves = 0, tower, ...shape }: Ridge): Drawing {
  const { width, height, seed } = shape;
  const profile = ridgeProfile(shape);
  const outline = ridgePath(profile, height);
  const crest = outline.slice(outline.indexOf('L') + 1, outline.lastIndexOf('V'));
  const random = randomFrom(seed + 99);
  const wood = Array.from({ length: groves }, () => {
    const middle = 60 + random() * (width - 120);
    return Array.from({ length: 3 + Math.floor(random() * 6) }, () => {
      const x = Math.round(middle + (random() + random() - 1) * 44);
      return pine(x, height - profile[x] + 2, 7 + random() * 11);
    }).join('');
  }).join('');
  const towerAt = summit(profile, Math.round(width * (tower ?? 0)));
  return draw(width, height, [
    `<defs><linearGradient id="rock" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${height}"><stop stop-color="${top}"/><stop offset=".4" stop-color="${mix(top, foot, 0.45)}" stop-opacity=".97"/>` +
      `<stop offset=".78" stop-color="${foot}" stop-opacity=".55"/><stop offset="1" stop-color="${foot}" stop-opacity="0"/></linearGradient>` +
      `<linearGradient id="rim" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${height * 0.6}"><stop stop-color="#f3e3b4" stop-opacity="${shine}"/><stop offset="1" stop-color="#cfe0d6" stop-opacity="0"/></linearGradient></defs>`,
    tower ? icon('pagoda', towerAt, height - profile[towerAt] - 17, 42, top) : '',
    path(outline, { fill: 'url(#rock)' }),
    path(`M${crest}`, { fill: 'none', stroke: 'url(#rim)', 'stroke-width': 2.2, 'stroke-linejoin': 'round' }),
    wood && path(wood, { fill: top }),
  ]);
}

/** A bank of mist that tiles seamlessly. */
export function mist(width: number, height: number, seed: number): Drawing {
  const random = randomFrom(seed);
  const banks = Array.from({ length: 26 }, () => {
    const [x, rx, ry] = [random() * width, width * (0.1 + random() * 0.16), height * (0.12 + random() * 0.22)];
    const y = ry + random() * (height - ry * 2);
    const opacity = 0.25 + random() * 0.35;
    return [x - width, x, x + width]
      .map((cx) => element('ellipse', { cx, cy: y, rx, ry, fill: 'url(#puff)', opacity }))
      .join('');
  }).join('');
  return draw(width, height, [
    '<defs><radialGradient id="puff"><stop stop-color="#cfe0d6" stop-opacity=".8"/><stop offset=".5" stop-color="#cfe0d6" stop-opacity=".32"/><stop offset="1" stop-color="#cfe0d6" stop-opacity="0"/></radialGradient></defs>',
    banks,
  ]);
}

export const moon = draw(200, 200, [
  `<defs>${blur('sea', 5)}<radialGradient id="moon" cx=".42" cy=".38" r=".68"><stop stop-color="#fffbe9"/><stop offset=".7" stop-color="#f3e3b4"/><stop offset="1" stop-color="#d8c083"/></radialGradient><clipPath id="disc"><circle cx="100" cy="100" r="97"/></clipPath></defs>`,
  circle(100, 100, 97, { fill: 'url(#moon)' }),
  group(
    { 'clip-path': 'url(#disc)', filter: 'url(#sea)', opacity: 0.16 },
    [
      [72, 70, 26, 17],
      [118, 58, 15, 10],
      [126, 104, 28, 21],
      [80, 128, 20, 13],
      [146, 140, 14, 10],
      [54, 104, 9, 12],
    ]
      .map(([cx, cy, rx, ry]) => element('ellipse', { cx, cy, rx, ry, fill: '#8a6d3a' }))
      .join(''),
  ),
]);

export const halo = draw(480, 480, [
  '<defs><radialGradient id="halo"><stop stop-color="#f7e8bb" stop-opacity=".62"/><stop offset=".25" stop-color="#ecdca9" stop-opacity=".34"/><stop offset=".55" stop-color="#cbd3a8" stop-opacity=".12"/><stop offset="1" stop-color="#a9c3b6" stop-opacity="0"/></radialGradient></defs>',
  circle(240, 240, 240, { fill: 'url(#halo)' }),
]);

/** A smaller drawing placed inside a larger one; its definitions get names of their own. */
export function placed(
  drawing: Drawing,
  name: string,
  x: number,
  y: number,
  width: number,
  height: number,
  opacity = 1,
): string {
  const svg = drawing.svg.replace(/id="([\w-]+)"/g, `id="${name}-$1"`).replace(/url\(#([\w-]+)\)/g, `url(#${name}-$1)`);
  return group(
    {
      transform: `translate(${x} ${y}) scale(${width / drawing.width} ${height / drawing.height})`,
      opacity: opacity === 1 ? undefined : opacity,
    },
    svg,
  );
}
