import type { AtlasFile, AtlasFrame } from '@/engine/assets/format';
import type { AtlasSource, Drawing } from '#content/art/source';
import { copyPixels, rasterise, visibleRect, type Rect } from './draw';
import { pack } from './pack';
import type { Bitmap } from './bitmap';

const largestPage = 2048;
/** A page of this size is uploaded within one frame. */
const iconPage = 1024;
/** Atlases whose frames are no larger than this have small pages. */
const largestIcon = 400;
/** The least padding around each frame. It repeats the frame's edge on untrimmed sides and is transparent elsewhere. */
const gap = 2;

export interface DrawnAtlas {
  pages: Bitmap[];
  file: Omit<AtlasFile, 'images'>;
}

/** A rasterised frame before packing, still with its transparent margin. */
interface Sprite {
  name: string;
  bitmap: Bitmap;
  rect: Rect;
  border?: AtlasFrame['border'];
  /** The padding around it in the atlas. */
  room: number;
}

/** `known` gives frames that an earlier build drew and that have not changed. */
export async function drawAtlas(source: AtlasSource, known: (name: string) => Bitmap | undefined): Promise<DrawnAtlas> {
  const sprites = await Promise.all(
    Object.entries(source.frames).map(([name, drawing]) => drawSprite(name, drawing, source.scale, known)),
  );
  const boxes = sprites.map(({ rect, room }) => ({ width: rect.width + room * 2, height: rect.height + room * 2 }));
  const hasIcons = boxes.every(({ width, height }) => Math.max(width, height) <= largestIcon);
  const { pages: sizes, placed } = pack(boxes, hasIcons ? iconPage : largestPage);
  const pages = sizes.map(({ width, height }) => ({ width, height, data: new Uint8Array(width * height * 4) }));
  const frames: Record<string, AtlasFrame> = {};
  sprites.forEach(({ name, bitmap, rect, border, room }, index) => {
    const { page } = placed[index];
    const [x, y] = [placed[index].x + room, placed[index].y + room];
    copyPixels(bitmap, rect, pages[page], x, y);
    extrude(pages[page], { ...rect, x, y }, bitmap, rect);
    const frame: AtlasFrame = { rect: [x, y, rect.width, rect.height] };
    if (page) frame.image = page;
    if (rect.width < bitmap.width || rect.height < bitmap.height) {
      frame.trim = { size: [bitmap.width, bitmap.height], offset: [rect.x, rect.y] };
    }
    if (border) frame.border = border;
    frames[name] = frame;
  });
  return { pages, file: { scale: source.scale, frames } };
}

/** Extracts a frame from a built atlas, including its transparent margin. */
export function frameBitmap(pages: Bitmap[], frame: AtlasFrame): Bitmap {
  const [x, y, width, height] = frame.rect;
  const [fullWidth, fullHeight] = frame.trim?.size ?? [width, height];
  const [left, top] = frame.trim?.offset ?? [0, 0];
  const out = { width: fullWidth, height: fullHeight, data: new Uint8Array(fullWidth * fullHeight * 4) };
  copyPixels(pages[frame.image ?? 0], { x, y, width, height }, out, left, top);
  return out;
}

async function drawSprite(
  name: string,
  drawing: Drawing,
  scale: number,
  known: (name: string) => Bitmap | undefined,
): Promise<Sprite> {
  const bitmap = known(name) ?? (await rasterise(drawing, scale));
  const whole = { x: 0, y: 0, width: bitmap.width, height: bitmap.height };
  const room = Math.max(gap, Math.round((drawing.room ?? 0) * scale));
  if (drawing.border === undefined) return { name, bitmap, rect: visibleRect(bitmap), room };
  const sides = typeof drawing.border === 'number' ? Array<number>(4).fill(drawing.border) : drawing.border;
  const border = sides.map((side) => Math.round(side * scale)) as AtlasFrame['border'];
  return { name, bitmap, rect: whole, border, room };
}

/** Repeats the outermost pixels into the gap on each side that was not trimmed, so that stretched frames keep a solid rim. */
function extrude(page: Bitmap, { x, y, width, height }: Rect, bitmap: Bitmap, trimmed: Rect) {
  const repeat = (column: number, row: number, dx: number, dy: number, columns: number, rows: number) => {
    for (let step = 1; step <= gap; step++) {
      copyPixels(page, { x: column, y: row, width: columns, height: rows }, page, column + dx * step, row + dy * step);
    }
  };
  if (trimmed.x === 0) repeat(x, y, -1, 0, 1, height);
  if (trimmed.x + width === bitmap.width) repeat(x + width - 1, y, 1, 0, 1, height);
  if (trimmed.y === 0) repeat(x, y, 0, -1, width, 1);
  if (trimmed.y + height === bitmap.height) repeat(x, y + height - 1, 0, 1, width, 1);
}
