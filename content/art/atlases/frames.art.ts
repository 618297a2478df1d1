/** Frames that players wear and the fixed grounds of cards, pills and crests. */
import { cardGround, itemGround } from '../draw/cells';
import { crest, itemPicture, parseEmblem } from '../draw/emblems';
import { mix } from '../draw/paints';
import { night, qualities } from '../draw/palette';
import { box, circle, diamond, draw, group, icon, path, rim } from '../draw/shapes';
import { alias, atlas, type Drawing } from '../source';

const byQuality = (prefix: string, from: number, make: (quality: number) => Drawing) =>
  Object.fromEntries(
    [0, 1, 2, 3, 4, 5, 6, 7]
      .filter((quality) => quality >= from)
      .map((quality) => [`${prefix}${quality}`, make(quality)]),
  );

/** The style of a head frame: its colour and ornaments. */
interface Style {
  colour: string;
  crown: string;
  foot?: string;
}

const styles: Record<string, Style> = {
  1001: { colour: '#c9a45c', crown: '' },
  1002: { colour: '#5fae8a', crown: 'lotus-flower' },
  1003: { colour: '#6aa7dd', crown: 'big-wave' },
  1004: { colour: '#a87be0', crown: 'butterfly', foot: 'vine-flower' },
  1005: { colour: '#e0a03c', crown: 'dragon-head', foot: 'sea-dragon' },
  1006: { colour: '#e0604c', crown: 'flame', foot: 'fire-ring' },
  1007: { colour: '#9fb6c6', crown: 'snowflake-1' },
  1008: { colour: '#d8c27a', crown: 'crown', foot: 'laurels' },
  1009: { colour: '#ee9a4a', crown: 'candlebright', foot: 'ribbon' },
};

const metal = (colour: string) =>
  `<defs><linearGradient id="metal" x2="0" y2="1"><stop stop-color="${mix(colour, '#ffffff', 0.6)}"/><stop offset=".5" stop-color="${colour}"/><stop offset="1" stop-color="${mix(colour, '#1c120a', 0.45)}"/></linearGradient></defs>`;

/** Lies over a round head of 100 units and reaches beyond it. */
function headFrame({ colour, crown, foot }: Style): Drawing {
  const dark = mix(colour, '#0a0806', 0.75);
  const ornament = (name: string, y: number, size: number) =>
    icon(name, 68, y, size, dark, { stroke: dark, 'stroke-width': 46, 'stroke-linejoin': 'round' }) +
    icon(name, 68, y, size, 'url(#metal)');
  return draw(136, 136, [
    metal(colour),
    circle(68, 68, 53, { fill: 'none', stroke: dark, 'stroke-width': 9 }),
    circle(68, 68, 53, { fill: 'none', stroke: 'url(#metal)', 'stroke-width': 6.5 }),
    circle(68, 68, 53, { fill: 'none', stroke: dark, 'stroke-width': 0.8, opacity: 0.5 }),
    [45, 135, 225, 315]
      .map((angle) =>
        group(
          { transform: `rotate(${angle} 68 68)` },
          circle(68, 15, 4.2, { fill: 'url(#metal)', stroke: dark, 'stroke-width': 1.2 }),
        ),
      )
      .join(''),
    crown && ornament(crown, 17, 33),
    foot ? ornament(foot, 121, 25) : '',
  ]);
}

/** A speech bubble's centre and its corner ornaments, 1 to 4: lower left, upper left, lower right, upper right. */
function bubble(id: string, { colour, crown }: Style): [string, Drawing][] {
  const ground = mix(colour, night.ink, 0.68);
  const centre = draw(
    64,
    56,
    [
      metal(colour),
      box(0, 0, 64, 56, 14, { fill: ground, opacity: 0.96 }),
      rim(0, 0, 64, 56, 14, 1.8, { stroke: 'url(#metal)' }),
    ],
    20,
  );
  const corner = (at: number) => {
    const place = [
      [0, 1],
      [0, 0],
      [1, 1],
      [1, 0],
    ][at - 1];
    const marked = crown && (at === 4 || at === 1);
    return draw(
      28,
      28,
      marked
        ? [metal(colour), icon(crown, 14, 14, 26, 'url(#metal)')]
        : [metal(colour), diamond(place[0] ? 20 : 8, place[1] ? 20 : 8, 3, { fill: 'url(#metal)' })],
    );
  };
  return [[id, centre], ...[1, 2, 3, 4].map((at): [string, Drawing] => [`${id}_${at}`, corner(at)])];
}

/** The same bubble as one picture. */
function bubbleItem({ colour, crown }: Style): Drawing {
  const dark = mix(colour, night.ink, 0.68);
  return draw(96, 96, [
    metal(colour),
    path('M24 62L20 84L44 66Z', { fill: 'url(#metal)' }),
    box(5, 16, 86, 54, 14, { fill: dark }),
    rim(5, 16, 86, 54, 14, 3, { stroke: 'url(#metal)' }),
    icon(crown, 48, 43, 38, 'url(#metal)'),
  ]);
}

/** The frame around somebody's head. */
const frameItem = (style: Style): Drawing =>
  draw(96, 96, [
    circle(48, 41, 11, { fill: '#ecdcb2' }),
    path('M25 70Q28 54 48 54Q68 54 71 70Q48 84 25 70Z', { fill: '#ecdcb2' }),
    group({ transform: 'scale(.706)' }, headFrame(style).svg),
  ]);

/** A plaque with its writing. */
const titleItem = (quality: number): Drawing => {
  const colour = mix(qualities[quality], '#ffffff', 0.5);
  const dark = mix(qualities[quality], night.deep, 0.75);
  return draw(96, 96, [
    path('M16 34L2 48L16 62ZM80 34L94 48L80 62Z', { fill: colour }),
    box(12, 28, 72, 40, 7, { fill: dark }),
    rim(12, 28, 72, 40, 7, 3, { stroke: colour }),
    ...[28, 41, 54, 67].map((x) => diamond(x, 48, 5, { fill: colour })),
  ]);
};

/** Its eye holds the sign of its kind, for players who can't tell the colours apart. */
const magatama = (tone: string, sign: string): Drawing =>
  draw(96, 96, [
    itemPicture(parseEmblem(`magatama.${tone}`)!).svg,
    circle(41, 60, 15, { fill: night.deep }),
    icon(sign, 41, 60, 23, '#fbf4de'),
  ]);

/**
 * Items that are more than a silhouette. Those that give a look show it: "frame_1002", "bubble_1002", and "title_4" by
 * quality. Magatama are numbered by kind.
 */
export const drawnItems: Record<string, Drawing> = Object.fromEntries([
  ...Object.entries(styles)
    .filter(([, { crown }]) => crown)
    .flatMap(([id, style]) => [
      [`frame_${id}`, frameItem(style)],
      [`bubble_${id}`, bubbleItem(style)],
    ]),
  ...[2, 3, 4, 5, 6].map((quality) => [`title_${quality}`, titleItem(quality)]),
  ['magatama_1', magatama('jade', 'tornado')],
  ['magatama_2', magatama('ember', 'flame')],
  ['magatama_3', magatama('azure', 'water-drop')],
  ['magatama_4', magatama('gold', 'stone-block')],
]);

/** A pill's ring has a pointer, which is rotated to its position in the wheel. */
const pillRing = (quality: number) =>
  draw(112, 112, [
    metal(qualities[quality]),
    circle(56, 56, 44, { fill: 'none', stroke: '#090f0d', 'stroke-width': 8 }),
    circle(56, 56, 44, { fill: 'none', stroke: 'url(#metal)', 'stroke-width': 5 }),
    path('M56 1L66 15H46Z', {
      fill: 'url(#metal)',
      stroke: '#090f0d',
      'stroke-width': 1.5,
      'stroke-linejoin': 'round',
    }),
    [90, 180, 270]
      .map((angle) => group({ transform: `rotate(${angle} 56 56)` }, diamond(56, 12, 4, { fill: 'url(#metal)' })))
      .join(''),
  ]);

const emblem = (name: string) => parseEmblem(name)!;
/** Crests that rows may name besides silhouettes. */
export const crests = {
  jm_1: crest(emblem('mountains.jade')),
  jm_2: crest(emblem('lotus-flower.violet')),
  jm_3: crest(emblem('sun.gold')),
  jm_4: crest(emblem('dragon-head.cinnabar')),
  /** The crest of a rival sect until the sects are matched. */
  unknown: crest({ icon: 'uncertainty', tone: '#59666b' }),
};

const badge = (text: string, colour: string) =>
  draw(32, 32, [
    circle(16, 16, 15, { fill: colour }),
    circle(16, 16, 14, { fill: 'none', stroke: '#f4efdf', 'stroke-width': 1.4 }),
    icon(text, 16, 16, 21, '#fff8e6'),
  ]);

export default [
  atlas('headIconFrames', Object.fromEntries(Object.entries(styles).map(([id, style]) => [id, headFrame(style)]))),
  atlas(
    'bubbleFrames',
    Object.fromEntries(
      [['101', styles[1001]] as const, ...Object.entries(styles)].flatMap(([id, style]) => bubble(id, style)),
    ),
  ),
  atlas('neiDan', {
    // These frames are numbered one below the quality.
    ...byQuality('frame_', 0, (index) => itemGround(112, Math.min(7, index + 1))),
    ...byQuality('circle_', 0, (index) => pillRing(Math.min(7, index + 1))),
  }),
  atlas('littleCards', {
    ...byQuality('bg_', 0, (quality) => cardGround(112, 112, quality)),
    lb94a: badge('swords-emblem', '#2f5a4c'),
    lb92a: badge('linked-rings', '#5a4590'),
  }),
  atlas(
    'halfCards',
    byQuality('bg_', 1, (quality) => cardGround(200, 280, quality)),
    1.25,
  ),
  atlas('items', drawnItems),
  atlas('zongMen', crests),
  // Fragments, weapons and the like are items: their rows' pictures lie in one atlas, whichever name a screen asks for.
  ...['items1', 'equips', 'cardSuiPian', 'faBaoQi', 'hunQiItems', 'bigLingBao'].map((name) =>
    alias(`sprite/atlas/${name}`, 'sprite/atlas/items'),
  ),
  ...['recruitCards', 'halfCardsZJ'].map((name) => alias(`sprite/atlas/${name}`, 'sprite/atlas/halfCards')),
];
