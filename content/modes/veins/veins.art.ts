import { linear, mix, radial } from '../../art/draw/paints';
import { qualities } from '../../art/draw/palette';
import { box, circle, draw, ellipse, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';
import { range } from '../../numbers';

const [LIGHT, MOSS, DARK, EARTH] = ['#fff2b0', '#1f5a50', '#0a1210', '#5a4029'];
/** The crowns from the first level to the sixth. */
const CROWNS = [2, 3, 4, 5, 6].map((quality) => mix(qualities[quality]!, MOSS, 0.2));
CROWNS.unshift('#7f9a58');

/** A tree that has pulled its roots out of the ground. Its crown has room for what it bears. */
function tree(level: number): ReturnType<typeof draw> {
  const random = randomFrom(level * 37);
  const color = CROWNS[level - 1]!;
  const bark = mix(EARTH, color, 0.14);
  const size = 35 + level * 2.2;
  const puffs = range(0, 9).map((index) => {
    const angle = (index / 9) * 2 * Math.PI + 0.3;
    const r = size * (0.42 + random() * 0.14);
    return { x: 60 + Math.cos(angle) * size * 0.72, y: 56 + Math.sin(angle) * size * 0.62, r };
  });
  const roots = [-1, -0.62, -0.2, 0.24, 0.6, 1].map((side) => {
    const [x, y] = [60 + side * 34, 146 - Math.abs(side) * 12 + random() * 6];
    return path(`M${60 + side * 6} 112Q${60 + side * 22} ${118 + random() * 8} ${x} ${y}`, {
      fill: 'none',
      stroke: bark,
      'stroke-width': 6.5 - Math.abs(side) * 2,
      'stroke-linecap': 'round',
    });
  });
  const leaves = range(0, 34).map(() => {
    const angle = random() * 2 * Math.PI;
    const reach = size * (0.5 + random() * 0.62);
    return ellipse(60 + Math.cos(angle) * reach, 54 + Math.sin(angle) * reach * 0.84, 4.2, 2.4, mix(color, LIGHT, 0.2 + random() * 0.5), 0.75);
  }); // prettier-ignore
  return draw(120, 156, [
    `<defs>${radial('leaf', [[0, mix(color, LIGHT, 0.42)], [0.6, color], [1, mix(color, DARK, 0.46)]], [0.4, 0.3, 0.75])}${radial('heart', [[0, DARK, 0.72], [0.7, DARK, 0.45], [1, DARK, 0]])}</defs>`,
    ...roots,
    path('M50 78Q55 100 46 122H74Q65 100 70 78Z', { fill: mix(bark, DARK, 0.2) }),
    path('M50 78Q55 100 46 122H55Q60 100 58 78Z', { fill: mix(bark, LIGHT, 0.22) }),
    ...puffs.map(({ x, y, r }) => circle(x, y + 3, r + 1.5, { fill: mix(color, DARK, 0.7) })),
    ...puffs.map(({ x, y, r }) => circle(x, y, r, { fill: 'url(#leaf)' })),
    circle(60, 54, size * 0.74, { fill: 'url(#leaf)' }),
    ...leaves,
    circle(60, 56, 30, { fill: 'url(#heart)' }),
    ...(level > 4 ? range(0, 7).map(() => circle(22 + random() * 76, 16 + random() * 70, 2.2, { fill: LIGHT })) : []),
  ]); // prettier-ignore
}

/** The track along which a tree is dragged, and the part of it that is freshly ploughed. */
const furrow = draw(84, 380, [
  `<defs>${linear('soil', [[0, mix(EARTH, DARK, 0.5), 0], [0.14, mix(EARTH, DARK, 0.5), 0.85], [0.86, mix(EARTH, DARK, 0.5), 0.85], [1, mix(EARTH, DARK, 0.5), 0]])}</defs>`,
  path('M20 0Q8 60 16 130T14 260T22 380H62Q76 320 68 250T70 120T60 0Z', { fill: 'url(#soil)' }),
  ...range(0, 24).map((index) => {
    const y = 34 + index * 13.5;
    return path(`M${22 + (index % 3) * 3} ${y}Q42 ${y + 8} ${62 - (index % 2) * 4} ${y - 1}`, { fill: 'none', stroke: mix(EARTH, LIGHT, 0.16), 'stroke-width': 2, opacity: 0.32 });
  }),
  box(41, 178, 2, 24, 1, { fill: LIGHT, opacity: 0.5 }),
  box(24, 189, 36, 2, 1, { fill: LIGHT, opacity: 0.5 }),
]); // prettier-ignore

/** Fresh earth behind a tree. The screen tints it for the side that is ahead. */
const trail = draw(64, 110, [
  `<defs>${linear('fresh', [[0, '#ffffff', 0.75], [0.35, '#ffffff', 0.5], [1, '#ffffff', 0.1]])}</defs>`,
  path('M6 0Q8 60 14 110H50Q56 60 58 0Z', { fill: 'url(#fresh)' }),
  ...range(0, 9).map((index) => path(`M10 ${8 + index * 11.5}Q32 ${18 + index * 11.5} 54 ${8 + index * 11.5}`, { fill: 'none', stroke: '#ffffff', 'stroke-width': 2.4, opacity: 0.8 - index * 0.07 })),
]); // prettier-ignore

const rope = draw(10, 230, [
  box(2.5, 0, 5, 230, 2, { fill: '#6d4d28' }),
  ...range(0, 29).map((index) => path(`M2.5 ${index * 8 + 5}L7.5 ${index * 8 + 1}`, { fill: 'none', stroke: '#e3c98c', 'stroke-width': 2 })),
]); // prettier-ignore

/** A dark squirrel with a lit rim. */
const squirrel = (rim: string, body: string) =>
  draw(64, 64, [
    ...[[-1.6, -1.2], [1.6, -1.2], [0, -2.2], [0, 1.4]].map(([dx, dy]) => icon('squirrel', 32 + dx!, 32 + dy!, 56, rim)),
    icon('squirrel', 32, 32, 56, body),
  ]); // prettier-ignore

/** The hollow tree that fills with jade; its parts lie above each other. */
const hollow = (part: number) => {
  const color = ['#7f6a3a', '#3f8a6a', '#c99a4a'][part - 1]!;
  const random = randomFrom(part * 11);
  const gems = range(0, 6 + part * 5).map((index) => {
    const [y, r] = [222 - random() * (14 + part * 24), 7 + random() * 7];
    const reach = 40 * Math.sqrt(Math.max(0, 1 - ((y - 180) / 56) ** 2));
    const x = 150 + (random() * 2 - 1) * reach;
    return path(`M${x} ${y - r}L${x + r * 0.7} ${y}L${x} ${y + r}L${x - r * 0.7} ${y}Z`, { fill: mix('#8ff0c8', index % 2 ? LIGHT : '#2f8a70', 0.35), stroke: '#e9fff4', 'stroke-width': 1 });
  }); // prettier-ignore
  return draw(300, 290, [
    `<defs>${radial('inside', [[0, '#8ff0c8', 0.9], [0.5, '#2f8a70', 0.6], [1, DARK]])}${radial('crown', [[0, mix(color, LIGHT, 0.4)], [0.6, color], [1, mix(color, DARK, 0.5)]], [0.4, 0.3, 0.75])}${linear('bark', [[0, mix(EARTH, DARK, 0.4)], [0.35, mix(EARTH, LIGHT, 0.26)], [1, mix(EARTH, DARK, 0.55)]], [0, 0, 1, 0])}</defs>`,
    ...range(0, 13).map((index) => circle(50 + (index % 7) * 33, (index < 7 ? 44 + Math.abs(3 - index) * 7 : 84) + random() * 8, 32 + random() * 9, { fill: 'url(#crown)' })),
    path('M86 70Q104 150 70 240L28 284H272L230 240Q196 150 214 70Z', { fill: 'url(#bark)' }),
    ...range(0, 7).map((index) => path(`M${98 + index * 17} 84Q${106 + index * 14} 170 ${70 + index * 27} 270`, { fill: 'none', stroke: DARK, 'stroke-width': 2.5, opacity: 0.3 })),
    ellipse(150, 178, 62, 68, mix(EARTH, DARK, 0.6)),
    ellipse(150, 180, 54, 60, 'url(#inside)'),
    ...gems,
  ]); // prettier-ignore
};

/** The mossy side of the mountain, on which the trees stand. */
function slope(name: string, ground: string, light: string) {
  const random = randomFrom(5);
  const [width, height] = [900, 1240];
  const rise = (x: number) => 96 - 74 * Math.sin((Math.PI * x) / width) + 14 * Math.sin(x / 61);
  const crest = range(0, 46).map((index) => `${index * 20} ${rise(index * 20).toFixed(1)}`);
  const tufts = range(0, 190).map(() => {
    const x = random() * width;
    const y = rise(x) + 20 + random() ** 1.4 * (height - 240);
    const reach = 7 + (y / height) * 12;
    const blades = [-0.8, -0.25, 0.3, 0.85].map((lean) => `M${x} ${y}q${lean * reach * 0.3} ${-reach * 0.6} ${lean * reach} ${-reach}`);
    return path(blades.join(''), { fill: 'none', stroke: mix(ground, light, 0.42 - (y / height) * 0.3), 'stroke-width': 1.8, 'stroke-linecap': 'round', opacity: 0.6 });
  });
  const stones = range(0, 22).map(() => {
    const x = random() * width;
    const y = rise(x) + 60 + random() * (height - 320);
    const r = 6 + random() * 13;
    return ellipse(x, y + r * 0.4, r * 1.3, r * 0.5, DARK, 0.4) + ellipse(x, y, r * 1.1, r * 0.7, mix(ground, '#8d9a94', 0.36)) + ellipse(x - r * 0.2, y - r * 0.22, r * 0.6, r * 0.26, mix(ground, light, 0.5), 0.5);
  });
  return picture(`sprite/veins/${name}`, draw(width, height, [
    `<defs>${linear('moss', [[0, mix(ground, light, 0.46)], [0.1, mix(ground, light, 0.2)], [0.45, mix(ground, DARK, 0.2)], [1, mix(ground, DARK, 0.8)]])}</defs>`,
    path(`M0 ${height}L${crest.join('L')}V${height}Z`, { fill: 'url(#moss)' }),
    path(`M${crest.join('L')}`, { fill: 'none', stroke: light, 'stroke-width': 3, opacity: 0.55 }),
    ...stones,
    ...tufts,
  ]), 0.8);
} // prettier-ignore

export default [
  slope('slope', MOSS, LIGHT),
  slope('slopeAway', '#3a4f63', '#ffdcb8'),
  backdrop('veins', { color: '#8a8a3a', ground: MOSS, light: LIGHT, setting: 'grove' }),
  backdrop('veinsAway', { color: '#9a5f3f', ground: '#3a4f63', light: '#ffdcb8', setting: 'grove', side: 1 }),
  atlas('veins', {
    ...Object.fromEntries(range(1, 6).map((level) => [`tree-${level}`, tree(level)])),
    ...Object.fromEntries(range(1, 3).map((part) => [`hollow-${part}`, hollow(part)])),
    furrow,
    trail,
    rope,
    squirrel: squirrel(LIGHT, '#6a3f1c'),
    'squirrel-robber': squirrel('#ffa78c', '#57202c'),
  }),
];
