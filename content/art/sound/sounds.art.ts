/** The shared clips, under the names that the client plays them by. */
import type { SoundSource } from '../source';
import { breath, chime, drum, fiveNotes, gong, pluck, rate, Track } from './synth';

const clip = (name: string, synthesise: () => Float32Array, loops = false): SoundSource => ({
  kind: 'audio',
  path: `audio/${name}`,
  rate,
  synthesise,
  loops,
});
const music = (name: string, synthesise: () => Float32Array): SoundSource => clip(name, synthesise, true);

const bright = fiveNotes(293.66);
const low = fiveNotes(73.42);
/** The minor pentatonic scale. */
const stern = fiveNotes(110, [0, 3, 5, 7, 10]);

/** A melody as text: steps of the scale, "." holds, "-" is silence; a space parts the bars. */
function melody(
  track: Track,
  line: string,
  beat: number,
  play: (step: number, beats: number, at: number) => void,
): void {
  const cells = line.replaceAll(' ', '').match(/[0-9]|[.-]/g)!;
  cells.forEach((cell, index) => {
    if (cell === '.' || cell === '-') return;
    let beats = 1;
    while (cells[index + beats] === '.') beats++;
    play(Number(cell), beats, (index * beat) % track.seconds);
  });
}

/** Calm: a zither over its own low strings, a flute far away. */
function calm(beat: number, tune: string, answer: string): Float32Array {
  const bars = tune.trim().split(/\s+/).length;
  const track = new Track(bars * 8 * beat, true);
  melody(track, tune, beat, (step, beats, at) => {
    const length = 1.6 + beats * beat;
    // A light grace note leads into the long ones.
    if (beats > 3) track.add(Math.max(0, at - 0.07), pluck(bright(step + 1), 0.5, 0.35), 0.3);
    track
      .add(at, pluck(bright(step), length, 0.42), 0.62)
      .add(at + 0.004, pluck(bright(step) * 1.0025, length, 0.3), 0.3);
  });
  melody(track, answer, beat, (step, beats, at) => track.add(at, breath(bright(step), beats * beat * 1.15), 0.085));
  const roots = [0, 3, 2, 0, 0, 4, 3, 0];
  for (let bar = 0; bar < bars; bar++) {
    const root = roots[bar % roots.length];
    track.add(bar * 8 * beat, pluck(low(root), 3.2, 0.16), 0.6);
    [3, 5, 7, 5, 3].forEach((step, index) =>
      track.add((bar * 8 + index + 2) * beat, pluck(low(root + step), 3.2, 0.16), 0.24),
    );
  }
  return track.inRoom(0.5).finish(0.62);
}

/** Battle: drums and a driven lute. */
function battle(): Float32Array {
  const beat = 0.134;
  const bars = 8;
  const track = new Track(bars * 16 * beat, true);
  for (let bar = 0; bar < bars; bar++) {
    const at = (step: number) => (bar * 16 + step) * beat;
    for (const [step, loudness] of [
      [0, 1],
      [3, 0.5],
      [6, 0.75],
      [8, 0.9],
      [11, 0.45],
      [14, 0.6],
    ])
      track.add(at(step), drum(58, 0.7, 0.25), loudness * 0.95);
    for (let step = 2; step < 16; step += 4) track.add(at(step), drum(190, 0.16, 0.7), 0.2);
    if (bar % 4 === 3)
      for (let step = 12; step < 16; step++) track.add(at(step), drum(92, 0.35, 0.4), 0.4 + (step - 12) * 0.14);
    const root = [0, 0, 3, 2][bar % 4];
    for (let step = 0; step < 16; step++)
      track.add(
        at(step),
        pluck(stern(root + 5 + [0, 0, 3, 0, 2, 0, 3, 4][step % 8]), 0.42, 0.6),
        step % 4 ? 0.2 : 0.34,
      );
    track.add(at(0), pluck(stern(root) / 2, 2.4, 0.3), 0.7);
    if (bar % 4 === 0) track.add(at(0), gong(98, 3.2), 0.2);
  }
  melody(
    track,
    '5...7.8. 9.....87 5...4.3. 5....... 8...9.7. 8.....75 4.5.3.2. 0.......',
    beat * 2,
    (step, beats, at) =>
      track
        .add(at, pluck(stern(step + 5), 0.8 + beats * 0.25, 0.7), 0.5)
        .add(at + 0.05, breath(stern(step + 5), beats * beat * 2.2), 0.09),
  );
  return track.inRoom(0.28).finish(0.7);
}

/** A run of strings, each note a little later. */
const run = (track: Track, steps: number[], gap: number, length: number, loudness = 0.5) =>
  steps.forEach((step, index) => track.add(index * gap, pluck(bright(step), length, 0.55), loudness));

export default [
  music('beginaudio', () =>
    calm(
      0.36,
      '2...3.5. 6.....5. 7.6.5.3. 2....... 3...5.6. 5.....3. 2.3.1.0. 0.......',
      '-------- 5....... -------- 7.....6. -------- 8....... -------- 5.......',
    ),
  ),
  music('mainaudio', () => calm(0.42, '5.....6. 7....... 6...5.3. 5.......', '5....... ----8... 7....... ----5...')),
  music('fight', battle),
  clip('empty', () => new Float32Array(Math.round(rate * 0.05))),
  clip('btnclick', () =>
    new Track(0.16, false)
      .add(0, pluck(bright(8), 0.14, 0.35), 0.8)
      .add(0, drum(420, 0.05, 0.5), 0.35)
      .finish(0.34),
  ),
  clip('confirm', () =>
    new Track(0.7, false)
      .add(0, pluck(bright(5), 0.5, 0.5), 0.7)
      .add(0.08, pluck(bright(8), 0.6, 0.5), 0.8)
      .inRoom(0.3)
      .finish(0.45),
  ),
  clip('buy', () =>
    new Track(0.9, false)
      .add(0, chime(1760, 0.5), 0.5)
      .add(0.07, chime(2349, 0.7), 0.6)
      .add(0, pluck(bright(7), 0.5, 0.5), 0.5)
      .inRoom(0.25)
      .finish(0.45),
  ),
  clip('reward', () => {
    const track = new Track(1.9, false);
    run(track, [5, 7, 8, 10, 12], 0.075, 1.2);
    return track
      .add(0.34, chime(bright(15), 1.5), 0.35)
      .inRoom(0.4)
      .finish(0.45);
  }),
  clip('levelup', () => {
    const track = new Track(2.6, false);
    run(track, [0, 2, 3, 5, 7, 8, 10], 0.07, 1.6);
    [5, 8, 10].forEach((step) => track.add(0.56, pluck(bright(step), 1.9, 0.5), 0.5));
    return track
      .add(0.56, chime(bright(13), 1.9), 0.4)
      .add(0.54, drum(72, 0.8, 0.1), 0.6)
      .inRoom(0.5)
      .finish(0.75);
  }),
  /** A breakthrough: breath gathers, then the gong. */
  clip('tupo', () => {
    const track = new Track(3.8, false).add(0, breath(220, 1.5, 0), 0.3);
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].forEach((step, index) =>
      track.add(0.25 + index * 0.05, pluck(bright(step), 1, 0.5), 0.16 + index * 0.02),
    );
    return track
      .add(0.98, gong(110, 2.8), 0.85)
      .add(0.98, drum(55, 1.1, 0.2), 0.9)
      .add(1.02, chime(bright(10), 2.2), 0.3)
      .inRoom(0.55)
      .finish(0.68);
  }),
  clip('hit', () =>
    new Track(0.32, false)
      .add(0, drum(82, 0.28, 1.4), 0.9)
      .add(0, breath(90, 0.12, 0), 0.6)
      .finish(0.6),
  ),
  clip('crit', () =>
    new Track(0.6, false)
      .add(0, drum(64, 0.5, 1.8), 1)
      .add(0.01, gong(330, 0.55), 0.3)
      .add(0, breath(90, 0.16, 0), 0.7)
      .finish(0.72),
  ),
  clip('victory', () => {
    const track = new Track(3.4, false);
    run(track, [0, 3, 5, 7, 8, 10], 0.11, 1.8);
    [3, 5, 8, 10, 13].forEach((step) => track.add(0.78, pluck(bright(step), 2.4, 0.5), 0.42));
    return track
      .add(0.78, gong(146.8, 2.6), 0.35)
      .add(0.76, drum(60, 0.9, 0.2), 0.8)
      .inRoom(0.5)
      .finish(0.8);
  }),
  clip('defeat', () => {
    const track = new Track(3, false);
    [8, 6, 5, 3].forEach((step, index) => track.add(index * 0.3, pluck(stern(step + 5), 2, 0.3), 0.5));
    return track.add(1.2, gong(73, 1.8), 0.4).inRoom(0.5).finish(0.5);
  }),
];
