/** The pictures of the battle screen: card tokens, close-ups, the shapes of effects and the grounds. */
import { campColor } from '@/battle/stage/views/campLook';
import { heroPicture, parseEmblem } from '../../art/draw/emblems';
import { linear, mix, radial } from '../../art/draw/paints';
import { gold, night, qualities } from '../../art/draw/palette';
import { box, circle, diamond, draw, group, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, type Drawing, picture, type Source, type World } from '../../art/source';
import { grounds } from './grounds';

const WHITE = '#ffffff';
const defs = (...paints: string[]) => `<defs>${paints.join('')}</defs>`;
const ring = (middle: number, radius: number, width: number, stroke: string, opacity?: number) =>
  circle(middle, middle, radius, { fill: 'none', stroke, 'stroke-width': width, opacity });
const across = (id: string, stops: string) => `<linearGradient id="${id}">${stops}</linearGradient>`;
const stop = (offset: number, color: string, opacity: number) =>
  `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`;
const fadedEnds = (id: string, color: string, opacity: number) =>
  across(id, stop(0, color, 0) + stop(0.2, color, opacity) + stop(0.8, color, opacity) + stop(1, color, 0));

/** A quality's frame, with a gem at each of `gems` places. */
function frame(color: string, side: number, width: number, gems: number): Drawing {
  const middle = side / 2;
  const radius = side * 0.46;
  const gem = (_: unknown, at: number) => {
    const turn = ((at + 0.5) / gems) * 2 * Math.PI;
    const look = { fill: mix(color, WHITE, 0.6), stroke: night.deep, 'stroke-width': 1.2 };
    return diamond(middle + radius * Math.cos(turn), middle + radius * Math.sin(turn), width * 0.85, look);
  };
  return draw(side, side, [
    defs(linear('metal', [[0, mix(color, WHITE, 0.6)], [0.5, color], [1, mix(color, night.deep, 0.3)]])),
    ring(middle, radius, width + 2, night.deep),
    ring(middle, radius, width, 'url(#metal)'),
    ...Array.from({ length: gems }, gem),
  ]); // prettier-ignore
}

/** Card qualities 1 to 4 have the colours of item qualities 3 to 6. */
const frames = Object.fromEntries(
  [1, 2, 3, 4].flatMap((quality) => [
    [`kuang-${quality}`, frame(qualities[quality + 2], 100, 2.6, 0)],
    [`kuang-${quality}-big`, frame(qualities[quality + 2], 216, 9, 8)],
  ]),
);

function streaks(): Drawing {
  const random = randomFrom(11);
  const streak = () => {
    const [x, y, length] = [random() * 380, 6 + random() * 128, 60 + random() * 160];
    return path(`M${x} ${y}l${length} -1.2v2.4Z`, { fill: WHITE, opacity: 0.15 + random() * 0.45 });
  };
  return draw(500, 140, [
    defs(across('wash', stop(0, WHITE, 0.75) + stop(0.45, WHITE, 0.3) + stop(1, WHITE, 0.04))),
    box(0, 0, 500, 140, 0, { fill: 'url(#wash)' }),
    ...Array.from({ length: 36 }, streak),
  ]);
}

function critBurst(): Drawing {
  const random = randomFrom(5);
  const points = Array.from({ length: 26 }, (_, at) => {
    const reach = at % 2 ? 0.68 : 0.86 + random() * 0.14;
    return `${(75 + 74 * reach * Math.cos((at / 13) * Math.PI)).toFixed(1)} ${(75 + 74 * reach * Math.sin((at / 13) * Math.PI)).toFixed(1)}`;
  });
  return draw(150, 150, [
    defs(radial('blood', [[0, '#e8402a'], [1, '#8c1408']])),
    path(`M${points.join('L')}Z`, { fill: 'url(#blood)' }),
  ]); // prettier-ignore
}

const pieces: Record<string, Drawing> = {
  ...frames,
  token: draw(144, 144, [
    defs(radial('shadow', [[0.8, '#000000', 0.7], [1, '#000000', 0]])),
    circle(72, 72, 72, { fill: 'url(#shadow)' }),
    circle(72, 72, 60, { fill: '#070b0a' }),
    ring(72, 60.5, 1, gold.dark),
  ]),
  groove: draw(122, 122, [ring(61, 54, 14, '#070b0a'), ring(61, 54, 7.5, '#2a3532')]),
  arc: draw(122, 122, [ring(61, 54, 7.5, '#d2d2d2'), ring(61, 55.5, 3.5, WHITE)]),
  'arc-outer': draw(122, 122, ring(61, 59.2, 3.5, WHITE)),
  disc: draw(88, 88, circle(44, 44, 44, { fill: WHITE })),
  'inner-light': draw(86, 86, [
    defs(radial('inner', [[0, WHITE, 0.06], [0.6, WHITE, 0.16], [1, WHITE, 0.5]])),
    circle(43, 43, 43, { fill: 'url(#inner)' }),
  ]),
  aura: draw(150, 150, [
    defs(radial('aura', [[0.64, WHITE, 0], [0.69, WHITE, 0.85], [0.8, WHITE, 0.3], [1, WHITE, 0]])),
    circle(75, 75, 75, { fill: 'url(#aura)' }),
  ]),
  dead: draw(92, 92, [
    circle(46, 46, 45, { fill: '#050807', opacity: 0.62 }),
    path('M52 2L40 28l13 14L36 62l9 10l-5 18M53 42l22 -6l12 8M40 28l-20 4M36 62l-22 4', { fill: 'none', stroke: '#8a2e24', 'stroke-width': 2.4, 'stroke-linejoin': 'bevel' }),
  ]),
  plate: draw(124, 26, [defs(fadedEnds('plate', '#050807', 0.82)), box(0, 0, 124, 26, 0, { fill: 'url(#plate)' })]),
  'name-plate': draw(112, 24, [defs(fadedEnds('name', WHITE, 0.9)), box(0, 0, 112, 24, 0, { fill: 'url(#name)' })]),
  label: draw(135, 24, [
    defs(fadedEnds('ground', '#3a1c0c', 0.95), fadedEnds('edge', gold.main, 1)),
    box(0, 0, 135, 24, 0, { fill: 'url(#ground)' }),
    ...[0, 23].map((y) => box(0, y, 135, 1, 0, { fill: 'url(#edge)' })),
  ]),
  band: draw(40, 70, [box(0, 0, 40, 70, 0, { fill: '#070b0a', opacity: 0.94 }), ...[0, 67].map((y) => box(0, y, 40, 3, 0, { fill: gold.main }))], 8),
  streaks: streaks(),
  crit: critBurst(),
  'tile-shade': draw(62, 62, box(0, 0, 62, 62, 10, { fill: '#050807', opacity: 0.7 })),
  shade: draw(16, 128, [
    defs(linear('shade', [[0, '#050807', 0.3], [0.3, '#050807', 0.42], [0.5, '#050807', 0.2], [1, '#050807', 0.15]])),
    box(0, 0, 16, 128, 0, { fill: 'url(#shade)' }),
  ]),
  'top-shade': draw(16, 64, [defs(linear('top', [[0.4, '#050807', 0.8], [1, '#050807', 0]])), box(0, 0, 16, 64, 0, { fill: 'url(#top)' })]),
  roller: draw(300, 22, [
    defs(linear('wood', [[0, '#9a5a34'], [1, '#3c1c10']])),
    box(0, 4, 300, 14, 7, { fill: 'url(#gold)' }),
    box(16, 0, 268, 22, 5, { fill: 'url(#wood)' }),
  ]),
}; // prettier-ignore

/** Pale silhouettes, which effects tint. */
const SHAPES = ['spectre', 'triple-scratches', 'sun', 'tornado', 'big-wave', 'crystal-growth', 'stone-block', 'broadsword', 'lotus', 'star-swirl', 'small-fire']; // prettier-ignore

const shape = (name: string) =>
  draw(200, 200, [
    defs(`<linearGradient id="pale" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="512">${stop(0, WHITE, 1)}${stop(1, '#9a9a9a', 1)}</linearGradient>`),
    icon(name, 100, 100, 196, 'url(#pale)'),
  ]); // prettier-ignore

/** Four brackets with points towards the middle, wide enough to stand outside a token's bars. */
const bracket = (turn: number) =>
  group({ transform: `rotate(${45 + 90 * turn} 120 120)` }, path('M84 31A96 96 0 0 1 156 31L153 38A88 88 0 0 0 87 38ZM105 2h30l-15 24Z', { fill: WHITE, stroke: '#200604', 'stroke-width': 1.5 })); // prettier-ignore

const marks: Record<string, Drawing> = {
  aim: draw(240, 240, [0, 1, 2, 3].map(bracket)),
  link: draw(200, 16, [defs(across('link', stop(0, WHITE, 0.35) + stop(1, WHITE, 1))), path('M0 6L200 2v12L0 10Z', { fill: 'url(#link)' })]),
  chevron: draw(24, 36, path('M0 0l24 18L0 36l8 -18Z', { fill: WHITE })),
}; // prettier-ignore

/** The large head of a token that has popped out, on a ground of its camp's colour. */
function head(figure: Drawing, color: string): Drawing {
  return draw(300, 300, [
    defs(radial('camp', [[0, mix(color, night.deep, 0.1)], [1, mix(color, night.deep, 0.66)]]), '<clipPath id="round"><circle cx="150" cy="150" r="149"/></clipPath>'),
    circle(150, 150, 149, { fill: 'url(#camp)' }),
    group({ 'clip-path': 'url(#round)' }, group({ transform: 'translate(27 33) scale(.82)' }, figure.svg)),
  ]); // prettier-ignore
}

function cardPictures(card: Record<string, unknown>): Source[] {
  const [portrait, art] = [card.cardHeadCircle, card.cardSprite].map((name) => parseEmblem(String(name)));
  if (!portrait || !art) return [];
  return [
    picture(
      `sprite/fight/head/${String(card.cardHeadCircle)}`,
      head(heroPicture(portrait), campColor(Number(card.cardCamp))),
      1.4,
    ),
    picture(`sprite/fight/texie/${String(card.cardSprite)}`, heroPicture(art), 1.5),
  ];
}

export default function stageArt({ tables }: World): Source[] {
  const ofCards = Object.values(tables.cardBase ?? {}).flatMap(cardPictures);
  return [
    atlas('fight', pieces, 2),
    atlas('fightShapes', { ...marks, ...Object.fromEntries(SHAPES.map((name) => [name, shape(name)])) }, 1.25),
    ...new Map(ofCards.map((source) => [source.path, source])).values(),
    ...Object.entries(grounds).map(([name, { color, light, setting }]) => backdrop(name, { color, light, setting })),
  ];
}
