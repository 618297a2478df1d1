import { Label, type Node, RichText } from '@/ui';
import { Mask } from '@/engine/draw/mask';
import { game } from '@/engine/game';
import { overlaps, type Rect } from '@/engine/math';

/** Distances from the upper right corner, towards the middle and down. The first free one counts. */
const SPOTS = [
  [0, 0],
  [0, 58],
  [0, 120],
  [130, 130],
  [130, 200],
  [0, 260],
  [0, 340],
  [0, 420],
] as const;
const MARGIN = 16;
/** Whatever is larger than this share of the screen is a background. */
const BACKGROUND = 0.15;
/** Seconds between two looks, since screens change during a line. */
const PAUSE = 0.3;

/** Keeps the button that skips a step clear of the texts and buttons of whatever screen lies beneath. */
export class SkipSpot {
  private wait = 0;

  constructor(private readonly button: Node) {}

  private moveTo([inwards, down]: (typeof SPOTS)[number]): void {
    const { parent, width } = this.button;
    this.button.setPosition((parent!.width - width) / 2 - MARGIN - inwards, -down);
  }

  /** `header` is the height that a battle's names and bars take. */
  step(dt: number, header: number): void {
    this.wait -= dt;
    if (!this.button.active || this.wait > 0) return;
    this.wait = PAUSE;
    const taken: Rect[] = [];
    collect(game.root, this.button, taken);
    const spots = SPOTS.filter(([, down]) => down >= header);
    const free = spots.find((spot) => {
      this.moveTo(spot);
      const place = this.button.worldBounds();
      return !taken.some((other) => overlaps(place, other));
    });
    if (!free) this.moveTo(spots[0]!);
  }
}

/** Collects the places of all texts and buttons that show. */
function collect(node: Node, except: Node, places: Rect[]): void {
  if (!node.active || !node.opacity || node === except) return;
  const isText = !!(node.getComponent(Label) ?? node.getComponent(RichText))?.text;
  if (isText || node.hears('click')) {
    const bounds = node.worldBounds();
    const { width, height } = game.visibleSize;
    if (bounds.width * bounds.height < BACKGROUND * width * height) places.push(bounds);
  }
  const count = places.length;
  for (const child of node.children) collect(child, except, places);
  if (!node.getComponent(Mask)) return;
  // Most of a list lies outside its window.
  const window = node.worldBounds();
  places.push(...places.splice(count).flatMap((place) => (overlaps(place, window) ? clip(place, window) : [])));
}

function clip(place: Rect, window: Rect): Rect {
  const [x, y] = [Math.max(place.x, window.x), Math.max(place.y, window.y)];
  const width = Math.min(place.x + place.width, window.x + window.width) - x;
  return { x, y, width, height: Math.min(place.y + place.height, window.y + window.height) - y };
}
