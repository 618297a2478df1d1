import sharp from 'sharp';

export interface Picture {
  caption: string;
  png: Buffer;
}

const GAP = 8;
const CAPTION_HEIGHT = 30;
const BACKGROUND = '#0d1513';

export async function writePicture({ png }: Picture, file: string): Promise<void> {
  await sharp(png).flatten({ background: BACKGROUND }).png({ compressionLevel: 3 }).toFile(file);
}

/** Lays the pictures out in rows, at their own size, each under its caption. */
export async function writeSheet(pictures: Picture[], columns: number, file: string): Promise<void> {
  const sizes = await Promise.all(pictures.map(({ png }) => sharp(png).metadata()));
  const parts: { input: Buffer; left: number; top: number }[] = [];
  let [left, top, width, height] = [GAP, 0, 0, 0];
  pictures.forEach(({ caption, png }, index) => {
    const size = sizes[index]!;
    if (index % columns === 0) [left, top] = [GAP, height];
    parts.push({ input: captionOf(caption, size.width), left, top }, { input: png, left, top: top + CAPTION_HEIGHT });
    left += size.width + GAP;
    width = Math.max(width, left);
    height = Math.max(height, top + CAPTION_HEIGHT + size.height + GAP);
  });
  await sharp({ create: { width, height, channels: 3, background: BACKGROUND } })
    .composite(parts)
    .png({ compressionLevel: 3 })
    .toFile(file);
}

function captionOf(text: string, width: number): Buffer {
  const escaped = text.replace(/[<>&]/g, (char) => `&#${char.charCodeAt(0)};`);
  return Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${CAPTION_HEIGHT}">` +
      `<text y="22" font-family="sans-serif" font-size="19" fill="#fff">${escaped}</text></svg>`,
  );
}
