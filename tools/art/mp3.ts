import { createMp3Encoder } from 'wasm-media-encoders';

/** Seconds of padding on both sides of the sound. */
const MARGIN = 0.25;

/**
 * Compresses a sound. Decoders add or drop a little audio at the ends, so the file has padding there, and the client
 * plays its middle. A loop is padded with its other end, and so stays seamless.
 */
export async function encodeMp3(samples: Float32Array, rate: number, loops: boolean): Promise<Buffer> {
  const extra = Math.round(MARGIN * rate);
  const padded = new Float32Array(samples.length + 2 * extra);
  if (loops) padded.forEach((_, index) => (padded[index] = samples.at((index - extra) % samples.length)!));
  else padded.set(samples, extra);
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, bitrate: 64 });
  // The encoder reuses its memory for the next piece.
  return Buffer.concat([Buffer.from(encoder.encode([padded])), Buffer.from(encoder.finalize())]);
}
