/** The rings behind emblems, and a sample of each setting for the kit's pages. */
import { gold } from '../draw/palette';
import { box, circle, draw, group, path } from '../draw/shapes';
import { picture } from '../source';
import { backdrop, emblem } from './screenArt';

const line = (radius: number, width: number, opacity: number) =>
  circle(0, 0, radius, { fill: 'none', stroke: gold.main, 'stroke-width': width, opacity });

/** Three bars, each whole or broken according to one bit of the index. */
const trigram = (_: unknown, index: number) =>
  group(
    { transform: `rotate(${index * 45})`, fill: gold.main },
    ...[0, 1, 2].map((row) => {
      const y = -187 + row * 7;
      return (index >> row) & 1 ? box(-20, y, 40, 3.5, 0, {}) : box(-20, y, 17, 3.5, 0, {}) + box(3, y, 17, 3.5, 0, {});
    }),
  );

const around = (length: number, d: string, attributes: Record<string, string | number>) =>
  Array.from({ length }, (_, index) => path(d, { transform: `rotate(${(index * 360) / length})`, ...attributes }));

const ring = (...marks: string[]) =>
  draw(400, 400, group({ transform: 'translate(200 200)' }, line(163, 1.2, 0.6), ...marks));

export default [
  picture(
    'sprite/emblem/ring',
    ring(line(197, 2.4, 0.9), line(192, 0.8, 0.6), ...Array.from({ length: 8 }, trigram)),
    1.5,
  ),
  picture(
    'sprite/emblem/ring-petals',
    ring(
      line(170, 2, 0.9),
      ...around(20, 'M-22 -171Q-20 -190 0 -198Q20 -190 22 -171', {
        fill: 'none',
        stroke: gold.main,
        'stroke-width': 2,
      }),
      ...around(20, 'M0 -178l3.5 7l-3.5 5l-3.5 -5Z', { fill: gold.main, opacity: 0.7 }),
    ),
    1.5,
  ),
  picture(
    'sprite/emblem/ring-blades',
    ring(
      line(168, 3, 0.9),
      ...around(12, 'M-7 -169L0 -199L7 -169Z', { fill: gold.main }),
      ...around(24, 'M-2 -169h4v-9h-4Z', { fill: gold.main, opacity: 0.6 }),
    ),
    1.5,
  ),
  picture(
    'sprite/emblem/ring-waves',
    ring(
      ...around(16, 'M-34 -169C-18 -169 -18 -194 3 -194C18 -194 19 -177 8 -177C1 -177 1 -184 6 -186M8 -169H34', {
        fill: 'none',
        stroke: gold.main,
        'stroke-width': 2.4,
      }),
    ),
    1.5,
  ),
  backdrop('samplePeaks', { color: '#8a3f34', light: '#ffcf94', landmark: 'pagoda' }),
  backdrop('sampleLake', { color: '#2f5f86', light: '#dff1ff', setting: 'lake', landmark: 'willow-tree', side: -0.5 }),
  backdrop('sampleClouds', { color: '#63508f', light: '#ffdcd0', setting: 'clouds', landmark: 'temple-gate' }),
  backdrop('sampleHall', { color: '#7a4a2c', light: '#ffd98f', setting: 'hall', landmark: 'bonsai-tree' }),
  backdrop('sampleCave', { color: '#246b62', light: '#c8ffe0', setting: 'cave' }),
  backdrop('sampleFestival', { color: '#8a3f34', light: '#ffcf94', side: 1 }),
  backdrop('sampleCourt', { color: '#4a6a94', ground: '#6a4a38', light: '#ffe2a8', setting: 'court' }),
  backdrop('sampleArena', { color: '#3f4a8a', ground: '#7a4a30', light: '#ffd88a', setting: 'arena' }),
  backdrop('sampleChasm', { color: '#1f7a86', ground: '#3a3560', light: '#b8fff0', setting: 'chasm' }),
  backdrop('sampleGrove', { color: '#7a8a3a', ground: '#1f5a50', light: '#fff2b0', setting: 'grove' }),
  backdrop('sampleShaft', { color: '#2f7a6a', ground: '#5a4634', light: '#a8ffe0', setting: 'shaft' }),
  backdrop('sampleStreet', { color: '#3a4a86', ground: '#7a3a34', light: '#ffcf8a', setting: 'street' }),
  backdrop('sampleField', { color: '#b0683a', ground: '#6a2f34', light: '#ffdca0', setting: 'field' }),
  emblem('sampleDragon', 'sea-dragon.gold'),
  emblem('sampleCauldron', 'cauldron.gold'),
];
