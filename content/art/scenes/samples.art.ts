/** The ring behind every emblem, and a sample of each setting for the kit's pages. */
import { gold } from '../draw/palette';
import { box, circle, draw, group } from '../draw/shapes';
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

const ring = group(
  { transform: 'translate(200 200)' },
  line(197, 2.4, 0.9),
  line(192, 0.8, 0.6),
  line(163, 1.2, 0.6),
  ...Array.from({ length: 8 }, trigram),
);

export default [
  picture('sprite/emblem/ring', draw(400, 400, ring), 1.5),
  backdrop('samplePeaks', { color: '#8a3f34', light: '#ffcf94', landmark: 'pagoda' }),
  backdrop('sampleLake', { color: '#2f5f86', light: '#dff1ff', setting: 'lake', landmark: 'willow-tree', side: -0.5 }),
  backdrop('sampleClouds', { color: '#63508f', light: '#ffdcd0', setting: 'clouds', landmark: 'temple-gate' }),
  backdrop('sampleHall', { color: '#7a4a2c', light: '#ffd98f', setting: 'hall', landmark: 'bonsai-tree' }),
  backdrop('sampleCave', { color: '#246b62', light: '#c8ffe0', setting: 'cave' }),
  backdrop('sampleFestival', { color: '#8a3f34', light: '#ffcf94', side: 1 }),
  emblem('sampleDragon', 'sea-dragon.gold'),
  emblem('sampleCauldron', 'cauldron.gold'),
];
