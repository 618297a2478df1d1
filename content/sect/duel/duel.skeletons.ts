import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { rig } from '../../figures/rig';
import { turning } from '../../figures/surroundings';
import { bright, tones } from '../../figures/tones';

const hidden = { alpha: [[0, 0]] as Key[] };

/**
 * The search for a rival. Its events lead through the screen: "effect" shows the player, "effect2" clears the stage and
 * "effect3" goes on to the fight.
 */
const search = (): SkeletonFile =>
  rig(
    [
      {
        bones: [{ name: 'seal', parent: 'root' }, { name: 'rays', parent: 'root' }, { name: 'left', parent: 'root' }, { name: 'right', parent: 'root' }, { name: 'flash', parent: 'root' }],
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: bright('ember', 0.3), alpha: 0.5, blend: 'add' },
          { name: 'seal', bone: 'seal', frame: 'signs', color: bright('ember', 0.4), alpha: 0.6 },
          { name: 'left', bone: 'left', frame: 'glow', color: tones.azure, scaleX: 4, scaleY: 1.4, blend: 'add' },
          { name: 'right', bone: 'right', frame: 'glow', color: tones.cinnabar, scaleX: 4, scaleY: 1.4, blend: 'add' },
          { name: 'flash', bone: 'flash', frame: 'glow', color: '#fff2dc', blend: 'add' },
        ],
        moves: {
          '*': { bones: { seal: { angle: turning(9) }, rays: { angle: turning(-20) }, left: { x: [[0, -180]], y: [[0, 230]] }, right: { x: [[0, 180]], y: [[0, -230]] } }, slots: { flash: hidden } },
          animation: {
            bones: { left: { x: [[0, -900], [0.5, -180, 'quartOut']] }, right: { x: [[0, 900], [0.5, 180, 'quartOut']] }, seal: { scale: [[0, 0.2], [0.6, 1, 'backOut']] } },
          },
          animation3: {
            bones: { seal: { scale: [[0, 1], [1.4, 0.4, 'quadIn']] }, flash: { scale: [[0, 0.5], [1.2, 1], [1.6, 16, 'quadIn']] } },
            slots: { flash: { alpha: [[0, 0], [1, 0.4], [1.5, 1]] } },
          },
        },
      },
    ],
    {
      animation: { seconds: 0.8, events: [[0.5, 'effect']] },
      animation2: { seconds: 2 },
      animation3: { seconds: 1.6, events: [[1.1, 'effect2'], [1.5, 'effect3']] },
    },
  ); // prettier-ignore

export default (path: string): SkeletonFile | null => (path === 'spine/sect/duelSearch' ? search() : null);
