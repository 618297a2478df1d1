/*
 * Draws the summoning banners and declares the backdrops and emblems of the summoning, altar and
 * wishing screens. `banner` turns a cloth colour into an SVG of 125 by 400, using `outline` twice:
 * for the cloth's edge and for the thin gold line within it. The banners go into one atlas, while
 * each backdrop and emblem is an entry of its own.
 */
import { mix } from '../../art/draw/paints';
import { qualities } from '../../art/draw/palette';
import { circle, diamond, draw, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';
import { range } from '../../numbers';

const GOLD = '#e3c98c';

/** The outline of a banner with a pointed foot, drawn `inset` units inside its box. */
const outline = (inset: number) =>
  `M${inset} ${inset + 10} L${inset + 10} ${inset} H${115 - inset} L${125 - inset} ${inset + 10} V${368 - inset / 2} L62.5 ${400 - inset} L${inset} ${368 - inset / 2} Z`;

/**
 * The cloth shows its pure colour at 36% of the height and is mixed with near-black at the other
 * stops. Every banner defines the gradient id `cloth`, so two of them can't share one SVG
 * document. An inset of 2 leaves room for the outer half, 1.5 units, of the 3-unit stroke.
 * Ornaments are painted last, over the cloth.
 */
const banner = (color: string, ornaments: string[] = []) =>
  draw(125, 400, [
    `<defs><linearGradient id="cloth" x2="0" y2="1"><stop stop-color="${mix(color, '#060a09', 0.6)}"/><stop offset=".36" stop-color="${color}"/><stop offset=".72" stop-color="${mix(color, '#060a09', 0.78)}"/><stop offset="1" stop-color="${mix(color, '#060a09', 0.62)}"/></linearGradient></defs>`,
    path(outline(2), { fill: 'url(#cloth)', stroke: mix(color, '#ffffff', 0.45), 'stroke-width': 3 }),
    path(outline(8), { fill: 'none', stroke: GOLD, 'stroke-width': 1, opacity: 0.5 }),
    diamond(62.5, 377, 5, { fill: GOLD }),
    ...ornaments,
  ]);

/**
 * The rings and the large diamond share the centre (62.5, 190). Both lines stop 58 units from it,
 * clear of the outer ring's radius of 44.
 */
const back = banner('#24443f', [
  ...[44, 34].map((radius) => circle(62.5, 190, radius, { fill: 'none', stroke: GOLD, 'stroke-width': 1.5 })),
  diamond(62.5, 190, 18, { fill: GOLD }),
  path('M62.5 40 V132 M62.5 248 V340', { stroke: GOLD, 'stroke-width': 1.5 }),
]);

/**
 * Yields `banner-1` to `banner-7`, so `qualities` needs a colour for each of these numbers.
 */
export default [
  atlas('recruit', {
    ...Object.fromEntries(range(1, 7).map((quality) => [`banner-${quality}`, banner(qualities[quality])])),
    'banner-back': back,
  }),
  backdrop('summoningNight', { color: '#232a4d', light: '#8f9fd8', setting: 'clouds' }),
  backdrop('summoning', { color: '#27596b', light: '#bfeee0', setting: 'peaks' }),
  backdrop('summoningHigh', { color: '#5a3560', light: '#ffd79a', setting: 'clouds' }),
  backdrop('altar-di', { color: '#7a5a30', light: '#ffe0a0', setting: 'peaks' }),
  backdrop('altar-shui', { color: '#27588a', light: '#bfe4ff', setting: 'lake' }),
  backdrop('altar-huo', { color: '#8a3528', light: '#ffc08a', setting: 'cave' }),
  backdrop('altar-feng', { color: '#2f7058', light: '#d8ffe0', setting: 'clouds' }),
  backdrop('cardSwap', { color: '#44396e', light: '#d8ccff', setting: 'cave' }),
  backdrop('wishWell', { color: '#46357e', light: '#f4c8f0', setting: 'lake' }),
  emblem('altar-di', 'peaks.gold'),
  emblem('altar-shui', 'big-wave.azure'),
  emblem('altar-huo', 'fire.ember'),
  emblem('altar-feng', 'tornado.jade'),
  emblem('energyFlask', 'round-potion.gold'),
  emblem('wishWell', 'well.gold'),
  emblem('wishStar', 'falling-star.gold'),
  emblem('wishPicture', 'lotus-flower.gold'),
];
