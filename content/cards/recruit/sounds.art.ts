/*
 * Synthesises the short sounds of the summoning screens. `clip` wraps a function that places notes
 * on a fresh track, and the track is only created and rendered when `synthesise` is called.
 */
import { breath, chime, drum, fiveNotes, gong, pluck, rate, Track } from '../../art/sound/synth';
import type { SoundSource } from '../../art/source';

const note = fiveNotes(293.66);

function clip(name: string, seconds: number, play: (track: Track) => void): SoundSource {
  const synthesise = () => {
    const track = new Track(seconds, false);
    play(track);
    return track.inRoom(0.5).finish(0.62);
  };
  return { kind: 'audio', path: `audio/recruit/${name}`, rate, synthesise, loops: false };
}

export default [
  clip('open', 2, (track) => track.add(0, gong(110, 1.9), 0.5).add(0.15, chime(note(5)), 0.3)),
  clip('touch', 0.8, (track) => track.add(0, chime(note(8), 0.7), 0.5)),
  // A run that climbs while the light gathers, then a stroke as the sky opens.
  clip('summon', 3.6, (track) => {
    // The square root crowds the notes together as they climb: the first gap is about 0.3 seconds,
    // the last under 0.05. The final note starts near 1.0, just ahead of the drum and gong at 1.1.
    for (let step = 0; step < 12; step++) track.add(1.05 * Math.sqrt(step / 12), pluck(note(step), 0.9, 0.55), 0.35);
    track
      .add(0, breath(220, 1.1, 0.2), 0.3)
      .add(1.1, drum(56, 1, 0.6), 1)
      .add(1.1, gong(146.8, 2.4), 0.5);
    [13, 11, 12, 10, 8].forEach((step, index) => track.add(1.4 + 0.13 * index, chime(note(step), 1.2), 0.22));
  }),
  clip('turn', 1.8, (track) => {
    for (let step = 0; step < 10; step++) track.add(0.28 + 0.06 * step, chime(note(4 + step), 0.9), 0.3);
  }),
  clip('rare', 3, (track) => {
    track.add(0, drum(60, 0.9, 0.3), 0.9).add(0, gong(146.8, 2.8), 0.45);
    // Five chimes, from 0.65 to 1.25 seconds, ring out over the fading gong.
    [5, 7, 8, 10, 12].forEach((step, index) => track.add(0.65 + 0.15 * index, chime(note(step), 1.5), 0.35));
  }),
];
