import { Component } from '../component';
import { game } from '../game';
import type { Rect } from '../math';
import type { Node } from '../node';

/** Distances from the parent's edges; a node tied to two opposite edges is stretched between them. */
export interface AlignFields {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  /** Measures the distances from the safe area, clear of notches and system bars. */
  safe?: boolean;
}

export const alignKeys = new Set<string>(['top', 'bottom', 'left', 'right', 'safe'] satisfies (keyof AlignFields)[]);

/** Ties a node to its parent's edges, now and whenever either changes its size. */
export class Align extends Component implements AlignFields {
  static override executionOrder = -100;

  top: number | undefined;
  bottom: number | undefined;
  left: number | undefined;
  right: number | undefined;
  safe = false;
  /** The greatest height of a node that is stretched between top and bottom. A lower one hangs from its upper edge. */
  maxHeight = Infinity;

  private _parent: Node | null = null;

  override onEnable(): void {
    this.node.on('parent-changed', this._follow, this);
    this.node.on('size-changed', this.apply, this);
    if (this.safe) game.on('resize', this.apply, this);
    this._follow();
  }

  override onDisable(): void {
    this._parent?.off('size-changed', this.apply, this);
    this.node.off('parent-changed', this._follow, this);
    this.node.off('size-changed', this.apply, this);
    game.off('resize', this.apply, this);
  }

  private _follow(): void {
    this._parent?.off('size-changed', this.apply, this);
    this._parent = this.node.parent;
    this._parent?.on('size-changed', this.apply, this);
    this.apply();
  }

  /** Aligns at once, for code that changed a distance. */
  apply(): void {
    const { node, top, bottom, left, right } = this;
    if (!node.parent) return;
    const area = this._area(node.parent);
    // Mirroring doesn't change the size, and a scale of 0 counts as 1.
    const scaleX = Math.abs(node.scaleX) || 1;
    const scaleY = Math.abs(node.scaleY) || 1;
    if (left !== undefined && right !== undefined) node.width = (area.width - left - right) / scaleX;
    const space = area.height - (top ?? 0) - (bottom ?? 0);
    if (top !== undefined && bottom !== undefined) node.height = Math.min(space, this.maxHeight) / scaleY;
    const width = node.width * scaleX;
    const height = node.height * scaleY;
    if (left !== undefined) node.x = area.x + left + width * node.anchorX;
    else if (right !== undefined) node.x = area.x + area.width - right - width * (1 - node.anchorX);
    const hangs = top !== undefined && space > this.maxHeight;
    if (bottom !== undefined && !hangs) node.y = area.y + bottom + height * node.anchorY;
    else if (top !== undefined) node.y = area.y + area.height - top - height * (1 - node.anchorY);
  }

  private _area(parent: Node): Rect {
    const area = parent.rect();
    if (!this.safe) return area;
    const { safeArea } = game;
    const low = parent.toLocal(safeArea);
    const high = parent.toLocal({ x: safeArea.x + safeArea.width, y: safeArea.y + safeArea.height });
    const x = Math.max(area.x, low.x);
    const y = Math.max(area.y, low.y);
    return {
      x,
      y,
      width: Math.min(area.x + area.width, high.x) - x,
      height: Math.min(area.y + area.height, high.y) - y,
    };
  }
}

/** Aligns everything below a node at once, for sizes that are read before the next frame. */
export function alignAll(root: Node): void {
  for (const align of root.getComponentsInChildren(Align)) align.apply();
}
