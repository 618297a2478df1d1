/*
 * Synthesises the compass's short sound effects from code. Each entry gives `clip` a name, a
 * length and a function that places sounds on a track by start time, source and level.
 */
import { breath, chime, drum, fiveNotes, gong, pluck, rate, Track } from '../../art/sound/synth';
import type { SoundSource } from '../../art/source';

/**
 * Chimes and plucks take their pitch from this one scale, so the clips sound in tune with each
 * other.
 */
const note = fiveNotes(293.66);

function clip(name: string, seconds: number, play: (track: Track) => void): SoundSource {
  // Nothing is computed until this is called, and each call starts with a fresh track, so repeated
  // calls do not pile sounds up.
  const synthesise = () => {
    const track = new Track(seconds, false);
    play(track);
    return track.inRoom(0.35).finish(0.5);
  };
  return { kind: 'audio', path: `audio/compass/${name}`, rate, synthesise, loops: false };
}

export default [
  clip('open', 2, (track) => track.add(0, gong(130.8, 1.9), 0.5).add(0.3, chime(note(7)), 0.3)),
  // The clicks of a ratchet that slows down.
  clip('turn', 1.7, (track) => {
    track.add(0, breath(160, 0.9, 0.1), 0.25);
    // The square term widens the gaps from about 0.05 to 0.09 seconds. The last click, number 17,
    // starts at about 1.2 seconds, which leaves room for the echo within 1.7.
    for (let click = 0; click < 18; click++) track.add(0.045 * click + 0.0015 * click ** 2, drum(620, 0.04, 0.9), 0.6);
  }),
  clip('event', 2, (track) => {
    track.add(0, gong(196, 1.8), 0.5);
    [5, 8, 10, 13].forEach((step, index) => track.add(0.09 * index, chime(note(step), 1.3), 0.35));
  }),
  clip('auto', 1, (track) => [3, 5, 8].forEach((step, index) => track.add(0.07 * index, pluck(note(step), 0.7), 0.6))),
  clip('reward', 1, (track) =>
    [9, 11, 12].forEach((step, index) => track.add(0.06 * index, chime(note(step), 0.7), 0.4)),
  ),
];
