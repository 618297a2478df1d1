import { Component } from '../component';
import '../input/input';
import type { Finger, NodeTouch, NodeWheel } from '../input/touch';
import type { Point } from '../math';
import type { Node } from '../node';
import { Chase, Glide, Travel, type ScrollMotion, type Track } from './scrollMotion';

declare module '../node' {
  interface NodeEvents {
    /** The player has begun to drag. */
    'scroll-began': [view: ScrollView];
    /** The content has moved, by dragging or automatically. */
    scrolling: [view: ScrollView];
    'scroll-ended': [view: ScrollView];
    'reached-top': [view: ScrollView];
    'reached-bottom': [view: ScrollView];
    'reached-left': [view: ScrollView];
    'reached-right': [view: ScrollView];
  }
}

/** The distance in units after which a touch becomes a drag instead of a press. */
const DRAG_REACH = 8;
/** If the content moves faster than this many units per frame, a touch only stops it. */
const CATCH_PACE = 3;
/** Units scrolled per pixel of mouse wheel movement. */
const WHEEL_PACE = 1.6;

/**
 * Moves its content by dragging, flicking and the mouse wheel. The content lies in a node, the view, that clips it;
 * its anchor is best at the top centre, or at the left centre when it scrolls sideways.
 */
export class ScrollView extends Component {
  content: Node | null = null;
  horizontal = false;
  vertical = true;
  /** Whether the content keeps moving after the finger lifts, and whether it can be overscrolled. */
  inertia = true;
  bounce = true;

  /** The finger that drags or, until one does, that came down last. */
  private _finger: Finger | null = null;
  private _dragging = false;
  private _motion: ScrollMotion | null = null;
  /** The distance scrolled in this frame and the last, and whether the touch began on moving content. */
  private _way = 0;
  private _pace = 0;
  private _caught = false;
  /** The ends that have been reported since the finger came down. */
  private readonly _reached = new Set<string>();
  /** The content and its view, whose size changes are listened to. */
  private _watched: readonly (Node | null)[] = [];
  private _sizeChanged = true;

  // --- Places

  /** The viewport node, which clips the content. */
  get view(): Node {
    return this.content?.parent ?? this.node;
  }

  /** How far the content has been scrolled from its left and its top end. */
  get offset(): Point {
    const { content, view } = this;
    if (!content) return { x: 0, y: 0 };
    return {
      x: content.anchorX * content.width * content.scaleX - content.x - view.anchorX * view.width,
      y: content.y + (1 - content.anchorY) * content.height * content.scaleY - (1 - view.anchorY) * view.height,
    };
  }
  /** Jumps without an event; `scrollTo` tells listeners. */
  set offset({ x, y }: Point) {
    const now = this.offset;
    this.content?.setPosition(this.content.x - (x - now.x), this.content.y + (y - now.y));
  }

  /** The offset at the right and the bottom end. */
  get maxOffset(): Point {
    const { content, view } = this;
    if (!content) return { x: 0, y: 0 };
    return {
      x: Math.max(0, content.width * content.scaleX - view.width),
      y: Math.max(0, content.height * content.scaleY - view.height),
    };
  }

  get isDragging(): boolean {
    return this._dragging;
  }

  /** Whether an automatic scroll is running. */
  get isScrolling(): boolean {
    return !!this._motion;
  }

  /** An axis that is left out stays as it is. */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    this.stopAutoScroll();
    const most = this.maxOffset;
    const to: Partial<Point> = {};
    if (offset.x !== undefined) to.x = Math.max(0, Math.min(most.x, offset.x));
    if (offset.y !== undefined) to.y = Math.max(0, Math.min(most.y, offset.y));
    if (seconds > 0) {
      this._motion = new Travel(to, seconds);
      return;
    }
    this.offset = { ...this.offset, ...to };
    this.node.emit('scrolling', this);
  }
  scrollToTop(seconds = 0): void {
    this.scrollTo({ y: 0 }, seconds);
  }
  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: this.maxOffset.y }, seconds);
  }
  scrollToLeft(seconds = 0): void {
    this.scrollTo({ x: 0 }, seconds);
  }
  scrollToRight(seconds = 0): void {
    this.scrollTo({ x: this.maxOffset.x }, seconds);
  }

  /** Stops any automatic scroll. A subclass with its own glide must stop that too. */
  stopAutoScroll(): void {
    this._motion = null;
  }

  // --- For subclasses

  /** Starts inertial scrolling at this velocity, in units per second (y up). */
  protected glide(velocity: Point): void {
    this._motion = new Glide({ x: -velocity.x, y: velocity.y }, this.bounce);
  }

  /** Springs the content back from overscroll. Call it last when ending a movement. */
  protected settle(): void {
    if (this.isBeyond()) this._motion = new Glide({ x: 0, y: 0 }, this.bounce);
    else this.node.emit('scroll-ended', this);
  }

  /** Moves the content (y up) and notifies listeners, including of any end that was reached. */
  protected moveContent(x: number, y: number): void {
    const { content, node } = this;
    if (!content || (!x && !y)) return;
    this._way += Math.abs(x) + Math.abs(y);
    content.setPosition(content.x + x, content.y + y);
    const { offset, maxOffset } = this;
    if (this.vertical) {
      this.reach('reached-top', y < 0 && offset.y <= 0.5);
      this.reach('reached-bottom', y > 0 && offset.y >= maxOffset.y - 0.5);
    }
    if (this.horizontal) {
      this.reach('reached-left', x > 0 && offset.x <= 0.5);
      this.reach('reached-right', x < 0 && offset.x >= maxOffset.x - 0.5);
    }
    node.emit('scrolling', this);
  }

  private reach(end: 'reached-top' | 'reached-bottom' | 'reached-left' | 'reached-right', isThere: boolean): void {
    if (!isThere || this._reached.has(end)) return;
    this._reached.add(end);
    this.node.emit(end, this);
  }

  private isBeyond(): boolean {
    const { offset, maxOffset } = this;
    const beyond = (at: number, most: number) => at < -0.01 || at > most + 0.01;
    return (this.horizontal && beyond(offset.x, maxOffset.x)) || (this.vertical && beyond(offset.y, maxOffset.y));
  }

  // --- Touches

  override onEnable(): void {
    const { node } = this;
    node.on('capture-touch-start', this.onTouchStart, this);
    node.on('capture-touch-move', this.onTouchMove, this);
    node.on('capture-touch-end', this.onTouchEnd, this);
    node.on('capture-touch-cancel', this.onTouchEnd, this);
    node.on('mouse-wheel', this.onWheel, this);
    this._sizeChanged = true;
  }

  override onDisable(): void {
    const { node } = this;
    node.off('capture-touch-start', this.onTouchStart, this);
    node.off('capture-touch-move', this.onTouchMove, this);
    node.off('capture-touch-end', this.onTouchEnd, this);
    node.off('capture-touch-cancel', this.onTouchEnd, this);
    node.off('mouse-wheel', this.onWheel, this);
    this.watch([]);
    this._finger = null;
    this._dragging = false;
    this.stopAutoScroll();
  }

  protected onTouchStart(touch: NodeTouch): void {
    if (this._dragging) return;
    this._caught = this._pace > CATCH_PACE;
    this._finger = touch.finger;
    this._reached.clear();
    this.stopAutoScroll();
  }

  protected onTouchMove(touch: NodeTouch): void {
    if (this._dragging && touch.finger !== this._finger) return;
    if (!this._dragging) {
      if (touch.finger.reach < DRAG_REACH || !this.suits(touch) || this.isForInner(touch)) return;
      this.beginDrag(touch);
    }
    const { x, y } = touch.delta;
    this.drag(this.horizontal ? x : 0, this.vertical ? y : 0);
  }

  protected onTouchEnd(touch: NodeTouch): void {
    if (touch.finger !== this._finger) return;
    const wasDragging = this._dragging;
    // A touch that stops a moving list must not press the item under it.
    if (this._caught && !wasDragging) touch.takeOver();
    this._finger = null;
    this._dragging = false;
    const speed = touch.finger.velocity;
    const velocity = { x: this.horizontal ? speed.x : 0, y: this.vertical ? speed.y : 0 };
    if (wasDragging && this.inertia && (velocity.x || velocity.y) && !this.isBeyond()) this.glide(velocity);
    else if (wasDragging || this.isBeyond()) this.settle();
  }

  private beginDrag(touch: NodeTouch): void {
    this._dragging = true;
    this._finger = touch.finger;
    touch.takeOver();
    this.node.emit('scroll-began', this);
  }

  /** Beyond an end, the content follows with resistance or not at all. */
  private drag(x: number, y: number): void {
    const { offset, maxOffset } = this;
    const give = (at: number, most: number, by: number) => {
      const edge = Math.max(0, Math.min(most, at + by));
      if (!by || !this.bounce) return by && edge - at;
      const isBeyond = at < 0 || at > most;
      return isBeyond ? by / 2 : edge + (at + by - edge) / 2 - at;
    };
    this.moveContent(-give(offset.x, maxOffset.x, -x), give(offset.y, maxOffset.y, y));
  }

  /** Whether the drag runs along an axis that this view can scroll. Content smaller than the view doesn't scroll. */
  private suits({ finger }: NodeTouch): boolean {
    const { content, view } = this;
    if (!content) return false;
    const x = Math.abs(finger.location.x - finger.start.x);
    const y = Math.abs(finger.location.y - finger.start.y);
    return (
      (this.horizontal && x >= y && content.width * content.scaleX >= view.width) ||
      (this.vertical && y >= x && content.height * content.scaleY >= view.height)
    );
  }

  /** A nested scroll view has priority, unless it is at its end and this one is not. */
  private isForInner(touch: NodeTouch): boolean {
    for (let node: Node | null = touch.target; node && node !== this.node; node = node.parent) {
      const inner = node.getComponent(ScrollView);
      if (inner?.enabled && inner.suits(touch) && (inner.canFollow(touch) || !this.canFollow(touch))) return true;
    }
    return false;
  }

  private canFollow({ finger }: NodeTouch): boolean {
    const x = finger.start.x - finger.location.x;
    const y = finger.location.y - finger.start.y;
    return (
      (this.horizontal && Math.abs(x) >= Math.abs(y) && this.canScroll('x', x)) ||
      (this.vertical && Math.abs(y) >= Math.abs(x) && this.canScroll('y', y))
    );
  }

  private canScroll(axis: 'x' | 'y', by: number): boolean {
    const at = this.offset[axis];
    return by < 0 ? at > 0.5 : by > 0 && at < this.maxOffset[axis] - 0.5;
  }

  protected onWheel(wheel: NodeWheel): void {
    const { scrollX, scrollY } = wheel;
    // Two fingers on a touchpad never move quite straight.
    const isLevel = Math.abs(scrollX) > Math.abs(scrollY);
    // A horizontal list also follows the vertical wheel, unless it is inside a vertical list.
    const sideways = this.horizontal && !this.vertical && !isLevel;
    if (sideways && this.isInList()) return;
    const x = this.horizontal ? -(sideways ? scrollY : scrollX) * WHEEL_PACE : 0;
    const y = this.vertical ? -scrollY * WHEEL_PACE : 0;
    if (this._dragging || (!this.canScroll('x', x) && !this.canScroll('y', y))) return;
    wheel.stopPropagation();
    const from = this._motion instanceof Chase ? this._motion.goal : this.offset;
    const most = this.maxOffset;
    this.stopAutoScroll();
    this._reached.clear();
    this._motion = new Chase({
      x: Math.max(0, Math.min(most.x, from.x + x)),
      y: Math.max(0, Math.min(most.y, from.y + y)),
    });
  }

  private isInList(): boolean {
    for (let node = this.node.parent; node; node = node.parent) {
      const outer = node.getComponent(ScrollView);
      if (outer?.vertical && outer.maxOffset.y > 0) return true;
    }
    return false;
  }

  // --- Frames

  override update(dt: number): void {
    if (this._motion) this.stepMotion(this._motion, dt);
    this._pace = this._way;
    this._way = 0;
    const { content, view } = this;
    if (content !== this._watched[0] || view !== this._watched[1]) this.watch([content, view]);
    // A running movement may still be on its way to an end that has moved.
    if (!this._sizeChanged || this._finger || this._motion) return;
    this._sizeChanged = false;
    if (!this.isBeyond()) return;
    const { x, y } = this.offset;
    this.scrollTo({ ...(this.horizontal && { x }), ...(this.vertical && { y }) });
  }

  private stepMotion(motion: ScrollMotion, dt: number): void {
    const { offset, maxOffset } = this;
    const x: Track = { offset: offset.x, most: maxOffset.x };
    const y: Track = { offset: offset.y, most: maxOffset.y };
    const goesOn = motion.step(dt, x, y);
    this.moveContent(this.horizontal ? offset.x - x.offset : 0, this.vertical ? y.offset - offset.y : 0);
    // A listener may have started another movement.
    if (goesOn || this._motion !== motion) return;
    this._motion = null;
    this.node.emit('scroll-ended', this);
  }

  /** Content and view may be swapped or resized at any time; the content is then put back into its range. */
  private watch(nodes: readonly (Node | null)[]): void {
    for (const node of this._watched) node?.off('size-changed', this.onSizeChanged, this);
    for (const node of nodes) node?.on('size-changed', this.onSizeChanged, this);
    this._watched = nodes;
    this._sizeChanged = true;
  }

  private onSizeChanged(): void {
    this._sizeChanged = true;
  }
}
