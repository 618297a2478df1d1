import type { Key, SkeletonFile, SlotFile } from '@/engine/skeleton/format';

const JAR = 'sprite/bossEvent/jar';
const stickOf = (kind: number) => `sprite/bossEvent/stick${kind}`;
const SHAKE: Key[] = [[0, 0], [0.12, 9], [0.28, -9], [0.44, 8], [0.6, -8], [0.76, 7], [0.9, 0, 'backOut']]; // prettier-ignore
const hidden: Key[] = [[0, 0]];

/** The jar is shaken, and a stick leaps out of it into the light. The animations are named by rank, the best one first. */
const kinds = [
  { animation: 'animation_1', kind: 3, glow: '#ffb84a', size: 3.4 },
  { animation: 'animation_2', kind: 2, glow: '#7fb4ff', size: 2.6 },
  { animation: 'animation_3', kind: 1, glow: '#8fe0b8', size: 1.9 },
];

export default function sticks(path: string): SkeletonFile | null {
  if (path !== 'spine/bossEvent/sticks') return null;
  const stick = ({ kind }: (typeof kinds)[number]): SlotFile => ({ name: `stick${kind}`, bone: 'stick', frame: stickOf(kind) });
  return {
    atlases: ['sprite/atlas/light'],
    pictures: [JAR, ...kinds.map(({ kind }) => stickOf(kind))],
    bones: [{ name: 'root' }, { name: 'jar', parent: 'root', y: -150 }, { name: 'stick', parent: 'root', y: 60 }],
    slots: [
      { name: 'aura', bone: 'stick', frame: 'glow', dyed: true, blend: 'add' },
      { name: 'rays', bone: 'stick', frame: 'rays', dyed: true, blend: 'add' },
      ...kinds.map(stick),
      { name: 'jar', bone: 'jar', frame: JAR },
    ],
    animations: Object.fromEntries(
      kinds.map(({ animation, kind, glow, size }) => [
        animation,
        {
          seconds: 2.6,
          dye: glow,
          bones: {
            jar: { angle: SHAKE, y: [[0, 0], [1, 0], [1.4, -40, 'cubicIn']] as Key[] },
            stick: { y: [[0, -190], [0.9, -190], [1.4, 60, 'backOut']] as Key[], scale: [[0, 0.5], [0.9, 0.5], [1.5, 1.35, 'backOut']] as Key[] },
          },
          slots: {
            jar: { alpha: [[0, 1], [1.1, 1], [1.4, 0]] as Key[] },
            aura: { alpha: [[0, 0], [1, 0], [1.4, 0.9]] as Key[] },
            rays: { alpha: [[0, 0], [1.1, 0], [1.5, size / 4]] as Key[] },
            ...Object.fromEntries(kinds.filter((each) => each.kind !== kind).map((each) => [`stick${each.kind}`, { alpha: hidden }])),
            [`stick${kind}`]: { alpha: [[0, 0], [0.9, 0], [0.95, 1]] as Key[] },
          },
        },
      ]),
    ),
  };
} // prettier-ignore
