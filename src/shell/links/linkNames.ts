import type { MainTab } from '@/core/constants/layers';
import type { LayerName } from '@/ui/frame/base/layers';
import type { LayerRow } from './linkRows';

/**
 * A link by the layer that it opens, or by one of its tabs: "lyRWMain", "lyRWMain:1". Only a link that is neither needs
 * its id.
 */
export type LinkId = number | MainTab | LayerName | `ly${string}:${number}`;

/** The id of a named link. */
export function linkIdOf(name: string, rowOf: (layer: string) => LayerRow | undefined): number | undefined {
  const [layer = '', tab] = name.split(':');
  const row = rowOf(layer);
  return tab ? row?.linkIds?.[Number(tab)] : row?.linkId;
}
