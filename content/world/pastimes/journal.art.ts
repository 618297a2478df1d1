/*
 * Paints the journal's pictures: a backdrop, an emblem and an atlas with one small landscape for
 * each entry in the `eventCollect` table. An entry's icon name is looked up in `sights` for
 * colours and subject, and `vignette` stacks these into a page from the sky to the foreground.
 * Hills and ripples come from a random source seeded with the name, so an entry looks the same in
 * each build.
 */
import { closeUp } from '../../art/atlases/people.art';
import { linear, mix, radial } from '../../art/draw/paints';
import { box, circle, draw, element, group, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { atlas, type Drawing, type Source, type World } from '../../art/source';
import { dresses } from '../../figures/people/dresses';
import { granny } from '../../figures/people/old';

/**
 * All coordinates in `sights` and `vignette` are fitted to this page, so changing the size means
 * moving them too.
 */
const [WIDTH, HEIGHT] = [174, 126];
const SHADOW = '#0b1412';

interface Sight {
  /**
   * Also the base of the hills, the water and the shaded subjects, which keeps a page in one tone.
   */
  sky: string;
  /**
   * Colours the sun and the ripples and brightens the lower sky.
   */
  light: string;
  /** Where the sun or moon stands, clear of whatever is seen. */
  sun?: [x: number, y: number];
  /** What is seen, from back to front. Without it the entry's own silhouette stands there. */
  seen?: (shade: (level: number) => string) => string[];
  /**
   * Replaces the front ridge with water from y 94 down. It is laid over the subject, so whatever
   * reaches lower looks submerged.
   */
  water?: boolean;
}

/** Somebody from the waist up. */
const portrait = (person: Record<string, Drawing>, x: number, y: number, scale: number) =>
  group({ transform: `translate(${x} ${y}) scale(${scale})` }, closeUp(person));

/**
 * Two wavy strands, 16 apart, that both rise to y 34.
 */
const steam = (x: number, light: string) =>
  path(`M${x} 74q-8 -10 0 -20t0 -20M${x + 16} 70q-8 -10 0 -18t0 -18`, {
    fill: 'none',
    stroke: light,
    'stroke-width': 3,
    'stroke-linecap': 'round',
    'stroke-opacity': 0.5,
  });

/** A monkey up to its chin in the spring, with a face red from the heat. */
const bather = (x: number, y: number, size: number, fur: string) => [
  icon('monkey', x, y, size, fur),
  element('ellipse', { cx: x, cy: y + size * 0.08, rx: size * 0.23, ry: size * 0.25, fill: '#d9927c' }),
  ...[-1, 1].map((side) => circle(x + side * size * 0.09, y, size * 0.035, { fill: SHADOW })),
];

/** By the entry's icon. */
const sights: Record<string, Sight> = {
  // The green vale.
  waterfall: {
    sky: '#3f8a78',
    light: '#dcffe8',
    sun: [150, 30],
    water: true,
    // The icon reaches down to about y 108, so the water covers its foot.
    seen: () => [icon('waterfall', 92, 56, 104, '#d8f6ee')],
  },
  'swap-bag': {
    sky: '#5a9a70',
    light: '#f4f2c0',
    sun: [144, 36],
    seen: () => [portrait(dresses.warrior!.hawker!, -16, -8, 0.32)],
  },
  deer: {
    sky: '#6f9ab0',
    light: '#f2fbff',
    sun: [148, 32],
    // The circles come after the deer and lie over it; the wide, half transparent one is the glow
    // of the small one.
    seen: () => [
      icon('deer', 84, 66, 92, '#f4f8f4'),
      circle(79, 24, 14, { fill: '#ffd98a', 'fill-opacity': 0.5 }),
      circle(79, 24, 5, { fill: '#ffe6a8' }),
    ],
  },
  // The desert.
  well: {
    sky: '#c9763a',
    light: '#ffe2a0',
    // No sun is given, so the length of the name places it: four letters give x = 30 + 148 % 110 =
    // 68.
    seen: (shade) => [
      icon('oasis', 88, 62, 96, shade(0.1)),
      element('ellipse', { cx: 88, cy: 94, rx: 30, ry: 6, fill: '#9fe0e8' }),
    ],
  },
  'magic-lamp.gold': {
    sky: '#b8623a',
    light: '#ffd890',
    sun: [104, 28],
    seen: (shade) => [icon('camel', 132, 74, 62, shade(0.16)), portrait(dresses.warrior!.trader!, -44, -8, 0.32)],
  },
  'floating-ghost': {
    sky: '#c08a5a',
    light: '#fff0c8',
    sun: [146, 30],
    // The flip maps y to 146 - y, which mirrors the figure at y 73, its lower edge. The middle
    // moves from 44 to 102, and what falls below the page is clipped.
    seen: () => [
      icon('cowled', 88, 44, 58, '#fff4d8'),
      group({ transform: 'translate(0 146) scale(1 -1)' }, icon('cowled', 88, 44, 58, '#e0b080')),
    ],
  },
  // The isles of ice.
  monkey: {
    sky: '#4f7aa8',
    light: '#eaf6ff',
    water: true,
    // The steam comes last so that it drifts in front of the bathers.
    seen: (shade) => [
      ...bather(60, 74, 54, shade(0.08)),
      ...bather(118, 80, 42, shade(0.14)),
      steam(30, '#ffffff'),
      steam(140, '#ffffff'),
    ],
  },
  'coal-pile.ember': {
    sky: '#5a7494',
    light: '#ffd2a8',
    sun: [136, 30],
    seen: () => [portrait(granny, -56, -50, 0.33), icon('fire-bowl', 142, 92, 46, '#ff9a5c')],
  },
  rabbit: {
    sky: '#34508a',
    light: '#f6f4dc',
    seen: () => [icon('rabbit', 74, 78, 66, '#f2f4f0'), icon('pestle-mortar', 128, 88, 40, '#a9b8c8')],
  },
  // Where the compass leads.
  'falling-star': {
    sky: '#3a3a86',
    light: '#ffeeb0',
    sun: [148, 28],
    seen: () => [icon('falling-star', 84, 58, 84, '#ffe9a0')],
  },
  frog: {
    sky: '#5a7a34',
    light: '#f6e89a',
    seen: (shade) => [icon('coins-pile', 122, 92, 56, '#e6b44a'), icon('frog', 70, 76, 72, shade(0.08))],
  },
  cauldron: {
    sky: '#8a4a3a',
    light: '#ffcf9a',
    // The steam comes first here, so the cauldron hides its lower part and it seems to rise from
    // inside.
    seen: (shade) => [steam(76, '#ffe6c8'), icon('cauldron', 88, 82, 70, shade(0.06))],
  },
  drum: {
    sky: '#54489a',
    light: '#d8dcff',
    sun: [36, 28],
    seen: (shade) => [icon('lightning-storm', 128, 42, 70, '#f4ecc0'), icon('drum', 70, 78, 70, shade(0.06))],
  },
  'teapot-leaves': {
    sky: '#7a6a34',
    light: '#fff0b8',
    seen: (shade) => [icon('old-man', 122, 64, 66, shade(0.12)), icon('teapot-leaves', 56, 84, 56, '#e9dcb4')],
  },
  'stone-pile': {
    sky: '#6a7a7a',
    light: '#f4f4e4',
    seen: (shade) => [icon('pine-tree', 138, 52, 84, shade(0.16)), icon('stone-pile', 72, 84, 62, shade(0.06))],
  },
  'circling-fish': {
    sky: '#2f7a9a',
    light: '#ffdcc0',
    water: true,
    seen: () => [icon('circling-fish', 88, 80, 74, '#f08a5c')],
  },
  'paper-crane': {
    sky: '#8a5a8a',
    light: '#ffe4f0',
    sun: [30, 26],
    seen: (shade) => [icon('willow-tree', 134, 64, 92, shade(0.14)), icon('paper-crane', 66, 66, 56, '#fdf8ea')],
  },
};

/** A small landscape, as it would be painted into a travel book. */
function vignette(
  name: string,
  { sky, light, sun = [30 + ((name.length * 37) % 110), 32], seen, water }: Sight,
): Drawing {
  // Folds the letters into a seed below 9973, with their order counting. For "ab" the sum goes
  // from 3 to 118 and then 924.
  const random = randomFrom([...name].reduce((sum, letter) => sum * 7 + letter.charCodeAt(0), 3) % 9973);
  // The level is doubled to give the sky's share in the mix, so 0.5 is already the plain sky
  // colour. Far things take higher levels and fade into the air.
  const shade = (level: number) => mix(SHADOW, sky, level * 2);
  // Six humps, 35 apart, that start and end beyond the page's sides. Each ridge takes twelve
  // random numbers, so adding or reordering ridges changes the shape of everything drawn after
  // them.
  const ridge = (y: number, level: number) => {
    const peaks = Array.from(
      { length: 6 },
      (_, at) => `Q${at * 35 + 6} ${y - random() * 34} ${at * 35 + 24} ${y - random() * 12}`,
    );
    return path(`M-10 ${y}${peaks.join('')}L190 ${y}V${HEIGHT}H-10Z`, { fill: shade(level) });
  };
  // Six of these fill y 96 to 121. The furthest right end is 110 + 56 = 166, still inside the
  // page.
  const ripple = (_: unknown, at: number) =>
    box(20 + random() * 90, 96 + at * 5, 22 + random() * 34, 1.4, 0, { fill: light, opacity: 0.5 });
  const paints = [
    linear('day', [
      [0, mix(sky, SHADOW, 0.35)],
      [0.7, mix(sky, light, 0.55)],
    ]),
    radial('sun', [
      [0, light, 0.9],
      [0.3, light, 0.4],
      [1, light, 0],
    ]),
  ];
  // The order of the layers is the depth of the scene: sky, glow, sun, two far ridges, subject,
  // then water or the near ridge. A sight without `seen` shows its icon with any colour suffix cut
  // off, as "lotus" for "lotus.gold".
  return draw(WIDTH, HEIGHT, [
    `<defs>${paints.join('')}<clipPath id="page"><rect width="${WIDTH}" height="${HEIGHT}" rx="7"/></clipPath></defs>`,
    group(
      { 'clip-path': 'url(#page)' },
      box(0, 0, WIDTH, HEIGHT, 0, { fill: 'url(#day)' }),
      circle(...sun, 70, { fill: 'url(#sun)' }),
      circle(...sun, 13, { fill: light }),
      ridge(82, 0.42),
      ridge(100, 0.32),
      ...(seen?.(shade) ?? [icon(name.split('.')[0]!, 88, 72, 80, shade(0.08))]),
      water ? box(0, 94, WIDTH, 40, 0, { fill: mix(sky, SHADOW, 0.3), opacity: 0.82 }) : ridge(126, 0.18),
      ...(water ? Array.from({ length: 6 }, ripple) : []),
    ),
  ]);
}

/**
 * Atlas keys keep the full icon name, suffix included, and entries that share an icon share one
 * picture. An icon without a sight gets plain green colours, so a new table row needs no change
 * here. The last argument doubles the scale, which makes a page 348 by 252 pixels.
 */
export default function journal({ tables }: World): Source[] {
  const icons = Object.values(tables.eventCollect ?? {}).map((row) => String(row.icon));
  return [
    backdrop('journal', { color: '#5d5334', light: '#ffeab8', setting: 'lake' }),
    emblem('journal', 'book-cover.gold'),
    atlas(
      'journal',
      Object.fromEntries(
        icons.map((name) => [name, vignette(name, sights[name] ?? { sky: '#4f7a6a', light: '#fff0c0' })]),
      ),
      2,
    ),
  ];
}
