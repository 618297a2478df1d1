/** The skeleton for any path under "spine/" that no system answers itself. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { beastFigure } from './beast';
import { effectNamed } from './effects/catalogue';
import { modelOf } from './models';
import { personFigure } from './person';
import { isTone } from './tones';

export const last = true;

/** Folders of figures, and how large theirs are. */
const sizes: [folder: string, scale: number][] = [
  ['spine/liHuiBig/', 1.25],
  ['spine/liHui/', 1],
  ['spine/fight/liHui/', 0.8],
  ['spine/fight/card/', 0.45],
  ['spine/fight/player/', 0.45],
  ['spine/card/', 1.25],
  ['spine/monster/', 0.8],
  ['spine/evil/', 0.8],
  ['spine/faxiang/', 1],
  ['spine/shangHui/', 1],
];

export default function figureOrEffect(path: string): SkeletonFile | null {
  if (!path.startsWith('spine/')) return null;
  const name = path.slice(path.lastIndexOf('/') + 1);
  // Each folder ends in a slash, so `spine/liHui/` does not catch paths in `spine/liHuiBig/`. No
  // folder here is the start of another, so their order does not matter.
  const size = sizes.find(([folder]) => path.startsWith(folder))?.[1];
  if (size) return figure(name, size);
  // `circle.jade` splits into the family `circle` and the tone `jade`. An unknown or absent colour
  // becomes undefined.
  const [family = '', colour = ''] = name.split('.');
  const tone = isTone(colour) ? colour : undefined;
  // A family that is not known still gets an aura in the requested tone.
  return effectNamed(family, tone) ?? effectNamed('aura', tone);
}

function figure(name: string, size: number): SkeletonFile {
  const model = modelOf(name);
  // Only models of people have a `body`, which also narrows the type for both calls.
  return 'body' in model ? personFigure(model, size) : beastFigure(model, size);
}
