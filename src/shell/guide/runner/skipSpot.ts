import { Label, type Node, RichText } from '@/ui';
import { Mask } from '@/engine/draw/mask';
import { game } from '@/engine/game';
import { overlaps, type Rect } from '@/engine/math';

/** Distances from the upper right corner, towards the middle and down. The earliest of the least covering ones counts. */
const SPOTS = [
  [0, 0],
  [0, 58],
  [0, 120],
  [130, 130],
  [130, 200],
  [130, 270],
  [0, 260],
  [0, 340],
  [0, 420],
] as const;
const MARGIN = 16;
/** Whatever is larger than this share of the screen is a background. */
const BACKGROUND = 0.15;
/** Seconds between two looks, since screens change during a line. */
const PAUSE = 0.3;

/**
 * Keeps the button that skips a step clear of the texts and buttons of whatever screen lies beneath. A dialogue's toggles
 * stand in one row with it.
 */
export class SkipSpot {
  private wait = 0;

  constructor(
    private readonly button: Node,
    private readonly toggles: Node,
  ) {}

  private moveTo([inwards, down]: (typeof SPOTS)[number]): void {
    const { parent, width } = this.button;
    this.button.setPosition((parent!.width - width) / 2 - MARGIN - inwards, -down);
    this.toggles.setPosition(-inwards, -down);
  }

  /** `header` is the height that a battle's names and bars take. */
  step(dt: number, header: number): void {
    this.wait -= dt;
    if (!this.button.active || this.wait > 0) return;
    this.wait = PAUSE;
    const own = [this.button, ...this.toggles.children.filter(({ active }) => active)];
    const taken: Rect[] = [];
    collect(game.root, new Set([this.button, this.toggles]), taken);
    let least = Infinity;
    let best: (typeof SPOTS)[number] = SPOTS[0];
    for (const spot of SPOTS) {
      if (spot[1] < header) continue;
      this.moveTo(spot);
      const covered = coveredBy(
        own.map((node) => node.worldBounds()),
        taken,
      );
      if (covered >= least) continue;
      least = covered;
      best = spot;
      if (!covered) break;
    }
    this.moveTo(best);
  }
}

/** The area of the places that lies under the given ones. */
function coveredBy(own: readonly Rect[], places: readonly Rect[]): number {
  let area = 0;
  for (const one of own) {
    for (const place of places) {
      if (!overlaps(one, place)) continue;
      const { width, height } = clip(place, one);
      area += width * height;
    }
  }
  return area;
}

/** Collects the places of all texts and buttons that show. */
function collect(node: Node, except: ReadonlySet<Node>, places: Rect[]): void {
  if (!node.active || !node.opacity || except.has(node)) return;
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
