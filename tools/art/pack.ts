/** Places rectangles on as few pages as they need, each as small as it can be. */

export interface Box {
  width: number;
  height: number;
}

export interface Placed {
  page: number;
  x: number;
  y: number;
}

export interface Packing {
  pages: Box[];
  /** The placements, in the order of the input boxes. */
  placed: Placed[];
}

/** The top outline of a page's contents, as segments from left to right. */
type Skyline = { x: number; y: number; width: number }[];

/** Tall boxes first suit most sets. Wide ones first leave less room unused where some fill most of a page's width. */
const orders = [
  (a: Box, b: Box) => b.height - a.height || b.width - a.width,
  (a: Box, b: Box) => b.width - a.width || b.height - a.height,
];

const areaOf = (pages: Box[]) => pages.reduce((sum, { width, height }) => sum + width * height, 0);

export function pack(boxes: Box[], limit: number): Packing {
  const [tallFirst, wideFirst] = orders.map((compare) => {
    const order = boxes.map((_, index) => index).sort((a, b) => compare(boxes[a], boxes[b]) || a - b);
    return packInOrder(boxes, order, limit);
  });
  return areaOf(wideFirst.pages) < areaOf(tallFirst.pages) ? wideFirst : tallFirst;
}

function packInOrder(boxes: Box[], order: number[], limit: number): Packing {
  const placed: Placed[] = Array.from({ length: boxes.length });
  const pages: Box[] = [];
  let left = order;
  while (left.length) {
    const page = bestPage(boxes, left, limit);
    if (!page.spots.size)
      throw new Error(`A frame of ${boxes[left[0]].width} × ${boxes[left[0]].height} pixels is larger than a page`);
    for (const [index, spot] of page.spots) placed[index] = { page: pages.length, ...spot };
    pages.push(page.size);
    left = left.filter((index) => !page.spots.has(index));
  }
  return { pages, placed };
}

/** Finds the smallest page that fits all remaining boxes, or else fills a maximum-size page. */
function bestPage(boxes: Box[], order: number[], limit: number) {
  const widest = Math.max(...order.map((index) => boxes[index].width));
  let best: ReturnType<typeof fill> | undefined;
  for (let width = 128; width <= limit; width += 64) {
    if (width < widest) continue;
    const page = fill(boxes, order, width, limit);
    if (page.spots.size < order.length) continue;
    if (!best || page.size.width * page.size.height < best.size.width * best.size.height) best = page;
  }
  return best ?? fill(boxes, order, limit, limit);
}

function fill(boxes: Box[], order: number[], width: number, limit: number) {
  const skyline: Skyline = [{ x: 0, y: 0, width }];
  const spots = new Map<number, { x: number; y: number }>();
  let height = 0;
  for (const index of order) {
    const box = boxes[index];
    const spot = lowestSpot(skyline, box, width, limit);
    if (!spot) continue;
    raise(skyline, spot.x, spot.y + box.height, box.width);
    spots.set(index, spot);
    height = Math.max(height, spot.y + box.height);
  }
  return { size: { width, height: Math.ceil(height / 4) * 4 }, spots };
}

function lowestSpot(skyline: Skyline, box: Box, width: number, limit: number) {
  let best: { x: number; y: number } | undefined;
  for (let first = 0; first < skyline.length; first++) {
    const { x } = skyline[first];
    if (x + box.width > width) break;
    let y = 0;
    for (let i = first; i < skyline.length && skyline[i].x < x + box.width; i++) y = Math.max(y, skyline[i].y);
    if (y + box.height <= limit && (!best || y < best.y)) best = { x, y };
  }
  return best;
}

function raise(skyline: Skyline, x: number, y: number, width: number) {
  const end = x + width;
  const after: Skyline = [];
  for (const part of skyline) {
    const partEnd = part.x + part.width;
    if (part.x < x) after.push({ x: part.x, y: part.y, width: Math.min(partEnd, x) - part.x });
    if (part.x <= x && partEnd > x) after.push({ x, y, width });
    if (partEnd > end) after.push({ x: Math.max(part.x, end), y: part.y, width: partEnd - Math.max(part.x, end) });
  }
  skyline.splice(0, skyline.length, ...after);
}
