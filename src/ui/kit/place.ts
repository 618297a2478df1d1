import type { NodeProps } from '@/engine/prefab/element';

/** The attributes of `<node>`, which every piece accepts: name, position, size and edges. */
export type Place = Omit<NodeProps, 'children'>;

const keys = new Set<string>([
  'name',
  'active',
  'x',
  'y',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'scale',
  'scaleX',
  'scaleY',
  'angle',
  'opacity',
  'priority',
  'top',
  'bottom',
  'left',
  'right',
  'safe',
] satisfies (keyof Place)[]);

/** Splits a piece's attributes into those for its node and those for its component. */
export function splitPlace<Rest extends object>(props: Place & Rest): [place: Place, rest: Rest] {
  const place: Record<string, unknown> = {};
  const rest: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(props)) (keys.has(key) ? place : rest)[key] = value;
  return [place, rest as Rest];
}

/** Ties a node to all four edges of its parent. */
export const full = { top: 0, bottom: 0, left: 0, right: 0 } as const;
