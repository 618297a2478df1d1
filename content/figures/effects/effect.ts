/** Helpers shared by effects, for their timing and their animation aliases. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig, type Layer, type RigOptions, type Timing } from '../rig';

/** The events at an effect's peak, which screens wait for. */
const height = (seconds: number): Timing['events'] =>
  ['fire', 'effect', 'ui_in', 'hit1', 'fire1'].map((name) => [seconds, name]);

/** Builds a one-shot effect. Its layers animate in "once". */
export function sudden(seconds: number, peak: number, layers: Layer[], options: RigOptions = {}): SkeletonFile {
  return rig(layers, { once: { seconds, events: height(peak) } }, { aliases: [['', 'once']], ...options });
}

/** Builds a lasting effect with the animations "enter", "stay" and "leave". It plays "stay" by default. */
export function lasting(layers: Layer[], options: RigOptions = {}): SkeletonFile {
  const timings = { enter: { seconds: 0.7, events: height(0.35) }, stay: { seconds: 2 }, leave: { seconds: 0.45 } };
  return rig(
    [
      ...layers,
      {
        slots: [],
        moves: fading(
          layers.flatMap(({ slots }) => slots.map(({ name }) => name)),
          layers,
        ),
      },
    ],
    timings,
    { aliases: lastingNames, start: 'stay', ...options },
  );
}

export const lastingNames: SkeletonFile['aliases'] = [
  ['born|chuxian|ruchang|^CX$', 'enter'],
  ['xiaoshi|chuchang', 'leave'],
  ['', 'stay'],
];

/** Fades all slots in and out, unless their layer defines its own fade. */
function fading(slots: string[], layers: Layer[]): Layer['moves'] {
  const own = (name: string, animation: string) => layers.some(({ moves }) => moves?.[animation]?.slots?.[name]?.alpha);
  const all = (animation: string, from: number, to: number, seconds: number) => ({
    slots: Object.fromEntries(slots.filter((name) => !own(name, animation)).map((name) => [name, { alpha: [[0, from], [seconds, to]] as [number, number][] }])),
  }); // prettier-ignore
  return { enter: all('enter', 0, 1, 0.4), leave: all('leave', 1, 0, 0.45) };
}
