import { createMp3Encoder } from 'wasm-media-encoders';

/** Seconds of the music's end and beginning that go ahead of it and after it. */
const margin = 0.25;

/**
 * Compresses music that repeats. Every decoder adds a little silence to such a file, or cuts a little off; so it holds more
 * than one round, and the client takes one out of its middle, which has no seam wherever exactly it begins.
 */
export async function encodeRound(samples: Float32Array, rate: number): Promise<Buffer> {
  const extra = Math.round(margin * rate);
  const round = new Float32Array(samples.length + 2 * extra).map(
    (_, index) => samples[(index - extra + samples.length) % samples.length]!,
  );
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, bitrate: 64 });
  // The encoder reuses its memory for the next piece.
  return Buffer.concat([Buffer.from(encoder.encode([round])), Buffer.from(encoder.finalize())]);
}
