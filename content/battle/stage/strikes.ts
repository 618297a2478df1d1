/** The impact of each camp's big skill. The three hits land at about 0.12, 0.28 and 0.44 seconds. */
import { bright, tones } from '../../figures/tones';
import { type Piece, radiating, several } from './pieces';

const WHITE = '#ffffff';
const beat = (index: number) => 0.1 + 0.16 * index;

/** Ink spreads, a spectre rises from it, and claws tear through. */
const yin: Piece[] = [
  { frame: 'splash', color: '#12061f', at: [0, 0.85], scale: [0.2, 0.8], angle: [0, 30], alpha: 0.8 },
  { frame: 'glow', color: '#8a4be0', at: [0, 0.85], scale: [0.6, 1.4], alpha: 0.4 },
  { frame: 'spectre', color: '#9558f0', at: [0.04, 0.85], y: [-30, 60], scale: [0.5, 1.05], alpha: 0.85, easing: 'quadOut' },
  ...several(3, (i) => ({ frame: 'triple-scratches', color: i === 1 ? '#ff7ad0' : bright('violet', 0.6), at: [beat(i), beat(i) + 0.24], scale: [0.5, 1], scaleX: i % 2 ? -1 : 1, angle: i * 20 - 20 })),
  ...radiating(8, [20, 140], { frame: 'flame', color: '#9a5cf0', at: [0.4, 0.9], scale: [0.7, 0.2], angle: 0 }),
]; // prettier-ignore

/** A sun flares, and three bolts strike down. */
const yang: Piece[] = [
  { frame: 'glow', color: tones.gold, at: [0, 0.8], scale: [0.6, 1.7], alpha: 0.4 },
  { frame: 'sun', color: '#ffb020', at: [0, 0.8], scale: [0.4, 1.15], angle: [0, -70], alpha: 0.7 },
  ...several(6, (i) => ({ frame: 'bolt', color: i < 3 ? '#ffe07a' : WHITE, at: [beat(i % 3), beat(i % 3) + 0.2], anchorY: 0, angle: [-14, 16, 0][i % 3], scaleX: (i % 2 ? -1 : 1) * (i < 3 ? 1.5 : 1), scaleY: 1.25 })),
  ...several(3, (i) => ({ frame: 'flare', color: WHITE, at: [beat(i), beat(i) + 0.12], scale: [0.4, 0.9], angle: i * 30 })),
  ...radiating(10, [20, 170], { frame: 'spark', color: '#ffe9a0', at: [0.42, 0.85], scale: [1.6, 0.5] }),
]; // prettier-ignore

/** A whirlwind rises among circling blades and leaves. */
const wind: Piece[] = [
  { frame: 'glow', color: '#2fbf85', at: [0, 0.85], scale: [0.6, 1.4], alpha: 0.4 },
  ...several(4, (i) => ({ frame: 'tornado', color: '#3fd898', at: [i * 0.15, i * 0.15 + 0.32], y: [i * 8 - 10, i * 8 + 14], scale: [0.8 + i * 0.1, 1 + i * 0.12], scaleX: i % 2 ? -1 : 1, alpha: 0.75 })),
  ...several(3, (i) => ({ frame: 'slash', color: '#c8ffe4', at: [beat(i) - 0.04, beat(i) + 0.26], angle: [i * 120, i * 120 - 200], scale: [0.5, 0.85] })),
  ...several(10, (i, chance) => ({ frame: 'leaf', color: '#7ff0b0', at: [i * 0.04, 0.5 + i * 0.04], x: [(i % 2 ? 1 : -1) * 60, (i % 2 ? -1 : 1) * (70 + 60 * chance)], y: [-70, 40 + 110 * chance], angle: [0, 540], easing: 'sineInOut' })),
]; // prettier-ignore

/** Flames burst up from below in three surges. */
const fire: Piece[] = [
  { frame: 'glow', color: '#ff4a14', at: [0, 0.9], scale: [0.7, 1.8], alpha: 0.4 },
  { frame: 'splash', color: '#ff7a2a', at: [0.08, 0.45], scale: [0.3, 0.85], alpha: 0.7 },
  ...several(12, (i, chance) => ({ frame: 'flame', color: ['#ff4a1c', '#ff8a2a', '#ffc860'][i % 3], at: [0.04 + i * 0.035, 0.5 + i * 0.035], x: ((i * 3) % 5) * 22 - 44, y: [-80, -10 + 50 * chance], anchorY: 0.1, scale: [0.8, 1.8 - (i % 3) * 0.4], easing: 'quadOut', alpha: 0.85 })),
  { frame: 'wave', color: '#ffb060', at: [0.42, 0.8], scale: [0.2, 0.8], alpha: 0.5 },
  ...radiating(10, [20, 170], { frame: 'spark', color: '#ffb050', at: [0.42, 0.95], scale: [1.5, 0.4] }),
]; // prettier-ignore

/** Waves break from both sides and freeze into spray. */
const water: Piece[] = [
  { frame: 'glow', color: '#2a86e8', at: [0, 0.85], scale: [0.6, 1.5], alpha: 0.4 },
  ...several(2, (i) => ({ frame: 'big-wave', color: i ? '#a8e4ff' : '#4aa8ff', at: [i * 0.16, 0.5 + i * 0.16], x: i ? [110, 10] : [-110, -10], y: [-30, 10], scale: [0.6, 1.1], scaleX: i ? -1 : 1, alpha: 0.85 })),
  ...several(3, (i) => ({ frame: 'wave', color: '#8fd4ff', at: [beat(i), beat(i) + 0.45], y: -40, scale: [0.2, 1.05], scaleY: 0.45, alpha: 0.6 })),
  ...radiating(10, [20, 160], { frame: 'drop', color: '#a8e4ff', at: [0.28, 0.8], scale: [1.1, 0.4] }),
  ...radiating(6, [10, 120], { frame: 'flake', color: WHITE, at: [0.44, 0.95], scale: [0.5, 1.1], angle: [0, 120] }),
]; // prettier-ignore

/** Rocks fall, and crags shoot out of the ground. */
const soil: Piece[] = [
  { frame: 'glow', color: '#c8842a', at: [0, 0.85], scale: [0.6, 1.4], alpha: 0.4 },
  ...several(2, (i) => ({ frame: 'stone-block', color: '#c79a62', at: [beat(i) - 0.1, beat(i) + 0.14], x: [i ? 80 : -80, i ? 20 : -20], y: [280, 10], angle: [0, 60], scale: 0.6, moving: 0.5, easing: 'quadIn' })),
  { frame: 'crystal-growth', color: '#e0b070', at: [0.36, 0.9], y: -85, anchorY: 0, scaleY: [0.1, 1.1], moving: 0.3, easing: 'backOut' },
  ...several(4, (i) => ({ frame: 'mist', color: '#d8b888', at: [beat(i >> 1), 0.9], x: [0, i % 2 ? 90 : -90], y: -60, scale: [0.2, 0.55], scaleY: 1.6, alpha: 0.7 })),
  ...radiating(10, [20, 160], { frame: 'shard', color: '#c79a62', at: [0.28, 0.85], scale: [0.9, 0.4] }),
]; // prettier-ignore

/** A pillar of light, a turning seal and three swords from above. */
const saint: Piece[] = [
  { frame: 'glow', color: '#ffe2a0', at: [0, 0.9], scale: [0.6, 1.6], alpha: 0.4 },
  { frame: 'signs', color: '#ffe9b8', at: [0, 0.9], scale: [0.2, 0.52], angle: [0, 90] },
  { frame: 'beam', color: '#fff0c8', at: [0.04, 0.85], y: -70, anchorY: 0.03, scaleX: [0.2, 1.5], scaleY: 1.3, alpha: 0.5 },
  ...several(3, (i) => ({ frame: 'broadsword', color: WHITE, at: [beat(i) - 0.1, beat(i) + 0.3], x: [-44, 44, 0][i], y: [300, 50], angle: -135, scale: i === 2 ? 1 : 0.7, moving: 0.3, easing: 'quadIn' })),
  ...radiating(8, [20, 160], { frame: 'feather', color: '#fff6dc', at: [0.44, 1], angle: [0, 200] }),
]; // prettier-ignore

export const strikes = { yin, yang, wind, fire, water, soil, saint };
