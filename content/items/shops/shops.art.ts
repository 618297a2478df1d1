import { linear } from '../../art/draw/paints';
import { box, draw } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

const wood = linear('shelf', [
  [0, '#2b3a35'],
  [1, '#131c1a'],
]);

export default [
  atlas('ui', {
    'shop-shelf': draw(
      96,
      96,
      [
        `<defs>${wood}</defs>`,
        box(1, 1, 94, 94, 12, { fill: 'url(#shelf)', stroke: '#b78f4c', 'stroke-width': 1.5, opacity: 0.95 }),
        box(6, 6, 84, 84, 8, { fill: 'none', stroke: '#e3c98c', opacity: 0.16 }),
      ],
      20,
    ),
    /** White, to be tinted. */
    'shop-tag': draw(40, 30, [box(0, 0, 40, 30, 8, { fill: '#ffffff' })], 10),
  }),
  backdrop('market', { color: '#8a5a2e', light: '#ffd9a0', setting: 'hall', side: -1 }),
  // By world: green hills, a desert, and islands of ice.
  backdrop('roadside1', {
    color: '#5a9a80',
    ground: '#3f6a44',
    light: '#f6f2c0',
    setting: 'road',
    landmark: 'willow-tree',
  }),
  backdrop('roadside2', { color: '#c07a4a', ground: '#8a5a3a', light: '#ffe0a0', setting: 'road', landmark: 'camel' }),
  backdrop('roadside3', {
    color: '#6a90b8',
    ground: '#4a6488',
    light: '#eef8ff',
    setting: 'road',
    landmark: 'pine-tree',
  }),
  backdrop('rarities', { color: '#4c3474', light: '#f0d0ff', setting: 'gallery' }),
  backdrop('fuDiShop', { color: '#2c6f6a', ground: '#5a4630', light: '#d2ffe9', setting: 'grove' }),
  emblem('dailyDeal', 'present.gold'),
  emblem('flashSale', 'lightning-trio.ember'),
  emblem('discountShop', 'open-treasure-chest.gold'),
];
