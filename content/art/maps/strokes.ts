import { element, path } from '../draw/shapes';

export const oval = (cx: number, cy: number, rx: number, ry: number, fill: string, opacity?: number) =>
  element('ellipse', { cx, cy, rx, ry, fill, opacity });

export const shape = (data: string, fill: string, opacity?: number) =>
  data && path(data, { fill, opacity, 'fill-rule': 'evenodd' });

export const line = (data: string, stroke: string, width: number, opacity?: number, dashes?: string) =>
  data &&
  path(data, {
    fill: 'none', stroke, opacity, 'stroke-width': width, 'stroke-dasharray': dashes,
    'stroke-linecap': 'round', 'stroke-linejoin': 'round',
  }); // prettier-ignore

export const times = (count: number, make: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => make(index)).join('');
