/** The sounds of a battle. Each camp's big skill has one of its own. */
import { breath, chime, drum, fiveNotes, gong, pluck, rate, Track } from '../../art/sound/synth';
import { randomFrom } from '../../art/random';
import type { SoundSource } from '../../art/source';

const note = fiveNotes(293.66);

/** Noise whose brightness moves from one value to another (0 to 1), swelling and fading: wind, fire and water. */
function rush(seconds: number, from: number, to: number, peak = 0.4): Float32Array {
  const random = randomFrom(3);
  const length = Math.round(seconds * rate);
  let level = 0;
  return Float32Array.from({ length }, (_, index) => {
    const at = index / length;
    const brightness = from + (to - from) * at;
    level += (random() * 2 - 1 - level) * brightness;
    return (level / Math.sqrt(brightness)) * 0.5 * (at < peak ? at / peak : (1 - at) / (1 - peak)) ** 2;
  });
}

const run = (track: Track, steps: number[], gap: number, voice: (pitch: number) => Float32Array) =>
  steps.reduce((each, step, index) => each.add(index * gap, voice(note(step)), 0.5), track);

const sounds: Record<string, [seconds: number, peak: number, play: (track: Track) => Track]> = {
  fightbegin: [1.8, 0.7, (t) => t.add(0, rush(0.3, 0.1, 0.7, 0.9), 0.5).add(0.26, gong(131, 1.5), 0.8).add(0.26, drum(58, 0.8, 0.6)).add(0.26, chime(2093, 0.6), 0.3)],
  qdlx: [2, 0.75, (t) => t.add(0, drum(50, 0.7, 0.4)).add(0.26, drum(50, 0.7, 0.4)).add(0.55, gong(73, 1.4)).add(0.55, drum(44, 1, 0.8))],
  actor_show: [1.4, 0.45, (t) => run(t.add(0, rush(0.9, 0.03, 0.3), 0.5), [0, 3, 5, 8], 0.09, (pitch) => pluck(pitch, 1))],
  card_show: [0.4, 0.35, (t) => t.add(0, chime(note(10), 0.4), 0.5).add(0, drum(140, 0.15, 0.5), 0.6)],
  kapaidie: [1.3, 0.7, (t) => t.add(0, drum(48, 0.9, 1.2)).add(0, rush(0.5, 0.8, 0.05, 0.03), 0.7).add(0.05, gong(82, 1.2), 0.45)],
  kapaifuhuo: [1.4, 0.5, (t) => run(t, [5, 7, 8, 10, 12], 0.08, (pitch) => chime(pitch, 1))],
  skill_call: [1, 0.6, (t) => t.add(0, rush(0.3, 0.1, 0.9, 0.7), 0.7).add(0.16, drum(62, 0.6, 0.8)).add(0.16, gong(262, 0.8), 0.4)],
  charge: [1.2, 0.4, (t) => t.add(0, rush(1.15, 0.01, 0.3, 0.9)).add(0.2, breath(196, 1), 0.3)],
  swing: [0.25, 0.35, (t) => t.add(0, rush(0.22, 0.15, 0.8))],
  bolt: [0.4, 0.35, (t) => t.add(0, rush(0.3, 0.5, 0.1), 0.6).add(0, chime(note(12), 0.35), 0.3)],
  hit: [0.32, 0.55, (t) => t.add(0, drum(82, 0.28, 1.4), 0.9).add(0, rush(0.1, 0.7, 0.2, 0.05), 0.7)],
  crit: [0.7, 0.75, (t) => t.add(0, drum(60, 0.55, 1.8)).add(0.01, gong(330, 0.65), 0.4).add(0, rush(0.18, 0.9, 0.2, 0.03), 0.8)],
  heal: [1.1, 0.4, (t) => run(t, [7, 8, 10, 13], 0.07, (pitch) => chime(pitch, 0.8))],
  yin: [1.1, 0.6, (t) => t.add(0, breath(155, 1), 0.6).add(0.05, breath(165, 1), 0.6).add(0.1, gong(92, 1), 0.5)],
  yang: [1.2, 0.7, (t) => t.add(0.08, rush(0.25, 1, 0.5, 0.02)).add(0.12, rush(1, 0.08, 0.01, 0.1), 1.2).add(0.1, drum(52, 0.8, 1))],
  wind: [1, 0.55, (t) => t.add(0, rush(0.5, 0.05, 0.5)).add(0.3, rush(0.65, 0.5, 0.04)).add(0.1, breath(587, 0.7), 0.15)],
  fire: [1.1, 0.7, (t) => t.add(0, rush(1.05, 0.25, 0.02, 0.15)).add(0.08, drum(55, 0.7, 1.5), 0.9)],
  water: [1.1, 0.6, (t) => run(t.add(0, rush(1, 0.04, 0.6, 0.25)), [12, 10, 13, 8], 0.14, (pitch) => pluck(pitch, 0.3, 0.2))],
  soil: [1.1, 0.75, (t) => t.add(0.1, drum(44, 0.6, 1.5)).add(0.28, drum(50, 0.5, 1.5)).add(0.44, drum(40, 0.6, 1.8)).add(0, rush(1, 0.03, 0.01), 0.8)],
  saint: [1.4, 0.65, (t) => run(t.add(0.1, gong(196, 1.2), 0.6), [10, 13, 15], 0.16, (pitch) => chime(pitch, 0.9))],
}; // prettier-ignore

export default Object.entries(sounds).map(([name, [seconds, peak, play]]): SoundSource => ({
  kind: 'audio',
  path: `audio/fight/${name}`,
  rate,
  loops: false,
  synthesise: () => play(new Track(seconds, false)).inRoom(0.22).finish(peak),
}));
