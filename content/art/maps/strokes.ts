import { repeat } from '../../numbers';
import { path } from '../draw/shapes';

export const shape = (data: string, fill: string, opacity?: number) =>
  data && path(data, { fill, opacity, 'fill-rule': 'evenodd' });

export const line = (data: string, stroke: string, width: number, opacity?: number, dashes?: string) =>
  data &&
  path(data, {
    fill: 'none', stroke, opacity, 'stroke-width': width, 'stroke-dasharray': dashes,
    'stroke-linecap': 'round', 'stroke-linejoin': 'round',
  }); // prettier-ignore

export const times = (count: number, make: (index: number) => string) => repeat(count, make).join('');
