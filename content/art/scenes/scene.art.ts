/** Layers of the backdrops: skies, the moon, ridges that fade into mist, the battle's ground. `scenes.ts` puts them together. */
import { gold, night } from '../draw/palette';
import { box, circle, draw, group, icon } from '../draw/shapes';
import { atlas } from '../source';
import { halo, mist, moon, ridge, sky } from './layers';

/** A ring of signs in the ground, seen from the side: where a side of a battle stands. */
const array = draw(640, 220, [
  '<defs><radialGradient id="ground"><stop stop-color="#8fc0aa" stop-opacity=".34"/><stop offset=".7" stop-color="#3f6a5c" stop-opacity=".16"/><stop offset="1" stop-color="#3f6a5c" stop-opacity="0"/></radialGradient></defs>',
  group(
    { transform: 'translate(320 110) scale(1 .34)' },
    circle(0, 0, 318, { fill: 'url(#ground)' }),
    [
      [296, 2.5, 0.5],
      [284, 1, 0.4],
      [206, 1.4, 0.4],
      [118, 2, 0.45],
      [110, 1, 0.3],
    ]
      .map(([radius, width, opacity]) =>
        circle(0, 0, radius, { fill: 'none', stroke: gold.main, 'stroke-width': width, opacity }),
      )
      .join(''),
    Array.from({ length: 8 }, (_, sign) =>
      group(
        { transform: `rotate(${sign * 45})`, opacity: 0.42 },
        [0, 1, 2]
          .map((row) => {
            const y = -262 + row * 17;
            return (sign >> row) & 1
              ? box(-36, y, 72, 8, 0, { fill: gold.main })
              : box(-36, y, 31, 8, 0, { fill: gold.main }) + box(5, y, 31, 8, 0, { fill: gold.main });
          })
          .join(''),
      ),
    ).join(''),
    icon('yin-yang', 0, 0, 190, gold.main, { opacity: 0.2 }),
  ),
]);

const fade = (colour: string, down: boolean) =>
  draw(
    8,
    256,
    [
      `<defs><linearGradient id="fade" x2="0" y2="1"><stop stop-color="${colour}" stop-opacity="${down ? 1 : 0}"/><stop offset=".5" stop-color="${colour}" stop-opacity=".42"/><stop offset="1" stop-color="${colour}" stop-opacity="${down ? 0 : 1}"/></linearGradient></defs>`,
      box(0, 0, 8, 256, 0, { fill: 'url(#fade)' }),
    ],
    [0, 3, 0, 3],
  );

export default atlas(
  'scene',
  {
    'sky-night': sky('#0c1614', '#16302b', '#2f5950', '#5f8677', '#3a5f55', '#16241f'),
    'sky-deep': sky('#0d1513', '#14201d', '#1b2f2a', '#14201d', '#0d1513'),
    'sky-battle': sky('#0a1110', '#152521', '#31544b', '#1c332d', '#0f1a17'),
    moon,
    halo,
    'ridge-far': ridge({
      width: 1440,
      height: 380,
      peaks: 6,
      steepness: 1.7,
      rough: 1.6,
      seed: 11,
      top: '#648f81',
      foot: '#86ab9d',
      shine: 0.2,
    }),
    'ridge-middle': ridge({
      width: 1440,
      height: 400,
      peaks: 5,
      steepness: 1.5,
      rough: 2.2,
      seed: 23,
      top: '#38625a',
      foot: '#5f887a',
      shine: 0.18,
    }),
    'ridge-near': ridge({
      width: 1440,
      height: 380,
      peaks: 4,
      steepness: 1.25,
      rough: 2.8,
      seed: 34,
      top: '#1d3831',
      foot: '#3f655a',
      shine: 0.14,
      groves: 14,
      tower: 0.63,
    }),
    'ridge-front': ridge({
      width: 1440,
      height: 300,
      peaks: 3,
      steepness: 1,
      rough: 3,
      seed: 58,
      top: '#0e1a17',
      foot: '#16302a',
      shine: 0.08,
      groves: 22,
    }),
    mist: mist(1440, 240, 3),
    array,
    'fade-top': fade(night.deep, true),
    'fade-foot': fade(night.deep, false),
    watermark: draw(480, 480, [
      circle(240, 240, 236, { fill: 'none', stroke: '#a9c3b6', 'stroke-width': 14 }),
      icon('mountains', 240, 240, 420, '#a9c3b6'),
    ]),
  },
  1,
);
