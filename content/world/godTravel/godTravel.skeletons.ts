import type { Key, SkeletonFile, SlotFile } from '@/engine/skeleton/format';
import { range } from '../../numbers';

const atlases = ['sprite/atlas/godTravel'];
const ARRAY = 'sprite/godTravel/array';
const SPIRIT = 'sprite/emblem/travelSpirit';
const [ICE, GOLD] = ['#8fd4ff', '#ffd98a'];

const bones = (...names: string[]) => [{ name: 'root' }, ...names.map((name) => ({ name, parent: 'root' }))];
const light = (name: string, bone: string, frame: string, look: Partial<SlotFile>): SlotFile => ({ name, bone, frame, blend: 'add', ...look }); // prettier-ignore

/** A sword with a streak of light behind it. The origin is near its tip. It is drawn long, as it starts out squeezed. */
const bullet: SkeletonFile = {
  atlases,
  bones: [
    { name: 'root', scaleY: 2.2 },
    { name: 'trail', parent: 'root' },
  ],
  slots: [
    light('trail', 'trail', 'trail', { anchorY: 1, y: 10, height: 220, width: 44, color: '#4f9fe8' }),
    light('glow', 'root', 'light', { y: -16, width: 70, height: 150, color: ICE, alpha: 0.35 }),
    { name: 'sword', bone: 'root', frame: 'sword', y: -20 },
  ],
  animations: { animation: { seconds: 0.2, bones: { trail: { scaleX: { every: 0.2, swing: 0.2, around: 1 } } } } },
};

/** Two crossing cuts, a ring and sparks that fly apart. */
function hit(): SkeletonFile {
  const seconds = 0.3;
  const fade: Key[] = [[0, 1], [0.1, 1], [seconds, 0]]; // prettier-ignore
  const grow = (from: number, to: number): Key[] => [[0, from], [seconds, to, 'quartOut']]; // prettier-ignore
  const sparks = range(0, 7).map((index) => ({
    name: `spark${index}`,
    angle: index * 51,
    reach: 80 + (index % 3) * 24,
  }));
  const slots = [
    light('flash', 'ring', 'light', { width: 190, height: 190, color: GOLD, alpha: 0.5 }),
    light('ring', 'ring', 'ring', { color: ICE }),
    light('cut', 'cuts', 'slash', { angle: 30 }),
    light('crossCut', 'cuts', 'slash', { angle: -45, scaleX: 0.7 }),
    ...sparks.map(({ name, angle }) => light(name, name, 'slash', { angle, width: 34, height: 10, color: GOLD })),
  ];
  const flight = ({ name, angle, reach }: (typeof sparks)[number]) => {
    const radians = (angle * Math.PI) / 180;
    return [name, { x: grow(0, reach * Math.cos(radians)), y: grow(0, reach * Math.sin(radians)) }];
  };
  return {
    atlases,
    bones: bones('ring', 'cuts', ...sparks.map(({ name }) => name)),
    slots,
    animations: {
      animation: {
        seconds,
        bones: {
          ring: { scale: grow(0.3, 1.3) },
          cuts: { scale: grow(0.5, 1.5) },
          ...Object.fromEntries(sparks.map(flight)),
        },
        slots: Object.fromEntries(slots.map(({ name }) => [name, { alpha: fade }])),
      },
    },
  };
}

/** The array unfolds with a wave of light, and the spirit rises into it. */
function rise(): SkeletonFile {
  const turning = { every: 60, keys: [[0, 0], [60, 360]] satisfies Key[] }; // prettier-ignore
  return {
    atlases,
    pictures: [ARRAY, SPIRIT],
    bones: bones('array', 'wave', 'spirit'),
    slots: [
      light('glow', 'array', 'light', { width: 760, height: 760, color: '#7f8fff', alpha: 0.7 }),
      light('array', 'array', ARRAY, { width: 420, height: 420, color: GOLD }),
      light('wave', 'wave', 'ring', { color: GOLD }),
      { name: 'spirit', bone: 'spirit', frame: SPIRIT, width: 250, height: 250 },
    ],
    animations: {
      chuxian: {
        seconds: 0.7,
        bones: {
          array: { angle: turning, scale: [[0, 0.2], [0.5, 1, 'backOut']] },
          wave: { scale: [[0, 0.5], [0.7, 6, 'quartOut']] },
          spirit: { y: [[0, -90], [0.7, 0, 'cubicOut']] },
        },
        slots: { wave: { alpha: [[0, 1], [0.7, 0]] }, spirit: { alpha: [[0, 0], [0.4, 1]] } },
      },
      chixu: {
        seconds: 4,
        bones: { array: { angle: turning }, spirit: { y: { every: 4, swing: 7 } } },
        slots: { wave: { alpha: [[0, 0]] } },
      },
    }, // prettier-ignore
  };
}

const effects: Record<string, () => SkeletonFile> = {
  'spine/godTravel/bullet': () => bullet,
  'spine/godTravel/hit': hit,
  'spine/godTravel/rise': rise,
};

export default (path: string): SkeletonFile | null => effects[path]?.() ?? null;
