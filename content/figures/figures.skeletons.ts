/** The skeleton for any path under "spine/". */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { beastFigure } from './beast';
import { modelOf } from './models';
import { personFigure } from './person';

/** Folders of figures, and how large theirs are. */
const sizes: [folder: string, scale: number][] = [
  ['spine/liHuiBig/', 1.25],
  ['spine/liHui/', 1],
  ['spine/fight/liHui/', 0.8],
  ['spine/fight/', 0.45],
  ['spine/card/', 1.25],
  ['spine/monster/', 0.8],
  ['spine/evil/', 0.8],
  ['spine/faxiang/', 1],
  ['spine/shangHui/', 1],
  ['spine/guide/', 1],
];

export default function figures(path: string): SkeletonFile | null {
  const folder = sizes.find(([start]) => path.startsWith(start));
  if (!folder) return null;
  const model = modelOf(path.slice(path.lastIndexOf('/') + 1));
  return 'body' in model ? personFigure(model, folder[1]) : beastFigure(model, folder[1]);
}
