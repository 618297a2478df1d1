import { linear } from '../../art/draw/paints';
import { draw, ellipse, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

/** A floating island for buildings to stand on. The middle of its surface lies 90 units below the top edge. */
function island(top: string, edge: string, rock: string, water: string) {
  const paints =
    linear('top', [
      [0, edge],
      [0.7, top],
    ]) +
    linear('rock', [
      [0, rock],
      [1, '#10151c'],
    ]);
  return draw(520, 360, [
    `<defs>${paints}</defs>`,
    path('M12 96l26 70l34 14l22 62l40 -8l34 70l36 -14l52 66l38 -72l34 16l36 -74l44 4l24 -60l44 -14l32 -60Z', {
      fill: 'url(#rock)',
    }),
    path('M256 356l38 -72l34 16l36 -74l44 4l24 -60l44 -14l32 -60H300l-24 130Z', { fill: '#000000', opacity: 0.22 }),
    path('M94 242l20 -90M168 304l14 -130M328 300l-6 -120M408 230l-12 -76', {
      stroke: '#000000',
      'stroke-width': 3,
      opacity: 0.2,
      fill: 'none',
    }),
    ellipse(260, 98, 250, 82, edge),
    ellipse(260, 90, 248, 80, 'url(#top)'),
    ellipse(330, 140, 70, 15, water),
    ellipse(318, 137, 34, 4, '#ffffff', 0.35),
  ]);
}

export default [
  atlas('worldIslands', {
    world1: island('#7fae6a', '#4b7a4f', '#6b5a44', '#5fa9b8'),
    world2: island('#e0b673', '#b57f45', '#96502f', '#4fb3a5'),
    world3: island('#e6f0f7', '#9db9d0', '#4f6784', '#5b8fc4'),
    world0: island('#4b4a66', '#35344d', '#2e2c44', '#3d3c58'),
  }),
  backdrop('world1', { color: '#2f6b57', light: '#e2ffd0', setting: 'clouds' }),
  backdrop('world2', { color: '#94502c', light: '#ffd9a0', setting: 'clouds' }),
  backdrop('world3', { color: '#35598a', light: '#dff0ff', setting: 'clouds' }),
  backdrop('world0', { color: '#3a3558', light: '#b9b0e0', setting: 'clouds' }),
  backdrop('cityVault', { color: '#a8642c', ground: '#6a2f2a', light: '#ffe09a', setting: 'vault' }),
  backdrop('bounties', { color: '#7a4a34', light: '#ffdcae', setting: 'hall' }),
  backdrop('demonSeal', { color: '#6e2a3a', light: '#ffb08a', setting: 'cave' }),
  backdrop('transferArray', { color: '#2a4a86', light: '#bfe8ff', setting: 'peaks' }),
  emblem('bounties', 'scroll-unfurled.gold'),
];
