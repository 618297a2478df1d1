/*
 * Builds the light effects of summoning and wishing as skeleton files, looked up by path at the
 * end. Each effect hands `rig` its layers of bones, slots and moves, plus a table of animations
 * with their lengths; moves under '*' are the defaults, which a named animation can override. The
 * three parts of `summons` are meant to follow one another: signs, halo and rays end one part at
 * the scale where the next begins, for example signs at 0.45 and then at 1.7. Change such a value
 * on both sides, or the light jumps.
 */
import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, type OpenLayer, rig } from '../../figures/rig';
import { glow, motes, scatter, turning } from '../../figures/surroundings';
import { bright, type Tone, tones } from '../../figures/tones';

/** Streaks of light that rush into the middle while `animation` plays. */
function inrush(tone: Tone, animation: string, count = 26): Layer {
  // The empty maps are created up front because the loop writes into them through non-null
  // assertions.
  const layer: OpenLayer = { bones: [], slots: [], moves: { '*': { slots: {} }, [animation]: { bones: {}, slots: {} } } };
  for (let index = 0; index < count; index++) {
    // Two bones for each streak: `way` holds the direction, and its child `streak` travels along
    // it.
    const [way, name] = [`way${index}`, `streak${index}`];
    // Each streak gets its own period and phase, so that they don't all arrive together. With
    // `scatter` between 0 and 1, a period lies between 0.45 and 0.75 seconds.
    const [every, phase] = [0.45 + 0.3 * scatter(index, 3), scatter(index, 7)];
    // The circle is cut into `count` equal sectors, about 13.8 degrees each for 26, and `scatter`
    // shifts a streak within its own sector. This keeps the ring irregular without leaving large
    // gaps.
    layer.bones.push({ name: way, parent: 'root', angle: (360 * (index + scatter(index, 5))) / count }, { name, parent: way });
    // Stretching the spark along x makes it a streak that points along its path, since the bone
    // inherits the angle of its `way`.
    layer.slots.push({ name, bone: name, frame: 'spark', color: bright(tone, 0.5), scaleX: 6, scaleY: 0.55, blend: 'add' });
    // Streaks are invisible by default, so in the summons they don't show during the two parts
    // that follow the gathering of the light.
    layer.moves['*']!.slots![name] = { alpha: [[0, 0]] };
    // Because the parent is turned, x is the distance from the middle: it falls from 760 to 60
    // with growing speed, and stops just short of the core.
    layer.moves[animation]!.bones![name] = { x: { every, phase, keys: [[0, 760], [every, 60, 'quadIn']] } };
    // The streak starts transparent, which hides its leap back to the far end. For a period of 0.5
    // seconds it is brightest at 0.3 and has faded to 0.2 by the end.
    layer.moves[animation]!.slots![name] = { alpha: { every, phase, keys: [[0, 0], [every * 0.6, 1], [every, 0.2]] } };
  }
  return layer;
} // prettier-ignore

const hidden = { alpha: [[0, 0]] as Key[] };

/** The summons: light gathers ("baoguang"), a pillar opens the sky ("chuxian"), and a flash ends it. */
const summons = (tone: Tone): SkeletonFile =>
  rig(
    [
      {
        bones: ['core', 'rays', 'signs', 'halo', 'pillar', 'wave', 'flash'].map((name) => ({ name, parent: 'root' })),
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: bright(tone, 0.3), alpha: 0.7, blend: 'add' },
          { name: 'pillar', bone: 'pillar', frame: 'glow', color: bright(tone, 0.3), y: 40, blend: 'add' },
          { name: 'signs', bone: 'signs', frame: 'signs', color: bright(tone, 0.5) },
          { name: 'halo', bone: 'halo', frame: 'halo', color: bright(tone, 0.7) },
          { name: 'glow', bone: 'core', frame: 'glow', color: tones[tone], scaleX: 2, scaleY: 2, blend: 'add' },
          { name: 'core', bone: 'core', frame: 'flare', blend: 'add' },
          { name: 'wave', bone: 'wave', frame: 'wave', color: bright(tone, 0.6), blend: 'add' },
          { name: 'flash', bone: 'flash', frame: 'glow', color: '#fff8e6', blend: 'add' },
        ],
        moves: {
          '*': { bones: { signs: { angle: turning(3) }, halo: { angle: turning(-2) }, rays: { angle: turning(14) } }, slots: { pillar: hidden, wave: hidden, flash: hidden } },
          baoguang: {
            bones: { signs: { scale: [[0, 1.3], [1.1, 0.45, 'cubicIn']], angle: [[0, 0], [1.2, -620, 'quadIn']] }, halo: { scale: [[0, 1.6], [1.1, 0.35, 'cubicIn']] }, core: { scale: [[0, 0.4], [1.1, 1.5, 'quadIn']] }, rays: { scale: [[0, 0.4], [1.1, 1.3]] } },
          },
          chuxian: {
            bones: {
              signs: { scale: [[0, 0.45], [0.6, 1.55, 'quartOut'], [1.8, 1.7]], angle: turning(12) }, halo: { scale: [[0, 0.35], [0.7, 2.3, 'quartOut'], [1.8, 2.6]] },
              core: { scale: [[0, 2.4], [0.5, 0.8, 'quartOut']] }, rays: { scale: [[0, 1.3], [0.5, 3.2, 'quartOut']] },
              pillar: { scaleX: [[0, 3], [0.7, 0.9, 'quartOut']], scaleY: [[0, 2], [0.3, 9, 'quartOut']] }, wave: { scale: [[0, 0.3], [0.8, 5, 'quartOut']] },
            },
            slots: { pillar: { alpha: [[0, 1], [1.8, 0.4]] }, wave: { alpha: [[0, 1], [0.8, 0]] }, rays: { alpha: [[0, 1], [0.6, 0.4]] }, signs: { alpha: [[0, 1], [0.8, 0.45]] }, halo: { alpha: [[0, 1], [0.8, 0.4]] } },
          },
          chuxianbaoguang: {
            bones: { signs: { scale: [[0, 1.7], [0.4, 3, 'quadIn']], angle: turning(12) }, halo: { scale: [[0, 2.6], [0.4, 4]] }, rays: { scale: [[0, 3.2], [0.4, 5]] }, flash: { scale: [[0, 1], [0.4, 22, 'quadIn']] } },
            slots: { flash: { alpha: [[0, 0.6], [0.3, 1]] }, rays: { alpha: [[0, 0.4], [0.3, 1]] }, signs: { alpha: [[0, 0.45]] }, halo: { alpha: [[0, 0.4]] } },
          },
        },
      },
      inrush(tone, 'baoguang'),
    ],
    { baoguang: { seconds: 1.2 }, chuxian: { seconds: 1.8, events: [[0.1, 'fire']] }, chuxianbaoguang: { seconds: 0.4 } },
  ); // prettier-ignore

const HUES = { lanse: 'azure', zise: 'violet', chengse: 'ember', huangse: 'gold', hongse: 'cinnabar' } as const;
/**
 * Makes one animation for each key of HUES, all with the same length and differing only in `dye`:
 * `lanse` takes the azure tone, for instance. Layers passed in must therefore keep their moves
 * under '*', and mark with `dyed` the slots that should take the hue; the others keep their own
 * colour. `turnOver` builds the same kind of table itself, because it needs a sixth animation, in
 * the pale tone.
 */
const inHues = (seconds: number, layers: Layer[]) =>
  rig(layers, Object.fromEntries(Object.entries(HUES).map(([name, tone]) => [name, { seconds, dye: tones[tone] }])));

/** One card's soul, which falls into the circle and blooms there. */
const trail = (): SkeletonFile =>
  inHues(1, [
    {
      bones: [{ name: 'way', parent: 'root', angle: 64 }, { name: 'star', parent: 'way' }, { name: 'ring', parent: 'root' }],
      slots: [
        { name: 'tail', bone: 'star', frame: 'glow', dyed: true, x: 230, scaleX: 2.8, scaleY: 0.34 },
        { name: 'streak', bone: 'star', frame: 'glow', x: 130, scaleX: 1.6, scaleY: 0.09, blend: 'add' },
        { name: 'aura', bone: 'star', frame: 'glow', dyed: true, scaleX: 1.1, scaleY: 1.1 },
        { name: 'star', bone: 'star', frame: 'flare', scaleX: 0.55, scaleY: 0.55, blend: 'add' },
        { name: 'ring', bone: 'ring', frame: 'wave', dyed: true },
      ],
      moves: {
        '*': {
          bones: { star: { x: [[0, 900], [0.55, 0, 'quadOut']] }, ring: { scale: [[0.5, 0.1], [1, 1.1, 'quartOut']] } },
          slots: {
            ...Object.fromEntries(['tail', 'streak'].map((name) => [name, { alpha: [[0, 1], [0.4, 1], [0.65, 0]] as Key[] }])),
            ...Object.fromEntries(['aura', 'star'].map((name) => [name, { alpha: [[0, 1], [0.8, 1], [1, 0]] as Key[] }])),
            ring: { alpha: [[0, 0], [0.5, 0], [0.55, 1], [1, 0]] },
          },
        },
      },
    },
  ]); // prettier-ignore

/** The light around a rare card's banner. */
const bannerGlow = (): SkeletonFile =>
  inHues(2, [
    {
      bones: [{ name: 'light', parent: 'root' }, { name: 'rays', parent: 'root', y: 40 }],
      slots: [
        { name: 'light', bone: 'light', frame: 'glow', dyed: true, scaleX: 1.5, scaleY: 3.4, blend: 'add' },
        { name: 'rays', bone: 'rays', frame: 'rays', dyed: true, scaleX: 1.3, scaleY: 1.3, alpha: 0.8, blend: 'add' },
      ],
      moves: { '*': { bones: { rays: { angle: turning(14) }, light: { scale: { every: 2, swing: 0.06, around: 1 } } } } },
    },
    motes({ tone: 'gold', width: 190, height: 520, y: -220, seconds: 2, count: 12 }),
  ]); // prettier-ignore

/** The glint as a banner turns over. */
const turnOver = (): SkeletonFile =>
  rig(
    [
      {
        bones: [{ name: 'light', parent: 'root' }],
        slots: [{ name: 'light', bone: 'light', frame: 'glow', dyed: true, scaleY: 2.8, blend: 'add' }, { name: 'glint', bone: 'light', frame: 'flare', blend: 'add' }],
        moves: {
          '*': {
            bones: { light: { scaleX: [[0.1, 0.2], [0.3, 0.5], [0.6, 1.2, 'quartOut']] } },
            slots: { light: { alpha: [[0, 0], [0.15, 0], [0.3, 1], [0.85, 0]] }, glint: { alpha: [[0, 0], [0.22, 0], [0.3, 1], [0.55, 0]] } },
          },
        },
      },
    ],
    Object.fromEntries(Object.entries({ ...HUES, animation: 'pale' as const }).map(([name, tone]) => [name, { seconds: 0.9, dye: tones[tone] }])),
  ); // prettier-ignore

/** A light that swells with its level: one animation, `prefix` and the level, for each. */
function gauge(prefix: string, levels: number, size: number): SkeletonFile {
  // Levels count from 1, so 'yaoshui' with 5 levels gives `yaoshui1` to `yaoshui5`.
  const names = Array.from({ length: levels }, (_, index) => `${prefix}${index + 1}`);
  // The mean scale grows in equal steps and reaches 1.2 at the top level, however many there are.
  // With 5 levels it runs 0.56, 0.72, 0.88, 1.04, 1.2, and the light breathes by 0.06 about that
  // value.
  const swell = (index: number) => ({ bones: { glow: { scale: { every: 1.6, swing: 0.06, around: 0.4 + (0.8 * (index + 1)) / levels } } } });
  // `moves` comes after the spread so that it replaces any moves the glow layer brings along.
  // `swell` addresses a bone named `glow`, which that layer has to supply. The motes take their
  // area from `size`, so a gauge of 560 spreads them over about 187 by 280, but their number and
  // speed don't depend on the level.
  return rig(
    [
      { ...glow('gold', size, 0, 0.9), moves: Object.fromEntries(names.map((name, index) => [name, swell(index)])) },
      motes({ tone: 'gold', width: size / 3, height: size / 2, y: -size / 8, seconds: 2, size: 0.6 }),
    ],
    Object.fromEntries(names.map((name) => [name, { seconds: 2 }])),
  );
} // prettier-ignore

/** A wish is heard: the stars rush into the well and flare up. */
const wish = (): SkeletonFile =>
  rig(
    [
      {
        bones: ['signs', 'core', 'flash'].map((name) => ({ name, parent: 'root' })),
        slots: [
          { name: 'glow', bone: 'core', frame: 'glow', color: tones.violet, scaleX: 2, scaleY: 2, blend: 'add' },
          { name: 'signs', bone: 'signs', frame: 'signs', color: bright('violet', 0.5) },
          { name: 'core', bone: 'core', frame: 'flare', blend: 'add' },
          { name: 'flash', bone: 'flash', frame: 'glow', color: '#f6ecff', blend: 'add' },
        ],
        moves: {
          animation: {
            bones: { signs: { scale: [[0, 0.2], [0.4, 0.95, 'backOut'], [1.3, 0.3, 'cubicIn'], [1.7, 2]], angle: [[0, 0], [1.7, -700, 'quadIn']] }, core: { scale: [[0, 0.2], [1.3, 1.2]] }, flash: { scale: [[1.3, 0], [1.7, 14, 'quadIn']] } },
          },
        },
      },
      inrush('violet', 'animation'),
    ],
    { animation: { seconds: 1.7 } },
  ); // prettier-ignore

const skeletons: Record<string, () => SkeletonFile> = {
  'spine/dfRecruit/summons': () => summons('gold'),
  'spine/dfRecruit/trail': trail,
  'spine/dfRecruit/bannerGlow': bannerGlow,
  'spine/dfRecruit/turnOver': turnOver,
  'spine/dfRecruit/potion': () => gauge('yaoshui', 5, 220),
  'spine/dfRecruit/energy': () => gauge('tupoqiu', 6, 560),
  'spine/dfRecruit/wish': wish,
};

/**
 * A skeleton is built afresh on each call, and nothing is cached here. A path that isn't in the
 * table gives null instead of an error.
 */
export default (path: string): SkeletonFile | null => skeletons[path]?.() ?? null;
