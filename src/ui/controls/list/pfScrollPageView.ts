import { UIBase } from '@/ui/frame/base/uiBase';
import type { Finger, NodeTouch } from '@/engine/input/touch';
import { clamp } from '@/engine/math';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { stopTweens, tween } from '@/engine/tween';

/** How an item changes as it nears the centre: it grows, or it grows and rises. */
export enum CarouselEffect {
  SCALE = 1,
  SCALE_UP = 2,
}

export interface CarouselSetup<Data> {
  items?: Data[];
  /** Index of the item that starts in the centre. */
  idx?: number;
  /** Called when another item reaches the centre. In a looping carousel the index runs beyond the data. */
  changeCB?(data: Data, index: number): void;
  refreshItemByData?(item: Node, data: Data): void;
}

/** The number of items that exist at once; the third is in the centre. */
const SLOTS = 5;
const MIDDLE = 2;
const SNAP_SECONDS = 0.2;
const DRAG_REACH = 8;

/** A carousel that shows one enlarged item in the centre. It moves one item at a time and can loop. */
export class PfScrollPageView<Data = unknown> extends UIBase {
  /** The moving node that holds the items. */
  content!: Node;
  itemP!: Node;
  /** The fraction of an item's width that a drag must cover to move to the next item. */
  scrollThreshold = 0.5;
  normalScale = 1;
  maxScale = 1.5;
  spacingX = 0;
  changeEffect = CarouselEffect.SCALE;
  /** Looping requires at least five items. */
  isLoopScroll = false;

  private readonly _itemPool: Node[] = [];
  private _items: (Node | null)[] = [];
  private _datas: Data[] = [];
  private _index = 0;
  private _setup: CarouselSetup<Data> = {};
  private _finger: Finger | null = null;
  private _state: 'still' | 'dragged' | 'snapping' = 'still';

  override onInit(): void {
    if (this.itemP) this.itemP.active = false;
    const { node } = this;
    node.on('capture-touch-move', this._onTouchMove, this);
    node.on('capture-touch-end', this._onTouchEnd, this);
    node.on('capture-touch-cancel', this._onTouchEnd, this);
  }

  /** Without items it shows one, whose data is 1. */
  override init(setup: CarouselSetup<Data> = {}): void {
    this._setup = setup;
    this._datas = setup.items ?? [1 as Data];
    this._index = clamp(setup.idx ?? 0, 0, Math.max(0, this._datas.length - 1));
    for (const item of this._items) this.recycleItemN(item);
    this._items = Array.from({ length: SLOTS }, () => null);
    this._state = 'still';
    if (this.content) {
      stopTweens(this.content);
      this.content.x = -this.getItemXByIndex(this._index);
    }
    this._refreshItems();
  }

  get index(): number {
    return this._index;
  }

  private get _loops(): boolean {
    return this.isLoopScroll && this._datas.length >= SLOTS;
  }

  private get _itemWidth(): number {
    return (this.itemP.width ?? 0) * this.maxScale;
  }

  getItemXByIndex(index: number): number {
    return index * (this._itemWidth + this.spacingX / 2);
  }

  getDataByIndex(index: number): Data {
    const { length } = this._datas;
    return this._datas[((index % length) + length) % length]!;
  }

  getItemN(): Node {
    const item = this._itemPool.shift() ?? copyNode(this.itemP);
    item.setPosition(0, 0);
    item.scale = this.normalScale;
    item.active = true;
    this.content.addChild(item);
    return item;
  }

  recycleItemN(item: Node | null | undefined): void {
    if (!item) return;
    item.active = false;
    this._itemPool.push(item);
  }

  private _hasItem(index: number): boolean {
    return this._loops || (index >= 0 && index < this._datas.length);
  }

  /** Gives each slot the item that belongs there now. */
  private _refreshItems(): void {
    if (!this.content || !this.itemP) return;
    for (let slot = 0; slot < SLOTS; slot++) {
      const index = this._index - MIDDLE + slot;
      if (!this._hasItem(index)) {
        this.recycleItemN(this._items[slot]);
        this._items[slot] = null;
        continue;
      }
      const item = (this._items[slot] ??= this.getItemN());
      item.x = this.getItemXByIndex(index);
      this._setup.refreshItemByData?.(item, this.getDataByIndex(index));
    }
    this._updateItemsScale();
  }

  private _updateItemsScale(): void {
    const step = this.getItemXByIndex(1) || 1;
    for (const item of this._items) {
      if (!item) continue;
      const nearness = Math.max(0, 1 - Math.abs(item.x + this.content.x) / step);
      item.scale = this.normalScale + (this.maxScale - this.normalScale) * nearness;
      if (this.changeEffect === CarouselEffect.SCALE_UP) item.y = 0.18 * this.itemP.height * nearness;
    }
  }

  /** Moves to the next or previous item. */
  moveOne(forward: boolean): void {
    if (this._state === 'still') this._turn(forward ? 1 : -1);
  }

  private _turn(way: 1 | 0 | -1): void {
    const { content } = this;
    if (!content) return;
    const isOther = way !== 0 && this._hasItem(this._index + way);
    if (!isOther && this._state === 'still') return;
    if (isOther) this._index += way;
    this._state = 'snapping';
    const onComplete = () => {
      this._state = 'still';
      if (!isOther) return;
      // The cells keep their items; only the one furthest behind moves to the front.
      if (way > 0) this._items.push(this._items.shift()!);
      else this._items.unshift(this._items.pop()!);
      this._refreshItems();
      this._setup.changeCB?.(this.getDataByIndex(this._index), this._index);
    };
    tween(content)
      .to(
        SNAP_SECONDS,
        { x: -this.getItemXByIndex(this._index) },
        { onUpdate: () => this._updateItemsScale(), onComplete },
      )
      .start();
  }

  // --- Touches

  private _onTouchMove(touch: NodeTouch): void {
    const { finger } = touch;
    if (!this.content) return;
    if (this._state === 'still') {
      const isLevel = Math.abs(finger.location.x - finger.start.x) > Math.abs(finger.location.y - finger.start.y);
      if (finger.reach < DRAG_REACH || !isLevel) return;
      this._state = 'dragged';
      this._finger = finger;
      touch.takeOver();
    }
    if (finger !== this._finger) return;
    if (Math.abs(this._pulled) > this._itemWidth) return;
    this.content.x += finger.delta.x;
    this._updateItemsScale();
  }

  private _onTouchEnd({ finger }: NodeTouch): void {
    if (finger !== this._finger) return;
    this._finger = null;
    if (this._state !== 'dragged') return;
    const pulled = this._pulled;
    const isFar = Math.abs(pulled) > this._itemWidth * this.scrollThreshold;
    this._turn(!isFar ? 0 : pulled < 0 ? 1 : -1);
  }

  /** How far the middle item has been dragged. */
  private get _pulled(): number {
    return this.content.x + this.getItemXByIndex(this._index);
  }
}
