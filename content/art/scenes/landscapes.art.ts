/** Whole landscapes as single pictures, for screens that want another mood than the night. */
import { mix } from '../draw/paints';
import { circle, draw } from '../draw/shapes';
import { alias, picture, type Drawing } from '../source';
import { halo, mist, moon, placed, ridge, sky } from './layers';

interface Mood {
  sky: string[];
  /** Ridges from the farthest to the nearest: the crest and the mist at its foot. */
  ridges: [top: string, foot: string][];
  light: string;
  seed: number;
}

const moods: Record<string, Mood> = {
  dusk: {
    sky: ['#141a26', '#38324e', '#8a5d63', '#d49a6e', '#6b5355', '#1a1c20'],
    ridges: [
      ['#9c7478', '#c99a84'],
      ['#5f4c5c', '#94706f'],
      ['#332f3f', '#5f4f59'],
      ['#15171e', '#2a2832'],
    ],
    light: '#ffdfae',
    seed: 5,
  },
  fire: {
    sky: ['#120c0d', '#3a1a1b', '#8a3a2c', '#c4683f', '#5a2a22', '#160f0e'],
    ridges: [
      ['#94503c', '#c27a4e'],
      ['#5f2c26', '#93503a'],
      ['#341a1a', '#5f302a'],
      ['#160e0f', '#2e191a'],
    ],
    light: '#ffc98a',
    seed: 17,
  },
  snow: {
    sky: ['#16212c', '#2c4356', '#6c8ea2', '#b4cad3', '#6f8b99', '#1c2a33'],
    ridges: [
      ['#9fbac6', '#cfdfe4'],
      ['#668798', '#a5bfca'],
      ['#39525f', '#6f8c9a'],
      ['#16232b', '#314854'],
    ],
    light: '#f2fbff',
    seed: 29,
  },
  violet: {
    sky: ['#100f1c', '#272448', '#5a4a86', '#9a7fb8', '#4c4168', '#14131f'],
    ridges: [
      ['#7f6ba4', '#a893c4'],
      ['#4d4173', '#7f6c9f'],
      ['#2a2545', '#51456f'],
      ['#12111d', '#262239'],
    ],
    light: '#f0dcff',
    seed: 41,
  },
  jade: {
    sky: ['#0c1a18', '#17413a', '#3b8071', '#9cc9a8', '#4b8272', '#10211d'],
    ridges: [
      ['#72a893', '#a9d0b6'],
      ['#3f7567', '#74a592'],
      ['#204a41', '#47776a'],
      ['#0d201c', '#1f423a'],
    ],
    light: '#f7f3c9',
    seed: 53,
  },
};

function landscape({ sky: colours, ridges, light, seed }: Mood): Drawing {
  const heights = [400, 430, 400, 360];
  const layers = ridges.map(([top, foot], index) => {
    const shape = ridge({
      width: 900,
      height: heights[index],
      peaks: [4, 3, 3, 2][index],
      steepness: [1.7, 1.45, 1.2, 1][index],
      rough: 2 + index * 0.4,
      seed: seed + index * 3,
      top,
      foot,
      shine: 0.16,
      groves: index > 1 ? index * 6 : 0,
      ...(index === 2 ? { tower: 0.4 } : {}),
    });
    const y = 560 + index * 165;
    return (
      placed(shape, `r${index}`, -90, y, 900, heights[index]) +
      (index < 3 ? placed(mist(900, 200, seed + index), `m${index}`, -90, y + 190, 900, 230, 0.5) : '')
    );
  });
  return draw(720, 1440, [
    placed(sky(...colours), 'sky', 0, 0, 720, 1440),
    placed(halo, 'halo', 180, -20, 700, 700, 0.9),
    placed(moon, 'moon', 470, 270, 120, 120),
    circle(530, 330, 59, { fill: light, opacity: 0.3 }),
    layers.join(''),
    `<defs><linearGradient id="dark" x2="0" y2="1"><stop offset=".72" stop-color="${mix(colours.at(-1)!, '#000000', 0.3)}" stop-opacity="0"/><stop offset="1" stop-color="${mix(colours.at(-1)!, '#000000', 0.3)}"/></linearGradient></defs>`,
    '<rect width="720" height="1440" fill="url(#dark)"/>',
  ]);
}

/** The resource trials show one landscape for each kind of ore. */
const trials: Record<string, string> = {
  img720a: 'jade',
  img720b: 'dusk',
  img720c: 'snow',
  img720d: 'violet',
  img720e: 'fire',
};

export default [
  ...Object.entries(moods).map(([name, mood]) => picture(`sprite/landscape/${name}`, landscape(mood), 0.75)),
  ...Object.entries(trials).map(([name, mood]) => alias(`sprite/ziYuanFuBen/${name}`, `sprite/landscape/${mood}`)),
];
