/** Effects whose animations are named by a colour: "lanse", "zise", "hong". */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig, type Layer, type Timing } from '../rig';
import { turning } from '../surroundings';
import { tones, type Tone } from '../tones';

/**
 * Serves twice: the pairs are the rig's aliases, and their tones become the names of its
 * animations. A tone may therefore stand here only once, or its entries would collapse into one
 * animation. In a pattern, ^ binds only the first alternative: '^lan|blue' fits names that begin
 * with "lan", such as "lanse", or contain "blue" anywhere.
 */
const colours: [pattern: string, tone: Tone][] = [
  ['^(lv|lü)|green', 'jade'],
  ['^lan|blue', 'azure'],
  ['^zi|purple', 'violet'],
  ['^cheng|orange', 'ember'],
  ['^(huang|jin)|gold', 'gold'],
  ['^hong|red', 'cinnabar'],
  ['', 'pale'],
];

/**
 * Makes one animation per tone, alike in timing and events and different only in dye. The layers
 * must put their moves under '*', because the animations are called "jade", "azure" and so on.
 * Slots marked as dyed are the ones meant to take the colour; the comet's star has no such mark
 * and keeps its own look. The comet's "fire" event at 0.6 is the moment its star reaches the
 * middle.
 */
const inColours = (timing: Timing, layers: Layer[]): SkeletonFile =>
  rig(layers, Object.fromEntries(colours.map(([, tone]) => [tone, { ...timing, dye: tones[tone] }])), {
    aliases: colours,
  });

/** A glow behind a card or an event. */
export const shine = (): SkeletonFile =>
  inColours({ seconds: 2 }, [
    {
      bones: [{ name: 'light', parent: 'root' }, { name: 'rays', parent: 'root' }],
      slots: [
        { name: 'light', bone: 'light', frame: 'glow', dyed: true, scaleX: 1.4, scaleY: 1.7, alpha: 0.8 },
        { name: 'rays', bone: 'rays', frame: 'rays', dyed: true, alpha: 0.7 },
        { name: 'frame', bone: 'light', frame: 'frame', dyed: true, alpha: 0.9 },
      ],
      moves: { '*': { bones: { rays: { angle: turning(16) }, light: { scale: { every: 2, swing: 0.03, around: 1 } } } } },
    },
  ]); // prettier-ignore

/** A star that falls into the middle from the upper right, with its tail behind it. */
export const comet = (): SkeletonFile =>
  inColours({ seconds: 1, events: [[0.6, 'fire']] }, [
    {
      bones: [{ name: 'way', parent: 'root', angle: 52 }, { name: 'star', parent: 'way' }, { name: 'ring', parent: 'root' }],
      slots: [
        { name: 'tail', bone: 'star', frame: 'stroke', dyed: true, anchorX: 0, scaleX: 0.9, scaleY: 0.35 },
        { name: 'star', bone: 'star', frame: 'flare', scaleX: 0.6, scaleY: 0.6, blend: 'add' },
        { name: 'ring', bone: 'ring', frame: 'wave', dyed: true, scaleX: 0.8, scaleY: 0.8, blend: 'add' },
      ],
      moves: {
        '*': {
          bones: { star: { x: [[0, 900], [0.6, 0, 'quadIn']], scaleX: [[0, 0.6], [0.5, 1.2], [0.65, 0.1]] }, ring: { scale: [[0.58, 0.1], [1, 1, 'quartOut']] } },
          slots: { tail: { alpha: [[0, 0], [0.15, 0.9], [0.56, 0.9], [0.66, 0]] }, star: { alpha: [[0, 0], [0.15, 1], [0.6, 1], [0.75, 0]] }, ring: { alpha: [[0, 0], [0.58, 0], [0.62, 1], [1, 0]] } },
        },
      },
    },
  ]); // prettier-ignore
