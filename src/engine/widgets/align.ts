import { Component } from '../component';
import type { Node } from '../node';

/** Distances from the parent's edges; a node tied to two opposite edges is stretched between them. */
export interface AlignFields {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

export const alignKeys = new Set<string>(['top', 'bottom', 'left', 'right'] satisfies (keyof AlignFields)[]);

/** Ties a node to its parent's edges, now and whenever either changes its size. */
export class Align extends Component implements AlignFields {
  static override executionOrder = -100;

  top: number | undefined;
  bottom: number | undefined;
  left: number | undefined;
  right: number | undefined;

  private _parent: Node | null = null;

  override onEnable(): void {
    this._parent = this.node.parent;
    this._parent?.on('size-changed', this.apply, this);
    this.node.on('size-changed', this.apply, this);
    this.apply();
  }

  override onDisable(): void {
    this._parent?.off('size-changed', this.apply, this);
    this.node.off('size-changed', this.apply, this);
  }

  /** Aligns at once, for code that changed a distance. */
  apply(): void {
    const { node, top, bottom, left, right } = this;
    const parent = node.parent;
    if (!parent) return;
    const area = parent.rect();
    if (left !== undefined && right !== undefined) node.width = (area.width - left - right) / node.scaleX;
    if (top !== undefined && bottom !== undefined) node.height = (area.height - top - bottom) / node.scaleY;
    const width = node.width * node.scaleX;
    const height = node.height * node.scaleY;
    if (left !== undefined) node.x = area.x + left + width * node.anchorX;
    else if (right !== undefined) node.x = area.x + area.width - right - width * (1 - node.anchorX);
    if (bottom !== undefined) node.y = area.y + bottom + height * node.anchorY;
    else if (top !== undefined) node.y = area.y + area.height - top - height * (1 - node.anchorY);
  }
}
