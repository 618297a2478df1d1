import icons from '@iconify-json/game-icons/icons.json';
import type { Drawing } from '../source';
import { paintsOf } from './paints';
import { ownSilhouettes } from './silhouettes';

type Attributes = Record<string, string | number | undefined>;

/** Builds a drawing and adds the definitions of the shared gradients that it uses. */
export function draw(width: number, height: number, elements: string | string[], border?: Drawing['border']): Drawing {
  const svg = typeof elements === 'string' ? elements : elements.join('');
  return { width, height, svg: paintsOf(svg) + svg, ...(border === undefined ? {} : { border }) };
}

export function element(name: string, attributes: Attributes, inside = ''): string {
  const text = Object.entries(inside ? attributes : withoutLayer(attributes))
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${typeof value === 'number' ? Number(value.toFixed(3)) : value}"`)
    .join('');
  return inside ? `<${name}${text}>${inside}</${name}>` : `<${name}${text}/>`;
}

/**
 * Moves a single shape's opacity to its paint. Otherwise the rasteriser uses a separate layer, which is slow and
 * crashes if the shape lies far outside the drawing.
 */
function withoutLayer({ opacity, ...rest }: Attributes): Attributes {
  if (opacity === undefined) return rest;
  if (rest.stroke === undefined) return { ...rest, 'fill-opacity': opacity };
  return rest.fill === 'none' ? { ...rest, 'stroke-opacity': opacity } : { ...rest, opacity };
}

export const path = (d: string, attributes: Attributes) => element('path', { d, ...attributes });
export const circle = (cx: number, cy: number, r: number, attributes: Attributes) =>
  element('circle', { cx, cy, r, ...attributes });
export const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, opacity?: number) =>
  element('ellipse', { cx, cy, rx, ry, fill, opacity });
export const group = (attributes: Attributes, ...inside: string[]) => element('g', attributes, inside.join(''));

export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  attributes: Attributes,
): string {
  return element('rect', { x, y, width, height, rx: radius, ...attributes });
}

/** A line of the given width just inside the rectangle's rim. */
export function rim(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  line: number,
  attributes: Attributes,
): string {
  const half = line / 2;
  return box(x + half, y + half, width - line, height - line, Math.max(0, radius - half), {
    fill: 'none',
    'stroke-width': line,
    ...attributes,
  });
}

/** A rectangle whose corners are cut out as quarter circles, as on old window frames. */
export function notched(
  x: number,
  y: number,
  width: number,
  height: number,
  notch: number,
  attributes: Attributes,
): string {
  const right = x + width;
  const bottom = y + height;
  const arc = `A${notch} ${notch} 0 0 0`;
  return path(
    `M${x + notch} ${y}H${right - notch}${arc} ${right} ${y + notch}V${bottom - notch}${arc} ${right - notch} ${bottom}` +
      `H${x + notch}${arc} ${x} ${bottom - notch}V${y + notch}${arc} ${x + notch} ${y}Z`,
    attributes,
  );
}

/** A diamond standing on its point. */
export const diamond = (cx: number, cy: number, radius: number, attributes: Attributes) =>
  path(`M${cx} ${cy - radius}L${cx + radius} ${cy}L${cx} ${cy + radius}L${cx - radius} ${cy}Z`, attributes);

const set: Record<string, { body: string }> = { ...icons.icons, ...ownSilhouettes };

export const hasIcon = (name: string) => Object.hasOwn(set, name);

/** A silhouette of the icon set, filling a square around the centre given. */
export function icon(
  name: string,
  cx: number,
  cy: number,
  size: number,
  fill: string,
  attributes: Attributes = {},
): string {
  const found = set[name];
  if (!found) {
    console.warn(`Art: the icon set has no "${name}"`);
    return '';
  }
  const scale = size / 512;
  const place = `translate(${(cx - size / 2).toFixed(2)} ${(cy - size / 2).toFixed(2)}) scale(${scale.toFixed(4)})`;
  return group({ transform: place, ...attributes }, found.body.replaceAll('currentColor', fill));
}
