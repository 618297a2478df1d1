import { linear } from '../../art/draw/paints';
import { box, draw } from '../../art/draw/shapes';
import { mist, placed, ridge } from '../../art/scenes/layers';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const NIGHT = '#0b1210';

/** Darkens the lower part of a result layer, where the panel's texts stand. */
const veil = draw(8, 256, [
  `<defs>${linear('veil', [
    [0, NIGHT, 0],
    [0.3, NIGHT, 0.9],
    [1, NIGHT, 0.97],
  ])}</defs>`,
  box(0, 0, 8, 256, 0, { fill: 'url(#veil)' }),
]);

const crags = (seed: number, top: string) =>
  ridge({
    width: 760,
    height: 220,
    peaks: 4,
    steepness: 1.6,
    rough: 2.4,
    seed,
    top,
    foot: '#1c2622',
    shine: 0.2,
    groves: 0,
  });

/** The red dusk behind the enemy's leader in the preview. */
const lair = draw(668, 320, [
  `<defs>${linear('dusk', [
    [0, '#1c1416'],
    [0.6, '#6b2f26'],
    [1, '#1c2622'],
  ])}</defs>`,
  box(0, 0, 668, 320, 12, { fill: 'url(#dusk)' }),
  placed(crags(11, '#3d2020'), 'far', -40, 110, 760, 220),
  placed(mist(760, 120, 5), 'mist', -40, 170, 760, 120, 0.25),
  placed(crags(23, '#1d1718'), 'near', -60, 200, 760, 160),
]);

export default [
  backdrop('victory', { color: '#8a4f24', light: '#ffe2a0', setting: 'clouds' }),
  backdrop('defeat', { color: '#34465a', light: '#b9cbe0', setting: 'peaks' }),
  emblem('defeat', 'shattered-sword.iron'),
  picture('sprite/result/veil', veil, 1),
  picture('sprite/result/lair', lair, 1),
];
