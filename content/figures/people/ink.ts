/** How people are drawn: dark cloth with thin gold seams, and light along the edges that face the moon. */
import { mix } from '../../art/draw/paints';
import { gold, night } from '../../art/draw/palette';
import { draw, group, path } from '../../art/draw/shapes';
import type { Drawing } from '../../art/source';

/** All parts of a person share this canvas, so that they fit together without further measures. */
export const CANVAS = { width: 640, height: 800 };

export const hair = '#0b1210';
export const skin = '#766d57';
export const metal = '#30433c';

/** The colours of a robe at the shoulders, the waist and the hem. */
export type Cloth = readonly [shoulders: string, waist: string, hem: string];

const ink: Cloth = [mix(night.shade, night.mist, 0.25), night.ink, night.deep];

const cloth = ([shoulders, waist, hem]: Cloth) =>
  '<linearGradient id="cloth" gradientUnits="userSpaceOnUse" x1="0" y1="120" x2="0" y2="780">' +
  `<stop stop-color="${shoulders}"/><stop offset=".45" stop-color="${waist}"/><stop offset="1" stop-color="${hem}"/></linearGradient>`;

// Plain sRGB: the filters' usual linear colours have too few steps for cloth this dark.
const light = (x: number) =>
  '<filter id="light" color-interpolation-filters="sRGB">' +
  `<feOffset in="SourceAlpha" dx="${x}" dy="3.5" result="moved"/><feGaussianBlur in="moved" stdDeviation="1.4" result="soft"/>` +
  '<feComposite in="SourceAlpha" in2="soft" operator="out" result="edge"/>' +
  `<feFlood flood-color="${mix(gold.main, '#ffffff', 0.35)}"/><feComposite in2="edge" operator="in" result="glow"/>` +
  '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="glow"/></feMerge></filter>';

/** A part's drawing, and what it was made of, so that others can wear it in other colours. */
export interface Part extends Drawing {
  shapes: string[];
  from: number;
}

/** One part: its shapes, with light on their edges from the side (`from` below 0 is the right). */
export const part = (shapes: string[], from = -3, robe = ink): Part => ({
  ...draw(CANVAS.width, CANVAS.height, [
    `<defs>${cloth(robe)}${light(from)}</defs>`,
    group({ filter: 'url(#light)' }, ...shapes),
  ]),
  shapes,
  from,
});

export const shape = (d: string, fill = 'url(#cloth)') => path(d, { fill });

export const seam = (d: string, width = 1.6, opacity = 0.75) =>
  path(d, {
    fill: 'none',
    stroke: gold.main,
    'stroke-width': width,
    'stroke-opacity': opacity,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
  });

/** White with soft shading: takes the colour that a figure gives it. */
export const dyed = (d: string) => path(d, { fill: '#c4c0b4' });
