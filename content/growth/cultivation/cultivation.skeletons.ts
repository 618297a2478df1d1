import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { sudden } from '../../figures/effects/effect';
import type { Layer } from '../../figures/rig';

/** Seconds from one strike to the next, in step with the shakes of the tribulation layer. */
const STRIKE = 0.36;
const FIRST_STRIKE = 0.3;

/** A bolt down to the skeleton's origin, with a ring and a flash where it lands. Each is wider than the one before. */
function strike(index: number): Layer {
  const at = FIRST_STRIKE + index * STRIKE;
  const [bolt, ring, flash] = [`bolt${index}`, `ring${index}`, `flash${index}`];
  const color = ['#bfe0ff', '#d9c4ff', '#ffe9b0'][index];
  const flicker: Key[] = [[0, 0], [at - 0.03, 0], [at, 1], [at + 0.07, 0.45], [at + 0.11, 1], [at + 0.34, 0]]; // prettier-ignore
  const fade: Key[] = [[0, 0], [at - 0.01, 0], [at, 0.9], [at + 0.35, 0]]; // prettier-ignore
  // The last strike stays bright until the layer has turned white. That would otherwise be a fourth flash within a
  // second, and more than three can cause seizures.
  const stay: Key[] = [[0, 0], [at - 0.01, 0], [at, 0.9], [at + 0.3, 0.9], [at + 0.35, 0]]; // prettier-ignore
  const isLast = index === 2;
  return {
    bones: [{ name: ring, parent: 'root' }],
    slots: [
      {
        name: flash,
        bone: 'root',
        frame: 'glow',
        scaleX: 4 + index,
        scaleY: 6 + index,
        color,
        blend: 'add',
        alpha: 0.6,
      },
      { name: bolt, bone: 'root', frame: bolt, anchorY: 0.04, scaleX: 1 + index * 0.4, color, blend: 'add' },
      { name: ring, bone: ring, frame: 'wave', color, blend: 'add' },
    ],
    moves: {
      once: {
        bones: { [ring]: { scale: [[0, 0.2], [at, 0.2], [at + 0.35, 2.4 + index * 0.6, 'quartOut']] } },
        slots: {
          [bolt]: { alpha: isLast ? stay : flicker },
          [ring]: { alpha: fade },
          [flash]: { alpha: isLast ? stay : fade },
        },
      },
    }, // prettier-ignore
  };
}

export default function cultivationEffect(path: string): SkeletonFile | null {
  if (path !== 'spine/growth/lightning') return null;
  return sudden(1.5, FIRST_STRIKE, [0, 1, 2].map(strike), { atlases: ['sprite/atlas/cultivation'] });
}
