/** Backgrounds and frames by quality, shared by item cells and cards. */
import type { Drawing } from '../source';
import { mix } from './paints';
import { night, qualities } from './palette';
import { box, diamond, draw, notched, rim } from './shapes';

const defs = (quality: number) => {
  const colour = qualities[quality];
  return (
    `<defs><radialGradient id="g" cx=".5" cy=".36" r=".8"><stop stop-color="${mix(colour, night.ink, 0.28)}"/>` +
    `<stop offset=".55" stop-color="${mix(colour, night.ink, 0.62)}"/><stop offset="1" stop-color="${mix(colour, night.deep, 0.86)}"/></radialGradient>` +
    `<linearGradient id="e" x2="0" y2="1"><stop stop-color="${mix(colour, '#ffffff', 0.45)}"/><stop offset=".4" stop-color="${colour}"/>` +
    `<stop offset="1" stop-color="${mix(colour, night.deep, 0.35)}"/></linearGradient></defs>`
  );
};

/** The gems on the upper edge count the quality, from one for green on, for players who can't tell the colours apart. */
const gems = (width: number, quality: number) => {
  const look = {
    fill: mix(qualities[quality], '#ffffff', 0.62),
    stroke: mix(qualities[quality], night.deep, 0.7),
    'stroke-width': 1.4,
  };
  const count = quality - 1;
  return Array.from({ length: count }, (_, index) =>
    diamond(width / 2 + (index - (count - 1) / 2) * 12, 5.6, 5.6, look),
  ).join('');
};

/** The square behind an item. */
export function itemGround(size: number, quality: number): Drawing {
  return draw(size, size, [
    defs(quality),
    box(0, 0, size, size, 13, { fill: '#090f0d' }),
    box(2, 2, size - 4, size - 4, 11, { fill: 'url(#g)' }),
    notched(7, 7, size - 14, size - 14, 7, {
      fill: 'none',
      stroke: mix(qualities[quality], '#ffffff', 0.3),
      'stroke-width': 1,
      opacity: 0.35,
    }),
    rim(1, 1, size - 2, size - 2, 12, 2.6, { stroke: 'url(#e)' }),
    gems(size, quality),
  ]);
}

/** A card's background, without its frame. */
export function cardGround(width: number, height: number, quality: number): Drawing {
  return draw(width, height, [
    defs(quality),
    '<defs><linearGradient id="s" x2="0" y2="1"><stop offset=".55" stop-color="#060a09" stop-opacity="0"/><stop offset=".9" stop-color="#060a09" stop-opacity=".85"/></linearGradient></defs>',
    box(0, 0, width, height, 12, { fill: '#090f0d' }),
    box(2, 2, width - 4, height - 4, 10, { fill: 'url(#g)' }),
    box(2, 2, width - 4, height - 4, 10, { fill: 'url(#s)' }),
    rim(1, 1, width - 2, height - 2, 11, 2.8, { stroke: 'url(#e)' }),
  ]);
}

/** The frame drawn over a card's figure. It stretches to any size. */
export function cardFrame(quality: number): Drawing {
  const colour = mix(qualities[quality], '#ffffff', 0.25);
  return draw(
    72,
    72,
    [
      defs(quality),
      rim(0, 0, 72, 72, 12, 3.2, { stroke: 'url(#e)' }),
      notched(7, 7, 58, 58, 8, { fill: 'none', stroke: colour, 'stroke-width': 1.1, opacity: 0.6 }),
    ],
    24,
  );
}
