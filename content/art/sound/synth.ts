/** The instruments and reverb for the game's sounds. They are computed sample by sample and are deterministic. */
import { randomFrom } from '../random';

export const rate = 22050;

/** Mixes sounds at given times. In a loop, a tail that runs past the end wraps around to the start. */
export class Track {
  readonly samples: Float32Array;

  constructor(
    readonly seconds: number,
    readonly loops: boolean,
  ) {
    this.samples = new Float32Array(Math.round(seconds * rate));
  }

  add(at: number, sound: Float32Array, loudness = 1): this {
    const { samples } = this;
    const start = Math.round(at * rate);
    for (let index = 0; index < sound.length; index++) {
      const place = start + index;
      if (place < samples.length) samples[place] += sound[index] * loudness;
      else if (this.loops) samples[place % samples.length] += sound[index] * loudness;
      else break;
    }
    return this;
  }

  /** Adds the reverb of a small hall. A loop is processed twice, so that its end reverberates into its start. */
  inRoom(wet: number): this {
    const { samples } = this;
    const combs = [1557, 1617, 1491, 1422].map((size) => ({ line: new Float32Array(size), at: 0, damped: 0 }));
    const smear = [225, 556].map((size) => ({ line: new Float32Array(size), at: 0 }));
    const dry = samples.slice();
    for (let pass = this.loops ? 0 : 1; pass < 2; pass++) {
      for (let index = 0; index < dry.length; index++) {
        let sum = 0;
        for (const comb of combs) {
          const echo = comb.line[comb.at];
          comb.damped = echo * 0.62 + comb.damped * 0.38;
          comb.line[comb.at] = dry[index] + comb.damped * 0.83;
          comb.at = (comb.at + 1) % comb.line.length;
          sum += echo;
        }
        for (const pass2 of smear) {
          const echo = pass2.line[pass2.at];
          pass2.line[pass2.at] = sum + echo * 0.5;
          pass2.at = (pass2.at + 1) % pass2.line.length;
          sum = echo - sum;
        }
        if (pass === 1) samples[index] = dry[index] + sum * wet * 0.25;
      }
    }
    return this;
  }

  /** Normalises to `peak`, and fades out the end of a sound that doesn't loop. */
  finish(peak: number): Float32Array {
    const { samples } = this;
    const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6);
    const fade = this.loops ? 0 : Math.min(samples.length, Math.round(0.06 * rate));
    return samples.map(
      (sample, index) => (sample / loudest) * peak * Math.min(1, (samples.length - index) / (fade || 1)),
    );
  }
}

/** A plucked silk string: a burst of noise that a delay line turns into a tone. `bright` from 0 (felt) to 1 (nail). */
export function pluck(pitch: number, length: number, bright = 0.5): Float32Array {
  const out = new Float32Array(Math.round(length * rate));
  const random = randomFrom(Math.round(pitch * 7));
  // The averaging below delays by half a sample; the rest of the period that is not whole is read between two samples.
  const period = rate / pitch - 0.5;
  const size = Math.ceil(period);
  const part = size - period;
  const line = new Float32Array(size);
  let soft = 0;
  for (let index = 0; index < size; index++) {
    soft += (random() * 2 - 1 - soft) * (0.18 + bright * 0.7);
    line[index] = soft;
  }
  // Where the finger touches the string some overtones are missing.
  const touched = Math.floor(size * 0.21);
  const string = line.map((value, index) => value - line[(index + touched) % size] * 0.7);
  const offset = string.reduce((sum, value) => sum + value, 0) / size;
  string.forEach((value, index) => (string[index] = value - offset));
  const loss = 0.5 ** (1 / (pitch * Math.min(length, 3.2) * 0.32));
  let last = 0;
  for (let index = 0, at = 0; index < out.length; index++) {
    const next = (at + 1) % size;
    const value = string[at] * (1 - part) + string[next] * part;
    string[at] = (value * 0.5 + last * 0.5) * loss;
    last = value;
    out[index] = value * Math.min(1, index / 20) * Math.min(1, (out.length - index) / (0.05 * rate));
    at = next;
  }
  return out;
}

/** Tones that die away each at its own speed: bells, chimes, gongs. */
export function ring(
  pitch: number,
  length: number,
  partials: [ratio: number, loudness: number, decay: number][],
): Float32Array {
  const out = new Float32Array(Math.round(length * rate));
  for (const [ratio, loudness, decay] of partials) {
    const turn = (pitch * ratio * Math.PI * 2) / rate;
    for (let index = 0; index < out.length; index++)
      out[index] += Math.sin(index * turn) * loudness * Math.exp((-index / rate) * decay) * Math.min(1, index / 30);
  }
  return out;
}

export const chime = (pitch: number, length = 1.6) =>
  ring(pitch, length, [
    [1, 0.6, 2.4],
    [2.76, 0.3, 4.5],
    [5.4, 0.12, 8],
  ]);
export const gong = (pitch: number, length = 3) =>
  ring(pitch, length, [
    [1, 0.5, 1.1],
    [1.48, 0.35, 1.5],
    [2.09, 0.3, 1.9],
    [2.56, 0.22, 2.4],
    [3.4, 0.15, 3.2],
    [4.7, 0.08, 4.5],
  ]);

/** A skin drum: the tone falls as the skin settles; `snap` is the stick. */
export function drum(pitch: number, length: number, snap = 0.2): Float32Array {
  const random = randomFrom(Math.round(pitch));
  let phase = 0;
  let soft = 0;
  return new Float32Array(Math.round(length * rate)).map((_, index) => {
    const time = index / rate;
    phase += ((pitch * (1 + 1.1 * Math.exp(-time * 38))) / rate) * Math.PI * 2;
    soft += (random() * 2 - 1 - soft) * 0.35;
    return (
      Math.sin(phase) * Math.exp((-time * 5) / length) * Math.min(1, index / 12) + soft * snap * Math.exp(-time * 60)
    );
  });
}

/** A breath of air that swells and goes: pads, whooshes. `tone` 0 gives noise only. */
export function breath(pitch: number, length: number, tone = 1): Float32Array {
  const random = randomFrom(Math.round(pitch * 3));
  let soft = 0;
  const turn = (pitch * Math.PI * 2) / rate;
  return new Float32Array(Math.round(length * rate)).map((_, index) => {
    const time = index / rate;
    const swell = Math.sin(Math.min(1, time / length) * Math.PI) ** 1.4;
    soft += (random() * 2 - 1 - soft) * 0.09;
    const shake = Math.sin(time * 4.6 * Math.PI * 2) * 0.9 * Math.min(1, time);
    const voice =
      Math.sin(index * turn + shake) + Math.sin(index * turn * 2 + shake) * 0.22 + Math.sin(index * turn * 3) * 0.07;
    return (voice * tone * 0.6 + soft * (tone ? 0.12 : 1.6)) * swell;
  });
}

/** Steps of the five-note scale upwards from a pitch: 0 is the pitch itself, 5 its octave. */
export function fiveNotes(base: number, steps: number[] = [0, 2, 4, 7, 9]): (step: number) => number {
  return (step) => base * 2 ** (Math.floor(step / 5) + steps[((step % 5) + 5) % 5] / 12);
}
