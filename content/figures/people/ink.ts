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

const cloth =
  '<linearGradient id="cloth" gradientUnits="userSpaceOnUse" x1="0" y1="120" x2="0" y2="780">' +
  `<stop stop-color="${mix(night.shade, night.mist, 0.25)}"/><stop offset=".45" stop-color="${night.ink}"/><stop offset="1" stop-color="${night.deep}"/></linearGradient>`;

// Plain sRGB: the filters' usual linear colours have too few steps for cloth this dark.
const light = (x: number) =>
  '<filter id="light" color-interpolation-filters="sRGB">' +
  `<feOffset in="SourceAlpha" dx="${x}" dy="3.5" result="moved"/><feGaussianBlur in="moved" stdDeviation="1.4" result="soft"/>` +
  '<feComposite in="SourceAlpha" in2="soft" operator="out" result="edge"/>' +
  `<feFlood flood-color="${mix(gold.main, '#ffffff', 0.35)}"/><feComposite in2="edge" operator="in" result="glow"/>` +
  '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="glow"/></feMerge></filter>';

/** One part: its shapes, with light on their edges from the side (`from` below 0 is the right). */
export const part = (shapes: string[], from = -3): Drawing =>
  draw(CANVAS.width, CANVAS.height, [
    `<defs>${cloth}${light(from)}</defs>`,
    group({ filter: 'url(#light)' }, ...shapes),
  ]);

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
