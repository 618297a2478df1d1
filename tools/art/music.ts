import { createMp3Encoder } from 'wasm-media-encoders';

/** Seconds of padding, taken from the loop's other end, before and after the loop. */
const margin = 0.25;

/**
 * Compresses looping music. Decoders add or drop a little audio at the ends, so the file holds more than one loop and
 * the client plays a seamless loop from its middle.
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
