/** Players' portraits and heads, from the same parts as their moving figures; the platforms that figures stand on. */
import { dresses } from '../../figures/people/dresses';
import { skin } from '../../figures/people/ink';
import { lady } from '../../figures/people/lady';
import { seated } from '../../figures/people/seated';
import { warrior } from '../../figures/people/warrior';
import { parseEmblem, roundHead } from '../draw/emblems';
import { mix } from '../draw/paints';
import { gold, night } from '../draw/palette';
import { box, circle, draw, element, group, icon } from '../draw/shapes';
import { atlas, picture, type Drawing } from '../source';

type Person = Record<string, Drawing>;

const whole = (person: Person) =>
  Object.values(person)
    .map(({ svg }) => svg)
    .join('');

const portrait = (person: Person) =>
  draw(640, 800, [
    '<defs><radialGradient id="aura"><stop stop-color="#f3e3b4" stop-opacity=".34"/><stop offset="1" stop-color="#a9c3b6" stop-opacity="0"/></radialGradient></defs>',
    circle(320, 330, 320, { fill: 'url(#aura)' }),
    whole(person),
  ]);

/** A figure for a clipped window. The rasteriser misplaces filters there, so the edges' light is left out. */
export const closeUp = (person: Person) =>
  whole(person).replaceAll('filter="url(#light)"', '').replaceAll(skin, '#c9b48a');

/** A portrait cropped to a circle around the face. */
function head(person: Person, [x, y, size]: [number, number, number], ground: string): Drawing {
  const scale = 92 / size;
  return draw(100, 100, [
    `<defs><radialGradient id="disc" cx=".5" cy=".35" r=".75"><stop stop-color="${mix(ground, '#ffffff', 0.35)}"/><stop offset="1" stop-color="${mix(ground, night.deep, 0.5)}"/></radialGradient><clipPath id="round"><circle cx="50" cy="50" r="48"/></clipPath></defs>`,
    circle(50, 50, 48, { fill: 'url(#disc)' }),
    group(
      { 'clip-path': 'url(#round)' },
      group({ transform: `translate(${50 - x * scale} ${50 - y * scale}) scale(${scale})` }, closeUp(person)),
    ),
    circle(50, 50, 48.6, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 2 }),
  ]);
}

/** A round terrace seen from the side; its lotus or cloud tells the rank. */
const board = (colour: string, sign: string) =>
  draw(440, 200, [
    `<defs><linearGradient id="side" x2="0" y2="1"><stop stop-color="${mix(colour, night.ink, 0.3)}"/><stop offset="1" stop-color="${night.deep}" stop-opacity=".2"/></linearGradient>` +
      `<radialGradient id="top"><stop stop-color="${mix(colour, '#ffffff', 0.3)}"/><stop offset=".75" stop-color="${mix(colour, night.ink, 0.45)}"/><stop offset="1" stop-color="${mix(colour, night.ink, 0.65)}"/></radialGradient></defs>`,
    '<path d="M12 78C12 150 110 190 220 190S428 150 428 78Z" fill="url(#side)"/>',
    element('ellipse', { cx: 220, cy: 78, rx: 208, ry: 68, fill: 'url(#top)' }),
    group(
      { transform: 'translate(220 78) scale(1 .327)' },
      circle(0, 0, 207, { fill: 'none', stroke: gold.main, 'stroke-width': 4 }),
      circle(0, 0, 190, { fill: 'none', stroke: gold.main, 'stroke-width': 1.5, opacity: 0.6 }),
      icon(sign, 0, 0, 300, gold.light, { opacity: 0.3 }),
    ),
    box(60, 128, 320, 1, 0, { fill: 'url(#gold-fade)', opacity: 0.5 }),
  ]);

const boards = {
  1001: board('#4b7264', 'yin-yang'),
  1002: board('#5fae8a', 'lotus'),
  1003: board('#5b93c4', 'big-wave'),
  1004: board('#9468c4', 'star-swirl'),
  1005: board('#c98f3f', 'sun'),
  1006: board('#c5523f', 'fire-ring'),
};

const man = head(warrior, [336, 158, 150], '#5b8375');

/** The clothes of the wardrobe, by the tone of their cloth. */
const dyes = {
  jade: '#6fb596',
  azure: '#7db2e0',
  pale: '#eef0e6',
  violet: '#b08ae6',
  ember: '#e8874a',
  gold: '#e8c46a',
  cinnabar: '#dc6258',
  iron: '#a9bccc',
};
const UNDYED = '#c4c0b4';

const dyed = (person: Person, colour: string): Person =>
  Object.fromEntries(
    Object.entries(person).map(([name, part]) => [name, { ...part, svg: part.svg.replaceAll(UNDYED, colour) }]),
  );

/** The upper half of a figure, as the wardrobe lists it. */
const bust = (person: Person, colour: string) =>
  draw(136, 132, [
    `<defs><radialGradient id="disc" cx=".5" cy=".3" r=".8"><stop stop-color="${mix(colour, night.deep, 0.2)}"/><stop offset="1" stop-color="${mix(colour, night.deep, 0.85)}"/></radialGradient><clipPath id="window"><rect width="136" height="132" rx="9"/></clipPath></defs>`,
    box(0, 0, 136, 132, 9, { fill: 'url(#disc)' }),
    group({ 'clip-path': 'url(#window)' }, group({ transform: 'translate(-41 -14) scale(.33)' }, closeUp(person))),
  ]);

const inEveryDye = (make: (person: Person, colour: string) => Drawing) =>
  Object.fromEntries(
    Object.entries(dyes).flatMap(([tone, colour]) => [
      [`man-${tone}`, make(dyed(dresses.warrior![tone] ?? warrior, colour), colour)],
      [`lady-${tone}`, make(dyed(dresses.lady![tone] ?? lady, colour), colour)],
    ]),
  );

/** Heads that rows may name besides silhouettes. */
export const heads: Record<string, Drawing> = {
  tx_y03: man,
  man,
  lady: head(lady, [336, 150, 160], '#7f6ba4'),
  sage: head(seated, [320, 268, 190], '#a5804a'),
  'fox-head': roundHead(parseEmblem('fox-head')!),
  wanderer: roundHead(parseEmblem('hood')!),
  ...inEveryDye((person, colour) => head(person, [336, 176, 210], colour)),
};

export default [
  picture('sprite/liHui/cm_lhzj_01', portrait(warrior)),
  picture('sprite/liHui/cm_lhzj_02', portrait(lady)),
  atlas('userIcon', heads),
  atlas('clothes', inEveryDye(bust)),
  ...Object.entries(boards).map(([name, drawing]) => picture(`sprite/fight/board/${name}`, drawing)),
];
