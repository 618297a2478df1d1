import sharp from 'sharp';

// Several images are encoded side by side, each on one thread. With more threads an AVIF file gets larger.
sharp.concurrency(1);

/** An RGBA image in memory, row by row, with 8 bits per channel and straight (not premultiplied) alpha. */
export interface Bitmap {
  width: number;
  height: number;
  data: Uint8Array;
}

const open = ({ width, height, data }: Bitmap) => sharp(data, { raw: { width, height, channels: 4 } });

/** For the production build. Opacity is kept exactly, since soft light would show steps. */
export async function encodeWebp(bitmap: Bitmap, sizeAsPng: number): Promise<Buffer> {
  const painted = await open(bitmap).webp({ quality: 80, smartSubsample: true }).toBuffer();
  // The near-lossless encoding takes longer, and is nearly always over 0.4 of the PNG file. More effort hardly helps it.
  if (painted.length < sizeAsPng * 0.35) return painted;
  const drawn = await open(bitmap).webp({ nearLossless: true, quality: 40, effort: 1 }).toBuffer();
  // Prefer the near-lossless encoding if it is barely larger, as it is for flat drawings with thin lines.
  return drawn.length <= painted.length * 1.2 ? drawn : painted;
}

/** Over a third smaller than WebP, but opacity is not exact: for images that are shown at their own size. */
export const encodeAvif = (bitmap: Bitmap): Promise<Buffer> => open(bitmap).avif({ quality: 45, effort: 2 }).toBuffer();

/** Exact, and quick to write; for development. */
export const encodePng = (bitmap: Bitmap): Promise<Buffer> => open(bitmap).png({ compressionLevel: 2 }).toBuffer();

/** Decodes an image file of any supported format. */
export async function decode(file: Buffer | string): Promise<Bitmap> {
  const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return { width: info.width, height: info.height, data };
}
