import type { Node } from '@/engine/node';
import { ListViewDir } from '../listOptions';

/** The scroll axis of a list. Distances along it are measured from the list's start. */
export class Way {
  readonly axis: 'x' | 'y';
  readonly size: 'width' | 'height';
  readonly anchor: 'anchorX' | 'anchorY';
  /** Whether coordinates increase along the axis: left to right, or bottom to top. */
  private readonly grows: boolean;

  constructor(direction: ListViewDir, inverted: boolean) {
    const isVertical = direction === ListViewDir.Vertical;
    this.axis = isVertical ? 'y' : 'x';
    this.size = isVertical ? 'height' : 'width';
    this.anchor = isVertical ? 'anchorY' : 'anchorX';
    this.grows = isVertical === inverted;
  }

  /** The coordinate of a box that begins at a distance. */
  coordinate(distance: number, length: number, anchor: number): number {
    return this.grows ? distance + anchor * length : 0 - distance - (1 - anchor) * length;
  }

  /** The distance at which a box begins. */
  distance(coordinate: number, length: number, anchor: number): number {
    return this.grows ? coordinate - anchor * length : 0 - coordinate - (1 - anchor) * length;
  }

  /** Moves the content's anchor to the start of the axis. */
  anchorStart(content: Node): void {
    const start = this.grows ? 0 : 1;
    if (this.axis === 'y') content.setAnchor(0.5, start);
    else content.setAnchor(start, 0.5);
  }

  /** The scroll offset of a content within a view of this `length`. */
  offset(content: Node, view: Node, length: number): number {
    const past = content[this.axis] - this.edge(view, length);
    return this.grows ? 0 - past : past;
  }

  setOffset(content: Node, view: Node, length: number, offset: number): void {
    content[this.axis] = this.edge(view, length) + (this.grows ? -offset : offset);
  }

  private edge(view: Node, length: number): number {
    return ((this.grows ? 0 : 1) - view[this.anchor]) * length;
  }
}
