import { renderAsync } from '@resvg/resvg-js';
import type { Drawing } from '#content/art/source';
import type { Bitmap } from './bitmap';

/** The whole SVG document of a drawing. */
export function svgDocument({ width, height, svg }: Drawing): string {
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ' +
    `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${svg}</svg>`
  );
}

/** Rasterises on Node.js's thread pool, so several drawings can run in parallel. */
export async function rasterise(drawing: Drawing, scale: number): Promise<Bitmap> {
  const image = await renderAsync(svgDocument(drawing), {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false },
  });
  // Each call of this getter copies the picture.
  const data = image.pixels;
  divideByOpacity(data);
  return { width: image.width, height: image.height, data };
}

/** The rasteriser outputs premultiplied alpha, but image files store straight alpha. */
function divideByOpacity(data: Uint8Array) {
  for (let at = 0; at < data.length; at += 4) {
    const opacity = data[at + 3];
    if (opacity === 0 || opacity === 255) continue;
    data[at] = Math.min(255, Math.round((data[at] * 255) / opacity));
    data[at + 1] = Math.min(255, Math.round((data[at + 1] * 255) / opacity));
    data[at + 2] = Math.min(255, Math.round((data[at + 2] * 255) / opacity));
  }
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The smallest rectangle that holds every visible pixel; one pixel for an empty picture. */
export function visibleRect({ width, height, data }: Bitmap): Rect {
  const opaqueInRow = (y: number, from: number, to: number) => {
    for (let x = from; x < to; x++) if (data[(y * width + x) * 4 + 3]) return true;
    return false;
  };
  const opaqueInColumn = (x: number, from: number, to: number) => {
    for (let y = from; y < to; y++) if (data[(y * width + x) * 4 + 3]) return true;
    return false;
  };
  let top = 0;
  let bottom = height;
  while (top < bottom && !opaqueInRow(top, 0, width)) top++;
  if (top === bottom) return { x: 0, y: 0, width: 1, height: 1 };
  while (!opaqueInRow(bottom - 1, 0, width)) bottom--;
  let left = 0;
  let right = width;
  while (!opaqueInColumn(left, top, bottom)) left++;
  while (!opaqueInColumn(right - 1, top, bottom)) right--;
  return { x: left, y: top, width: right - left, height: bottom - top };
}

/** Copies a part of one picture into another. */
export function copyPixels(from: Bitmap, rect: Rect, to: Bitmap, x: number, y: number) {
  for (let row = 0; row < rect.height; row++) {
    const start = ((rect.y + row) * from.width + rect.x) * 4;
    to.data.set(from.data.subarray(start, start + rect.width * 4), ((y + row) * to.width + x) * 4);
  }
}
