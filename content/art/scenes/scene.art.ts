/** Layers of the backdrops: skies, the moon, ridges that fade into mist, the battle's ground. `scenes.ts` puts them together. */
import { blur, mix } from '../draw/paints';
import { gold, night } from '../draw/palette';
import { box, circle, draw, element, group, icon, path } from '../draw/shapes';
import { atlas, type Drawing } from '../source';
import { randomFrom, ridgePath, ridgeProfile, type RidgeShape } from './ridge';

const sky = (...colours: string[]) =>
  draw(8, 512, [
    `<defs><linearGradient id="sky" x2="0" y2="1">${colours.map((colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient></defs>`,
    box(0, 0, 8, 512, 0, { fill: 'url(#sky)' }),
  ], [0, 3, 0, 3]);

interface Ridge extends RidgeShape {
  top: string;
  foot: string;
  /** The moon catches the crest. */
  shine: number;
  /** Groves of small pines along the outline. */
  groves?: number;
  /** Where a tower stands, in parts of the width: on the nearest summit. */
  tower?: number;
}

const pine = (x: number, y: number, tall: number) =>
  [0, 1, 2].map((tier) => `M${x - tall * (0.13 + tier * 0.08)} ${y - tall * (0.6 - tier * 0.27)}L${x} ${y - tall * (1 - tier * 0.26)}L${x + tall * (0.13 + tier * 0.08)} ${y - tall * (0.6 - tier * 0.27)}Z`).join('') +
  `M${x - 0.7} ${y + 2}V${y - tall * 0.3}H${x + 0.7}V${y + 2}Z`;

const summit = (profile: number[], near: number) => {
  const places = Array.from({ length: 161 }, (_, step) => near + step - 80).filter((x) => profile[x] !== undefined);
  return places.reduce((best, x) => (profile[x] > profile[best] ? x : best), near);
};

/** Darkest along the crest, gone where the mist begins. */
function ridge({ top, foot, shine, groves = 0, tower, ...shape }: Ridge): Drawing {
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

/** A bank of mist that joins up with itself. */
function mist(width: number, height: number, seed: number): Drawing {
  const random = randomFrom(seed);
  const banks = Array.from({ length: 26 }, () => {
    const [x, rx, ry] = [random() * width, width * (0.1 + random() * 0.16), height * (0.12 + random() * 0.22)];
    const y = ry + random() * (height - ry * 2);
    return [x - width, x, x + width].map((cx) => element('ellipse', { cx, cy: y, rx, ry, fill: 'url(#puff)', opacity: 0.25 + random() * 0.35 })).join('');
  }).join('');
  return draw(width, height, [
    '<defs><radialGradient id="puff"><stop stop-color="#cfe0d6" stop-opacity=".8"/><stop offset=".5" stop-color="#cfe0d6" stop-opacity=".32"/><stop offset="1" stop-color="#cfe0d6" stop-opacity="0"/></radialGradient></defs>',
    banks,
  ]);
}

const moon = draw(200, 200, [
  `<defs>${blur('sea', 5)}<radialGradient id="moon" cx=".42" cy=".38" r=".68"><stop stop-color="#fffbe9"/><stop offset=".7" stop-color="#f3e3b4"/><stop offset="1" stop-color="#d8c083"/></radialGradient><clipPath id="disc"><circle cx="100" cy="100" r="97"/></clipPath></defs>`,
  circle(100, 100, 97, { fill: 'url(#moon)' }),
  group(
    { 'clip-path': 'url(#disc)', filter: 'url(#sea)', opacity: 0.16 },
    [[72, 70, 26, 17], [118, 58, 15, 10], [126, 104, 28, 21], [80, 128, 20, 13], [146, 140, 14, 10], [54, 104, 9, 12]].map(([cx, cy, rx, ry]) => element('ellipse', { cx, cy, rx, ry, fill: '#8a6d3a' })).join(''),
  ),
]);

const halo = draw(480, 480, [
  '<defs><radialGradient id="halo"><stop stop-color="#f7e8bb" stop-opacity=".62"/><stop offset=".25" stop-color="#ecdca9" stop-opacity=".34"/><stop offset=".55" stop-color="#cbd3a8" stop-opacity=".12"/><stop offset="1" stop-color="#a9c3b6" stop-opacity="0"/></radialGradient></defs>',
  circle(240, 240, 240, { fill: 'url(#halo)' }),
]);

/** A ring of signs in the ground, seen from the side: where a side of a battle stands. */
const array = draw(640, 220, [
  '<defs><radialGradient id="ground"><stop stop-color="#8fc0aa" stop-opacity=".34"/><stop offset=".7" stop-color="#3f6a5c" stop-opacity=".16"/><stop offset="1" stop-color="#3f6a5c" stop-opacity="0"/></radialGradient></defs>',
  group(
    { transform: 'translate(320 110) scale(1 .34)' },
    circle(0, 0, 318, { fill: 'url(#ground)' }),
    [[296, 2.5, 0.5], [284, 1, 0.4], [206, 1.4, 0.4], [118, 2, 0.45], [110, 1, 0.3]].map(([radius, width, opacity]) => circle(0, 0, radius, { fill: 'none', stroke: gold.main, 'stroke-width': width, opacity })).join(''),
    Array.from({ length: 8 }, (_, sign) =>
      group(
        { transform: `rotate(${sign * 45})`, opacity: 0.42 },
        [0, 1, 2].map((row) => {
          const y = -262 + row * 17;
          return (sign >> row) & 1 ? box(-36, y, 72, 8, 0, { fill: gold.main }) : box(-36, y, 31, 8, 0, { fill: gold.main }) + box(5, y, 31, 8, 0, { fill: gold.main });
        }).join(''),
      ),
    ).join(''),
    icon('yin-yang', 0, 0, 190, gold.main, { opacity: 0.2 }),
  ),
]);

const fade = (colour: string, down: boolean) =>
  draw(8, 256, [`<defs><linearGradient id="fade" x2="0" y2="1"><stop stop-color="${colour}" stop-opacity="${down ? 1 : 0}"/><stop offset=".5" stop-color="${colour}" stop-opacity=".42"/><stop offset="1" stop-color="${colour}" stop-opacity="${down ? 0 : 1}"/></linearGradient></defs>`, box(0, 0, 8, 256, 0, { fill: 'url(#fade)' })], [0, 3, 0, 3]);

export default atlas(
  'scene',
  {
    'sky-night': sky('#0c1614', '#16302b', '#2f5950', '#5f8677', '#3a5f55', '#16241f'),
    'sky-deep': sky('#0d1513', '#14201d', '#1b2f2a', '#14201d', '#0d1513'),
    'sky-battle': sky('#0a1110', '#152521', '#31544b', '#1c332d', '#0f1a17'),
    'sky-dusk': sky('#141a26', '#33304a', '#7b5560', '#c78f6a', '#5a4a4c', '#1c1f22'),
    'sky-fire': sky('#120c0d', '#34191a', '#74332a', '#a8593a', '#4a2620', '#170f0e'),
    moon,
    halo,
    'ridge-far': ridge({ width: 1440, height: 380, peaks: 6, steepness: 1.7, rough: 1.6, seed: 11, top: '#648f81', foot: '#86ab9d', shine: 0.2 }),
    'ridge-middle': ridge({ width: 1440, height: 400, peaks: 5, steepness: 1.5, rough: 2.2, seed: 23, top: '#38625a', foot: '#5f887a', shine: 0.18 }),
    'ridge-near': ridge({ width: 1440, height: 380, peaks: 4, steepness: 1.25, rough: 2.8, seed: 34, top: '#1d3831', foot: '#3f655a', shine: 0.14, groves: 14, tower: 0.63 }),
    'ridge-front': ridge({ width: 1440, height: 300, peaks: 3, steepness: 1, rough: 3, seed: 58, top: '#0e1a17', foot: '#16302a', shine: 0.08, groves: 22 }),
    mist: mist(1440, 240, 3),
    array,
    'fade-top': fade(night.deep, true),
    'fade-foot': fade(night.deep, false),
    watermark: draw(480, 480, [circle(240, 240, 236, { fill: 'none', stroke: '#a9c3b6', 'stroke-width': 14 }), icon('mountains', 240, 240, 420, '#a9c3b6')]),
  },
  1,
);
