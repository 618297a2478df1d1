import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig } from '../figures/rig';
import { turning } from '../figures/surroundings';
import { tones } from '../figures/tones';

/** Rays that turn over a card of eleven stars or more, sized for a little card. */
export default function cardAura(path: string): SkeletonFile | null {
  if (path !== 'spine/ui/cardAura') return null;
  return rig(
    [
      {
        bones: [{ name: 'rays', parent: 'root' }],
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', dyed: true, scaleX: 0.3, scaleY: 0.3, alpha: 0.6, blend: 'add' },
        ],
        moves: { '*': { bones: { rays: { angle: turning(16) } } } },
      },
    ],
    { animation1: { seconds: 2, dye: tones.violet }, animation2: { seconds: 2, dye: tones.gold } },
  );
}
