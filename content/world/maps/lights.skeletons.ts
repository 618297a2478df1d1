import type { SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, rig, type Timing } from '../../figures/rig';
import { glow, halo, mist, motes, type Motes } from '../../figures/surroundings';
import { tones } from '../../figures/tones';

/** An event's light takes the colour of its quality from the animation's name. */
const qualities: Record<string, Timing> = {
  lv: { seconds: 2, dye: tones.jade },
  zi: { seconds: 2, dye: tones.violet },
  cheng: { seconds: 2, dye: tones.gold },
  hong: { seconds: 2, dye: tones.cinnabar },
};

const dyed = (layer: Layer): Layer => ({ ...layer, slots: layer.slots.map((slot) => ({ ...slot, dyed: true })) });
const looping = (layers: Layer[]) => rig(layers, { animation: { seconds: 4 } }, { start: 'animation' });

const pool: Layer = {
  slots: [
    { name: 'pool', bone: 'root', frame: 'glow', scaleX: 0.7, scaleY: 0.26 },
    { name: 'ring', bone: 'root', frame: 'halo', scaleX: 0.28, scaleY: 0.1 },
  ],
};

/** A veil of mist, and whatever the climate has in its air. */
const air = (drifting: Pick<Motes, 'frame' | 'tone' | 'count' | 'size' | 'falls'>) =>
  looping([mist(620, 0, 0.3), motes({ width: 560, height: 380, seconds: 9, ...drifting })]);

const skeletons: Record<string, () => SkeletonFile> = {
  light: () => rig([dyed(pool), dyed(glow('pale', 190, 50, 0.7))], qualities),
  sparks: () =>
    rig([dyed(motes({ tone: 'pale', count: 5, width: 90, height: 130, seconds: 2.4, size: 0.5 }))], qualities),
  reward: () => looping([glow('gold', 150, 0, 0.8), halo('gold', 96, 0, 0.9)]),
  spring: () =>
    rig(
      [
        glow('jade', 420, 0, 0.8),
        halo('jade', 380, 0, 0.9),
        motes({ tone: 'pale', count: 12, width: 260, height: 300, seconds: 3, size: 0.7 }),
      ],
      {
        'lock-unlock': { seconds: 1 },
        unlock: { seconds: 4 },
      },
    ),
  'air-meadow': () => air({ frame: 'petal', tone: 'pale', count: 4, size: 0.45, falls: true }),
  'air-desert': () => air({ tone: 'ember', count: 5, size: 0.5 }),
  'air-snow': () => air({ frame: 'flake', tone: 'pale', count: 9, size: 0.45, falls: true }),
};

export default (path: string): SkeletonFile | null =>
  path.startsWith('spine/world/') ? (skeletons[path.slice('spine/world/'.length)]?.() ?? null) : null;
