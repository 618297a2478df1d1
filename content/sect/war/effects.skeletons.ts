import type { Key, SkeletonFile } from '@/engine/skeleton/format';

const gone = (from: number): Key[] => [
  [0, 0],
  [0.15, from],
  [0.9, 0],
];

/** What an item does to a place: a ring of fire closes in on it, or light rises from it. */
const warEffect: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [{ name: 'root' }, { name: 'ring', parent: 'root' }, { name: 'light', parent: 'root' }],
  slots: [
    { name: 'harm', bone: 'light', frame: 'glow', color: '#ff5a3c', scaleX: 1.6, scaleY: 1.6, blend: 'add' },
    { name: 'help', bone: 'light', frame: 'glow', color: '#9affc0', scaleX: 1.6, scaleY: 1.6, blend: 'add' },
    { name: 'halo', bone: 'ring', frame: 'halo', color: '#fff3d6', scaleX: 0.9, scaleY: 0.9, blend: 'add' },
  ],
  animations: {
    animation_jian: {
      seconds: 1,
      bones: { ring: { scale: [[0, 2.2], [0.6, 0.3, 'quadIn']] }, light: { scale: [[0, 0.4], [0.6, 0.5], [0.9, 1.6, 'quadOut']] } },
      slots: { harm: { alpha: gone(1) }, help: { alpha: [[0, 0]] }, halo: { alpha: gone(0.9) } },
    },
    animation_jia: {
      seconds: 1,
      bones: { ring: { scale: [[0, 0.3], [0.9, 2, 'quadOut']] }, light: { scale: [[0, 0.6], [0.9, 1.5, 'quadOut']], y: [[0, -40], [0.9, 60]] } },
      slots: { harm: { alpha: [[0, 0]] }, help: { alpha: gone(1) }, halo: { alpha: gone(0.8) } },
    },
  },
}; // prettier-ignore

export default (path: string): SkeletonFile | null => (path === 'spine/sect/warEffect' ? warEffect : null);
