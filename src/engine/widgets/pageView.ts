/*
 * Turns a horizontal scroll view into a pager that comes to rest on whole pages. Drags, wheel
 * steps and code all end in `turnTo`, which clamps and stores the index, starts the inherited
 * `scrollTo` and reports a changed index. Adding or removing pages, enabling and resizing the view
 * go through `_arrange`, which places the pages and jumps to the stored index.
 */
import type { NodeWheel } from '../input/touch';
import { clamp, type Point } from '../math';
import type { Node } from '../node';
import { ScrollView } from './scrollView';

declare module '../node' {
  interface NodeEvents {
    /** The current page has changed, through the player or through code. */
    'page-changed': [view: PageView];
  }
}

/** The speed in units per second above which a flick turns the page, however short it was. */
const FLICK = 250;
const TURN_SECONDS = 0.25;

/** Shows pages side by side, each as wide as the view, and always snaps to one of them. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  private _page = 0;

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  addPage(page: Node): void {
    this.insertPage(page, this.pages.length);
  }
  insertPage(page: Node, index: number): void {
    this.content?.addChild(page, index);
    this._arrange();
  }
  /** Destroys the page. */
  removePage(index: number): void {
    const page = this.pages[index];
    // `removeAllPages` takes index 0 until none is left, so the page must leave `children` right
    // here.
    page?.remove();
    page?.destroy();
    this._arrange();
  }
  removeAllPages(): void {
    while (this.pages.length) this.removePage(0);
  }

  get currentPage(): number {
    return this._page;
  }
  set currentPage(index: number) {
    this.turnTo(index, 0);
  }

  turnTo(index: number, seconds = TURN_SECONDS): void {
    const page = clamp(index, 0, Math.max(0, this.pages.length - 1));
    const hasChanged = page !== this._page;
    this._page = page;
    this.scrollTo({ x: page * this.view.width }, seconds);
    if (hasChanged) this.node.emit('page-changed', this);
  }

  override onEnable(): void {
    super.onEnable();
    this.view.on('size-changed', this._arrange, this);
    this._arrange();
  }

  override onDisable(): void {
    super.onDisable();
    this.view.off('size-changed', this._arrange, this);
  }

  private _arrange(): void {
    const { content } = this;
    if (!content) return;
    const { width } = this.view;
    content.width = width * this.pages.length;
    // With a width of 300, three pages and all anchors at 0.5, page 0 lies at -300 and page 1 at
    // 0.
    this.pages.forEach((page, index) => (page.x = (index + page.anchorX) * width - content.anchorX * content.width));
    this.turnTo(this._page, 0);
  }

  /**
   * At 1.2 pages, a speed of -300 turns to page 2, 300 to page 1, and a slow release to the
   * nearest, 1.
   */
  protected override glide({ x }: Point): void {
    const at = this.offset.x / this.view.width;
    this.turnTo(Math.abs(x) < FLICK ? Math.round(at) : x < 0 ? Math.floor(at) + 1 : Math.ceil(at) - 1);
  }

  protected override settle(): void {
    this.glide({ x: 0, y: 0 });
  }

  protected override onWheel(wheel: NodeWheel): void {
    const way = Math.sign(wheel.scrollX || wheel.scrollY);
    // One turn must finish before the wheel can start the next.
    if (!way || this.isScrolling) return;
    this.turnTo(this._page - way);
    wheel.stopPropagation();
  }
}
