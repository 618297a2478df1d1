/** Clouds that pass over the screen when the main screen changes its tab. */
import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { rig, type Layer } from '../../figures/rig';

const ROWS = 8;
const FAR = 1000;

/** Both sides part at once: the new tab shows behind them. */
function clouds(): SkeletonFile {
  const puffs = [-1, 1].flatMap((side) =>
    Array.from({ length: ROWS }, (_, row) => ({ name: `${side < 0 ? 'left' : 'right'}${row}`, side, row })),
  );
  const parting = (from: number, seconds: number) => ({
    bones: Object.fromEntries(
      puffs.map(({ name, side, row }) => [
        name,
        {
          x: [
            [0, side * from],
            [0.03 * (row % 3), side * from],
            [seconds, side * FAR, 'quadIn'],
          ] as Key[],
        },
      ]),
    ),
    slots: Object.fromEntries(
      puffs.map(({ name }) => [
        name,
        {
          alpha: [
            [0, 1],
            [seconds * 0.5, 0.9],
            [seconds, 0],
          ] as Key[],
        },
      ]),
    ),
  });
  const layer: Layer = {
    bones: puffs.map(({ name, row }) => ({ name, parent: 'root', y: 760 - row * 217 })),
    slots: puffs.map(({ name, side, row }) => ({
      name,
      bone: name,
      frame: 'cloud',
      color: row % 2 ? '#35574c' : '#27443b',
      scaleX: side * 2.7,
      scaleY: 3,
    })),
    moves: { zhuanchang01: parting(330, 0.42), zhuanchang02: parting(190, 0.75) },
  };
  return rig([layer], { zhuanchang01: { seconds: 0.42 }, zhuanchang02: { seconds: 0.75 } });
}

export default (path: string): SkeletonFile | null => (path === 'spine/shell/clouds' ? clouds() : null);
