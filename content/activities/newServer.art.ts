import { heroPicture, parseEmblem } from '../art/draw/emblems';
import { linear, mix, radial } from '../art/draw/paints';
import { box, circle, draw, group } from '../art/draw/shapes';
import { placed, ridge } from '../art/scenes/layers';
import { backdrop, emblem } from '../art/scenes/screenArt';
import { picture } from '../art/source';

const [WIDTH, HEIGHT, CORNER] = [672, 224, 20];

/** A strip of mountains with an emblem at its right; the left stays dark enough for text. */
function banner(name: string, silhouette: string, color: string, light: string) {
  const dark = (level: number) => mix('#07090b', color, level);
  const range = (index: number, y: number, level: number) => {
    const shape = { width: WIDTH, height: HEIGHT - y, peaks: 3 + index, steepness: 1.4, rough: 2 };
    const hills = ridge({
      ...shape,
      seed: name.length + index * 5,
      top: dark(level),
      foot: dark(level + 0.15),
      shine: 0.2,
    });
    return placed(hills, `ridge${index}`, 0, y, shape.width, shape.height);
  };
  const paints = [
    linear('sky', [
      [0, dark(0.45)],
      [1, color],
    ]),
    radial('light', [
      [0, light, 0.75],
      [1, light, 0],
    ]),
    `<clipPath id="card">${box(0, 0, WIDTH, HEIGHT, CORNER, { fill: '#fff' })}</clipPath>`,
  ];
  const drawing = draw(WIDTH, HEIGHT, [
    `<defs>${paints.join('')}</defs>`,
    group(
      { 'clip-path': 'url(#card)' },
      box(0, 0, WIDTH, HEIGHT, 0, { fill: 'url(#sky)' }),
      circle(550, 120, 230, { fill: 'url(#light)' }),
      range(0, 80, 0.55),
      range(1, 140, 0.25),
    ),
    placed(heroPicture(parseEmblem(silhouette)!), 'emblem', 460, 22, 180, 180),
    box(2, 2, WIDTH - 4, HEIGHT - 4, CORNER - 2, { fill: 'none', stroke: '#b78f4c', 'stroke-width': 4 }),
  ]);
  return picture(`sprite/banner/${name}`, drawing, 1);
}

export default [
  backdrop('newWorld', { color: '#7a4a6a', light: '#ffd9b0', setting: 'clouds' }),
  emblem('newWorld', 'sunrise.gold'),
  backdrop('funcNotice', { color: '#2a6a58', light: '#d8ffe4', setting: 'peaks' }),
  emblem('funcNotice', 'scroll-unfurled.jade'),
  banner('newServer', 'present.gold', '#8a3f34', '#ffcf94'),
  banner('limitDraw', 'card-pickup.gold', '#54408a', '#e0c8ff'),
  banner('CrashBack', 'coins-pile.gold', '#2f5a86', '#c8e4ff'),
  banner('biography', 'scroll-quill.gold', '#7c4536', '#ffd9a8'),
  banner('funNotice', 'scroll-unfurled.jade', '#2a6a58', '#d8ffe4'),
  banner('ipChain', 'temple-gate.azure', '#5f6fa0', '#fff0d8'),
];
