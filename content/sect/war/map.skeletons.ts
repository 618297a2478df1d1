import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig } from '../../figures/rig';
import { glow, halo, motes } from '../../figures/surroundings';

/** Effects on the war's map. */
const skeletons: Record<string, () => SkeletonFile> = {
  /** A gate that falls tonight. */
  warEmbers: () =>
    rig(
      [
        glow('ember', 210, 10, 0.55),
        motes({ tone: 'ember', count: 7, width: 130, height: 130, seconds: 2.6, size: 0.5 }),
      ],
      { animation: { seconds: 2.6 } },
      { start: 'animation' },
    ),
  /** A gate that can't be attacked. */
  warShield: () =>
    rig([glow('gold', 200, 0, 0.5), halo('gold', 176, 0, 0.95)], { animation: { seconds: 4 } }, { start: 'animation' }),
  /** A side of the screen while the sect is under attack. */
  warBlood: () => rig([glow('cinnabar', 900, 0, 0.5)], { animation_xuewu: { seconds: 2 } }),
};

export default (path: string): SkeletonFile | null =>
  path.startsWith('spine/sect/war') ? (skeletons[path.slice('spine/sect/'.length)]?.() ?? null) : null;
