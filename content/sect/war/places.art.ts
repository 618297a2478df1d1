/** The places of the war's map: gates and towers of cold stone under green tiles, and chests in the grass. */
import { linear } from '../../art/draw/paints';
import { gold } from '../../art/draw/palette';
import { box, draw, element, icon, path } from '../../art/draw/shapes';
import { atlas, type Drawing } from '../../art/source';
import { lantern, paints, pole, roof, shine, storey, terrace, trace } from '../../shell/home/hall';

const WIDTH = 240;
const HEIGHT = 210;
const X = WIDTH / 2;
const Y = 186;

// Of two gradients with one name the last one counts.
const night =
  `<defs>${linear('tiles', [[0, '#5f8076'], [0.55, '#35524a'], [1, '#182722']])}` +
  `${linear('stone', [[0, '#8b9a9a'], [0.3, '#56666a'], [1, '#262f33']])}</defs>`; // prettier-ignore

const shadow = element('ellipse', { cx: X, cy: Y, rx: 104, ry: 18, fill: '#0a100e', opacity: 0.4 });
const place = (...parts: string[]): Drawing => draw(WIDTH, HEIGHT, [paints, night, shadow, ...parts]);

const flag = (x: number, y: number, colour: string) =>
  pole(x, y, 54) + path(`M${x} ${y - 52}q20 -6 34 2l-6 11l6 13q-16 -6 -34 0Z`, { fill: colour });

const gate = (isHeld: boolean) =>
  [
    terrace(X, Y - 4, 84, 3),
    [-62, 62].map((at) => storey(X + at, Y - 4, 24, 62, 1) + roof(X + at, Y - 66, 34, 22, 6)).join(''),
    isHeld
      ? ''
      : [-62, 62].map((at) => box(X + at - 23, Y - 64, 46, 59, 1, { fill: '#141d1f', opacity: 0.82 })).join(''),
    box(X - 40, Y - 58, 80, 54, 1, { fill: '#2b3438' }),
    box(X - 24, Y - 46, 48, 42, 1, { fill: isHeld ? '#ffd998' : '#12191a' }),
    trace(`M${X} ${Y - 46}v42`, 2, 0.7, '#2a1d18'),
    roof(X, Y - 60, 64, 34, 40),
  ].join('');

export default atlas(
  'warPlaces',
  {
    /** A gate that nobody holds: dark windows, and grass on the steps. */
    build1: place(
      gate(false),
      icon('high-grass', X - 66, Y - 6, 40, '#4d6a55'),
      icon('high-grass', X + 64, Y - 4, 34, '#415c49'),
    ),
    /** The home of a sect. */
    build3: place(
      shine(X, Y - 34, 100, 62),
      gate(true),
      lantern(X - 40, Y - 46),
      lantern(X + 40, Y - 46),
      flag(X - 62, Y - 82, '#b5483a'),
      flag(X + 62, Y - 82, '#b5483a'),
    ),
    build4: place(
      shine(X, Y - 116, 60, 44),
      terrace(X, Y - 4, 50, 3),
      storey(X, Y - 4, 40, 44, 2),
      roof(X, Y - 46, 54, 16, 30),
      storey(X, Y - 60, 30, 40, 2),
      roof(X, Y - 98, 44, 14, 22),
      storey(X, Y - 110, 22, 28, 1),
      roof(X, Y - 136, 38, 30, 4),
    ),
    box: place(icon('locked-chest', X, Y - 42, 104, gold.main)),
    fog: place(
      ...[
        [-46, -40, 50],
        [44, -38, 54],
        [0, -66, 62],
        [-4, -26, 66],
      ].map(([x, y, r]) =>
        element('ellipse', { cx: X + x!, cy: Y + y!, rx: r, ry: r! * 0.55, fill: '#dfe9ea', opacity: 0.8 }),
      ),
    ),
    jmBox: place(shine(X, Y - 44, 90, 62), icon('mimic-chest', X, Y - 44, 116, '#e08a5a')),
  },
  1,
);
