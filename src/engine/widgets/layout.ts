import { Component } from '../component';
import { game } from '../game';
import type { Node } from '../node';

const changed = new Set<Layout>();
/** Limits the layout passes per frame, since a layout that resizes its node can invalidate its parent's. */
const MOST_ROUNDS = 10;

game.on('after-update', () => {
  for (let round = 0; changed.size && round < MOST_ROUNDS; round++) {
    const list = [...changed];
    changed.clear();
    for (const layout of list) if (layout.isValid && layout.enabledInHierarchy) layout.apply();
  }
});

/**
 * Arranges its active children in a row, column or grid, once a frame after a change or immediately with `apply`. A row
 * leaves its children's y unchanged, and a column their x.
 */
export class Layout extends Component {
  private _type: 'row' | 'column' | 'grid' = 'row';
  private _spacingX = 0;
  private _spacingY = 0;
  private _paddingLeft = 0;
  private _paddingRight = 0;
  private _paddingTop = 0;
  private _paddingBottom = 0;
  private _columns = 0;
  private _align: 'start' | 'center' | 'end' = 'start';
  private _reverse = false;
  private _resize = true;
  private _watched: Node[] = [];
  private _isApplying = false;

  get type(): 'row' | 'column' | 'grid' {
    return this._type;
  }
  set type(value: 'row' | 'column' | 'grid') {
    this._type = value;
    this._changed();
  }

  get spacingX(): number {
    return this._spacingX;
  }
  set spacingX(value: number) {
    this._spacingX = value;
    this._changed();
  }
  get spacingY(): number {
    return this._spacingY;
  }
  set spacingY(value: number) {
    this._spacingY = value;
    this._changed();
  }

  get paddingLeft(): number {
    return this._paddingLeft;
  }
  set paddingLeft(value: number) {
    this._paddingLeft = value;
    this._changed();
  }
  get paddingRight(): number {
    return this._paddingRight;
  }
  set paddingRight(value: number) {
    this._paddingRight = value;
    this._changed();
  }
  get paddingTop(): number {
    return this._paddingTop;
  }
  set paddingTop(value: number) {
    this._paddingTop = value;
    this._changed();
  }
  get paddingBottom(): number {
    return this._paddingBottom;
  }
  set paddingBottom(value: number) {
    this._paddingBottom = value;
    this._changed();
  }

  /** The number of grid columns; 0 uses as many as fit the node's width. */
  get columns(): number {
    return this._columns;
  }
  set columns(value: number) {
    this._columns = value;
    this._changed();
  }

  /** Where a row, a column or each row of a grid lies when it does not fill the node. */
  get align(): 'start' | 'center' | 'end' {
    return this._align;
  }
  set align(value: 'start' | 'center' | 'end') {
    this._align = value;
    this._changed();
  }

  /** Whether children run from right to left, or from the bottom up. */
  get reverse(): boolean {
    return this._reverse;
  }
  set reverse(value: boolean) {
    this._reverse = value;
    this._changed();
  }

  /** Whether the node resizes to its row or column. A grid sets the height, and also the width if `columns` is set. */
  get resize(): boolean {
    return this._resize;
  }
  set resize(value: boolean) {
    this._resize = value;
    this._changed();
  }

  private _changed(): void {
    if (!this._isApplying && this.node?.activeInHierarchy) changed.add(this);
  }

  override onEnable(): void {
    const { node } = this;
    node.on('child-added', this._onChildren, this);
    node.on('child-removed', this._onChildren, this);
    node.on('order-changed', this._changed, this);
    node.on('size-changed', this._changed, this);
    this._onChildren();
  }

  override onDisable(): void {
    const { node } = this;
    node.off('child-added', this._onChildren, this);
    node.off('child-removed', this._onChildren, this);
    node.off('order-changed', this._changed, this);
    node.off('size-changed', this._changed, this);
    this._watch([]);
  }

  private _onChildren(): void {
    this._watch([...this.node.children]);
    this._changed();
  }

  private _watch(nodes: Node[]): void {
    for (const child of this._watched) {
      if (nodes.includes(child)) continue;
      child.off('size-changed', this._changed, this);
      child.off('active-changed', this._changed, this);
    }
    for (const child of nodes) {
      child.on('size-changed', this._changed, this);
      child.on('active-changed', this._changed, this);
    }
    this._watched = nodes;
  }

  /** Lays out immediately, so that positions and sizes can be read. */
  apply(): void {
    changed.delete(this);
    this._isApplying = true;
    const items = this.node.children.filter((child) => child.active && !child.destroyRequested);
    if (this._reverse) items.reverse();
    if (this._type === 'grid') this._applyGrid(items);
    else this._applyLine(items, this._type === 'row');
    this._isApplying = false;
  }

  private _applyLine(items: Node[], isRow: boolean): void {
    const { node } = this;
    const spacing = isRow ? this._spacingX : this._spacingY;
    const before = isRow ? this._paddingLeft : this._paddingTop;
    const after = isRow ? this._paddingRight : this._paddingBottom;
    const length = items.reduce(
      (sum, item) => sum + (isRow ? wide(item) : tall(item)),
      Math.max(0, items.length - 1) * spacing,
    );
    if (this._resize && isRow) node.width = before + length + after;
    else if (this._resize) node.height = before + length + after;
    let at = before + this._indent((isRow ? node.width : node.height) - before - after - length);
    for (const item of items) {
      if (isRow) item.x = at + wide(item) * item.anchorX - node.width * node.anchorX;
      else item.y = node.height * (1 - node.anchorY) - at - tall(item) * (1 - item.anchorY);
      at += (isRow ? wide(item) : tall(item)) + spacing;
    }
  }

  /** Every grid cell has the size of the largest child. */
  private _applyGrid(items: Node[]): void {
    const { node, _spacingX: gapX, _spacingY: gapY, _paddingLeft: left, _paddingTop: top } = this;
    const width = Math.max(0, ...items.map(wide));
    const height = Math.max(0, ...items.map(tall));
    const inner = node.width - left - this._paddingRight;
    const columns = this._columns || Math.max(1, Math.floor((inner + gapX + 0.01) / (width + gapX || 1)));
    const rows = Math.ceil(items.length / columns);
    if (this._resize) {
      if (this._columns) node.width = left + this._paddingRight + Math.max(0, columns * (width + gapX) - gapX);
      node.height = top + this._paddingBottom + Math.max(0, rows * (height + gapY) - gapY);
    }
    const room = node.width - left - this._paddingRight;
    items.forEach((item, index) => {
      const row = Math.floor(index / columns);
      const inRow = Math.min(columns, items.length - row * columns);
      const start = left + this._indent(room - inRow * (width + gapX) + gapX);
      item.x = start + (index % columns) * (width + gapX) + width * item.anchorX - node.width * node.anchorX;
      item.y = node.height * (1 - node.anchorY) - top - row * (height + gapY) - height * (1 - item.anchorY);
    });
  }

  private _indent(free: number): number {
    return this._align === 'start' ? 0 : this._align === 'end' ? free : free / 2;
  }
}

const wide = (node: Node) => node.width * Math.abs(node.scaleX);
const tall = (node: Node) => node.height * Math.abs(node.scaleY);
