/*
 * Builds the compass's skeletal animations in code instead of loading them from files. The default
 * export maps a path to a builder, which passes slots and animations to `skeleton`. That function
 * derives one bone per slot, so an animation addresses a part by the same name under `bones` and
 * `slots`, and moves the whole figure through `root`. Entrances end on the values around which the
 * idle loops move, so one can follow the other without a jump in size.
 */
import type { AnimationFile, Key, SkeletonFile, SlotFile, Timeline } from '@/engine/skeleton/format';

/**
 * These two are standalone pictures, not atlas frames. The paths must match those registered with
 * the drawings.
 */
const PLATE = 'sprite/compass/plate';
const STAR_CHART = 'sprite/compass/starChart';

/**
 * The easing belongs to the closing key. `from(0.4, 1, 0.8, 'backOut')` gives `[[0, 0.4], [0.8, 1,
 * 'backOut']]`.
 */
const from = (start: number, end: number, seconds: number, easing: Key[2] = 'cubicOut'): Key[] => [
  [0, start],
  [seconds, end, easing],
];
/**
 * Linear easing keeps the speed constant, and a full turn ends at the angle where the next one
 * starts, so the repeat has no visible seam.
 */
const turning = (every: number, degrees = -360): Timeline => ({ every, keys: from(0, degrees, every, 'linear') });

/** A skeleton with one bone for each of its slots. */
function skeleton(slots: Omit<SlotFile, 'bone'>[], animations: Record<string, AnimationFile>): SkeletonFile {
  // Pictures are listed only if a slot uses them as its frame. No slot may be called `root`, since
  // that name is taken by the parent bone.
  return {
    atlases: ['sprite/atlas/compass', 'sprite/atlas/light'],
    pictures: [PLATE, STAR_CHART].filter((path) => slots.some(({ frame }) => frame === path)),
    bones: [{ name: 'root' }, ...slots.map(({ name }) => ({ name, parent: 'root' }))],
    slots: slots.map((slot) => ({ ...slot, bone: slot.name })),
    animations,
    mix: 0.1,
  };
}

/**
 * `as const` keeps `'add'` a literal type; widened to a string it would not fit a slot's blend
 * mode.
 */
const aura = (size: number, color: string) =>
  ({ name: 'aura', frame: 'glow', width: size, height: size, color, blend: 'add' }) as const;
/**
 * Alpha moves between 0.5 and 0.9. Its middle, 0.7, is where the entrances leave the aura and
 * where the wheel's exit picks it up.
 */
const breathing = { aura: { alpha: { every: 4, swing: 0.2, around: 0.7 } } };

/**
 * The exit mirrors the entrance: the root shrinks and turns away while the plate fades out. Scale
 * stops at 0.1, so it is the alpha that makes the wheel vanish.
 */
const wheel = () =>
  skeleton([aura(1150, '#9a8cff'), { name: 'plate', frame: PLATE }], {
    chuxian: {
      seconds: 0.9,
      bones: { root: { scale: from(0.4, 1, 0.8, 'backOut'), angle: from(140, 0, 0.9) } },
      slots: { plate: { alpha: from(0, 1, 0.4) }, aura: { alpha: from(0, 0.7, 0.9) } },
    },
    xunhuan: { seconds: 4, slots: breathing },
    xiaoshi: {
      seconds: 0.5,
      bones: { root: { scale: from(1, 0.1, 0.5, 'backIn'), angle: from(0, -160, 0.5, 'cubicIn') } },
      slots: { plate: { alpha: from(1, 0, 0.5, 'cubicIn') }, aura: { alpha: from(0.7, 0, 0.5) } },
    },
  });

/**
 * Slot names double as frame names here. The hub has the same 12 second turn in both animations,
 * on top of the root's own spin during the entrance.
 */
const ring = () =>
  skeleton(
    ['dial', 'needle', 'hub'].map((name) => ({ name, frame: name })),
    {
      chuxianzi: {
        seconds: 1,
        bones: { root: { scale: from(0, 1, 0.7, 'backOut'), angle: from(400, 0, 1) }, hub: { angle: turning(12) } },
      },
      xunhuanzi: { seconds: 4, bones: { hub: { angle: turning(12) }, needle: { angle: { every: 2.6, swing: 1.2 } } } },
    },
  );

function button(): SkeletonFile {
  // The scales form a chain: `PT` sways around 1, `P1` goes from 1 to 0.9, `ZD` sways around 0.9
  // and `P2` returns from 0.9 to 1. Change one end and its neighbour must follow, or the face
  // jumps.
  const state = (seconds: number, orbitSeconds: number, scale: Timeline): AnimationFile => ({
    seconds,
    bones: { orbit: { angle: turning(orbitSeconds) }, face: { scale } },
  });
  return skeleton(
    [
      { name: 'orbit', frame: 'orbit' },
      { name: 'face', frame: 'button' },
    ],
    {
      CX: { seconds: 0.4, bones: { root: { scale: from(0, 1, 0.4, 'backOut') } } },
      PT: state(3, 30, { every: 3, swing: 0.015, around: 1 }),
      P1: state(0.6, 2, from(1, 0.9, 0.6, 'backOut')),
      ZD: state(1, 2, { every: 1, swing: 0.02, around: 0.9 }),
      P2: state(0.6, 30, from(0.9, 1, 0.6, 'elasticOut')),
    },
  );
}

/** A picture that grows into view before an aura, and then turns once in `seconds`. */
const appearing = (shown: Omit<SlotFile, 'bone' | 'name'>, light: ReturnType<typeof aura>, seconds?: number) => {
  // Without `seconds` the bone gets no timeline and the picture stands still. The same object
  // serves both animations, so the turn has one speed throughout.
  const turns = { shown: seconds ? { angle: turning(seconds) } : {} };
  return skeleton([light, { name: 'shown', ...shown }], {
    chuxian: {
      seconds: 0.9,
      bones: { root: { scale: from(0.6, 1, 0.9) }, ...turns },
      slots: { shown: { alpha: from(0, 1, 0.6) }, aura: { alpha: from(0, 0.7, 0.9) } },
    },
    xunhuan: { seconds: 4, bones: turns, slots: breathing },
  });
};

/**
 * The values are functions, so a skeleton is built only when its path is asked for.
 */
const skeletons: Record<string, () => SkeletonFile> = {
  wheel,
  ring,
  button,
  omen: () => appearing({ frame: 'orbit', width: 330, height: 330 }, aura(700, '#ffd98a'), 24),
  sky: () => appearing({ frame: STAR_CHART }, aura(1300, '#1d2260'), 400),
  // No duration is passed, so the disc does not turn.
  disc: () => appearing({ frame: PLATE, width: 420, height: 420 }, aura(700, '#5c50b0')),
};

const FOLDER = 'spine/compass/';

/**
 * `spine/compass/wheel` becomes `wheel`. A path outside the folder or a name without an entry
 * gives null.
 */
export default (path: string): SkeletonFile | null =>
  path.startsWith(FOLDER) ? (skeletons[path.slice(FOLDER.length)]?.() ?? null) : null;
