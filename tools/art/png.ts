/*
 * Converts pictures to PNG files and back without loss. The encoder leaves out opacity where the
 * whole picture is opaque, filters the rows, compresses them on Node.js's thread pool and wraps
 * the result in chunks. The decoder does the reverse, synchronously, and always returns four
 * channels. Both directions share one prediction function, so changing it for one side alone would
 * garble the pictures.
 */
import { promisify } from 'node:util';
import { crc32, deflate, inflateSync } from 'node:zlib';

/** A picture in memory: red, green, blue, opacity, each 0 to 255, row by row; colours are not multiplied by opacity. */
export interface Bitmap {
  width: number;
  height: number;
  data: Uint8Array;
}

const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
const deflateAsync = promisify(deflate);

export async function encodePng({ width, height, data }: Bitmap): Promise<Buffer> {
  const opaque = isOpaque(data);
  const channels = opaque ? 3 : 4;
  const pixels = opaque ? dropOpacity(data) : data;
  const header = Buffer.alloc(13);
  // The last three bytes stay 0, which stands for the standard compression and filter methods and
  // no interlacing.
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header[8] = 8;
  header[9] = opaque ? 2 : 6;
  const body = await deflateAsync(filterRows(pixels, width * channels, height, channels), { level: 6, memLevel: 9 });
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', body), chunk('IEND', Buffer.alloc(0))]);
}

/** Reads what `encodePng` wrote: 8 bits a channel, not interlaced. */
export function decodePng(file: Buffer): Bitmap {
  // The header's data starts at byte 16, after the signature (8), the chunk's length (4) and its
  // type (4). The colour type is its tenth byte, hence 25.
  const width = file.readUInt32BE(16);
  const height = file.readUInt32BE(20);
  const channels = file[25] === 2 ? 3 : 4;
  const parts: Buffer[] = [];
  // The length counts only a chunk's data, so 12 more bytes are skipped for length, type and
  // checksum. Data chunks are joined before inflating, since together they form one compressed
  // stream.
  for (let at = 8; at < file.length; ) {
    const length = file.readUInt32BE(at);
    if (file.toString('latin1', at + 4, at + 8) === 'IDAT') parts.push(file.subarray(at + 8, at + 8 + length));
    at += length + 12;
  }
  const pixels = unfilterRows(inflateSync(Buffer.concat(parts)), width * channels, height, channels);
  return { width, height, data: channels === 4 ? pixels : addOpacity(pixels) };
}

function isOpaque(data: Uint8Array): boolean {
  for (let at = 3; at < data.length; at += 4) if (data[at] !== 255) return false;
  return true;
}

function dropOpacity(data: Uint8Array): Uint8Array {
  const out = new Uint8Array((data.length / 4) * 3);
  for (let from = 0, to = 0; from < data.length; from += 4, to += 3) {
    out[to] = data[from];
    out[to + 1] = data[from + 1];
    out[to + 2] = data[from + 2];
  }
  return out;
}

function addOpacity(data: Uint8Array): Uint8Array {
  // Filling with 255 first makes the pixels opaque; the loop then writes only the colours.
  const out = new Uint8Array((data.length / 3) * 4).fill(255);
  for (let from = 0, to = 0; from < data.length; from += 3, to += 4) {
    out[to] = data[from];
    out[to + 1] = data[from + 1];
    out[to + 2] = data[from + 2];
  }
  return out;
}

/** Takes for each row the filter that leaves the smallest differences, judged by every fifth value of it. */
function filterRows(data: Uint8Array, stride: number, height: number, channels: number): Uint8Array {
  // Each row takes one extra byte, which holds the number of its filter.
  const out = new Uint8Array((stride + 1) * height);
  // Both rows begin with an empty pixel, so that the first one has a neighbour to its left.
  let above = new Uint8Array(stride + channels);
  let row = new Uint8Array(stride + channels);
  for (let y = 0; y < height; y++) {
    row.set(data.subarray(y * stride, (y + 1) * stride), channels);
    const filter = bestFilter(row, above, channels);
    const to = y * (stride + 1) + 1;
    out[to - 1] = filter;
    // Because `row` is shifted by one pixel, `row[x]` is the left neighbour of `row[x +
    // channels]`. Storing into a byte array wraps around: a value of 3 with a guess of 250 gives
    // -247, stored as 9.
    for (let x = 0; x < stride; x++) out[to + x] = row[x + channels] - guess(filter, row[x], above[x + channels], above[x]);
    // Swapping reuses both buffers. The next row overwrites everything except the empty first
    // pixel, which has to stay 0.
    [row, above] = [above, row];
  }
  return out;
}

function bestFilter(row: Uint8Array, above: Uint8Array, channels: number): number {
  let [best, least] = [0, Infinity];
  for (let filter = 0; filter < 5; filter++) {
    let sum = 0;
    // A step of 5 shares no factor with 3 or 4 channels, so the samples move through all channels
    // rather than staying on one.
    for (let x = channels; x < row.length; x += 5) sum += cost(row[x] - guess(filter, row[x - channels], above[x], above[x - channels]));
    // On a tie the lower filter number stays.
    if (sum < least) [best, least] = [filter, sum];
  }
  return best;
}

/** What a filter expects of a value, from its neighbours to the left, above and in the corner between. */
function guess(filter: number, a: number, b: number, c: number): number {
  switch (filter) {
    case 0:
      return 0;
    case 1:
      return a;
    case 2:
      return b;
    case 3:
      return (a + b) >> 1;
    default:
      return paeth(a, b, c);
  }
}

/**
 * Works strictly from left to right and top to bottom, because the guesses need neighbours that
 * are already restored. Neighbours outside the picture count as 0, like the empty pixels in
 * `filterRows`.
 */
function unfilterRows(data: Uint8Array, stride: number, height: number, channels: number): Uint8Array {
  const out = new Uint8Array(stride * height);
  for (let y = 0; y < height; y++) {
    const filter = data[y * (stride + 1)];
    const from = y * (stride + 1) + 1;
    const to = y * stride;
    for (let x = 0; x < stride; x++) {
      const a = x >= channels ? out[to + x - channels] : 0;
      const b = y > 0 ? out[to + x - stride] : 0;
      const c = x >= channels && y > 0 ? out[to + x - stride - channels] : 0;
      // The sum wraps around as the difference did: 9 + 250 = 259 is stored as 3.
      out[to + x] = data[from + x] + guess(filter, a, b, c);
    }
  }
  return out;
}

/**
 * Measures how far a wrapped difference is from 0 in either direction: 9 costs 9, and 250, which
 * stands for -6, costs 6.
 */
function cost(value: number): number {
  const byte = value & 255;
  return byte < 128 ? byte : 256 - byte;
}

/**
 * Picks the neighbour closest to a + b - c. For 10, 20 and 12 that is 18, so the distances are 8,
 * 2 and 6 and the result is 20. Ties go to a, then b, an order that PNG prescribes.
 */
function paeth(a: number, b: number, c: number): number {
  const pa = Math.abs(b - c);
  const pb = Math.abs(a - c);
  const pc = Math.abs(a + b - 2 * c);
  if (pa <= pb && pa <= pc) return a;
  return pb <= pc ? b : c;
}

function chunk(type: string, data: Buffer): Buffer {
  const out = Buffer.alloc(data.length + 12);
  out.writeUInt32BE(data.length, 0);
  out.write(type, 4, 'latin1');
  data.copy(out, 8);
  // The checksum covers the type and the data but not the length, so it is computed after both are
  // in place.
  out.writeUInt32BE(crc32(out.subarray(4, data.length + 8)), data.length + 8);
  return out;
}
