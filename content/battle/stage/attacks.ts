/** The effects of an attack from its aim to its hit. Those in `byCamp` are named "family.camp", such as "orb.fire". */
import { LINK_LENGTH } from '@/battle/stage/layout';
import type { SkeletonFile } from '@/engine/skeleton/format';
import { mix } from '../../art/draw/paints';
import type { CampLight } from './campLights';
import { once, onTarget, type Piece, radiating, several } from './pieces';

const WHITE = '#ffffff';
const ALARM = '#ff5a40';

const pale = (color: string, share: number) => mix(color, WHITE, share);

/** Flies along its x axis, with its head on its position. */
const missile = ({ color, mote }: CampLight, head: Piece[]) =>
  once([
    { frame: 'stroke', color, at: [0, 1], x: 16, anchorX: 0, angle: 180, scaleX: [0.1, 0.7], scaleY: 0.7, moving: 0.2, alpha: 0.9 },
    { frame: 'stroke', color: pale(color, 0.8), at: [0, 1], x: 10, anchorX: 0, angle: 180, scaleX: [0.1, 0.4], scaleY: 0.16, moving: 0.2 },
    { frame: 'glow', color, at: [0, 1], scale: 0.8, alpha: 0.7 },
    ...several(4, (i) => ({ frame: mote.frame, color: pale(color, 0.25), at: [0, 1], x: [0, -50 - 38 * i], y: [0, i % 2 ? 26 : -26], angle: 90, scale: mote.size * (1 - 0.15 * i), moving: 0.25 })),
    ...head,
  ]); // prettier-ignore

/** A normal attack's impact: the camp's sign, the weapon's mark and flying particles. */
const impact = ({ color, mote, sign }: CampLight, mark: Piece[]) =>
  onTarget([
    { frame: 'glow', color, at: [0, 0.35], scale: [0.6, 1.3], alpha: 0.5 },
    { ...sign, color: pale(color, 0.25), at: [0, 0.4], moving: 0.6 },
    ...mark,
    ...radiating(9, [30, 170], { frame: mote.frame, color: pale(color, 0.25), at: [0, 0.4], scale: [mote.size * 1.2, mote.size * 0.6] }),
  ]); // prettier-ignore

export const byCamp: Record<string, ((light: CampLight) => SkeletonFile) | undefined> = {
  // Projectiles
  orb: (light) => missile(light, [{ frame: 'flare', color: pale(light.color, 0.6), at: [0, 1], scale: 0.55, angle: [0, 600], easing: 'linear' }]),
  blade: (light) => missile(light, [{ frame: 'slash', color: pale(light.color, 0.6), at: [0, 1], x: -14, angle: -45, scale: 0.6 }]),
  ram: (light) => missile(light, [{ frame: 'wave', color: pale(light.color, 0.4), at: [0, 1], scaleX: 0.2, scaleY: 0.5 }]),

  // Impacts
  spark: (light) => impact(light, [{ frame: 'flare', color: WHITE, at: [0, 0.14], scale: [0.4, 1], angle: 20 }]),
  cut: (light) => impact(light, several(2, (i) => ({ frame: 'slash', color: WHITE, at: [i * 0.06, 0.2 + i * 0.06], angle: i * 96, scale: [0.4, 0.9] }))),
  crush: (light) => impact(light, [{ frame: 'wave', color: pale(light.color, 0.3), at: [0, 0.36], scale: [0.2, 0.95] }]),

  // A big skill gathers on its caster, whose effects are enlarged almost five times, and marks the ground of its targets
  charge: ({ color, mote }) => once([
    { frame: 'halo', color: pale(color, 0.3), at: [0, 1.25], scale: [0.2, 0.27], angle: [0, -160], easing: 'quadIn' },
    ...several(3, (i) => ({ frame: 'wave', color, at: [i * 0.3, 0.5 + i * 0.3], scale: [0.4, 0.26], easing: 'quadIn', alpha: 0.35 })),
    ...[0.1, 0.55].flatMap((from) => radiating(from < 0.5 ? 9 : 11, [110, 48], { frame: mote.frame, color: pale(color, 0.25), at: [from, from + 0.65], scale: [mote.size * 0.16, mote.size * 0.36], easing: 'quadIn' })),
  ]),
  seal: ({ color }) => once([
    { frame: 'glow', color, at: [0, 2], scale: [2, 3.4], alpha: 0.5 },
    { frame: 'signs', color: pale(color, 0.2), at: [0, 2], scale: [0.9, 1.4], angle: [0, 80], easing: 'quadOut', alpha: 0.7 },
  ]),
}; // prettier-ignore

/** Seconds from the start of an attack until its missile is about to land. */
const WIND_UPS = { melee: 0.5, remote: 0.95, skill: 1.35 };

/** Brackets close in on a target, outside its bars. */
const aim = (seconds: number) =>
  onTarget(
    [{ frame: 'aim', color: '#fff0c8', at: [0, seconds], scale: [1.5, 1.06], angle: [-30, 0], moving: 0.2 / seconds }],
    0,
  );

/** A line grows from the caster to its target, and chevrons run along it. */
const link = (seconds: number) =>
  once([
    { frame: 'link', color: ALARM, at: [0, seconds], anchorX: 0, scaleX: [0, LINK_LENGTH / 200], moving: 0.2 / seconds },
    ...several(Math.round(seconds / 0.12) - 1, (i) => ({ frame: 'chevron', color: '#ffe2c0', at: [i * 0.1, i * 0.1 + 0.34], x: [0, LINK_LENGTH], easing: 'linear' })),
  ]); // prettier-ignore

export const marks: Record<string, (() => SkeletonFile) | undefined> = {
  ...Object.fromEntries(Object.entries(WIND_UPS).map(([move, seconds]) => [`aim-${move}`, () => aim(seconds)])),
  'link-melee': () => link(WIND_UPS.melee),
  'link-remote': () => link(WIND_UPS.remote),
  crit: () => once([
    { frame: 'rays', color: '#ff7a30', at: [0, 0.36], scale: [0.5, 1.5], angle: [0, 12], alpha: 0.7 },
    { frame: 'wave', color: '#ff4020', at: [0, 0.36], scale: [0.4, 1.5], alpha: 0.5 },
    ...radiating(9, [90, 250], { frame: 'link', color: '#ffe9a8', at: [0, 0.3], scaleX: [0.8, 0.15], scaleY: 0.6 }).map((line) => ({ ...line, angle: Number(line.angle) - 90 })),
  ]),
}; // prettier-ignore
